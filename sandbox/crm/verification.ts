import { allocateDma, getProfile } from '../../src/core/requests/verification';
import { ok, on, refuse } from '../backend';
import { emailOf, type Person } from '../demo/people';
import { profiles } from '../demo/profiles';
import { personOf } from '../world';

const profileOf = (person: Person) => {
  const { id, name, mobile, entityType, roleType } = person;
  const { basicInfo, addressProof } = profiles[id] ?? {};
  return {
    basicInfo: { mobile, email: emailOf(person), name, entityType, role: roleType[0], ...basicInfo },
    addressProof,
  };
};

export const answers = [
  on(getProfile, ({ user, world, tail }) => ok({ data: profileOf(personOf(world, tail.split('/')[0]) ?? user) })),
  on(allocateDma, ({ world, tail, body }) => {
    const partner = personOf(world, tail);
    if (!partner) return refuse('This partner does not exist');
    partner.managerId = Number(body.reportingManager_id);
    return ok({ message: 'DMA allocated successfully' });
  }),
];

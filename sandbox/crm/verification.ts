import { getProfile } from '../../src/core/requests/verification';
import { ok, on } from '../backend';
import { emailOf, type Person } from '../demo/people';
import { profiles } from '../demo/profiles';

const profileOf = (person: Person) => {
  const { id, name, mobile, entityType, roleType } = person;
  const { basicInfo, addressProof } = profiles[id] ?? {};
  return {
    basicInfo: { mobile, email: emailOf(person), name, entityType, role: roleType[0], ...basicInfo },
    addressProof,
  };
};

export const answers = [on(getProfile, ({ user }) => ok({ data: profileOf(user) }))];

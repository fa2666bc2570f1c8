import {
  checkValidPan,
  getAssistedRegistration,
  getConstitutions,
  getReferrers,
  getRegistration,
  registerDma,
  rejectOrReviseDma,
} from '../../src/core/requests/registration';
import { updateDmaStatus } from '../../src/core/requests/teams';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { type Call, ok, on, refuse } from '../backend';
import type { Person } from '../demo/people';
import { unserved } from '../demo/places';
import { pans } from '../demo/registrations';
import type { World } from '../world';

const constitutions = [
  [1, 'Proprietorship', 'Enter PAN of the Proprietor'],
  [2, 'Partnership', 'Enter PAN of the Partnership Firm'],
  [3, 'Private Limited', 'Enter PAN of the Company'],
  [4, 'LLP', 'Enter PAN of the LLP'],
].map(([id, name, description]) => ({ id: Number(id), name: String(name), description: String(description) }));

/** Where a saved registration goes on, by the status that it is filed under. */
const steps: Record<string, string | undefined> = {
  [DmaStatus.CL1]: 'basicinfo',
  [DmaStatus.CL2]: 'firminfo',
  '16': 'firminfo',
  [DmaStatus.CL3]: 'personinfo',
};

const personOf = ({ people }: World, id: unknown) => people.find(person => person.id === Number(id));

/** The address ends with "/17" or "17". */
const idIn = (tail: string) => tail.replace('/', '');

const [blacklisted, underReview, registered] = Object.keys(pans);

function checkPan({ query }: Call) {
  const pan = query.get('GetEmpConfType');
  const self_onboarding = query.get('mobile_no') === query.get('DMA_mobile');
  if (pan === registered) return refuse('This PAN is already registered with us');
  if (pan !== blacklisted && pan !== underReview) return ok();
  const status = pan === underReview ? DmaStatus.BLACKLISTED : DmaStatus.REJECTED;
  return refuse('This PAN belongs to a blacklisted DMA', { Is_blacklisted: true, self_onboarding, user: { status } });
}

const softCode = ({ id }: Person) => `VNTDMA2026-${id + 4200}`;

function register({ world, tail, body }: Call) {
  const person = personOf(world, idIn(tail));
  if (!person) return refuse('This partner does not exist');
  const { continueLater, status, ...fields } = body;
  const record = { ...world.registrations[person.id], ...fields };
  world.registrations[person.id] = record;
  person.entityType = record.entityType ?? person.entityType;
  if (continueLater) {
    Object.assign(person, { user_status: status, step: steps[status], isContinue: true });
    return ok();
  }
  const { first_name = '', last_name = '', pincode } = record;
  Object.assign(person, { name: `${first_name} ${last_name}`, user_status: DmaStatus.KYC1, step: 'dashboard' });
  person.isContinue = undefined;
  return ok({ soft_code: softCode(person), isOgl: String(pincode) === unserved });
}

const saved = ({ world, tail }: Call) => {
  const user = world.registrations[Number(idIn(tail))] ?? {};
  return ok({ user: { ...user, pan_value: user.pan } });
};

export const registration = [
  on(checkValidPan, checkPan),
  on(getReferrers, ({ world }) =>
    ok({
      data: world.people.filter(({ entityType }) => entityType === 'BTM').map(({ id, name }) => ({ id, value: name })),
    }),
  ),
  on(getConstitutions, () => ok({ data: constitutions })),
  on(registerDma, register),
  on(getRegistration, saved),
  on(getAssistedRegistration, saved),
  on(rejectOrReviseDma, ({ world, tail, body }) => {
    const person = personOf(world, tail);
    if (person) person.user_status = body.status === 'revised' ? DmaStatus.REVISED : DmaStatus.REJECTED;
    return ok({ message: body.status === 'revised' ? 'Revision requested' : 'DMA rejected' });
  }),
  on(updateDmaStatus, ({ world, tail, query }) => {
    const person = personOf(world, tail);
    if (person) person.user_status = query.get('status') ?? person.user_status;
    return ok({ message: 'Sent to the business head for approval' });
  }),
];

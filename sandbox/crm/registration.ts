/*
 * Answers the requests by which a partner is registered, from the check of the PAN to the codes
 * that verify an email address. Saved fields gather in `world.registrations` under the person's
 * id, while the person carries the status and the step to go on from. Registering may take several
 * rounds: each merges its fields into the record, and both readers of a registration give back
 * that same record.
 */
import {
  checkValidPan,
  getAssistedRegistration,
  getConstitutions,
  getReferrers,
  getRegistration,
  registerDma,
  rejectOrReviseDma,
  sendEmailOtp,
  verifyEmailOtp,
} from '../../src/core/requests/registration';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { Regex } from '../../src/core/tables/patterns';
import { type Call, ok, on, refuse } from '../backend';
import type { Person } from '../demo/people';
import { unserved } from '../demo/places';
import { pans } from '../demo/registrations';
import { employees } from '../demo/staff';
import { isOtp, sendOtp } from '../otp';
import { ofPartner } from '../partnerRecords';
import { askForRevision } from '../partnerRoad';
import { personOf } from '../world';

/**
 * The rows mix numbers and strings, so an element may be either to the compiler; `Number` and
 * `String` give each field a single type again.
 */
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

/** The address ends with "/17" or "17". */
const idIn = (tail: string) => tail.replace('/', '');

/**
 * Taken by position: the order of the entries in `pans` decides which PAN plays which case in
 * `checkPan`.
 */
const [blacklisted, underReview, registered] = Object.keys(pans);

function checkPan({ query }: Call) {
  const pan = query.get('GetEmpConfType') ?? '';
  if (query.get('pelto_employee') === 'true')
    return employees[pan] ? ok({ data: [employees[pan]] }) : refuse('No employee has this PAN');
  // Also true when the query has neither number, as both are null then.
  const self_onboarding = query.get('mobile_no') === query.get('DMA_mobile');
  if (pan === registered) return refuse('This PAN is already registered with us');
  if (pan !== blacklisted && pan !== underReview) return ok();
  // BLACKLISTED is the status of a blacklisting that still waits for the business head, hence its
  // use for the PAN under review.
  const status = pan === underReview ? DmaStatus.BLACKLISTED : DmaStatus.REJECTED;
  return refuse('This PAN belongs to a blacklisted DMA', { Is_blacklisted: true, self_onboarding, user: { status } });
}

/**
 * Id 17 gives VNTDMA2026-4217.
 */
const softCode = ({ id }: Person) => `VNTDMA2026-${id + 4200}`;

const register = ofPartner((person, { world, body }) => {
  const { continueLater, status, ...fields } = body;
  // Fields of this round win over saved ones, and those it leaves out stay. `continueLater` and
  // `status` steer the request and are kept out of the record.
  const record = { ...world.registrations[person.id], ...fields };
  world.registrations[person.id] = record;
  person.entityType = record.entityType ?? person.entityType;
  if (continueLater) {
    // A status that `steps` does not list leaves the step undefined, in place of the former one.
    Object.assign(person, { user_status: status, step: steps[status], isContinue: true });
    return ok();
  }
  // Read from the merged record, so the last round need not repeat a name or an email saved
  // earlier.
  const { first_name = '', last_name = '', email, pincode } = record;
  Object.assign(person, { name: `${first_name} ${last_name}`, email, user_status: DmaStatus.KYC, step: 'dashboard' });
  person.isContinue = undefined;
  return ok({ soft_code: softCode(person), isOgl: String(pincode) === unserved });
});

const saved = ({ world, tail }: Call) => {
  const user = world.registrations[Number(idIn(tail))] ?? {};
  return ok({ user: { ...user, pan_value: user.pan } });
};

export const answers = [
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
    if (person && body.status === 'revised') askForRevision(person);
    else if (person) person.user_status = DmaStatus.REJECTED;
    return ok({ message: body.status === 'revised' ? 'Revision requested' : 'DMA rejected' });
  }),
  // For the addresses of users (`userExists`), and of partners who are being registered.
  on(sendEmailOtp, ({ world, body }) => {
    if (!Regex.EMAIL.test(body.email)) return refuse('Please enter a valid email address');
    sendOtp(world, body.email);
    return ok({ message: 'OTP sent to your email address' });
  }),
  on(verifyEmailOtp, ({ world, body }) => {
    if (!isOtp(body.otp)) return refuse('Invalid OTP');
    // An id that nobody has ends in the registration branch too, just as when `userExists` is not
    // set.
    const person = body.userExists && world.people.find(({ id }) => id === body.id);
    if (person) {
      const verified =
        body.type === 'firm'
          ? { firm_email: body.email, is_firm_email_verified: true }
          : { email: body.email, is_email_verified: true };
      // The spread keeps what is known of the other address: verifying the firm's email leaves the
      // personal one as it was.
      person.email_verification = { ...person.email_verification, ...verified };
    } else {
      const flag = body.type === 'firm' ? 'is_firm_email_verified' : 'is_email_verified';
      // Works before any round was saved, since spreading undefined adds nothing; `register` later
      // merges its fields over this flag.
      world.registrations[body.id] = { ...world.registrations[body.id], [flag]: true };
    }
    return ok({ message: 'Email verified successfully' });
  }),
];

/*
 * Brings partners, team members and employees in by their mobile numbers, which personWith looks
 * up before anybody is added. For a new DMA, checkMobile tells whether the number is free, and
 * verify then checks the OTP and takes the person from newcomer if nobody has the number. Team
 * members and employees go through invite, which records them as INVITED under the inviter and
 * sends the link. inviteDma sends the link alone.
 */
import {
  checkUserMobile,
  getRoles,
  inviteDma,
  inviteEmployee,
  inviteTeamMember,
  reinviteEmployee,
  verifyNewDmaOtp,
} from '../../src/core/requests/invitations';
import { DmaStatus, isRegistering } from '../../src/core/tables/dmaStatus';
import { Regex } from '../../src/core/tables/patterns';
import { type Call, ok, on, refuse } from '../backend';
import { isPartner, type Person, wasBlacklisted } from '../demo/people';
import { designations } from '../demo/staff';
import { isOtp } from '../otp';
import type { World } from '../world';
import { newcomer, personWith } from './session';

const sendLink = ({ messages }: World, mobile: unknown) =>
  messages.unshift({ to: String(mobile), text: 'You are invited to work with Vantisel. Join us:', link: '/login' });

function checkMobile({ world, query }: Call) {
  const person = personWith(world, query.get('mobile'));
  // Who was turned down may register anew.
  const isFree = !person || isRegistering(person.user_status) || person.user_status === DmaStatus.REJECTED;
  // A blacklisted number passes here and is turned down in verify, whose refusal carries the id
  // and the status.
  if (isFree || wasBlacklisted(person)) return ok();
  // A partner who is known already is a success with payout and his id; an employee's number is
  // refused.
  return isPartner(person) ? ok({ payout: true, id: person.id }) : refuse('This mobile number belongs to an employee');
}

function verify({ world, body: { mobile, otp } }: Call) {
  if (!isOtp(otp)) return refuse('Invalid OTP');
  // The lookup comes first, so a number that somebody has is not given to a second person. It
  // stands after the OTP check, so a wrong code creates nobody.
  const person = personWith(world, mobile) ?? newcomer(world, mobile);
  const { id, user_status: status } = person;
  if (!wasBlacklisted(person)) return ok({ id, mobile });
  const message =
    status === DmaStatus.BLACKLISTED
      ? 'A business head decides already whether this DMA may come back'
      : 'This mobile number belongs to a blacklisted DMA';
  // The second argument travels with the refusal, so the caller learns whom the number belongs to
  // and not just the message.
  return refuse(message, { status_code: 500, Is_blacklisted: true, id, mobile, user: { status } });
}

/** Somebody who has a number already is invited once more, if he has not come yet. */
function invite({ world, user }: Call, mobile: unknown, name: string, kind: Pick<Person, 'roleType' | 'entityType'>) {
  const known = personWith(world, mobile);
  if (known && known.user_status !== DmaStatus.INVITED) return refuse('User already exists');
  // A repeated invitation sends the link again but leaves the name, role and manager of the first,
  // so the empty name that reinviteEmployee passes does not wipe the known one.
  if (!known) {
    // The inviter becomes the manager. These fields are laid over whatever newcomer has set.
    const about = { ...kind, name, step: 'dashboard', user_status: DmaStatus.INVITED, managerId: user.id };
    Object.assign(newcomer(world, mobile), about, { createdAt: new Date().toISOString() });
  }
  sendLink(world, mobile);
  return ok({ message: 'Invitation sent' });
}

export const answers = [
  on(checkUserMobile, checkMobile),
  on(verifyNewDmaOtp, verify),
  on(inviteDma, ({ world, body: { mobile } }) => {
    // No person is recorded here, so the same number can be invited again until somebody has it.
    if (!Regex.INDIAN_MOBILE_NUMBERS.test(mobile)) return refuse('Please enter a valid mobile number');
    if (personWith(world, mobile)) return refuse('This mobile number is registered already');
    sendLink(world, mobile);
    return ok({ message: 'Invitation sent' });
  }),
  on(inviteTeamMember, call => {
    const { mobile, first_name = '', last_name = '' } = call.body;
    return invite(call, mobile, `${first_name} ${last_name}`, { roleType: ['DMAUL'], entityType: 'individual' });
  }),
  on(inviteEmployee, call => {
    // This request writes its fields with capitals, unlike that for team members; both are brought
    // to the same arguments of invite.
    const { Mobile, EmployeeName = '', LastName = '' } = call.body;
    return invite(call, Mobile, `${EmployeeName} ${LastName}`, { roleType: ['BM'], entityType: 'BTM' });
  }),
  on(reinviteEmployee, call => invite(call, call.body.mobile, '', { roleType: ['BM'], entityType: 'BTM' })),
  on(getRoles, () => ok({ data: designations })),
];

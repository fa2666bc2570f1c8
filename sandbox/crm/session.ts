/*
 * Signs people in by mobile number and a one-time code, and renews their tokens. `loginUser` only
 * checks the number and sends the code; the account of a new number is made in `verifyLoginOtp`,
 * so a sign-in that is given up leaves nobody behind in `world.people`. What the app then gets is
 * built by `userDetails`, with both tokens and the features that the user may open.
 */
import {
  chooseLanguage,
  getLanguages,
  loginUser,
  logoutUser,
  refreshToken,
  saveUtmData,
  verifyLoginOtp,
} from '../../src/core/requests/session';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { FeatureId } from '../../src/core/tables/features';
import { Regex } from '../../src/core/tables/patterns';
import { ok, on, Refusal, refuse } from '../backend';
import { isClosed, type Person } from '../demo/people';
import { isOtp, sendOtp } from '../otp';
import { tokenFor, userOf } from '../tokens';
import type { World } from '../world';

/**
 * Ids follow the position, from 1 for English to 8 for Bengali, so a language put in between
 * renumbers those after it.
 */
const languages = [
  ['en', 'English'],
  ['hi', 'हिन्दी'],
  ['mr', 'मराठी'],
  ['gu', 'ગુજરાતી'],
  ['ta', 'தமிழ்'],
  ['te', 'తెలుగు'],
  ['kn', 'ಕನ್ನಡ'],
  ['bn', 'বাংলা'],
].map(([code, name], at) => ({ id: at + 1, code, name }));

/**
 * People keep their number as text; `String` lets a number sent as a JSON number match as well.
 */
export const personWith = (world: World, mobile: unknown) =>
  world.people.find(person => person.mobile === String(mobile));

/**
 * The id grows with the list: with 40 people it is 1040, and the next newcomer gets 1041. This
 * stays unique only while nobody is removed from `world.people`.
 */
export function newcomer(world: World, mobile: unknown): Person {
  const person = {
    id: 1000 + world.people.length,
    mobile: String(mobile),
    name: '',
    note: 'signed up here',
    roleType: ['DMA'],
    entityType: '',
    step: 'register',
    user_status: '1',
    createdAt: new Date().toISOString(),
  };
  world.people.unshift(person);
  return person;
}

const staffOnly: number[] = [FeatureId.ADD_DMA, FeatureId.INVITE_DMA];

/** What the app keeps of its user. */
export const userDetails = ({ name, note, email_verification, statusAtSignIn, ...user }: Person) => ({
  ...user,
  userId: user.id,
  migrate_flag: 0,
  lead_default_manager_id: 201,
  access_token: tokenFor(user.id),
  refresh_token: tokenFor(user.id, 'refresh'),
  permissions: Object.values(FeatureId)
    .filter(id => user.entityType === 'BTM' || !staffOnly.includes(id))
    .map(id => ({ id })),
});

export const answers = [
  on(getLanguages, () => ok({ Language: languages }), { open: true }),
  on(chooseLanguage, () => ok()),
  on(
    loginUser,
    ({ world, body: { mobile } }) => {
      if (!Regex.INDIAN_MOBILE_NUMBERS.test(mobile)) return refuse('Please enter a valid mobile number');
      const person = personWith(world, mobile);
      if (person && isClosed(person)) return refuse('This account was deleted. Please contact our helpdesk');
      sendOtp(world, mobile);
      // For a number that nobody has yet, `id` is undefined.
      return ok({
        code: 'SIGNIN_SUCCESS',
        message: 'OTP sent successfully',
        mobile,
        id: person?.id,
      });
    },
    { open: true },
  ),
  on(
    verifyLoginOtp,
    ({ world, body: { mobile, otp } }) => {
      if (!isOtp(otp)) return refuse('Invalid OTP');
      const person = personWith(world, mobile) ?? newcomer(world, mobile);
      if (person.user_status === DmaStatus.INVITED) person.user_status = DmaStatus.ACTIVE;
      // Has to follow the change above, so that someone invited is remembered as ACTIVE from the
      // first sign-in on.
      person.statusAtSignIn = person.user_status;
      return ok(userDetails(person));
    },
    { open: true },
  ),
  on(logoutUser, () => ok(), { open: true }),
  on(
    refreshToken,
    ({ world, headers }) => {
      // Asks for the token of the kind 'refresh', the one that `userDetails` gives out beside the
      // access token.
      const user = userOf(world, headers.authorization, 'refresh');
      if (!user) return new Refusal(401, refuse('Unauthorized'));
      return ok({ access_token: tokenFor(user.id), refresh_token: tokenFor(user.id, 'refresh') });
    },
    { open: true },
  ),
  on(saveUtmData, () => ok(), { open: true }),
];

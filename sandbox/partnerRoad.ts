/*
 * Keeps the rules by which a partner goes from one status to the next. `road` is a table from deed
 * to present status to next status, and `move` looks a step up there and writes it to the person
 * himself. `askForRevision` stands outside the table, because it works from whatever status he
 * has. It also leaves `wasActive` on the person, which `move` needs later to choose the way out of
 * REVISED. `isIn` only reads: it tells whether a partner belongs to the lists asked for.
 */
import { DmaStatus } from '../src/core/tables/dmaStatus';
import type { Person } from './demo/people';

const { KYC, PAYOUT, PAYOUTAPPROVAL, PAYOUTRECOMENDED, PAYOUTAPPROVED, REVISED } = DmaStatus;
const { PARENTCHILD, VERIFICATION, REWORK, REWORKCOMPLETED, VERIFICATION1, VERIFICATION2, APPROVED } = DmaStatus;
const { REWORKVERIFICATION1, REWORKVERIFICATION2, NEWAPPROVAL, ACTIVE, AGREEMENTEXPIRED, ALLOCATOR } = DmaStatus;
const { EXISTINGAPPROVAL, EXISTINGAPPROVAL2, REVISEDAPPROVAL, REVISEDAPPROVAL2 } = DmaStatus;
const { ESIGNPENDING, ESIGNPENDING1, ESIGNPENDING2, ESIGNPENDING3 } = DmaStatus;

/** Where each thing that people do takes a partner, by where he stands. What isn't listed leaves him there. */
const road = {
  payoutProposed: { [PAYOUT]: PAYOUTAPPROVAL, [ACTIVE]: EXISTINGAPPROVAL },
  payoutRecommended: {
    [PAYOUTAPPROVAL]: PAYOUTRECOMENDED,
    [PAYOUTAPPROVED]: PAYOUTRECOMENDED,
    [EXISTINGAPPROVAL]: EXISTINGAPPROVAL2,
    [REVISEDAPPROVAL]: REVISEDAPPROVAL2,
  },
  payoutApproved: {
    [PAYOUTAPPROVAL]: PARENTCHILD,
    [PAYOUTRECOMENDED]: PARENTCHILD,
    [PAYOUTAPPROVED]: PARENTCHILD,
    [NEWAPPROVAL]: PARENTCHILD,
    [EXISTINGAPPROVAL]: ACTIVE,
    [EXISTINGAPPROVAL2]: ACTIVE,
    [REVISEDAPPROVAL]: ACTIVE,
    [REVISEDAPPROVAL2]: ACTIVE,
  },
  /** For a partner who was not active yet; `move` knows the others. */
  payoutRevised: { [REVISED]: PAYOUTAPPROVED },
  marked: { [PARENTCHILD]: VERIFICATION },
  allocated: { [ALLOCATOR]: VERIFICATION },
  verified: { [VERIFICATION]: VERIFICATION1, [REWORKCOMPLETED]: REWORKVERIFICATION1 },
  sentBack: { [VERIFICATION]: REWORK, [REWORKCOMPLETED]: REWORK },
  reworked: { [REWORK]: REWORKCOMPLETED },
  stamped: {
    [VERIFICATION1]: VERIFICATION2,
    [REWORKVERIFICATION1]: VERIFICATION2,
    [REWORKVERIFICATION2]: VERIFICATION2,
  },
  sentForSigning: {
    [VERIFICATION1]: APPROVED,
    [VERIFICATION2]: APPROVED,
    [REWORKVERIFICATION1]: APPROVED,
    [REWORKVERIFICATION2]: APPROVED,
    [AGREEMENTEXPIRED]: APPROVED,
  },
  /** The partner signs first himself, see `checkEsign`; his managers follow, one after the other. */
  countersigned: {
    [ESIGNPENDING]: ESIGNPENDING1,
    [ESIGNPENDING1]: ESIGNPENDING2,
    [ESIGNPENDING2]: ESIGNPENDING3,
    [ESIGNPENDING3]: ACTIVE,
  },
} satisfies Record<string, Partial<Record<string, DmaStatus>>>;

/**
 * Follows from the keys of `road`, so a new entry there is a new deed at once. This works because
 * `satisfies` checks the table without widening its keys to plain strings.
 */
export type Deed = keyof typeof road;

/** Moves a partner on, and tells where he stands now. */
export function move(person: Person, deed: Deed) {
  // The wider type lets any status be looked up; one that the deed doesn't list gives undefined,
  // and the partner stays.
  const next: Partial<Record<string, DmaStatus>> = road[deed];
  const { user_status } = person;
  // Comes before the table, which can hold only one way out of REVISED. A partner who was ACTIVE
  // goes REVISED, REVISEDAPPROVAL and, once approved, ACTIVE again; one who was at PAYOUTAPPROVAL
  // goes REVISED, PAYOUTAPPROVED and then PARENTCHILD.
  if (user_status === REVISED && deed === 'payoutRevised' && person.wasActive) person.user_status = REVISEDAPPROVAL;
  else person.user_status = next[user_status] ?? user_status;
  return person.user_status;
}

/**
 * Partners whose new payout still waits for approval count as active too.
 */
const existing: string[] = [ACTIVE, EXISTINGAPPROVAL, EXISTINGAPPROVAL2, REVISEDAPPROVAL, REVISEDAPPROVAL2];

/** The business head wants another payout. */
export function askForRevision(person: Person) {
  // Has to be noted before the next line overwrites the status it is read from.
  person.wasActive = existing.includes(person.user_status);
  person.user_status = REVISED;
}

/** The lists that hold more than their own status. */
const buckets: Record<string, string[] | undefined> = {
  [DmaStatus.INIT]: [DmaStatus.INIT, DmaStatus.CL1, DmaStatus.CL2, DmaStatus.CL3],
  [KYC]: [KYC, DmaStatus.KYC1, DmaStatus.KYC2, DmaStatus.KYC3, DmaStatus.KYC4],
  [NEWAPPROVAL]: [NEWAPPROVAL, PAYOUTAPPROVAL, PAYOUTRECOMENDED, PAYOUTAPPROVED],
  [EXISTINGAPPROVAL]: [EXISTINGAPPROVAL, EXISTINGAPPROVAL2, REVISEDAPPROVAL, REVISEDAPPROVAL2],
  [VERIFICATION]: [VERIFICATION, VERIFICATION1, VERIFICATION2],
  [REWORKCOMPLETED]: [REWORKCOMPLETED, REWORKVERIFICATION1, REWORKVERIFICATION2],
};

/**
 * Takes the statuses first and the person second, so that the result fits straight into `filter`.
 * Buckets open in one direction: asking for VERIFICATION also finds VERIFICATION1, while asking
 * for VERIFICATION1 finds that status alone. Asking for nothing finds nobody.
 */
export const isIn =
  (...asked: string[]) =>
  ({ user_status }: Pick<Person, 'user_status'>) =>
    asked.flatMap(status => buckets[status] ?? [status]).includes(user_status);

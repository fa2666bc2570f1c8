import type { UsersState } from '../../core/store/users';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { isCentralOps } from '../../core/tables/roles';

const {
  REWORK,
  REWORKCOMPLETED,
  UNDERPROCESS,
  VERIFICATION1,
  VERIFICATION2,
  REWORKVERIFICATION1,
  REWORKVERIFICATION2,
} = DmaStatus;

/** What is done with a partner's KYC: by the list that he was opened from, and by who looks at it. */
export type Mode = 'verify' | 'rework' | 'view';

export function modeOf({ dmaFlow, user_details }: UsersState): Mode {
  const bucket = dmaFlow?.dmaCode;
  if (bucket === REWORK) return 'rework';
  return bucket !== UNDERPROCESS && isCentralOps(user_details?.roleType?.[0]) ? 'verify' : 'view';
}

const verified: string[] = [VERIFICATION1, VERIFICATION2, REWORKVERIFICATION1, REWORKVERIFICATION2];

/** A partner's documents are approved as a whole: his status says so, or the approval that has just been given. */
export const isVerified = ({ dmaFlow }: UsersState) =>
  Boolean(dmaFlow?.dmaVerified) || verified.includes(String(dmaFlow?.dmaStatus));

/** Somebody else goes on with the partner by now: a step forward leads back to what was decided. */
export const isDone = (users: UsersState) =>
  modeOf(users) === 'rework'
    ? users.dmaFlow?.dmaStatus === REWORKCOMPLETED
    : isVerified(users) || users.dmaFlow?.dmaStatus === REWORK;

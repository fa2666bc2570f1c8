import type { UsersState } from '../../core/store/users';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { Role } from '../../core/tables/roles';

const { REWORK, UNDERPROCESS, VERIFICATION1, VERIFICATION2, REWORKVERIFICATION1, REWORKVERIFICATION2 } = DmaStatus;

const centralOps: (string | undefined)[] = [Role.CENTRALOPS, Role.CENTRALOPSJR];

/** Deciding on a partner, testing his account and stamping his agreement: the firm is bound by it. */
export const mayVerify = ({ user_details }: UsersState) => centralOps.includes(user_details?.roleType?.[0]);

/** What is done with a partner's KYC: by the list that he was opened from, and by who looks at it. */
export type Mode = 'verify' | 'rework' | 'view';

export function modeOf(users: UsersState): Mode {
  const { dmaCode } = users.dmaFlow ?? {};
  if (dmaCode === REWORK) return 'rework';
  return dmaCode !== UNDERPROCESS && mayVerify(users) ? 'verify' : 'view';
}

const verified: string[] = [VERIFICATION1, VERIFICATION2, REWORKVERIFICATION1, REWORKVERIFICATION2];

export const isVerified = (status: unknown) => verified.includes(String(status));

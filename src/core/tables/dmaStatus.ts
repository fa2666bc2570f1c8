import type { UsersState } from '../store/users';

/** How far a DMA has come: registration, KYC, payout, verification, agreement. */
export const DmaStatus = {
  INIT: '1',
  CL1: '2',
  CL2: '3',
  CL3: '4',
  KYC: '10',
  KYC1: '11',
  KYC2: '12',
  KYC3: '13',
  KYC4: '14',
  BLACKLISTED: '15',
  BLACKLISTEDFIRM: '16',
  PAYOUT: '20',
  PAYOUTAPPROVAL: '21',
  PAYOUTRECOMENDED: '22',
  REVISED: '23',
  PAYOUTAPPROVED: '24',
  PARENTCHILD: '30',
  VERIFICATION: '40',
  REWORK: '41',
  REWORKCOMPLETED: '42',
  VERIFICATION1: '43',
  VERIFICATION2: '44',
  APPROVED: '45',
  REWORKVERIFICATION1: '46',
  REWORKVERIFICATION2: '47',
  NEWAPPROVAL: '50',
  EXISTINGAPPROVAL: '60',
  REVISEDAPPROVAL: '61',
  EXISTINGAPPROVAL2: '65',
  REVISEDAPPROVAL2: '66',
  INVITED: '70',
  ESIGNPENDING: '71',
  ESIGNPENDING1: '72',
  ESIGNPENDING2: '73',
  ESIGNPENDING3: '74',
  ESIGNAPPROVED: '75',
  AGREEMENTEXPIRED: '76',
  ACTIVE: '80',
  DEACTIVATE: '90',
  REJECTED: '91',
  UNDERPROCESS: '100',
  UNDERPROCESSCT: '101',
  ALLOCATOR: '110',
  DMAULACTIVE: '120',
} as const;

export type DmaStatus = (typeof DmaStatus)[keyof typeof DmaStatus];

const registering: readonly string[] = [DmaStatus.INIT, DmaStatus.CL1, DmaStatus.CL2, DmaStatus.CL3];

/** A partner who was only just added has no status yet. */
export const isRegistering = (status: string | number = DmaStatus.INIT) => registering.includes(String(status));

/** A partner whose account is not active yet, or no longer: adding leads and more is locked. Never the firm's staff. */
export const isInactiveDma = ({ user_details, userStatus }: UsersState) =>
  /individual|firm/.test(user_details?.entityType ?? '') && userStatus !== DmaStatus.ACTIVE;

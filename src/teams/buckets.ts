import { go } from '../core/address';
import { paths } from '../core/paths';
import { moveDma } from '../core/store/flows';
import type { AppDispatch } from '../core/store/store';
import { DmaStatus } from '../core/tables/dmaStatus';
import { Grade, Role } from '../core/tables/roles';

interface Bucket {
  title: string;
  /** The list's cards don't say what the due diligence found. */
  noTag?: true;
  /** The list's cards end without the ways to call. */
  noFoot?: true;
  /** The list's partners have signed their agreements: they are listed by a request of their own. */
  signed?: true;
}

const kyc: Bucket = { title: 'KYC' };
const eSign: Bucket = { title: 'E-Sign Pending', noTag: true, noFoot: true };

/** The lists of partners, by what has to be done next. */
export const buckets: Partial<Record<string, Bucket>> = {
  [DmaStatus.INIT]: { title: 'DMA Soft Code Generation' },
  [DmaStatus.KYC]: kyc,
  [DmaStatus.KYC1]: kyc,
  [DmaStatus.KYC2]: kyc,
  [DmaStatus.KYC3]: kyc,
  [DmaStatus.KYC4]: kyc,
  [DmaStatus.BLACKLISTED]: { title: 'Blacklisted DMA For Approval' },
  [DmaStatus.PAYOUT]: { title: 'Add Payout' },
  [DmaStatus.REVISED]: { title: 'Revised Payout' },
  [DmaStatus.PARENTCHILD]: { title: 'Mark Parent or Child' },
  [DmaStatus.REWORK]: { title: 'Rework Requested' },
  [DmaStatus.NEWAPPROVAL]: { title: 'New DMA Approval & Payout' },
  [DmaStatus.EXISTINGAPPROVAL]: { title: 'Existing DMA Approval & Payout' },
  [DmaStatus.INVITED]: { title: 'Invitees' },
  [DmaStatus.ACTIVE]: { title: 'My DMA' },
  [DmaStatus.ALLOCATOR]: { title: 'Allocate DMA' },
  [DmaStatus.DEACTIVATE]: { title: 'Closed', noTag: true },
  [DmaStatus.REJECTED]: { title: 'Rejected', noTag: true },
  [DmaStatus.UNDERPROCESS]: { title: 'Under Process' },
  [DmaStatus.VERIFICATION]: { title: 'DMA Verification', noTag: true, noFoot: true },
  [DmaStatus.REWORKCOMPLETED]: { title: 'Rework Completed', noTag: true, noFoot: true },
  [DmaStatus.APPROVED]: { title: 'Approved', noTag: true, noFoot: true },
  [DmaStatus.ESIGNAPPROVED]: { title: 'E-Sign Approved', noTag: true, noFoot: true, signed: true },
  [DmaStatus.AGREEMENTEXPIRED]: { title: 'Expired Agreements', noTag: true, noFoot: true, signed: true },
  [DmaStatus.ESIGNPENDING]: eSign,
  [DmaStatus.ESIGNPENDING1]: eSign,
  [DmaStatus.ESIGNPENDING2]: eSign,
  [DmaStatus.ESIGNPENDING3]: eSign,
};

/** The way to a list of partners, with how many wait in it. */
export interface BucketCard {
  bucket: DmaStatus;
  /** The key of the list's number in the servers' counts. */
  count: string;
  /** What the card is called, where that is not its list's title. */
  label?: string;
  /** The card is only for users whose first role is one of these. */
  roles?: readonly string[];
  /** The card is only for managers of this grade. */
  grade?: string;
  /** The card is only for users whom the servers count the list for. */
  onlyCounted?: true;
  /** The card stands in the lower group. */
  aside?: true;
  /** The list is of the firm's own people. */
  isPelto?: true;
  /** The address of the list, if it has a page of its own. */
  path?: string;
}

const approvers = [Role.BM, Role.BUHOD, Role.BUH];
const pending = 'total_esign_pending_count';

export const partnerCards: BucketCard[] = [
  { bucket: DmaStatus.ACTIVE, count: 'total_dma_count' },
  { bucket: DmaStatus.INIT, count: 'total_softcode_generation_count' },
  { bucket: DmaStatus.KYC, count: 'total_kyc_stage_count' },
  { bucket: DmaStatus.PAYOUT, count: 'total_payout_count' },
  { bucket: DmaStatus.PARENTCHILD, count: 'total_parentchild_count' },
  { bucket: DmaStatus.REWORK, count: 'total_rework_count', label: 'Rework Requests' },
  { bucket: DmaStatus.NEWAPPROVAL, count: 'total_new_approval_count', roles: approvers },
  { bucket: DmaStatus.EXISTINGAPPROVAL, count: 'total_existing_approval_count', roles: approvers },
  { bucket: DmaStatus.ESIGNPENDING, count: pending, roles: [Role.TC] },
  { bucket: DmaStatus.ESIGNPENDING1, count: pending, grade: Grade.BJR },
  { bucket: DmaStatus.ESIGNPENDING2, count: pending, grade: Grade.BMR },
  { bucket: DmaStatus.ESIGNPENDING3, count: pending, label: 'E Sign Pending', roles: [Role.BUHOD] },
  { bucket: DmaStatus.BLACKLISTED, count: 'total_blacklisted_DMA', roles: [Role.BUH] },
  { bucket: DmaStatus.REVISED, count: 'total_revised_payout_count' },
  { bucket: DmaStatus.ALLOCATOR, count: 'total_allocator_count', onlyCounted: true },
  { bucket: DmaStatus.DEACTIVATE, count: 'closed' },
  { bucket: DmaStatus.UNDERPROCESS, count: 'total_processing_count', aside: true },
  { bucket: DmaStatus.REJECTED, count: 'total_rejected_count', aside: true },
];

export const colleagueCards: BucketCard[] = [
  { bucket: DmaStatus.ACTIVE, count: 'total_myteam', label: 'My Pelto Team', isPelto: true },
  { bucket: DmaStatus.INVITED, count: 'total_invitees', isPelto: true, path: paths.inviteeList },
];

/** The lists of a partner's own team. */
export const teamCards: BucketCard[] = [
  { bucket: DmaStatus.DMAULACTIVE, count: 'total_myteam', label: 'My Team', path: paths.teamMemberList },
  { bucket: DmaStatus.INVITED, count: 'total_invitees', path: paths.inviteeList },
];

export const centralCards: BucketCard[] = [
  { bucket: DmaStatus.VERIFICATION, count: 'total_verification_stage_count' },
  { bucket: DmaStatus.REWORKCOMPLETED, count: 'total_rework_count' },
  { bucket: DmaStatus.UNDERPROCESS, count: 'total_processing_count', aside: true },
  { bucket: DmaStatus.APPROVED, count: 'total_approve_count', aside: true },
  { bucket: DmaStatus.ESIGNAPPROVED, count: 'total_e_sign_approve_count', aside: true },
  { bucket: DmaStatus.AGREEMENTEXPIRED, count: 'total_e_sign_expired_count', aside: true },
];

export const cardsFor = (cards: readonly BucketCard[], [role = '', grade]: readonly string[] = []) =>
  cards.filter(card => (!card.roles || card.roles.includes(role)) && (!card.grade || card.grade === grade));

export const labelOf = ({ bucket, label }: BucketCard) => label ?? buckets[bucket]?.title ?? '';

/** The list reads from the store which one it is. */
export const openBucket = (card: BucketCard) => (dispatch: AppDispatch) => {
  const { bucket: dmaCode, isPelto = false, path = paths.teamList } = card;
  dispatch(moveDma({ dmaCode, title: labelOf(card), isPelto, dmaSelectedTab: 'All' }));
  go(path);
};

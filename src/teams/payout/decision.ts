import { rowsIn } from '../../core/http/rowsIn';
import type { PayoutSubProduct, ProductPayout } from '../../core/requests/payouts';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { textOf } from '../../core/text/words';

/** Whether a share is above what its sub-product allows. Without a threshold there is nothing to breach. */
export const breaches = ({ percentage, threshold }: PayoutSubProduct) =>
  textOf(threshold) !== '' && Number(percentage) > Number(threshold);

export const isBreached = ({ subproducts }: ProductPayout) => rowsIn(subproducts).some(breaches);

interface Standing {
  /** The list that the partner was opened from. */
  dmaCode?: string;
  dmaStatus?: string;
  /** The user is a business head. */
  isHead: boolean;
  isBreached: boolean;
}

interface Decision {
  title: string;
  flag: 'Revised' | 'Recommended' | 'Approved';
  when: (standing: Standing) => boolean;
}

const approve = { title: 'Approve', flag: 'Approved' } as const;
const recommend = { title: 'Recommend', flag: 'Recommended' } as const;

/** The first decision that applies is offered. */
const decisions: readonly Decision[] = [
  { title: 'Submit', flag: 'Revised', when: ({ dmaCode }) => dmaCode === DmaStatus.REVISED },
  // Above the threshold only a business head may approve.
  { ...recommend, when: ({ isHead, isBreached }) => isBreached && !isHead },
  { ...approve, when: ({ dmaStatus }) => dmaStatus === DmaStatus.EXISTINGAPPROVAL2 },
  { ...recommend, when: ({ dmaCode, isHead }) => dmaCode === DmaStatus.EXISTINGAPPROVAL && !isHead },
];

/** What the user may do with a proposed payout. */
export const decisionOf = (standing: Standing) => decisions.find(({ when }) => when(standing)) ?? approve;

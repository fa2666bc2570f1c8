import { rowsIn } from '../../../core/http/rowsIn';
import type { Eligibility, Terms } from '../../../core/requests/lenders/tataCapital';

export interface Offer {
  kind: 'preApproved' | 'normal' | 'salary';
  terms?: Terms;
  /** The lender makes no other offer, whatever the customer earns. */
  isLast?: boolean;
}

const isDeclined = (terms?: Terms) => terms?.DECISION === 'Declined';

const decisionIn = (eligibility?: Eligibility) => rowsIn(eligibility?.['APPLICANT-RESPONSE'])[0]?.['DECISION-RESPONSE'];

/** What the lender offers at first sight. Nothing: it has declined the customer. */
export function firstOffer(eligibility?: Eligibility): Offer | undefined {
  const byIncome = decisionIn(eligibility);
  const [preApproved] = rowsIn(byIncome?.['OTHER-ELIGIBLITY-DETAILS']);
  if (!isDeclined(preApproved)) return { kind: 'preApproved', terms: preApproved, isLast: isDeclined(byIncome) };
  return isDeclined(byIncome) ? undefined : { kind: 'normal', terms: byIncome };
}

/** What the lender offers once it knows the customer's bank account. */
export function salaryOffer(eligibility?: Eligibility): Offer | undefined {
  const terms = decisionIn(eligibility);
  return isDeclined(terms) ? undefined : { kind: 'salary', terms };
}

import type { Values } from '../core/base/values';
import { amountField } from '../core/form/blocks/income';
import { textField } from '../core/form/blocks/text';
import type { Field } from '../core/form/field';
import { applyHabits } from '../core/form/habits';
import { ask } from '../core/http/ask';
import { url } from '../core/http/url';
import { getLeadCustomer } from '../core/requests/leads';
import { dayInIndia, formatDate } from '../core/text/dates';
import { textOf } from '../core/text/words';
import type { Known } from './lenderForm';

const shown = (name: string, label: string, kind: Field['kind'] = 'text') =>
  textField(name, label, { kind, readOnly: true, optional: true, send: () => undefined });

/** The applicant, to be read beside what a lender asks. Never sent: the lender gets him from the lead. */
export const ApplicantReadOnlyFields: readonly Field[] = [
  shown('first_name', 'First Name (as per Aadhaar) *'),
  shown('middle_name', 'Middle Name (as per Aadhaar)'),
  shown('last_name', 'Last Name (as per Aadhaar) *'),
  shown('email', 'Email *'),
  shown('mobile_no', 'Mobile No'),
  { ...shown('dob', 'Date of Birth *', 'date'), start: ({ dob }) => (dob ? dayInIndia(dob as string) : undefined) },
  shown('pan', 'PAN *'),
  shown('pincode', 'Pincode *'),
  shown('loan_amount', 'Loan Amount *', 'amount'),
];

/** What a pin code needs where the lender wants its city: the one chosen, or else the first. */
export const placed = {
  kind: 'pincode',
  cityName: 'orgCity',
  stateName: 'orgState',
  choosesCity: true,
  takesFirstCity: true,
} satisfies Partial<Field>;

/** The place of a `placed` pin code. Lenders that get it beside the answers give back only those: their drafts have it there, too. */
export const placeOf = ({ orgCity, orgState }: Values) => ({
  orgCity: orgCity || undefined,
  orgState: orgState || undefined,
});

/** The income is typed only where the lead doesn't have it as a number. */
export const incomeField = ({ net_monthly_income: known }: Values) =>
  amountField('net_monthly_income', 'Net Monthly Income *', {
    missing: 'Net Monthly Income is a required field',
    maxLength: 15,
    ...(typeof known === 'number'
      ? // Nobody could take away the paise of a locked income, and no lender takes them.
        { readOnly: true, start: () => Math.trunc(known) }
      : { start: record => applyHabits(['whole'], textOf(record.net_monthly_income)) || undefined }),
  });

/** The consent to a credit check; the servers know its moment by this odd fraction. */
export const bureauConsent = () => ({
  status: 'Y',
  date: formatDate(new Date(), "UTC:yyyy-mm-dd'T'HH:MM:ss'.969Z'"),
});

/**
 * For a step's `load`: the customer behind the lead, and his income. No more of his professional answers: the form may have a
 * question of the same name, as the pin code of the office has one. Where the server refuses to tell of him, the lender can do
 * without: it gets him from the lead.
 */
export async function loadApplicant({ lead }: Known): Promise<Values | undefined> {
  const reply = await ask(getLeadCustomer, { param: url`${lead.leadId}`, refusals: true });
  if (!reply?.status) return reply && {};
  const customer: Values = { ...reply.data };
  return {
    ...Object.fromEntries(ApplicantReadOnlyFields.map(({ name }) => [name, customer[name]])),
    orgCity: customer.orgCity,
    orgState: customer.orgState,
    net_monthly_income: reply.proinfo?.net_monthly_income,
  };
}

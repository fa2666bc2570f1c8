import { textField } from '../core/form/blocks/text';
import type { Field } from '../core/form/field';
import { ask } from '../core/http/ask';
import { url } from '../core/http/url';
import { getLeadCustomer } from '../core/requests/leads';
import type { Known } from './lenderForm';

const shown = (name: string, label: string, kind: Field['kind'] = 'text') =>
  textField(name, label, { kind, readOnly: true, optional: true, send: () => undefined });

/** The applicant, to be read beside what a lender asks. Never sent: the lender gets him from the lead. */
export const ApplicantReadOnlyFields = [
  shown('first_name', 'First Name (as per Aadhaar) *'),
  shown('middle_name', 'Middle Name (as per Aadhaar)'),
  shown('last_name', 'Last Name (as per Aadhaar) *'),
  shown('email', 'Email *'),
  shown('mobile_no', 'Mobile No'),
  shown('dob', 'Date of Birth *', 'date'),
  shown('pan', 'PAN *'),
  shown('pincode', 'Pincode *'),
  shown('loan_amount', 'Loan Amount *', 'amount'),
];

/** For a step's `load`: the customer behind the lead, with his professional answers. */
export async function loadApplicant({ lead }: Known) {
  const reply = await ask(getLeadCustomer, { param: url`${lead.leadId}`, anywhere: true });
  return reply && { ...reply.data, ...reply.proinfo };
}

/*
 * Builds the rows of the profile's three cards from a lead. Contact and basic rows are a fixed
 * list with words for what is missing, while professional rows follow whatever answers the server
 * sent, in their order.
 */
import type { LeadFlowData } from '../../core/records/lead';
import { AmountFieldNames, EmiFieldNames } from '../../core/tables/amountFields';
import { formatDate } from '../../core/text/dates';
import { rupees } from '../../core/text/numbers';
import { fullName, textOf } from '../../core/text/words';
import type { ReadRow } from '../../ui/kit/page/ReadCard';

/** A row that says so where its value is missing. A lead's mobile never is. */
const row = (label: string, value: unknown): ReadRow => ({ label, value: textOf(value) || 'Not available' });

export const contactRows = ({ mobile_no, doc_no, pan, email }: LeadFlowData): ReadRow[] => [
  { label: 'Mobile', value: textOf(mobile_no) },
  row('PAN', doc_no || pan),
  row('Email', email),
];

/**
 * The first name is checked before the full name is built, so a last name alone is not shown as
 * the whole.
 */
export const basicRows = (lead: LeadFlowData): ReadRow[] => [
  row('Name as per Aadhaar', lead.first_name && fullName(lead)),
  row('Pin Code', lead.pincode),
  row('Date of Birth', formatDate(lead.dob, 'dd mmmm yyyy')),
  row('Loan Amount', rupees(lead.loan_amount)),
  row('Selected Pelto Manager', lead.pelto_manager_name),
];

/**
 * Written as `name` comes out below, in lower case with underscores; any other spelling would not
 * match.
 */
const long = ['company_name', 'salary_account_bank_name'];

/** The server labels its answers: "Net Monthly Income" is the form's `net_monthly_income`. */
export const professionalRows = ({ professional_details }: LeadFlowData): ReadRow[] =>
  Object.entries(professional_details ?? {}).map(([label, answer]) => {
    const name = label.trim().replace(/\s+/g, '_').toLowerCase();
    const isAmount = AmountFieldNames.includes(name) || EmiFieldNames.includes(name);
    const sum = isAmount && rupees(Math.trunc(Number(answer)));
    // An answer that gives no rupee text, or is no amount, is shown as it came.
    return { label, value: sum || textOf(answer), below: long.includes(name) };
  });

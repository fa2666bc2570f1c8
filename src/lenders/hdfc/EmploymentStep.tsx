/*
 * Asks for work, income, residence and a reference person, then passes the application on to the
 * customer. The fields are built around the applicant's mobile number, which is looked up along
 * with the known income and offered as a hint. A final save runs in a fixed order: prepare the
 * customer's link, save the answers, send the link, open the next step. A failure in the first two
 * makes the save fail, and a draft skips everything about the link.
 */
import { useMemo, useState } from 'react';
import type { Values } from '../../core/base/values';
import { checkboxField, choiceField } from '../../core/form/blocks/choice';
import { amountField, companyField } from '../../core/form/blocks/income';
import { mobileField } from '../../core/form/blocks/mobile';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { atLeast, atMost, check, exactLength, matches } from '../../core/form/rules';
import { ask, askHere } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { getLeadCustomer } from '../../core/requests/leads';
import { lenderMatches, searchLenderCompanies } from '../../core/requests/lenders/shared';
import { Regex } from '../../core/tables/patterns';
import { ProductCategory } from '../../core/tables/products';
import { textOf } from '../../core/text/words';
import { useAnswer } from '../../ui/screens/useReply';
import { LenderPage } from '../LenderPage';
import { aboutNow, type Known } from '../lenderForm';
import { lenderList } from '../lenderLists';
import { openLenderStep, saveLenderForm } from '../saveLenderForm';
import { code } from './bankRecord';
import { prepareCustomerLink } from './customerLink';

/**
 * Read once as the module loads. It serves both as the example in the label and as the upper
 * limit, so in 2025 the years 1900 to 2025 pass and 2026 is refused.
 */
const thisYear = new Date().getFullYear();
const wrongYear = 'Year must be greater than 1900 and not in the future';

/** `mobile` is the customer's own: he can't vouch for himself. */
export const employmentFields = (mobile: string): Field[] => [
  choiceField('loan_purpose', 'Loan Purpose *', lenderList('HDFC_LOAN_PURPOSE')),
  companyField('company_name', 'Company / Business Name *', {
    missing: 'Company / Business Name is Required',
    // Runs for what has been typed so far, without the loader. If the request brings no reply, the
    // result is undefined instead of an error.
    search: async typed => {
      const param = lenderMatches(code, typed);
      return (await ask(searchLenderCompanies, { param, loader: false }))?.companyListData;
    },
    // A typed name is no company of the bank's list.
    brings: (_, __, company) => ({ company_id: company?.value ?? '' }),
  }),
  { name: 'company_id', kind: 'hidden', label: '' },
  amountField('net_monthly_income', 'Net Monthly Income *', {
    missing: 'Net Monthly Income is a required field',
    maxLength: 15,
  }),
  textField('no_of_dependent', 'No Of Dependent *', {
    kind: 'number',
    missing: 'No of Dependent is Required',
    formats: [exactLength(1, 'No of Dependent should be 1 Digit')],
    maxLength: 1,
  }),
  textField('curr_city_stability', `From Year at Current City. ex: ${thisYear} *`, {
    kind: 'number',
    missing: 'Current City Stability is required',
    formats: [
      matches(Regex.YEAR, 'Current City Stability should be a 4-digit year'),
      atLeast(1900, wrongYear),
      atMost(thisYear, wrongYear),
    ],
    maxLength: 4,
  }),
  checkboxField('mailing_address_work', 'Mailing Address is same as Office Address?'),
  textField('ref_1_name', 'Reference Full Name *', {
    missing: 'Reference Name is required',
    formats: [check(name => textOf(name).length >= 3, 'Reference Name must be at least 3 characters long')],
    habits: ['fullName'],
  }),
  mobileField('ref_1_mobile_no', 'Reference Mobile Number *', {
    missing: 'Reference Mobile Number is required',
    formats: [
      exactLength(10, 'Mobile number must be exactly 10 digits'),
      check(
        typed => !mobile || typed !== mobile,
        'Reference Mobile Number should not be the same as Applicant Mobile Number',
      ),
    ],
    emptied: 'missing',
  }),
];

/**
 * Handed to the page as hints; the mobile number is also needed for the rule on the reference.
 */
interface Found extends Values {
  net_monthly_income?: unknown;
  mobile?: string;
}

/** What the lead tells of an employee. */
async function findIncome({ category, lead }: Known): Promise<Found | undefined> {
  // Other loan categories make no request. They get no income hint, and the mobile number stays
  // empty.
  if (category !== ProductCategory.PERSONAL_LOAN) return undefined;
  const reply = await askHere(getLeadCustomer, { param: url`${lead.leadId}`, loader: false });
  // A missing reply is passed on as it is, so no hints are made up from it.
  return reply && { net_monthly_income: reply.proinfo?.net_monthly_income, mobile: textOf(reply.data?.mobile_no) };
}

/** The partner's last step: from here on it is the customer's turn. */
export function EmploymentStep() {
  const { reply: found } = useAnswer('employment', () => findIncome(aboutNow()));
  // Empty until the lookup answers, or if it finds nothing. The rule that the reference must
  // differ from the applicant then lets each number pass.
  const mobile = found?.mobile ?? '';
  // Rebuilt when the number arrives, because the rule holds the number it was created with. The
  // memo keeps the same fields on other renders.
  const fields = useMemo(() => employmentFields(mobile), [mobile]);
  // The record as the page opened: its own saves change it.
  const [record] = useState(() => aboutNow().saved);

  const save = async (values: Values, isDraft: boolean) => {
    const { application } = aboutNow();
    // The link is made before the save: after that it is the customer's turn, who would wait for a link that never comes.
    const sendLink = isDraft ? undefined : await prepareCustomerLink();
    // Without a link the final save stops before anything is written, and the partner can try
    // again.
    if (!isDraft && !sendLink) return false;
    const reply = await saveLenderForm({
      code,
      next: 'step3',
      values,
      isDraft,
      more: { isNewLead: undefined },
    });
    // Returns before the link is sent, so the customer isn't called to an application whose
    // answers were not saved.
    if (!reply?.status) return false;
    // For a draft there is no link function, so the step doesn't open. If sending fails, the step
    // isn't opened here either, yet the save counts as done because the answers are stored.
    if (await sendLink?.()) openLenderStep(application, 'step3');
    return true;
  };

  return <LenderPage name="step2" fields={fields} record={record} hints={found} save={save} />;
}

/*
 * Holds the questions of the lender's employment step and of its personal and bank step, as two
 * lists that heroFincorp.ts puts into the form. Two answers fill in others: a company sets three
 * hidden fields by way of listingOf, and a whole IFSC sets bank name, branch and MICR code by way
 * of bankOf. The keys those lookups return have to equal the names of the fields they fill.
 */
import type { Values } from '../../core/base/values';
import { choiceField } from '../../core/form/blocks/choice';
import { amountField, companyField } from '../../core/form/blocks/income';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { exactLength, matches, maxLength } from '../../core/form/rules';
import { ask, askHere } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { lenderMatches, searchLenderCompanies, searchLenderIfsc } from '../../core/requests/lenders/shared';
import { Regex } from '../../core/tables/patterns';
import { textOf } from '../../core/text/words';
import { lenderList, otherMobileField, spanField } from '../lenderLists';

/**
 * Names the lender in the company search and the IFSC query here, and in the saves and the taking
 * of an offer in journey.ts.
 */
export const code = 'hfcl_pl';

const months = lenderList('HFCLPL_WORK_EXP_IN_MONTHS', 'value');
const onlyDigits = matches(Regex.ALLOWNUMBERS, 'Only digits allowed.');

const choice = (name: string, label: string, key: string) => choiceField(name, label, lenderList(key, 'value'));

/**
 * Without a text for the missing answer the key is left out altogether, as for
 * years_in_current_job.
 */
const yearsField = (name: string, label: string, missing?: string) =>
  textField(name, label, {
    kind: 'number',
    formats: [maxLength(2, 'Max 2 digits are allowed.'), onlyDigits],
    ...(missing && { missing }),
  });

/** How the lender marks an employer: "D" for one that it took off its list, "Y" for one on it, "N" for a typed name. */
function listingOf(company?: Values) {
  if (!company) return 'N';
  // Through String and toLowerCase, true, "true" and "TRUE" all count alike. A missing mark
  // becomes "undefined" and matches neither case.
  const delisted = String(company.delisted).toLowerCase();
  if (delisted === 'true') return 'D';
  // A company that has no value, or whose mark is neither true nor false, gets an empty text: {
  // company_id: 7, delisted: "false" } gives "", and with value "A" it gives "Y".
  return company.value && delisted === 'false' ? 'Y' : '';
}

export const HeroFincorpEmploymentFields: Field[] = [
  choice('customer_segment', 'Customer Segment *', 'HFCLPL_CUSTOMER_SEGMENT'),
  choice('employment_type', 'Employment Type *', 'HFCLPL_EMPLOYMENT_TYPE'),
  choice('tenure', 'Tenure *', 'HFCLPL_TENURE'),
  companyField('company_name', 'Company *', {
    missing: 'Company Name is required',
    search: async typed => {
      const param = lenderMatches(code, typed);
      return (await ask(searchLenderCompanies, { param, loader: false }))?.companyListData;
    },
    // The id is kept only together with a value: company 7 without one leaves both id and category
    // empty. With nothing picked from the list, both are empty too and the mark is "N".
    brings: (_, __, company) => ({
      company_id: company?.value ? company.company_id : '',
      company_category: company?.value ?? '',
      ompl_additional6: listingOf(company),
    }),
  }),
  ...['company_id', 'company_category', 'ompl_additional6'].map((name): Field => ({ name, kind: 'hidden', label: '' })),
  choice('occupation', 'Occupation *', 'HFCLPL_OCCUPATION'),
  choice('residence_type', 'Residence Type *', 'HFCLPL_RESIDENCE_TYPE'),
  yearsField(
    'total_work_exp_in_years',
    'Total Work Experience In Years *',
    'Total Work Experience In Year is required',
  ),
  choiceField('total_work_exp_in_months', 'Total Work Experience In Months *', months),
  yearsField('years_in_current_job', 'Years In Current Job/Business *'),
  choiceField('months_in_current_job', 'Months In Current Job/Business *', months),
];

/** The bank that an IFSC belongs to, once the code is whole. */
async function bankOf(typed: unknown) {
  const ifsc = textOf(typed).trim();
  // An IFSC has 11 characters, so no request goes out while fewer are typed. The length is taken
  // after trimming.
  if (ifsc.length !== 11) return undefined;
  const param = url`?lender_name=${code}&searchItem=${ifsc}`;
  // The empty object stands in when the reply or its result is missing, so that taking it apart
  // does not throw and bank is just undefined.
  const { bank, branch, micr } = (await askHere(searchLenderIfsc, { param, loader: false }))?.data?.result ?? {};
  return bank ? { bank_name: bank, branch, micr_code: micr } : undefined;
}

export const HeroFincorpPersonalBankFields: Field[] = [
  textField('no_of_dependents', 'No. Of Dependent *', {
    kind: 'number',
    formats: [exactLength(1, 'No. Of Dependent should be 1 Digit'), onlyDigits],
  }),
  choice('organization_type', 'Organization Type *', 'HFCLPL_ORGANIZATION_TYPE'),
  choice('marital_status', 'Marital Status *', 'HFCLPL_MARITAL_STATUS'),
  spanField('current_residence_years', 'Current Residence Stability In Years *', 'Please enter a valid number'),
  otherMobileField('whatsapp_no', 'Whatsapp Mobile No. *', 'Whatsapp Mobile'),
  choiceField('bank_acc_type', 'Bank A/C Type *', lenderList('HFCLPL_BANK_ACCOUNT_TYPE')),
  textField('ifsc_code', 'IFSC Code *', {
    formats: [maxLength(11, 'IFSC must be 11 character'), matches(Regex.IFSC, 'IFSC Format Invalid')],
    habits: ['capitals'],
    finds: bankOf,
  }),
  textField('bank_name', 'Bank Name *'),
  textField('branch', 'Branch *'),
  textField('micr_code', 'MICR Code *'),
  textField('bank_ac_no', 'Bank Account Number *', { missing: 'Bank A/C No. is required' }),
  amountField('net_monthly_income', 'Net Monthly Income *', { missing: 'Net Monthly Income is a required field' }),
];

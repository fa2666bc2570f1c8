import { choiceField } from '../../core/form/blocks/choice';
import { amountField, companyField } from '../../core/form/blocks/income';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { exactLength, matches, maxLength, required, type Values } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { lenderMatches, searchLenderCompanies } from '../../core/requests/lenders/shared';
import { Regex } from '../../core/tables/patterns';
import { toLower } from '../../core/text/words';
import { lenderList, otherMobileField, spanField } from '../lenderLists';

const code = 'hfcl_pl';

const months = lenderList('HFCLPL_WORK_EXP_IN_MONTHS', 'value');
const onlyDigits = matches(Regex.ALLOWNUMBERS, 'Only digits allowed.');

const choice = (name: string, label: string, key: string) => choiceField(name, label, lenderList(key, 'value'));

const yearsField = (name: string, label: string, missing?: string) =>
  textField(name, label, {
    kind: 'number',
    formats: [maxLength(2, 'Max 2 digits are allowed.'), onlyDigits],
    ...(missing && { missing }),
  });

/** How the lender marks an employer: "D" for one that it took off its list, "Y" for one on it, "N" for a typed name. */
function listingOf(company?: Values) {
  if (!company) return 'N';
  const delisted = toLower(company.delisted);
  if (delisted === 'true') return 'D';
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
      return (await ask(searchLenderCompanies, { param, loader: false, anywhere: true }))?.companyListData;
    },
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
  }),
  textField('bank_name', 'Bank Name *'),
  textField('branch', 'Branch *'),
  textField('micr_code', 'MICR Code *'),
  textField('bank_ac_no', 'Bank Account Number *', { missing: 'Bank A/C No. is required' }),
  amountField('net_monthly_income', 'Net Monthly Income *', { missing: 'Net Monthly Income is a required field' }),
];

const wantsMore = ({ is_more_offer }: Values) => is_more_offer === true;

/** For an offer above those that the lender made at once. */
export const HeroFincorpBankingOptionFields = [
  choiceField(
    'is_aa_or_nppl',
    'Select the banking option *',
    [
      { id: 'AA', value: 'Account Aggregator' },
      { id: 'NPPL', value: 'Net Banking / Upload 6 Months Bank Statement' },
    ],
    { kind: 'radio', missing: 'Banking Type is required', when: wantsMore },
  ),
];

const chosen = (name: string, label: string): Field => ({
  name,
  kind: 'hidden',
  label,
  rules: values => (values.is_more_offer === false ? [required(`${label} is required`)] : []),
});

/** What the chosen offer comes to. How it is chosen is the offer step's own. */
export const HeroFincorpOfferFields = [
  chosen('offer_type', 'Offer Type'),
  chosen('flat_rate', 'Interest'),
  chosen('req_loan', 'Loan amount'),
  chosen('req_tenure', 'Tenure'),
  chosen('emi_amount', 'EMI'),
  chosen('req_irr', 'IRR'),
  chosen('max_loan_amount', 'Max Loan Amount'),
];

export const HeroFincorpOfferTypeLabels = {
  BS: 'Bureau Surrogate',
  NBS_INCOME: 'Income',
  NBS_BANKING: 'Banking',
  PRIME: 'Prime',
};

/*
 * Defines the form about a customer's work and income, and turns its answers into the labelled
 * values of a lead's record. The questions are plain data: the answer to `employment_type` names
 * the fields that don't apply and the list from which `company_type` is then filled.
 * `questionsFor` adds the co-applicant for home loans and otherwise hands out the shared array
 * itself, so callers must not change it. `labelled` goes through the questions and the
 * co-applicant whatever the category, and leaves out answers that are missing, empty or 0. It adds
 * the occupation last, which is undefined for an unknown employment type.
 */
import type { ProfessionalField } from '../../src/core/records/lead';
import { ProductCategory } from '../../src/core/tables/products';

/**
 * Spread into a question to make it mandatory; a question without it may stay unanswered, as
 * `gst_number` may.
 */
const must = { is_required: true };

/**
 * These strings have to equal the `name` of questions below. Nothing checks that, so a renamed
 * question must be renamed here too.
 */
const ofSalaried = [
  'net_monthly_income',
  'salary_mode',
  'salary_account_bank_name',
  'total_work_experience',
  'work_experience_in_current_company',
];
const ofSelfEmployed = ['annual_turnover', 'net_profit', 'in_business_since', 'gst_number'];

/**
 * The part that both employment types share: a change of the answer acts on `company_type` and
 * gives it another master list.
 */
const typeOf = (master_key: string) => ({ on_change: true, apply_on: 'company_type', master_key });

/**
 * Each employment type lists the fields of the other one under `hidden`: 'Salaried' carries the
 * self-employed fields, such as `annual_turnover`. Patterns are strings, hence the doubled
 * backslashes; '^\\d{1,3}$' takes one to three digits, so up to 999 months.
 */
const questions: ProfessionalField[] = [
  {
    name: 'employment_type',
    type: 'dropdownSelect',
    placeholder: 'Employment Type',
    api_param: 'EMPLOYMENT_TYPE',
    ...must,
    hidden: [
      { value: 'Salaried', field: ofSelfEmployed, ...typeOf('EMPLOYER_TYPE') },
      { value: 'Self Employed', field: ofSalaried, ...typeOf('FIRM_TYPE') },
    ],
  },
  { name: 'company_type', type: 'dropdownModal', placeholder: 'Company Type', api_param: 'EMPLOYER_TYPE', ...must },
  { name: 'company_name', type: 'text', placeholder: 'Company Name', ...must },
  {
    name: 'industry',
    type: 'dropdownSelect',
    placeholder: 'Industry',
    api_param: 'INDUSTRY',
    ...must,
    others: true,
    others_key: 'other_industry',
  },
  {
    name: 'company_pincode',
    type: 'number',
    placeholder: 'Office Pin Code',
    ...must,
    is_pincode: true,
    city: 'company_city',
    state: 'company_state',
  },
  { name: 'net_monthly_income', type: 'text', placeholder: 'Net Monthly Income', ...must },
  { name: 'salary_mode', type: 'dropdownSelect', placeholder: 'Salary Mode', api_param: 'SALARY_MODE', ...must },
  { name: 'salary_account_bank_name', type: 'text', placeholder: 'Salary Account Bank', ...must },
  { name: 'total_work_experience', type: 'number', placeholder: 'Total Work Experience (In Months)', ...must },
  {
    name: 'work_experience_in_current_company',
    type: 'number',
    placeholder: 'Work Experience In Current Company (In Months)',
    ...must,
  },
  { name: 'annual_turnover', type: 'text', placeholder: 'Annual Turnover', ...must },
  { name: 'net_profit', type: 'text', placeholder: 'Net Profit', ...must },
  {
    name: 'in_business_since',
    type: 'number',
    placeholder: 'In Business Since (In Months)',
    ...must,
    match_regex: '^\\d{1,3}$',
  },
  {
    name: 'gst_number',
    type: 'text',
    placeholder: 'GST Number',
    match_regex: '^\\d{2}[A-Z]{5}\\d{4}[A-Z][1-9A-Z]Z[A-Z\\d]$',
  },
  { name: 'residence_type', type: 'dropdownSelect', placeholder: 'Residence Type', api_param: 'RESIDENCE_TYPE' },
  { name: 'total_emi_amount', type: 'number', placeholder: 'Total EMI Amount' },
  { name: 'credit_card_outstanding_amount', type: 'number', placeholder: 'Credit Card Outstanding Amount' },
];

/**
 * Kept out of `questions` because it belongs to home loans alone, yet `labelled` needs it as well.
 */
const coApplicant = {
  name: 'co_applicant',
  type: 'dropdownSelect',
  placeholder: 'Co Applicant',
  api_param: 'HOME_CO_APPLICANT',
};

/** What the firm asks about a customer's work and income. A home is often bought together. */
export const questionsFor = (category?: number): ProfessionalField[] =>
  category === ProductCategory.HOME_LOAN ? [...questions, coApplicant] : questions;

/** The occupations, as lenders know them. */
const occupations: Record<string, string | undefined> = {
  Salaried: 'Salaried',
  'Self Employed': 'Self Employed - Business',
};

/** The answers as a lead's record has them: by their labels. */
export const labelled = (answers: Record<string, unknown> = {}) => ({
  ...Object.fromEntries(
    [...questions, coApplicant]
      .filter(({ name }) => answers[name])
      .map(({ name, placeholder = name }) => [placeholder, answers[name]]),
  ),
  Occupation: occupations[String(answers.employment_type)],
});

/** The answers of a customer with a job. */
export const employee = {
  employment_type: 'Salaried',
  company_type: 'Private Limited',
  company_name: 'Infosys Limited',
  industry: 'IT and Software',
  company_pincode: '411001',
  net_monthly_income: 85000,
  salary_mode: 'Bank Transfer',
  salary_account_bank_name: 'HDFC Bank',
  total_work_experience: '96',
  work_experience_in_current_company: '40',
  residence_type: 'Rented',
};

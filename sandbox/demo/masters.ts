/*
 * Gathers the option lists of the forms in one object and hands them out by key through
 * `mastersOf`. Most lists come from `named`, with ids by position; `coded` adds the lender's own
 * word, and a few have ids that carry meaning, such as stage codes. A key without a list gets
 * three neutral options, so a misspelt key shows up as Option A to C and not as an error. Lists
 * are returned as they are, not copied, so callers should not change them.
 */
import { LeadStage, LeadStageLabel } from '../../src/core/tables/leadStages';
import { hdfcMasters } from './hdfc';
import { faqTypes } from './help';
import { lenderMasters } from './lenderMasters';
import { named } from './named';
import { tataMasters } from './tataMasters';

/**
 * `as const` keeps the exact names, so that the compiler can check each against `LeadStage` and
 * `LeadStageLabel`. The order here is the order of the options.
 */
const stages = ['FULFILLMENT', 'LOGIN', 'SANCTIONED', 'PARTIALDISBURSED', 'DISBURSED', 'APPLICATION_CLOSED'] as const;

/** Options with the lender's own word for each. */
const coded = (names: Record<string, string>) =>
  Object.entries(names).map(([value_1, value], at) => ({ id: at + 1, value, value_1 }));

/**
 * The keys are the lender's words, the values what people read: `coded` turns the second into id
 * 2, value `Passport` and value_1 `passport`. Ids follow the order of the keys, which JavaScript
 * keeps as written unless a key looks like a whole number.
 */
const residenceProofs = { aadhaar: 'Aadhaar Card', passport: 'Passport', bank_statement: 'Bank Statement' };

/**
 * The order of the spreads decides between equal keys, as the later one wins: entries written here
 * replace those of `hdfcMasters`, and `lenderMasters` and then `tataMasters` replace what stands
 * above them. Undefined in the type makes callers deal with an unknown key.
 */
const masters: Record<string, { id: number | string; value: string }[] | undefined> = {
  ...hdfcMasters,
  FAQ: faqTypes,
  APPLICATION_STATUS: stages.map(stage => ({ id: LeadStage[stage], value: LeadStageLabel[stage] })),
  GENDER: named('Male', 'Female', 'Transgender'),
  MARITAL_STATUS: named('SINGLE', 'MARRIED', 'DIVORCED', 'WIDOWED'),
  OCCUPATION: named('Salaried', 'Self Employed', 'Business', 'Professional', 'Student', 'Others'),
  POLICY_STATUS: named('Inforce', 'Lapse', 'Postponed', 'Declined'),
  QUALIFICATION: named('Undergraduate', 'Graduate', 'Postgraduate', 'Professional'),
  ALL_RELIGION: named('Hindu', 'Muslim', 'Christian', 'Sikh', 'Buddhist', 'Jain', 'Others'),
  ADDRESSPROOF_TYPE: named('Aadhaar Card', 'Passport', 'Voter ID', 'Driving Licence', 'Electricity Bill'),
  userprofession: named('Chartered Accountant', 'Insurance Agent', 'Tax Consultant', 'Property Dealer', 'Others'),
  DMA_TYPE: named('Individual', 'Firm'),
  EMPLOYMENT_TYPE: named('Salaried', 'Self Employed'),
  EMPLOYER_TYPE: named('Private Limited', 'Public Limited', 'Government', 'MNC', 'Partnership', 'Others'),
  PIRAMAL_EMPLOYER_TYPE: coded({
    PRIVATE_LIMITED: 'Private Limited',
    PUBLIC_LIMITED: 'Public Limited',
    GOVERNMENT: 'Government',
    PROPRIETORSHIP: 'Proprietorship',
  }),
  PIRAMAL_FIN_GRADE: coded({ GRADE_A: 'Grade A', GRADE_B: 'Grade B', GRADE_C: 'Grade C' }),
  FIRM_TYPE: named('Proprietorship', 'Partnership', 'Private Limited', 'LLP'),
  SALARY_MODE: named('Bank Transfer', 'Cheque', 'Cash'),
  LOAN_VARIANT: named('Term Loan', 'Flexi Term Loan', 'Flexi Hybrid Loan'),
  INDUSTRY: named('IT and Software', 'Manufacturing', 'Retail', 'Health', 'Education', 'Others'),
  RESIDENCE_TYPE: named('Owned', 'Rented', 'Company Provided', 'With Parents'),
  INDIFIBL_BUSINESS_TYPE: named(
    'Sole Proprietorship',
    'Partnership',
    'Limited Liability Partnership(LLP)',
    'Private Limited',
  ),
  INDIFIBL_RESIDENCE_PROOF: coded(residenceProofs),
  INDIFIBL_RESIDENCE_OWNERSHIP_PROOF: coded({
    electricity_bill: 'Electricity Bill',
    property_tax: 'Property Tax Bill',
  }),
  PNB_OCCUPATION: [
    { id: 'SAL', value: 'Salaried' },
    { id: 'PROF', value: 'Professional' },
    { id: 'BUSS', value: 'Business' },
    { id: 'OTHERS', value: 'Others' },
  ],
  PNB_TRANSACTION: named('Purchase from Builder', 'Resale', 'Balance Transfer'),
  ...lenderMasters,
  ...tataMasters,
  REPORT_MONTH: named('This Month', 'Last Month', 'Last 3 Months', 'Last 6 Months'),
};

/** A list that nobody wrote down yet still lets a form be filled in. */
export const mastersOf = (key: string) => masters[key] ?? named('Option A', 'Option B', 'Option C');

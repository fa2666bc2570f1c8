/*
 * Holds option lists for lenders' forms under keys that begin with a lender's prefix. `named`
 * numbers the options from 1 in the order written, so a word put in the middle changes the ids
 * after it. masters.ts spreads this object over its own lists, so a key that also stands earlier
 * there is replaced by the one from here. Address proofs get two more fields made from the option
 * itself: Passport, with id 1, gains `D1` and `PASSPORT`.
 */
import { named } from './named';

/**
 * One array serves every key that refers to it, with Manufacturer as 1 and Service Provider as 4,
 * so a change made in place would show under all of them.
 */
const natures = named('Manufacturer', 'Trader', 'Retailer', 'Service Provider');

/** The lists that lenders other than the largest have of their own. */
export const lenderMasters = {
  ABFL_NATURE_OF_BUSINESS: natures,
  BAJAJ_NATURE_OF_BUSINESS: natures,
  LENDINGKART_NATURE_OF_BUSINESS: natures,

  DMIBL_NATURE_OF_BUSINESS: natures,
  DMIBL_SALUTATION: named('Mr', 'Mrs', 'Ms'),

  DMIHL_LOAN_PURPOSE: named('Purchase of a Flat', 'Construction', 'Balance Transfer'),
  DMILAP_LOAN_PURPOSE: named('Business Expansion', 'Education', 'Debt Consolidation'),
  DMIHLLAP_BRANCH: named('Mumbai', 'Pune', 'Nashik'),
  DMIHLLAP_INTEREST_TYPE: named('Floating', 'Fixed'),
  DMIHLLAP_PROPERTY_TYPE: named('Flat', 'Independent House', 'Plot'),
  DMIHLLAP_GENDER: named('Male', 'Female', 'Transgender'),
  DMIHLLAP_MARITIAL_STATUS: named('Single', 'Married', 'Widowed', 'Divorced'),
  DMIHLLAP_RELATIONSHIP: named('Spouse', 'Father', 'Mother', 'Son', 'Brother'),
  DMIHLLAP_SECTOR_TYPE: named('Private', 'Public', 'Government'),
  DMIHLLAP_SEGMENT_TYPE: named('Assessed Income', 'Regular ITR', 'Cash Salary', 'Bank Salary'),
  DMIHLLAP_BUSINESS_VINTAGE_PROOF_TYPE: named('Udyam Certificate', 'GST Certificate', 'Shop Licence'),
  // Each proof has the lender's own number and word, too.
  DMIHLLAP_ADDRESS_PROOF_TYPE: named('Passport', 'Voter ID', 'Electricity Bill').map(proof => ({
    ...proof,
    id_1: `D${proof.id}`,
    value_1: proof.value.toUpperCase(),
  })),

  HFCLPL_CUSTOMER_SEGMENT: named('New to Credit', 'Existing Customer', 'Credit Tested'),
  HFCLPL_EMPLOYMENT_TYPE: named('Salaried', 'Self Employed'),
  HFCLPL_TENURE: named('12', '18', '24', '36', '48'),
  HFCLPL_OCCUPATION: named('Private Sector', 'Public Sector', 'Government', 'Business', 'Profession'),
  HFCLPL_RESIDENCE_TYPE: named('Owned', 'Rented', 'With Parents', 'Company Provided'),
  HFCLPL_WORK_EXP_IN_MONTHS: named('0', '1', '2', '3', '4', '5', '6', '7', '8', '9', '10', '11'),
  HFCLPL_ORGANIZATION_TYPE: named('Private Limited', 'Public Limited', 'Partnership', 'Proprietorship'),
  HFCLPL_MARITAL_STATUS: named('Single', 'Married', 'Widowed', 'Divorced'),
  HFCLPL_BANK_ACCOUNT_TYPE: named('Savings', 'Current', 'Salary'),
};

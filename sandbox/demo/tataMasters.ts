/*
 * Holds the choices for the dropdowns of one lender's forms, each list under the key by which a
 * form asks for it. The keys are part of the contract: a question names its list by such a key, as
 * the co-applicant question does with HOME_CO_APPLICANT, so even an odd spelling has to stay.
 * Similar keys with different prefixes are separate lists; TATAHL_LOAN_PURPOSE and
 * TATALAP_LOAN_PURPOSE offer different purposes. HL_OCCUPATION includes both occupations that
 * `labelled` in professional.ts can write to a lead, so a change of those names has to be made in
 * both places.
 */
import { named } from './named';

/**
 * One object stands under two keys, TATALAP_MARITAL_STATUS and TATABL_MARITIAL_STATUS, so a change
 * made to it in place shows in both.
 */
const maritalStatuses = named('Single', 'Married', 'Widowed', 'Divorced');

/** The lists of Tata Capital's own forms. */
export const tataMasters = {
  TATA_CUSTOMER_TYPE: named('Individual', 'Corporate'),
  HOME_CO_APPLICANT: named('Yes', 'No'),
  HL_OCCUPATION: named('Salaried', 'Self Employed - Professional', 'Self Employed - Business', 'Homemaker'),

  TATAHLLAP_EMPLOYMENT_TYPE: named('Salaried', 'Self Employed Professional', 'Self Employed Non Professional'),
  TATALAP_PROPERTY_TYPE: named('Flat', 'Row House', 'Bungalow', 'Shop', 'Office'),
  TATALAP_NATURE_OF_PROPERTY: named('Residential', 'Commercial', 'Industrial'),
  TATALAP_APPLICATION_TYPE: named('Property Identified', 'Property Not Identified'),
  TATALAP_OCCUPATION_TYPE: named('Private Sector', 'Public Sector', 'Business', 'Profession'),
  TATALAP_COLLATERAL_SUBTYPE: named('Ready Property', 'Under Construction', 'Plot'),
  TATAHL_LOAN_PURPOSE: named('Purchase of a Flat', 'Construction', 'Balance Transfer', 'Renovation'),
  TATALAP_LOAN_PURPOSE: named('Business Expansion', 'Education', 'Marriage', 'Debt Consolidation'),
  TATALAP_ADDRESS_TYPE: named('Residential Address', 'Office Address'),
  TATAHLLAP_RELATION_INDI_INDI: named('Spouse', 'Father', 'Mother', 'Son', 'Daughter', 'Brother'),
  TATAHLLAP_RELATION_INDI_CORP: named('Director', 'Partner', 'Proprietor'),
  TATAHLLAP_RELATION_CORP_INDI: named('Company', 'Firm'),
  TATALAP_MARITAL_STATUS: maritalStatuses,
  TATALAP_RESIDENT_TYPE: named('Resident Indian', 'NRI', 'PIO'),
  TATALAP_ACCOMODATON_TYPE: named('Owned', 'Rented', 'With Parents', 'Company Provided'),
  TATAHLLAP_NATURE_OF_BUSINESS: named('Manufacturing', 'Trading', 'Services', 'Others'),
  TATAHLLAP_INDUSTRY: named('IT and Software', 'Textiles', 'Food', 'Construction', 'Health'),
  TATALAP_DOCUMENT_TYPE: named('Identity Proof', 'Address Proof', 'Income Proof', 'Bank Statement'),

  TATABL_MARITIAL_STATUS: maritalStatuses,
  TATABL_RELIGION: named('Hindu', 'Muslim', 'Christian', 'Sikh', 'Jain', 'Others'),
  TATABL_CATEGORY: named('General', 'OBC', 'SC', 'ST'),
  TATABL_EDUCATION: named('Undergraduate', 'Graduate', 'Postgraduate'),
  TATABL_NATURE_OF_BUSINESS: named('Manufacturer', 'Trader', 'Service Provider'),
  TATABL_EMPLOYMENT_INDUSTRY: named('Auto Parts', 'Textiles', 'Food Processing', 'Transport'),
  TATABL_CORRESPONDING_FINANCIAL_YEAR: named('2024-25', '2025-26'),
  TATABL_CONSTITUTION: named('Proprietorship', 'Partnership', 'Private Limited'),
  TATABL_OCCUPATION_CONSTITUTION: named('Individual', 'Firm', 'Company'),
  TATABL_RELATION: named('Partner', 'Director', 'Spouse', 'Guarantor'),
  TATABL_DOCUMENT_TYPE: named('Bank Statement', 'GST Certificate', 'PAN Card', 'Udyam Registration'),
};

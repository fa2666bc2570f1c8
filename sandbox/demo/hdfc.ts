/*
 * Holds the demo's data for the bank's own form: the options of its fields, a form already begun,
 * the consent texts and the papers still wanted. The begun form is found by application id: 8961
 * is what `applicationOf` gives the second lender of lead 4996, (4996 - 4900) * 10 + 8000 + 1. Its
 * values must be ids from the option lists, such as 'GRAD' for the education. The pending papers
 * reuse the numbers made by `papers`.
 */
import type { SavedLenderForm } from '../../src/core/requests/lenderForms';
import type { PendingDocument } from '../../src/core/requests/lenders/hdfc';
import { named } from './named';

/** Options with the bank's own codes. */
const coded = (names: Record<string, string>) => Object.entries(names).map(([id, value]) => ({ id, value }));

/** What counts as one kind of paper: each type has its number, and that of its group. */
const papers = (group: number, ...names: string[]) =>
  names.map((value, at) => ({ id: at + 1, id_1: group * 10 + at + 1, value, value_1: String(group) }));

/**
 * The passport copy becomes id 2, `id_1` 22 and `value_1` '2'. Since the group is multiplied by
 * 10, an eleventh name would get the number of the next group's first paper.
 */
const addresses = papers(2, 'AADHAR CARD', 'PASSPORT COPY', 'VOTER ID CARD', 'RENT AGREEMENT');
/**
 * The Aadhaar card is in both groups, with `id_1` 21 as proof of address and 32 as proof of
 * identity, so only `id_1` tells the two uses apart.
 */
const identities = papers(3, 'PAN CARD', 'AADHAR CARD', 'PASSPORT COPY', 'DRIVING LICENCE');

/**
 * The address and identity lists are shared by several keys as the same arrays, not copies:
 * changing one in place would change it for the other kinds of employment too.
 */
export const hdfcMasters = {
  HDFCPLBL_RELIGION: named('Hindu', 'Muslim', 'Christian', 'Sikh', 'Buddhist', 'Jain', 'Others'),
  HDFCPLBL_CAST_CATEGORY: named('General', 'OBC', 'SC', 'ST'),
  HDFCPLBL_MARITAL_STATUS: coded({ S: 'SINGLE', M: 'MARRIED', O: 'OTHERS' }),
  HDFCPL_EMPLOYMENT_TYPE: coded({ S: 'Salaried' }),
  HDFCBL_EMPLOYMENT_TYPE: coded({
    SEP: 'Self Employed Professional',
    SD: 'Salaried Doctor',
    SEB: 'Self Employed Business',
  }),
  HDFCPLBL_EDUCATION: coded({
    UG: 'Under Graduate',
    GRAD: 'Graduate',
    PG: 'Post Graduate',
    CA: 'Chartered Accountant',
    DOC: 'Doctor',
  }),
  HDFCPLBL_TENURE: named('12', '24', '36', '48', '6', '60'),
  HDFC_LOAN_PURPOSE: named('Marriage', 'Home Renovation', 'Medical Expenses', 'Education', 'Business Expansion'),
  HDFCPL_INCOME_PROOF: papers(1, 'SALARY SLIP - LATEST 3 MONTHS', 'FORM 16'),
  HDFCPL_ADDRESS_PROOF: addresses,
  HDFCPL_IDENTITY_PROOF: identities,
  HDFCPLBL_BANK_STATEMENT: papers(4, 'LATEST 12 MONTHS BANK STATEMENT'),
  HDFCBL_SEP_INCOME_PROOF: papers(1, 'ITR - LAST 2 YEARS', 'AUDITED FINANCIALS'),
  HDFCBL_SEP_EDU_QUA: papers(5, 'DEGREE CERTIFICATE', 'CERTIFICATE OF PRACTICE'),
  HDFCBL_SEP_ADDRESS_PROOF: addresses,
  HDFCBL_SEP_IDENTITY_PROOF: identities,
  HDFCBL_SEB_INCOME_PROOF: papers(1, 'ITR - LAST 2 YEARS', 'GST RETURNS'),
  HDFCBL_SEB_BC_PROOF: papers(6, 'SHOP ACT LICENCE', 'GST CERTIFICATE'),
  HDFCBL_SEB_BR_CERTIFICATE: papers(7, 'UDYAM CERTIFICATE', 'PARTNERSHIP DEED'),
  HDFCBL_SEB_PHOTOGRAPH: papers(8, 'PHOTOGRAPH'),
  HDFCBL_SEB_ADDRESS_PROOF: addresses,
  HDFCBL_SEB_IDENTITY_PROOF: identities,
};

/** The form of a customer who has got his link already: it is his turn. */
export const begunForms: Record<string, SavedLenderForm | undefined> = {
  8961: {
    id: 30961,
    step: 'step3',
    lead_id: 4996,
    lender_id: 503,
    lender_spf_details: {
      religion: 1,
      cast_category: 1,
      marital_status: 'M',
      employment_type: 'S',
      education_qualification: 'GRAD',
      req_tenure: '36',
      loan_purpose: 2,
      company_name: 'Sahyadri Auto Parts',
      net_monthly_income: '85000',
    },
  },
};

/**
 * Repeats the text in 12 numbered paragraphs. It goes in as HTML, which is why the `<b>` of the
 * English notice takes effect.
 */
const notice = (title: string, text: string) =>
  `<h2>${title}</h2>${Array.from({ length: 12 }, (_, at) => `<p>${at + 1}. ${text}</p>`).join('')}`;

export const notices = [
  {
    value: 'Hindi',
    description: notice('सहमति', 'बैंक मेरे आधार और पैन का विवरण देख सकता है, साझा कर सकता है और इस्तेमाल कर सकता है।'),
  },
  {
    value: 'English',
    description: notice('Consent', 'The Bank may access, share and process the details of my <b>Aadhaar</b> and PAN.'),
  },
];

/**
 * Six strings in a row are easily swapped without a type error, so mind the order. The ids follow
 * `papers`: '4' and '41' are the bank statement, '2' and '22' the passport copy as proof of
 * address.
 */
const entry = (
  Parent_Doc_Id: string,
  Child_Doc_Id: string,
  Parent_Doc_Desc: string,
  Child_Doc_Desc: string,
  Status: string,
  Remarks = '',
): PendingDocument => ({ Parent_Doc_Id, Child_Doc_Id, Parent_Doc_Desc, Child_Doc_Desc, Status, Remarks });

/** What the bank asks for once it has looked at an application. */
export const pendingDocuments = [
  { ...entry('4', '41', 'BANK STATEMENT', 'last 6 months', 'A', 'The page of March is missing'), key: 'BankStatement' },
  entry('2', '22', 'ADDRESS PROOF', 'passport copy', 'Pending'),
  entry('9', 'NA', 'SHOP VISIT', 'footage', 'I'),
];

/**
 * Makes the list of fields and papers asked of an applicant, with one description filling all
 * three name fields. `more` is spread last, so it can add options or replace a default such as
 * `Parent_Doc_Desc`. The property papers lose their key afterwards, by a second spread.
 */
const item = (key: string, type: string, Child_Doc_Desc: string, more: object = {}) => ({
  key: `${key}_636`,
  type,
  Child_Doc_Desc,
  Parent_Doc_Desc: Child_Doc_Desc,
  doc_name: Child_Doc_Desc,
  ...more,
});

/**
 * For options without codes: the text shown is also the id that is sent back.
 */
const texts = (...values: string[]) => ({ inner_dropdown: values.map(value => ({ id: value, value })) });

/** What Clix wants to have of an applicant. */
export const clixItems = [
  item('Mother_name', 'text', "Mother's Name"),
  item('Father_name', 'text', "Father's Name"),
  item('Martial_status', 'Dropdown', 'Marital Status', texts('Single', 'Married', 'Widowed')),
  item('Loan_purpose', 'Dropdown', 'Loan Purpose', texts('Business expansion', 'Working capital', 'Education')),
  item('Add', 'Multiple', 'ADDRESS PROOF', {
    Parent_Doc_Id: 40,
    inner_dropdown: ['Aadhaar', 'Passport', 'Voter Id'].map((name, at) => ({
      id: name,
      value: name,
      doc_name: name,
      documentId: 41 + at,
    })),
  }),
  item('BANKING', 'Single', 'BANK STATEMENT', { Parent_Doc_Id: 50 }),
  item('UDYAM', 'Single', 'UDYAM REGISTRATION', { Parent_Doc_Id: 51 }),
  item('PAN', 'Single', 'PAN CARD', { Parent_Doc_Id: 52 }),
  { ...item('', 'Single', 'PROPERTY PAPERS', { Parent_Doc_Id: 53 }), key: undefined },
];

/*
 * Runs the field lists of several lenders through the shared form functions, without rendering
 * anything. One table puts single values through findError and compares the message, a second asks
 * shownFields which names appear for given values, and two closing tests look at what sentValues
 * hands over. The tables name their lists by the short keys of pages, so a new list has to be
 * entered there before a row can use it.
 */
import { expect, test } from 'vitest';
import type { Values } from '../core/base/values';
import { findError } from '../core/form/checkFields';
import { type Field, sentValues, shownFields, startValues } from '../core/form/field';
import { DmiBlApplicantFields, DmiBlCoApplicantPageTwoFields } from './dmi/businessLoanFields';
import {
  DmiHlLapCoAddressFields,
  DmiHlLapCoKycFields,
  DmiHlLapCoPersonalFields,
  DmiHlLapKycFields,
  DmiHlLapLoanFields,
  DmiHlLapPropertyFields,
} from './dmi/homeLoanFields';
import { DmiIncomeFields } from './dmi/incomeFields';
import { offerFields } from './dmi/offer';
import { HeroFincorpEmploymentFields, HeroFincorpPersonalBankFields } from './heroFincorp/fields';
import { offerFields as heroOfferFields } from './heroFincorp/offers';
import { IndifiBlApplicantFields, IndifiBlCoApplicantFields } from './indifi/fields';
import { motilalFields } from './motilalOswal/motilalOswal';

/**
 * Lists that depend on arguments are built once here, with fixed ones, and shared by the tests.
 * Where two lists are joined, a lookup by name finds the first field of that name. The heroOffer
 * fields come as an object, so Object.values turns them into a list like the others.
 */
const pages: Record<string, readonly Field[]> = {
  loan: [...DmiHlLapLoanFields(3), ...DmiHlLapPropertyFields],
  kyc: DmiHlLapKycFields,
  person: DmiHlLapCoPersonalFields,
  coKyc: [...DmiHlLapCoKycFields, ...DmiHlLapCoAddressFields],
  income: DmiIncomeFields,
  business: DmiBlApplicantFields,
  coBusiness: DmiBlCoApplicantPageTwoFields,
  offer: offerFields({ bands: [], fee: 3 }),
  indifi: IndifiBlApplicantFields,
  coIndifi: IndifiBlCoApplicantFields,
  employment: HeroFincorpEmploymentFields,
  bank: HeroFincorpPersonalBankFields,
  heroOffer: Object.values(heroOfferFields({}, {}, 'Months')),
  motilal: motilalFields('Home Loan'),
};

/**
 * Income fields stay hidden for someone who is not an income earner, as a row of the second table
 * shows, so the flag is set along with the segment. Further values come last and can override
 * both.
 */
const earns = (profile_segment_type_name: string, values: Values = {}) => ({
  is_income_earner: true,
  profile_segment_type_name,
  ...values,
});
/**
 * The shared beginning of several messages. The comparison is exact, so the rest of the sentence
 * in each case must match to the letter.
 */
const gross = 'Monthly Gross Income should be';
const deduction = 'Monthly Deduction Amount should be';

// A case holds the value, the expected message and other values of the form; without a message the
// value must pass. The cases pin down the edges: a cash salary of 20000 passes and 20001 doesn't,
// while a bank salary of 20001 does. A deduction must be below the gross income, so 9 of 9 fails
// and 8 of 9 passes. An ROI of 10.5 or 20 is within range, and 100 is refused for its format
// before its range is looked at.
test.each<[page: string, name: string, cases: [value: unknown, says?: string, others?: Values][]]>([
  ['loan', 'sales_officer_emp_id', [[undefined, 'Sales Officer is required']]],
  [
    'loan',
    'tentative_property_value',
    [
      [undefined, 'Tentative Property Value is required'],
      ['12a', 'Property Value should be number'],
      ['0', 'Property Value should be greater than zero'],
    ],
  ],
  [
    'loan',
    'property_pincode',
    [
      [undefined, 'Property Pincode is required'],
      ['12345', 'Pincode should be 6 Digits'],
    ],
  ],
  ['kyc', 'father_first_name', [['', 'Please Enter Valid Input'], ['Ramesh']]],
  ['kyc', 'aadhar_no', [['123456789012', 'Aadhaar Should Be XXXX XXXX XXXX Format'], ['234567890123']]],
  ['kyc', 'address_proof_doc', [[[], 'Document is required'], [['key']]]],
  ['person', 'mobile_no', [['', 'Mobile No. Should Be 10 Digits.']]],
  ['person', 'pan_no', [['', 'PAN No. is Required.']]],
  ['coKyc', 'father_first_name', [['', "Father's First Name is Required"]]],
  ['coKyc', 'curr_address_line_1', [['', 'Address Line 1 is required']]],
  [
    'income',
    'monthly_gross_income',
    [
      ['20001', `${gross} less than or equal to 20,000`, earns('Cash Salary')],
      ['20000', undefined, earns('Cash Salary')],
      ['20001', undefined, earns('Bank Salary')],
      ['05000', `${gross} greater than zero`, earns('Cash Salary')],
    ],
  ],
  [
    'income',
    'monthly_deduction',
    [
      ['9', `${deduction} less than Monthly Gross Income`, earns('Cash Salary', { monthly_gross_income: '9' })],
      ['1', `${deduction} less than Monthly Gross Income`, earns('Cash Salary')],
      ['8', undefined, earns('Cash Salary', { monthly_gross_income: '9' })],
    ],
  ],
  ['income', 'business_vintage', [['1234', 'Please enter a valid number'], ['0']]],
  [
    'business',
    'req_tenure',
    [
      ['', 'Requested Tenure is required'],
      ['1234', 'Requested Tenure maximum be 3 digits'],
      ['12a', 'Requested Tenure should be number'],
    ],
  ],
  ['business', 'office_stability', [['1000', 'Office Stability max of 3 digits'], ['0']]],
  ['business', 'reference_mobile_no', [['5822155846', 'Please Enter Valid Number.'], ['9822155846']]],
  ['business', 'trade_registration_no', [[undefined, 'Udyam Registration Number is required']]],
  ['coBusiness', 'off_pincode', [['', 'Office Pincode is required']]],
  [
    'offer',
    'selected_offer_amount',
    [[undefined, 'Offer Amount is required', { is_offer_accepted: true }], [undefined]],
  ],
  ['offer', 'offer_rejection_reason', [['', 'Offer Rejection Reason is required']]],
  [
    'indifi',
    'gst_no',
    [
      ['', 'GST No. is required'],
      ['27abcde1234f1z5', 'GST No. Should Be 22AAAAA0000A1Z5 Format.'],
      ['27ABCDE1234F1Z5'],
    ],
  ],
  ['indifi', 'cust_pan.0.file', [[undefined, 'Customer PAN is required']]],
  ['indifi', 'partnership_deed_doc.0.file', [[undefined, 'Partnership Deed Document is required']]],
  [
    'coIndifi',
    'cust_curr_resi_proof.0.document_type',
    [[undefined, 'Residence Current Proof Document Type is required']],
  ],
  ['coIndifi', 'email', [[undefined, 'Email is required']]],
  [
    'employment',
    'total_work_exp_in_years',
    [
      ['', 'Total Work Experience In Year is required'],
      ['123', 'Max 2 digits are allowed.'],
      ['1a', 'Only digits allowed.'],
    ],
  ],
  ['bank', 'no_of_dependents', [['10', 'No. Of Dependent should be 1 Digit'], ['0']]],
  [
    'bank',
    'ifsc_code',
    [['SBIN00012345', 'IFSC must be 11 character'], ['1234ABCDEFG', 'IFSC Format Invalid'], ['SBIN0001234']],
  ],
  ['heroOffer', 'req_irr', [['', 'IRR is required']]],
  [
    'motilal',
    'req_roi',
    [
      ['', 'ROI not in range (10.50 to 20.00)'],
      ['10.49', 'ROI not in range (10.50 to 20.00)'],
      ['20.01', 'ROI not in range (10.50 to 20.00)'],
      ['100', 'Invalid ROI format'],
      ['12.345', 'Invalid ROI format'],
      ['10.5'],
      ['20'],
    ],
  ],
  ['motilal', 'existingROI', [[''], ['7.5'], ['7.555', 'Invalid ROI']]],
  ['motilal', 'existingLoanOutStanding', [['12345678'], ['123456789', 'Please Enter valid loan Amount']]],
  ['heroOffer', 'is_aa_or_nppl', [['', 'Banking Type is required', { is_more_offer: true }]]],
])('%s: %s', (page, name, cases) => {
  // The cast hides a possible undefined from the type checker, so page and name must match an
  // entry of pages exactly.
  const field = pages[page]?.find(one => one.name === name) as Field;
  // All cases of a row share one test: the first that fails ends it, and those after it are not
  // run.
  for (const [value, says, others] of cases) {
    // Made anew for each case, so nothing carries over from the one before. It covers this field
    // alone; whatever else a rule reads has to come from the case's other values.
    const values = startValues([field]);
    // A dotted name points into a list of rows: "cust_pan.0.file" gives the list "cust_pan" and
    // the key "file", and the index is skipped. A plain name such as "gst_no" leaves the key
    // empty.
    const [list = '', , key = ''] = name.split('.');
    // For "cust_pan.0.file" this makes { cust_pan: [{ file: value }] }, for "gst_no" simply {
    // gst_no: value }.
    const own = key ? { [list]: [{ [key]: value }] } : { [name]: value };
    // The tested value is spread last, so it wins over the start values and the other values.
    // Without an error the message is undefined, which equals an omitted expectation.
    expect(findError(field, { ...values, ...others, ...own })?.message).toBe(says);
  }
});

// The rows name only what matters to them, not the whole page. Two of them mark a threshold: with
// a bank salary, form_16_doc is hidden at an income of 24999 and shown at 25000.
test.each<[page: string, values: Values, shows: string[], hides: string[]]>([
  ['loan', {}, ['branch_id'], ['property_pincode']],
  ['loan', { is_property_identified: true }, ['property_pincode'], []],
  ['coKyc', { address_same_as_applicant: true }, [], ['curr_pincode']],
  ['income', { profile_segment_type_name: 'Cash Salary' }, [], ['profile_segment_type_id', 'monthly_gross_income']],
  ['income', earns('Regular ITR'), ['itr_last_year_income', 'business_vintage'], ['monthly_assessed_income']],
  ['income', earns('Bank Salary', { monthly_gross_income: '24999' }), ['retirement_age'], ['form_16_doc']],
  ['income', earns('Bank Salary', { monthly_gross_income: '25000' }), ['form_16_doc'], ['business_vintage']],
  [
    'indifi',
    { business_type: 'Sole Proprietorship' },
    ['gst_doc.0.file'],
    ['moa_doc.0.file', 'business_owner_doc.0.file'],
  ],
  ['indifi', { business_type: 'Private Limited' }, ['moa_doc.0.file'], ['partnership_deed_doc.0.file']],
  [
    'coIndifi',
    { cust_curr_resi_proof: [{ document_type: 'aadhaar' }] },
    ['cust_curr_resi_proof.0.document_type'],
    ['cust_curr_resi_proof.0.file', 'gst_doc.0.file'],
  ],
  ['heroOffer', { is_more_offer: false }, ['offer_type', 'req_irr'], ['is_aa_or_nppl']],
  ['heroOffer', { is_more_offer: true }, ['is_aa_or_nppl'], ['offer_type', 'req_irr']],
  ['offer', { is_offer_accepted: true }, [], ['offer_rejection_reason']],
])('%s with %o asks for what belongs to it', (page, values, shows, hides) => {
  // Cells of a list are shown under dotted names such as "gst_doc.0.file", which is how the table
  // spells them.
  const names = shownFields(pages[page] ?? [], values).map(({ name }) => name);
  // Order and further names don't matter here.
  expect(names).toEqual(expect.arrayContaining(shows));
  // Filtering makes a single wrongly shown name fail the test and prints it. A negated
  // arrayContaining would pass as soon as one of the names was absent.
  expect(names.filter(name => hides.includes(name))).toEqual([]);
});

test('Motilal Oswal gets what was typed for another type of loan where it is right', () => {
  // The loan type is not a balance transfer, so both existing fields are hidden. The ROI has three
  // decimals and breaks its format, while 5000 keeps within eight characters.
  const typed = { loanType: 'FRESH', existingROI: '7.555', existingLoanOutStanding: '5000' };
  const { existingROI, existingLoanOutStanding } = sentValues(motilalFields('Home Loan'), typed);
  expect([existingROI, existingLoanOutStanding]).toEqual([undefined, '5000']);
});

test('INDIFI gets each document as a list of one, with what it is', () => {
  // Narrowed to the customer's documents, so that the record below needs no other values.
  const fields = IndifiBlCoApplicantFields.filter(({ name }) => name.startsWith('cust_'));
  // The Aadhaar back is left out on purpose of the record, to show that its row is made all the
  // same, with an empty file. The password ends in a space, which must survive the sending.
  const record = {
    cust_pan: [{ file: 'a' }],
    cust_curr_resi_proof: [{ document_type: 'bank_statement', password: 'x ', file: 'b' }],
  };
  // The type "pan" is expected although the record doesn't give it. toMatchObject lets further
  // keys pass.
  expect(sentValues(fields, startValues(fields, record))).toMatchObject({
    cust_pan: [{ document_type: 'pan', file: 'a' }],
    cust_aadhar_back: [{ document_type: 'aadhaar', file: '' }],
    cust_curr_resi_proof: [{ document_type: 'bank_statement', password: 'x ', file: 'b' }],
  });
});

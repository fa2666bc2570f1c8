/*
 * Checks how the profile's rows treat missing values, amounts and long answers.
 */
import { expect, test } from 'vitest';
import { basicRows, contactRows, professionalRows } from './leadProfile';

const shown = (rows: ReturnType<typeof basicRows>) => rows.map(({ label, value }) => `${label}: ${value}`);

test('what a lead lacks is named; amounts are whole rupees', () => {
  // With no `doc_no` the `pan` is used, and a numeric mobile becomes text.
  expect(shown(contactRows({ mobile_no: 9822100413, pan: 'ABCDE1234F' }))).toEqual([
    'Mobile: 9822100413',
    'PAN: ABCDE1234F',
    'Email: Not available',
  ]);
  // A last name alone does not count as a name, so that row says "Not available".
  expect(shown(basicRows({ last_name: 'Rao', dob: '1984-11-02', loan_amount: '4200000' }))).toEqual([
    'Name as per Aadhaar: Not available',
    'Pin Code: Not available',
    'Date of Birth: 02 November 1984',
    'Loan Amount: ₹ 42,00,000',
    'Selected Pelto Manager: Not available',
  ]);
  const professional_details = { 'Net Monthly Income': '85000.75', 'Company Name': 'Infosys', Industry: undefined };
  // The income is cut from 85000.75 to ₹ 85,000. An unanswered question keeps an empty value here,
  // unlike the rows of the other two cards.
  expect(professionalRows({ professional_details })).toEqual([
    { label: 'Net Monthly Income', value: '₹ 85,000', below: false },
    { label: 'Company Name', value: 'Infosys', below: true },
    { label: 'Industry', value: '', below: false },
  ]);
  expect(professionalRows({})).toEqual([]);
});

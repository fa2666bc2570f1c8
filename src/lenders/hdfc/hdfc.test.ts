/*
 * Checks the rules of this bank's form on plain records, without a server or a rendered page:
 * which papers a customer still owes, what a save keeps of them, which employment entries are
 * refused, how the bank's answer is read and how the documents it asks for become fields. Most
 * cases stand in tables, where one row is one customer or one entry.
 */
import { expect, test } from 'vitest';
import { getAt, type Values } from '../../core/base/values';
import { findError } from '../../core/form/checkFields';
import { shownFields, startValues } from '../../core/form/field';
import { employmentFields } from './EmploymentStep';
import { applicationIdIn, troubleIn } from './outcome';
import { pendingRows, titleForm } from './pendingDocuments';
import { checks, noteFor, papersIn, partOf, proofsFor } from './proofs';

const eKyc = { is_ekyc_completed: true };
const income = { is_income_verified: true };

/** The papers that this customer can't do without. */
function neededOf(record: Values) {
  // The checks go in with the fields of the proofs, so that the start values and the choice of
  // shown fields rest on both.
  const fields = [...checks, ...proofsFor(record).flatMap(proof => proof.fields)];
  const values = startValues(fields, record);
  // A field that is hidden for these values is not asked for, so it can't count as missing.
  return shownFields(fields, values).flatMap(field => {
    // An empty paper that may be left out has no error and drops out here.
    const isMissing = field.kind === 'document' && findError(field, values);
    // Cuts the name down to the paper: "income_proof.0.file" becomes "income".
    return isMissing ? field.name.replace(/_proof|\.0\.file/g, '') : [];
  });
}

// The names are compared as one text, so their order counts too. The first three rows show how
// papers fall away: eKYC takes address and identity, a kycFlag of Y does the same, and verified
// income takes the bank statement. With an empty record the list is the same as for S.
test.each<[Values, string]>([
  [{ employment_type: 'S' }, 'income address identity bank_statement'],
  [{ employment_type: 'S', ...eKyc }, 'income bank_statement'],
  [{ employment_type: 'S', offerDemogDetails: [{ kycFlag: 'Y' }], ...income }, 'income'],
  [{ employment_type: 'SEP', education_qualification: 'GRAD', ...eKyc, ...income }, 'income'],
  [{ employment_type: 'SEP', education_qualification: 'CA', ...eKyc, ...income }, 'income edu_qua'],
  [{ employment_type: 'SD', ...eKyc, ...income }, 'income edu_qua'],
  [{ employment_type: 'SEB', ...income }, 'income biz_continuity photograph address identity'],
  [{}, 'income address identity bank_statement'],
])('%j: the bank wants %s', (record, needed) => {
  expect(neededOf(record).join(' ')).toBe(needed);
});

test('a save keeps whole papers, and none for what the bank has verified', () => {
  // A whole paper has its ids, its type and its file. The regi_proof below has a file only, so the
  // save leaves it out.
  const whole = [{ childDocID: 41, documentType: 'A', parentDocID: '4', file: 'key' }];
  const values = { income_proof: whole, bank_statement: whole, address_proof: whole, regi_proof: [{ file: 'key' }] };
  // The saved panEnquiryFlag is enough for the PAN check to count. The bank statement is gone
  // because income is verified, while the address stays because eKYC is not.
  expect(papersIn(values, { panEnquiryFlag: 'true', ...income })).toEqual({
    is_pan_gst_verified: true,
    is_income_verified: true,
    is_ekyc_completed: false,
    income_proof: whole,
    address_proof: whole,
  });

  // An empty record has nothing verified, so the bank statement is among its proofs. Its first
  // field must stay the one that chooses the type.
  const statement = proofsFor({}).find(({ name }) => name === 'bank_statement')?.fields[0];
  const type = { id: 41, value: 'LATEST 12 MONTHS BANK STATEMENT', value_1: '4' };
  // The title for 12 months is saved as the one for 6 months, and value_1 becomes the parent's id.
  expect(statement?.brings?.(41, {}, type)).toEqual({
    [partOf('bank_statement', 'documentType')]: 'LATEST 6 MONTHS BANK STATEMENT',
    [partOf('bank_statement', 'parentDocID')]: '4',
  });
  expect(noteFor('AADHAR CARD')).toBe('Notes: Take AADHAR CARD front and back page in a single page-PDF and upload.');
  expect(noteFor('RENT AGREEMENT')).toBeFalsy();
});

// A row without a message expects the entry to pass. So 1900 and the current year are the outer
// years allowed, and a reference's number may begin with 0, while an income may not: "0150" is
// refused. The current year is worked out at run time, so the rows don't age.
test.each<[name: string, value: string, message?: string]>([
  ['net_monthly_income', '0150', 'Net Monthly Income should be greater than zero'],
  ['curr_city_stability', '199', 'Current City Stability should be a 4-digit year'],
  ['curr_city_stability', '1899', 'Year must be greater than 1900 and not in the future'],
  ['curr_city_stability', '1900'],
  ['curr_city_stability', String(new Date().getFullYear())],
  ['curr_city_stability', String(new Date().getFullYear() + 1), 'Year must be greater than 1900 and not in the future'],
  ['ref_1_name', 'Om', 'Reference Name must be at least 3 characters long'],
  ['ref_1_mobile_no', '982201447', 'Mobile number must be exactly 10 digits'],
  ['ref_1_mobile_no', '9822014477', 'Reference Mobile Number should not be the same as Applicant Mobile Number'],
  ['ref_1_mobile_no', '0122014477'],
])('%s "%s": %s', (name, value, message) => {
  const field = employmentFields('9822014477').find(one => one.name === name);
  expect(field && findError(field, { [name]: value })?.message).toBe(message);
});

test('a typed company keeps nothing of the one that was found before', () => {
  const company = employmentFields('').find(({ name }) => name === 'company_name');
  // A company picked from the list brings its value as the id. The second call has no pick, and
  // its empty id overwrites the earlier one.
  expect(company?.brings?.('Tata', {}, { id: 1, value: 'CAT A' })).toEqual({ company_id: 'CAT A' });
  expect(company?.brings?.('Tata', {})).toEqual({ company_id: '' });
});

test('the bank’s answer counts only where there is one', () => {
  // Two calls have failed, written in different case. The lower number wins, so the reason is that
  // of call 3.
  const trouble = {
    status_api_3: 'FAILED',
    error_desc_3: 'Name differs',
    status_api_5: 'failed',
    error_desc_5: 'Late',
  };
  expect(troubleIn({ ...trouble, lead_application_status: 70 })?.reason).toBe('Name differs');
  expect(troubleIn({ ...trouble, lead_application_status: '53' })?.title).toBe('Lead Closed.');
  // The status alone is no trouble: without a failed call nothing is reported.
  expect(troubleIn({ lead_application_status: '70' })).toBeUndefined();

  const taken = { lead_application_status: '50', lender_lead_id: 'HDF1', step: 'step8' };
  expect(applicationIdIn(taken)).toBe('HDF1');
  // Each change alone takes the number away: none given, a status that stands for trouble, or a
  // step outside 3 to 8.
  for (const other of [{ lender_lead_id: '' }, { lead_application_status: 70 }, { step: 'step9' }])
    expect(applicationIdIn({ ...taken, ...other })).toBe('');
});

test('each document that the bank asks for has a place of its own', () => {
  const entry = { Parent_Doc_Id: '4', Child_Doc_Id: '41', Parent_Doc_Desc: 'BANK STATEMENT', Status: 'A' };
  // The pending entry yields no row but still counts for the numbering. The second gives file_2,
  // and the third, having no child id, gives choice_3 and file_3: three names in all.
  const rows = pendingRows([{ ...entry, Status: 'Pending' }, entry, { ...entry, Child_Doc_Id: 'NA' }]);
  const names = rows.flatMap(({ fields }) => fields.map(({ name }) => name));
  expect(new Set(names).size).toBe(3);
  expect(getAt(rows[1]?.answer({ file_3: 'key' }) ?? {}, 'file')).toBe('key');
  expect(titleForm('LATEST 12 MONTHS BANK STATEMENT')).toBe('Latest12MonthsBankStatement');
  // A mark at the end has no letter after it to raise, so it stays, blank included.
  expect(titleForm('last 6 months -')).toBe('Last6Months -');
});

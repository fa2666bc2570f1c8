import { button, expect, field, type Page, test } from '../app';
import { application, choice, fill, later, open, upload } from './form';

const save = 'lead/save_lender_specific_details';
const dmi = application(1301, 'DMI Housing');

const onward = (page: Page) => button(page, 'Save & Continue').click();

const employer = {
  "Father's First Name *": 'Ramesh',
  "Father's Last Name *": 'Joshi',
  'Company Name *': 'Infosys',
  'Company Address Line 1 *': 'Plot 4',
  'Company Address Line 2 *': 'Hinjewadi',
  'Sector Type *': 'Option A',
  'Address Proof Type *': 'Option B',
};
const papers = [
  'Address Proof Documents *',
  'Aadhar Card Front Document *',
  'Aadhar Card Back Document *',
  'Pan Card Document *',
];

const person = (first: string, mobile: string) => ({
  'First Name *': first,
  'Last Name *': 'Joshi',
  'Mobile No. *': mobile,
  'Date Of Birth *': '1985-04-12',
  'Aadhar No. *': '234567890123',
  'Pan No. *': 'ABCPJ1234K',
  'Relation With Applicant *': 'Option A',
  'Gender *': 'Option B',
  'Marital Status *': 'Option A',
});

async function fillCoApplicant(page: Page, first: string, mobile: string) {
  await fill(page, person(first, mobile));
  await onward(page);
  await fill(page, { ...employer, 'Is Address same as Applicant?': true });
  await upload(page, papers);
  await onward(page);
  await expect(field(page, 'Is Income Earner?')).not.toBeChecked();
}

test('DMI, against a property: people are added, left, resumed, taken away and handed over', async ({
  page,
  sandbox,
}) => {
  test.slow();
  const saves = async () => (await sandbox.received(save)).map(({ body }) => body);
  await open(page, dmi, 'step1', 4);
  await fill(page, {
    'Loan Purpose *': 'Option A',
    'Branch *': 'Option B',
    'Interest Type *': 'Option A',
    'Do you want to add co-applicant?': true,
  });
  await choice(page, 'Sales Officer (RM Selection) *').selectOption({ index: 1 });
  await expect(page.getByText(/^Mobile No\.:/)).toBeVisible();
  await expect(button(page, 'Co-Form 1')).toHaveCount(0);
  await onward(page);

  await fill(page, { 'Gender *': 'Option A', 'Marital Status *': 'Option A', 'Aadhar Number *': '234567890123' });
  // What is typed is there after a look at somebody else's page.
  await button(page, 'Co-Form 1').click();
  await fill(page, { 'First Name *': 'Meena' });
  await button(page, 'App. Form').or(button(page, 'Applicant Form')).click();
  await button(page, '2').click();
  await expect(field(page, 'Aadhar Number *')).toHaveValue('234567890123');
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  await page.goto('/lead-lender-specific-form-steps');
  await expect(field(page, 'Aadhar Number *')).toHaveValue('234567890123');
  await fill(page, { ...employer, 'Current Pincode *': '411001' });
  await upload(page, papers);
  await onward(page);
  await expect(field(page, 'Is Income Earner?')).toBeEnabled();
  await onward(page);

  await expect(field(page, 'First Name *')).toHaveValue('Meena');
  await fillCoApplicant(page, 'Meena', '9822155846');
  await fill(page, { 'Is Income Earner?': true, 'Profile Segment Type *': 'Bank Salary' });
  await fill(page, {
    'Monthly Gross Income *': '30000',
    'Monthly Deduction Amount *': '4000',
    'Total Experience (In Year) *': '9',
    'Retirement Age *': '60',
  });

  // Documents may follow later. Of three co-applicants the one in the middle goes; the next one keeps what is his.
  await button(page, 'Add Co-Applicant').click();
  await expect(field(page, 'First Name *')).toHaveValue('');
  await fill(page, { 'First Name *': 'Wrong' });
  await button(page, 'Co-Form 1').click();
  await button(page, '3').click();
  await upload(page, ['Latest Salary Slip *', '6 Months Bank Statement *', 'Form 16 *']);
  await button(page, 'Add Co-Applicant').click();
  await fill(page, { 'First Name *': 'Kiran' });
  await button(page, 'Co-Form 2').click();
  await expect(field(page, 'First Name *')).toHaveValue('Wrong');
  await button(page, 'Delete').click();
  await expect(button(page, 'Co-Form 3')).toHaveCount(0);

  // It goes to the lender when everybody is there, not before.
  await button(page, '3').click();
  await button(page, 'Proceed').click();
  await expect(field(page, 'First Name *')).toHaveValue('Kiran');
  expect((await saves()).at(-1)).toMatchObject({ isNewLead: false });
  await fillCoApplicant(page, 'Kiran', '9822155847');
  await button(page, 'Proceed').click();
  const end = page.getByRole('dialog');
  await expect(end).toContainText('Application No: DMI31001');
  await expect(end).toContainText('Loan Offer Amount: 2400000 *');
  const { lender_spf_details, ...sent } = (await saves()).at(-1);
  expect(sent).toMatchObject({ lender_name: 'dmi_hl_lap', step: 'step1', isNewLead: true, lead_spf_detail_id: 31001 });
  expect(lender_spf_details).toMatchObject({
    validAppFormCount: 3,
    aadhar_no: '234567890123',
    is_income_earner: false,
  });
  expect(lender_spf_details.co_applicant).toMatchObject([
    { first_name: 'Meena', dob: '1985-04-12', validCoFormCount: 3, form_16_doc: [{ file: expect.any(String) }] },
    { first_name: 'Kiran', address_same_as_applicant: true, is_income_earner: false },
  ]);
});

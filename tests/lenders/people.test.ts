/*
 * Fills in whole applications for DMI and INDIFI with their co-applicants, and checks the drafts,
 * the order of the pages and the body that is handed over at the end. The tables of labels and
 * fillCoApplicant are shared by the two long DMI tests, while the others bring their own answers.
 * A person's page has to be filled before onward leads to the next, and fields that depend on an
 * answer are filled after it. In the posted bodies isNewLead tells a draft, false, from a
 * handover, true.
 */
import { bodiesTo, button, choice, expect, field, type Page, test } from '../app';
import { application, choose, fill, later, onward, open, upload } from './form';

const save = 'lead/save_lender_specific_details';
const dmi = application(1301, 'DMI Housing');

/**
 * These labels are the same on the applicant's second page and on a co-applicant's, so both are
 * filled from here. A test that must keep one of the values takes it out first.
 */
const employer = {
  "Father's First Name *": 'Ramesh',
  "Father's Last Name *": 'Joshi',
  'Company Name *': 'Infosys',
  'Company Address Line 1 *': 'Plot 4',
  'Company Address Line 2 *': 'Hinjewadi',
  'Sector Type *': 'Private',
  'Address Proof Type *': 'Voter ID',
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
  'Relation With Applicant *': 'Spouse',
  'Gender *': 'Female',
  'Marital Status *': 'Married',
});

/**
 * Expects the first of the co-applicant's three pages to be open and stops on the third without
 * filling it in. The caller decides whether the person earns an income; left unticked, the page
 * asks for nothing more.
 */
async function fillCoApplicant(page: Page, first: string, mobile: string) {
  await fill(page, person(first, mobile));
  await onward(page);
  // With the same address as the applicant, no pincode has to be given, though the proof of
  // address is still uploaded.
  await fill(page, { ...employer, 'Is Address same as Applicant?': true });
  await upload(page, papers);
  await onward(page);
  // Besides checking the default, this waits until the third page is there, so callers can go on
  // at once.
  await expect(field(page, 'Is Income Earner?')).not.toBeChecked();
}

test('DMI, against a property: people are added, left, resumed, taken away and handed over', async ({
  page,
  sandbox,
}) => {
  // Triples the time limit, as this test goes through the pages of three people.
  test.slow();
  const saves = () => bodiesTo(sandbox, save);
  await open(page, dmi, 'step1', 4);
  await fill(page, {
    'Loan Purpose *': 'Business Expansion',
    'Branch *': 'Pune',
    'Interest Type *': 'Floating',
    'Do you want to add co-applicant?': true,
  });
  // Chosen by position, so the test does not depend on the name of an officer.
  await choice(page, 'Sales Officer (RM Selection) *').selectOption({ index: 1 });
  await expect(page.getByText(/^Mobile No\.:/)).toBeVisible();
  // Saying yes is not enough to bring up the tab; it is there once the first page has been
  // completed.
  await expect(button(page, 'Co-Form 1')).toHaveCount(0);
  await onward(page);

  await fill(page, { 'Gender *': 'Male', 'Marital Status *': 'Married', 'Aadhar Number *': '234567890123' });
  // What is typed is there after a look at somebody else's page.
  await button(page, 'Co-Form 1').click();
  await fill(page, { 'First Name *': 'Meena' });
  // The tab may carry either of the two labels.
  await button(page, 'App. Form').or(button(page, 'Applicant Form')).click();
  await button(page, '2').click();
  await expect(field(page, 'Aadhar Number *')).toHaveValue('234567890123');
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  // The application opens on the page where it was left, the second one, and not at the beginning.
  await page.goto('/lead-lender-specific-form-steps');
  await expect(field(page, 'Aadhar Number *')).toHaveValue('234567890123');
  await fill(page, { ...employer, 'Current Pincode *': '411001' });
  await upload(page, papers);
  await onward(page);
  // Waits for the third page before leaving it. Without this, the next onward could still meet the
  // second page.
  await expect(field(page, 'Is Income Earner?')).toBeEnabled();
  await onward(page);

  // This name was typed before the draft was saved, so it has come through both the change of tabs
  // and the resumption.
  await expect(field(page, 'First Name *')).toHaveValue('Meena');
  await fillCoApplicant(page, 'Meena', '9822155846');
  await fill(page, { 'Is Income Earner?': true, 'Profile Segment Type *': 'Bank Salary' });
  // The choice of segment asks for further documents, but a document that nobody has had time to
  // upload is not yet reported as lacking.
  await expect(page.getByText('Latest Salary Slip is required')).toHaveCount(0);
  await fill(page, {
    'Monthly Gross Income *': '30000',
    'Monthly Deduction Amount *': '4000',
    'Total Experience (In Year) *': '9',
    'Retirement Age *': '60',
  });

  // Documents may follow later. Of three co-applicants the one in the middle goes; the next one keeps what is his.
  await button(page, 'Add Co-Applicant').click();
  // A new person starts empty. The check also makes sure that the new page is showing before a
  // name is typed, which would otherwise overwrite Meena's.
  await expect(field(page, 'First Name *')).toHaveValue('');
  await fill(page, { 'First Name *': 'Wrong' });
  await button(page, 'Co-Form 1').click();
  await button(page, '3').click();
  // A 'Bank Salary' calls for Form 16 as well; the 'Cash Salary' in the test for a home gets by
  // with the first two papers.
  await upload(page, ['Latest Salary Slip *', '6 Months Bank Statement *', 'Form 16 *']);
  await button(page, 'Add Co-Applicant').click();
  await fill(page, { 'First Name *': 'Kiran' });
  await button(page, 'Co-Form 2').click();
  // Delete takes away the person whose page is open, so the test first makes sure that it is
  // Wrong.
  await expect(field(page, 'First Name *')).toHaveValue('Wrong');
  await button(page, 'Delete').click();
  await expect(button(page, 'Co-Form 3')).toHaveCount(0);

  // The application goes to the lender when everybody is there, not before.
  await button(page, '3').click();
  // Kiran has a first name and nothing else. Proceed therefore saves a draft and opens his first
  // page, which is also where fillCoApplicant has to begin.
  await button(page, 'Proceed').click();
  await expect(field(page, 'First Name *')).toHaveValue('Kiran');
  expect((await saves()).at(-1)).toMatchObject({ isNewLead: false });
  await fillCoApplicant(page, 'Kiran', '9822155847');
  await button(page, 'Proceed').click();
  const end = page.getByRole('dialog');
  await expect(end).toContainText('Application No: DMI31001');
  await expect(end).toContainText('Loan Offer Amount: 2400000 *');
  // The details are split off so that the outer fields and the answers can be compared separately.
  const { lender_spf_details, ...sent } = (await saves()).at(-1);
  expect(sent).toMatchObject({ lender_name: 'dmi_hl_lap', step: 'step1', isNewLead: true, lead_spf_detail_id: 31001 });
  expect(lender_spf_details).toMatchObject({
    validAppFormCount: 3,
    aadhar_no: '234567890123',
    is_income_earner: false,
  });
  // An array has to match in length as well, so a third entry for Wrong would fail. Form 16 stays
  // with Meena, and Kiran has moved up to the second place.
  expect(lender_spf_details.co_applicant).toMatchObject([
    { first_name: 'Meena', dob: '1985-04-12', validCoFormCount: 3, form_16_doc: [{ file: expect.any(String) }] },
    { first_name: 'Kiran', address_same_as_applicant: true, is_income_earner: false },
  ]);
});

test('DMI, for a business: the co-applicant’s two pages lead to an offer', async ({ page, sandbox }) => {
  const last = async () => (await sandbox.received(save)).at(-1)?.body;
  const reference = { 'Reference Name *': 'Sunil', 'Reference Mobile No. *': '9822155846' };
  const address = (of: string) => ({
    [`${of} Address Line 1 *`]: '14, Lake Road',
    [`${of} Address Line 2 *`]: 'Baner',
    [`${of} Pincode *`]: '411001',
  });
  await open(page, application(1359, 'DMI Finance'), 'step1', 2);
  // The PAN is typed in small letters on purpose; it is expected in capitals, ABCPJ1234K, in the
  // body posted later.
  await fill(page, {
    'Company Name *': 'Joshi Auto Parts',
    'Industry *': 'Trading',
    'Sub Industry *': 'Hardware and Paints',
    'Office Email *': 'office@joshi.example',
    'Request Tenure (In Months) *': '24',
    'Business Pan No *': 'abcpj1234k',
    'Trade Registration No *': 'UDYAM-MH-26',
    'Office Stability (In Months) *': '60',
    'Nature Of Business *': 'Trader',
    ...reference,
  });
  await upload(page, ['Upload ID Proof For KYC *', '12 Months Bank Statement Of Entity *']);
  await onward(page);
  await page.getByRole('radio', { name: 'Mrs', exact: true }).check();
  await fill(page, {
    'First Name *': 'Meena',
    'Last Name *': 'Joshi',
    'Phone No. *': '9822155846',
    'Email *': 'meena@joshi.example',
    'Industry *': 'Trading',
    'Gender *': 'Female',
    'Pan No *': 'ABCPJ1234K',
    'Date Of Birth *': '1985-04-12',
  });
  await onward(page);
  await fill(page, { 'Company Name *': 'Joshi Auto Parts', 'Nature Of Business *': 'Trader' });
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  // The draft carries a dealer_code of 101 although no step of this test enters one.
  expect(await last()).toMatchObject({ step: 'step1', isNewLead: false, lender_spf_details: { dealer_code: 101 } });

  // Resumes on the co-applicant's second page. The company name and the nature of business came
  // back with the draft and are not typed again.
  await page.goto('/lead-lender-specific-form-steps');
  await fill(page, {
    'Current Resident Stability (In Months) *': '48',
    'Relation With Borrower *': 'Spouse',
    ...reference,
    ...address('Mailing'),
    ...address('Office'),
  });
  await button(page, 'Proceed').click();
  const amount = page.getByRole('slider');
  await expect(amount).toHaveAttribute('aria-valuetext', '₹ 12,00,000');
  // For this product co_applicant is a single object, where the loan against a property sends a
  // list. The step is already 'step2' here, because an offer follows instead of the closing
  // dialog.
  expect(await last()).toMatchObject({
    step: 'step2',
    isNewLead: true,
    lender_spf_details: { business_pan_no: 'ABCPJ1234K', co_applicant: { first_name: 'Meena', validCoFormCount: 2 } },
  });

  // The slider counts positions, not rupees. Position 200 gives 300000 and, in the test of a
  // replaced offer, position 100 gives 200000; both fit 100000 plus 1000 for each position.
  await amount.fill('200');
  await expect(choice(page, 'Tenure')).toHaveValue('24');
  await choice(page, 'Tenure').selectOption('12 Months');
  // The instalment follows the usual formula for equal monthly payments: 300000 at 19 percent a
  // year is about 1.583 percent a month, and over 12 months that makes 27647.
  await expect(page.getByText('₹ 27,647')).toBeVisible();
  // A refusal without more blocks Proceed. Accepting again has to lift the block and leave
  // offer_rejection_reason empty.
  await fill(page, { 'Are you accepting offer?': false });
  await expect(button(page, 'Proceed')).toBeDisabled();
  await fill(page, { 'Are you accepting offer?': true });
  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText('Application No: DMI31001');
  // The fee can be checked by hand: 2.5 percent of 300000 is 7500, and 18 percent on top of that,
  // 1350, makes 8850.
  expect((await last())?.lender_spf_details.offerDetails).toEqual({
    is_offer_accepted: true,
    selected_offer_amount: 300000,
    selected_loan_tenure: 12,
    req_loan_rate: 19,
    processing_fee: 2.5,
    processing_fee_amount: 8850,
    emi_amount: 27647,
    offer_rejection_reason: '',
  });
});

test('INDIFI: two co-applicants, each with papers that depend on the answers', async ({ page, sandbox }) => {
  const last = async () => (await sandbox.received(save)).at(-1)?.body;
  const papersOf = ['Customer Pan Card *', 'Customer Aadhar Front *', 'Customer Aadhar Back *'];
  // Kept apart because the label is used twice, with different results: 'Aadhaar Card' is complete
  // without a file, while 'Bank Statement' brings up a tile and a password.
  const proof = 'Customer Current Residence Proof Type *';
  const coApplicant = (first: string) => ({
    'First Name *': first,
    'Last Name *': 'Joshi',
    'Phone No. *': '9822155846',
    'Email *': 'joshi@firm.example',
    'Gender *': 'Female',
    'Pan No *': 'ABCPJ1234K',
    'Date Of Birth *': '1985-04-12',
    'Primary Address Line 1 *': '14, Lake Road',
    'Primary Address Line 2 *': 'Baner',
    'Primary Pincode *': '411001',
    [proof]: 'Aadhaar Card',
  });
  await open(page, application(576, 'INDIFI'), 'step1', 2);
  await fill(page, { 'Business Type *': 'Private Limited', 'GST NO. *': '27abcde1234f1z5' });
  // As long as there is nobody else, the applicant has to be the promoter, so the box is ticked
  // and locked.
  await expect(field(page, 'I am the Promoter')).toBeChecked();
  await expect(field(page, 'I am the Promoter')).toBeDisabled();
  await expect(button(page, 'Proceed')).toBeVisible();
  // The co-applicant comes first in this object because the promoter box cannot be changed before
  // that answer is given.
  await fill(page, { 'Do you want to add Co-Applicant?': true, 'I am the Promoter': false });

  await choose(button(page, 'MOA Document *'), { name: 'moa.gif', mimeType: 'image/gif', buffer: Buffer.from('GIF') });
  await expect(page.getByText('Uploaded file is invalid. Only JPG/JPEG, PNG and PDF files are allowed.')).toBeVisible();
  // The MOA tile is used again after the refused GIF, so a refusal must not block it. The MOA, AOA
  // and shareholding papers go with 'Private Limited'; those of other business types are expected
  // as empty lists below.
  await upload(page, [...papersOf, 'GST Document *', 'MOA Document *', 'AOA Document *', 'Shareholding Document *']);
  // The space after 'open me' belongs to the password and has to reach the posted body.
  await fill(page, { [proof]: 'Bank Statement', 'Password (Optional)': 'open me ' });
  await upload(page, ['Customer Current Residence Proof *']);
  await onward(page);

  // The applicant has given up being the promoter, so the part falls to the first co-applicant.
  // Kiran, the second, must not see this heading.
  await expect(page.getByRole('heading', { name: 'Promoter Details' })).toBeVisible();
  await fill(page, coApplicant('Meena'));
  await upload(page, papersOf);
  await button(page, 'Add Co-Applicant').click();
  await fill(page, coApplicant('Kiran'));
  await expect(page.getByRole('heading', { name: 'Promoter Details' })).toHaveCount(0);
  // Saved while Kiran still lacks his papers. The form then opens at him, not at Meena, and the
  // upload after that completes him.
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  await page.goto('/lead-lender-specific-form-steps');
  await expect(field(page, 'First Name *')).toHaveValue('Kiran');
  await upload(page, papersOf);
  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText('INDIFI LINK: https://indifi.example/journey');

  const { lender_spf_details, ...sent } = await last();
  const file = expect.any(String);
  expect(sent).toMatchObject({ lender_name: 'indifi_bl', step: 'step1', isNewLead: true });
  // Meena is posted as the promoter and Kiran is not, in line with the headings seen above. His
  // residence proof keeps an empty file and is still valid.
  expect(lender_spf_details).toMatchObject({
    gst_no: '27ABCDE1234F1Z5',
    is_key_promoter: false,
    partnership_deed_doc: [],
    business_owner_doc: [],
    cust_curr_resi_proof: [{ document_type: 'bank_statement', password: 'open me ', file }],
    moa_doc: [{ document_type: 'aoa_mom_coi', password: '', file }],
    co_applicant: [
      { first_name: 'Meena', is_key_promoter: true, isValid: true },
      {
        first_name: 'Kiran',
        is_key_promoter: false,
        isValid: true,
        cust_curr_resi_proof: [{ document_type: 'aadhaar', file: '' }],
      },
    ],
  });
});

test('DMI, for a home: the lead fills in what it knows, and everybody is handed over', async ({ page, sandbox }) => {
  test.slow();
  const professional_details = { 'Co Applicant': 'Yes', 'Company Name': 'Infosys' };
  // What the lead is said to know. The pincode is one that the form rejects, so a value filled in
  // this way is checked like a typed one, and off_add_3 turns up in the second line of the company
  // address as ',Pune'.
  const known = { father_first_name: 'Ramesh', curr_pincode: '999999', off_add_3: 'Pune' };
  // times: 0 keeps these replies in place, so the resumed form is offered the same old facts
  // again. That is what puts the corrections to the test.
  const reply = (path: string, body: object) =>
    sandbox.reply({ method: 'GET', path, times: 0, body: { status: true, ...body } });
  await reply('lead/lead_details/', { leads: { professional_details } });
  await reply('lead/common_data_fetch', { data: known });
  await open(page, dmi);
  // The tab is there without any answer on the form, since the lead already says 'Yes' to a
  // co-applicant.
  await expect(button(page, 'Co-Form 1')).toBeVisible();
  await fill(page, { 'Loan Purpose *': 'Construction', 'Branch *': 'Pune', 'Interest Type *': 'Floating' });
  await choice(page, 'Sales Officer (RM Selection) *').selectOption({ index: 1 });
  await onward(page);
  await expect(field(page, 'Company Address Line 2 *')).toHaveValue(',Pune');
  await expect(page.getByText('Invalid Pincode')).toBeVisible();

  // A correction is not undone by what the lead says.
  await fill(page, { "Father's First Name *": 'Suresh', 'Current Pincode *': '411001' });
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  await page.goto('/lead-lender-specific-form-steps');
  await expect(field(page, "Father's First Name *")).toHaveValue('Suresh');
  const last = async () => (await sandbox.received(save)).at(-1)?.body;
  // Neither value was typed in this test; both came from the lead and are saved with the draft.
  expect((await last()).lender_spf_details).toMatchObject({ is_co_applicant: true, company_name: 'Infosys' });

  // Takes the father's name out of the shared answers. Filling in 'Ramesh' again would wipe out
  // the correction that the handed over body is checked for.
  const { "Father's First Name *": _, ...work } = employer;
  await fill(page, { 'Gender *': 'Male', 'Marital Status *': 'Married', 'Aadhar Number *': '234567890123', ...work });
  await upload(page, papers);
  await onward(page);
  await fill(page, { 'Is Income Earner?': true, 'Profile Segment Type *': 'Cash Salary' });
  // Filled in a second step because these fields depend on the answers just given.
  await fill(page, {
    'Monthly Gross Income *': '20000',
    'Monthly Deduction Amount *': '4000',
    'Total Experience (In Year) *': '9',
    'Retirement Age *': '60',
  });
  await upload(page, ['Latest Salary Slip *', '6 Months Bank Statement *']);
  await onward(page);
  await fillCoApplicant(page, 'Meena', '9822155846');
  await button(page, 'Add Co-Applicant').click();
  // Waits for the empty page of the new person; fillCoApplicant would otherwise write over Meena.
  await expect(field(page, 'First Name *')).toHaveValue('');
  await fillCoApplicant(page, 'Kiran', '9822155847');
  // Everybody is complete by now, yet what has been saved so far is a draft. The handover comes
  // with Proceed.
  expect(await last()).toMatchObject({ isNewLead: false });
  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText('Application No: DMI31001');
  expect(await last()).toMatchObject({
    lender_name: 'dmi_hl_lap',
    step: 'step1',
    isNewLead: true,
    lender_id: 1301,
    lead_id: 4992,
    lender_spf_details: {
      is_co_applicant: true,
      father_first_name: 'Suresh',
      curr_pincode: '411001',
      is_income_earner: true,
      profile_segment_type_name: 'Cash Salary',
      monthly_gross_income: '20000',
      latest_salary_slip_doc: [{ file: expect.any(String) }],
      co_applicant: [
        {
          first_name: 'Meena',
          mobile_no: '9822155846',
          dob: '1985-04-12',
          kyc_pan_doc: [{ file: expect.any(String) }],
        },
        { first_name: 'Kiran', mobile_no: '9822155847', validCoFormCount: 3 },
      ],
    },
  });
});

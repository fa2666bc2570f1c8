/*
 * Plays three kinds of Tata Capital loan in a browser page: against a property, for a business and
 * for a home. The form is made up of one set of pages for the applicant and one for each
 * co-applicant, and Proceed stays off until all of them are complete. Answers in one set can
 * change or clear those in another, which the first test follows most closely. Leaving saves a
 * draft, and handing over sends everything in one body, the co-applicants as a list inside
 * `lender_spf_details`. The checks mostly read the newest save, so they have to come after the
 * step that sends it.
 */
import { bodiesTo, button, choice, expect, field, type Page, test } from '../app';
import { asPhone } from '../phone';
import { application, choose, fill, later, onward, open, upload } from './form';

const save = 'lead/save_lender_specific_details';
const tata = application(580, 'Tata Capital');

/**
 * Looks among the tabs alone. Playwright matches a name as a part of the text, so 'Form 1' would
 * find 'Co-Form 1' as well.
 */
const tab = (page: Page, name: string) => page.locator('.person-tabs').getByRole('button', { name });

/**
 * Used for the applicant and, through `besideApplicant`, for each co-applicant. A change here
 * alters both.
 */
const property = {
  'Employment Type *': 'Salaried',
  'Property Type *': 'Flat',
  'Nature Of Property *': 'Residential',
  'Application Type *': 'Property Identified',
  'Property Cost *': '6500000',
  'Property Address *': 'B-12, Shivaji Nagar',
  'Occupation Type *': 'Private Sector',
  'Collateral Sub Type *': 'Ready Property',
  'Loan Purpose *': 'Education',
  'Company Name *': 'Infosys',
};
/**
 * 'Others' goes with a text of its own; 'Consulting' is looked for again in the body handed over.
 */
const work = {
  'Marital Status *': 'Married',
  'Resident Type *': 'Resident Indian',
  'Accomodation Type *': 'Rented',
  'Nature Of Business *': 'Others',
  'Nature Of Business Others *': 'Consulting',
  'Industry *': 'IT and Software',
  'Date Of Joining *': '2019-06-03',
};
/**
 * The PAN is typed in small letters on purpose: the form has to send 'ABCPJ1234K'.
 */
const person = (first: string) => ({
  'Mobile Number *': '9822155846',
  'First Name (as per Aadhaar) *': first,
  'Last Name (as per Aadhaar) *': 'Joshi',
  'Date of Birth *': '1985-04-12',
  'PAN *': 'abcpj1234k',
  'Gender *': 'Female',
  'Email *': 'meena@example.in',
  'Net Monthly Income *': '52000',
  'Requested ROI *': '9.5',
  'Mother First Name *': 'Lata',
  'Mother Last Name *': 'Kale',
});
/**
 * The relation 'Spouse' fits two persons. It is cleared for both co-applicants later on, when the
 * applicant becomes a company.
 */
const besideApplicant = {
  'Customer Type *': 'Individual',
  ...property,
  'Party Relationship *': 'Spouse',
  'Address Line 1 *': 'B-12',
  'Address Line 2 *': 'Shivaji Nagar',
  'Address Line 3 *': 'Pune',
  'Pin Code *': '411001',
};

async function fillCoApplicant(page: Page, first: string) {
  await fill(page, person(first));
  await onward(page);
  await fill(page, besideApplicant);
  // Nobody typed the address type: the form sets it for an individual.
  await expect(field(page, 'Address Type *')).toHaveValue('Residential Address');
  await onward(page);
  // Stops on the third page without going on, since Add Co-Applicant and Proceed are pressed from
  // there.
  await fill(page, work);
}

test('Tata, against a property: two co-applicants, one taken away, left on each page and handed over', async ({
  page,
  sandbox,
}) => {
  test.slow();
  const saves = () => bodiesTo(sandbox, save);
  await open(page, tata, 'step1', 4);

  // The lender takes not even a draft without the mother's name.
  await button(page, 'Continue Later').click();
  await expect(page.getByText('Please fix above errors')).toBeVisible();
  // Two names are told, not made one.
  await fill(page, { 'Mother First Name *': 'Sushila Bai', 'Mother Last Name *': 'Joshi' });
  await expect(page.getByText('Please Enter Valid Input')).toBeVisible();
  await fill(page, { 'Mother First Name *': 'Sushila', ...property });
  // The income comes from the lead, not from this test, and is shown with a thousands separator.
  await expect(field(page, 'Net Monthly Income *')).toHaveValue('85,000');
  await fill(page, { 'Customer Type *': 'Individual', 'Requested ROI *': '9.25' });
  await onward(page);

  await expect(tab(page, 'Co-Form 1')).toHaveCount(0);
  // Going on to the next page saves without `isNewLead`. Leaving sends it as false, handing over
  // as true.
  expect((await saves()).at(-1)).not.toHaveProperty('isNewLead');
  await fill(page, { 'Co Applicant': 'Yes', ...work, 'DMS Branch *': 'Mumbai West' });
  await expect(tab(page, 'Co-Form 1')).toBeVisible();
  // A refused file leaves the one before it.
  const identity = page.getByRole('button', { name: /Identity Proof/ });
  await choose(identity);
  await expect(identity).toContainText('paper.pdf');
  await choose(identity, { name: 'me.gif', mimeType: 'image/gif', buffer: Buffer.from('GIF89a') });
  await expect(page.getByText(/^Uploaded file is invalid/)).toBeVisible();
  await expect(identity).toContainText('paper.pdf');
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  // The first page is complete and the second is not, as three documents are still due. The branch
  // is chosen by name and sent by its code: 'Mumbai West' becomes '527'.
  expect((await saves()).at(-1)).toMatchObject({
    lender_name: 'tata_hl_lap',
    step: 'step1',
    isNewLead: false,
    lender_spf_details: {
      isValidApplicant1: true,
      isValidApplicant2: false,
      is_co_applicant: 'Yes',
      dms_branch_code: '527',
      documents: [{ applicantType: '1', docUploadType: 'Identity_Proof', docUploadName: 'paper.pdf' }],
    },
  });

  await page.goto('/lead-lender-specific-form-steps');
  await expect(identity).toContainText('paper.pdf');
  // With the proof of identity, kept from before leaving, these three make the four documents
  // counted at the end.
  await upload(page, [
    'Current Address',
    'Last 12 months as per policy',
    'Bank Statement (Last 12 month reflecting salary credit)',
  ]);
  await button(page, 'Proceed').click();

  const found = { status: true, list: [{ Region: 'Pune', State: 'Maharashtra' }], message: 'The pin code is in Pune' };
  await sandbox.reply({ path: 'user/partner/check_pincode', body: found });
  // The message appears in the middle of the filling and may be gone by its end. Both are
  // therefore awaited together, and the wait is long enough to cover the pages before the pin
  // code.
  await Promise.all([
    fillCoApplicant(page, 'Meena'),
    expect(page.getByText(found.message)).toBeVisible({ timeout: 30_000 }),
  ]);
  await button(page, 'Add Co-Applicant').click();
  // Co-Form 2 gets a first name and nothing more. It is left unfinished, so that it alone holds
  // the application back once Co-Form 3 is filled.
  await fill(page, { 'First Name (as per Aadhaar) *': 'Wrong' });
  await tab(page, 'Co-Form 1').click();
  // Adding is done from the third page. Co-Form 1 is complete there, and Proceed is still off
  // because of Co-Form 2.
  await button(page, '3').click();
  await expect(button(page, 'Proceed')).toBeDisabled();
  await button(page, 'Add Co-Applicant').click();
  await fillCoApplicant(page, 'Kiran');
  // The grey button leads to the page that keeps it so.
  await expect(button(page, 'Proceed')).toBeDisabled();
  // Playwright would wait for a disabled button to be enabled; `force` clicks all the same.
  await button(page, 'Proceed').click({ force: true });
  await expect(field(page, 'First Name (as per Aadhaar) *')).toHaveValue('Wrong');
  await button(page, 'Delete').click();
  // Deleting the second moves the third up: Meena stays Co-Form 1, and Kiran is Co-Form 2 from
  // here on.
  await expect(tab(page, 'Co-Form 3')).toHaveCount(0);

  // Another kind of applicant is another relation: it is asked anew. Beside a company there is no other.
  await tab(page, 'Co-Form 2').click();
  await button(page, '2').click();
  await fill(page, { 'Customer Type *': 'Corporate', 'Date of Incorporation *': '2015-03-01' });
  await tab(page, 'Form One').click();
  await fill(page, { 'Customer Type *': 'Corporate' });
  await tab(page, 'Form Two').click();
  // As a company the applicant owes a date of incorporation, which is asked on the other page.
  // Proceed has to be off here too until that is filled in.
  await expect(button(page, 'Proceed')).toBeDisabled();
  await tab(page, 'Form One').click();
  await fill(page, { 'Date of Incorporation *': '2011-03-01' });
  await tab(page, 'Co-Form 2').click();
  await button(page, '2').click();
  // Kiran was made a company just before. The applicant's change turns him back into an individual
  // and locks the choice, and his relation is empty.
  await expect(choice(page, 'Customer Type *')).toBeDisabled();
  await expect(choice(page, 'Customer Type *')).toHaveValue('Individual');
  await expect(field(page, 'Address Type *')).toHaveValue('Residential Address');
  await expect(choice(page, 'Party Relationship *')).toHaveValue('');
  await fill(page, { 'Party Relationship *': 'Firm' });
  await onward(page);
  // The third page is untouched by the change of kind: just what depends on it is asked again.
  await expect(field(page, 'Nature Of Business Others *')).toHaveValue('Consulting');
  // Kiran is complete now, but Meena's relation was cleared as well. Proceed waits for hers.
  await expect(button(page, 'Proceed')).toBeDisabled();
  await tab(page, 'Co-Form 1').click();
  await button(page, '2').click();
  await fill(page, { 'Party Relationship *': 'Company' });
  await onward(page);

  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText('Webtop No: TAT31001');
  await expect(page.getByRole('dialog')).toContainText('FinnOne App. No: FIN31001');
  const { lender_spf_details, ...sent } = (await saves()).at(-1);
  expect(sent).toMatchObject({ lender_name: 'tata_hl_lap', step: 'step1', isNewLead: true, lead_spf_detail_id: 31001 });
  // `{ length: 4 }` checks the number of files and not what they are. Relations go out as numbers:
  // 'Company' for Meena as 1, 'Firm' for Kiran as 2.
  expect(lender_spf_details).toMatchObject({
    customer_type: 'Corporate',
    date_of_incorporation: '2011-03-01',
    isValidApplicant1: true,
    documents: { length: 4 },
    co_applicant: [
      {
        first_name: 'Meena',
        pan_no: 'ABCPJ1234K',
        party_relation: 1,
        dms_branch_code: 493,
        isValid3: true,
        documents: [],
      },
      {
        first_name: 'Kiran',
        party_relation: 2,
        address_type: 'Residential Address',
        nature_of_business_others: 'Consulting',
      },
    ],
  });
});

const reference = (which: string) => ({
  [`First Name of reference ${which} *`]: 'Ajay',
  [`Last Name of reference ${which} *`]: 'Mehta',
  [`Mobile No of reference ${which} *`]: '9822155840',
});

/**
 * `true` stands for a box or button to be ticked, a text for a field or a choice. Both partners
 * hold 50, which makes 100 together.
 */
const partner = (first: string) => ({
  'Mr.': true,
  'Mobile Number *': '9822155846',
  'First Name *': first,
  'Last Name *': 'Shah',
  'Date Of Birth *': '1980-01-20',
  'Email *': 'shah@example.in',
  'PAN *': 'ABCPS1234K',
  'Gender *': 'Male',
  'Religion *': 'Jain',
  'Category *': 'General',
  'Marital Status *': 'Married',
  'Occupation *': 'Self Employed - Business',
  'Net Monthly Income *': '90000',
  'Share Holding *': '50',
});

test('Tata, business loan: code, two co-applicants, bank statement and documents', async ({ page, sandbox }) => {
  test.slow();
  const saves = () => bodiesTo(sandbox, save);
  await open(page, tata, 'step1', 2);
  const box = field(page, 'OTP 1');
  // The whole code goes into the first box, and the form has to read all six digits from it. The
  // first one is wrong on purpose.
  await box.fill('654321');
  await button(page, 'Verify').click();
  await expect(page.getByText('Invalid OTP')).toBeVisible();
  // Verify is off for a while after a refusal, so the second try has to wait for it.
  await expect(button(page, 'Verify')).toBeEnabled({ timeout: 8000 });
  await box.fill('123456');
  await button(page, 'Verify').click();

  await fill(page, {
    'Customer Type *': 'Corporate',
    'Marital Status *': 'Married',
    'Religion *': 'Jain',
    'Category *': 'General',
    'Education *': 'Graduate',
    'Nature of Business *': 'Trader',
    'Industry *': 'Textiles',
    'Accommodation Type *': 'Owned',
    'Corresponding Financial Year *': '2025-26',
    'Constitution *': 'Partnership',
    'Occupation Constitution *': 'Firm',
    "Mother's First Name *": 'Sushila',
    "Mother's Last Name *": 'Shah',
  });
  // Read after the next page has been filled, when the request is sure to have been sent.
  // `toEqual` allows no further keys.
  expect((await sandbox.received('lead/verify_lender_otp')).at(-1)?.body).toEqual({
    otpRefNo: 'OTP31001',
    otp: '123456',
    step: 'step2',
    lead_spf_detail_id: 31001,
    lender_name: 'tata_bl',
  });
  await onward(page);

  // Somebody has to answer for a company.
  await expect(choice(page, 'Want to Add Co-Applicant? *')).toHaveValue('Yes');
  // The applicant was entered as 'Corporate', so the answer is given and can't be changed.
  await expect(choice(page, 'Want to Add Co-Applicant? *')).toBeDisabled();
  await fill(page, { 'Net Monthly Income *': '150000', ...reference('one'), ...reference('two') });
  await fill(page, {
    'Requested Tenure (In Months)*': '36',
    'Requested Loan IRR *': '14.5',
    'Requested Loan ROI *': '15',
    'Office Address': true,
  });
  await later(page);
  expect((await saves()).at(-1)).toMatchObject({ step: 'step2', isNewLead: false, lead_spf_detail_id: 31001 });
  await page.goto('/lead-lender-specific-form-steps');
  // The rate came back from the draft, and the page is complete enough to go on without typing
  // anything again.
  await expect(field(page, 'Requested Loan IRR *')).toHaveValue('14.5');
  await onward(page);

  for (const first of ['Nitin', 'Rupal']) {
    await fill(page, partner(first));
    await onward(page);
    // Beside a company a co-applicant starts as an individual, without being asked.
    await expect(choice(page, 'Customer Type *')).toHaveValue('Individual');
    await fill(page, {
      'Party Relation *': 'Partner',
      'Company Name *': 'Infosys',
      'Constitution *': 'Partnership',
      'Current address 1 *': '7',
      'Current address 2 *': 'Ring Road',
      'Current Pincode *': '411001',
      'Permanent Address is same as Current Address.': true,
      'Office address 1 *': '9',
      'Office address 2 *': 'Market Yard',
      'Office Pincode *': '411001',
      'Residential Address': true,
    });
    // What is the same stays the same.
    await fill(page, { 'Current address 1 *': '7, Sai Plaza' });
    // The box was ticked while the address was still '7'. The later change must reach the
    // permanent address too, so it has to follow the current one and not be a copy made once.
    await expect(field(page, 'Permanent Address 1 *')).toHaveValue('7, Sai Plaza');
    await expect(field(page, 'Permanent Address 1 *')).not.toBeEditable();
    // Added after the first partner alone. After the second the page stays where it is, ready for
    // Proceed.
    if (first === 'Nitin') await button(page, 'Add Co-Applicant').click();
  }
  await button(page, 'Proceed').click();

  const statement = page.getByRole('button', { name: 'Bank Statement' });
  await expect(statement).toBeVisible();
  const handedOver = (await saves()).at(-1);
  expect(handedOver).toMatchObject({ lender_name: 'tata_bl', step: 'step3', isNewLead: true });
  // Choices are sent as numbers: 'Trader' as 2, and 'Partnership' as 2 in a list of its own. 'Mr.'
  // loses its full stop.
  expect(handedOver.lender_spf_details).toMatchObject({
    customer_type: 'Corporate',
    is_co_applicant: 'Yes',
    nature_of_business: 2,
    isValidApplicant2: true,
    co_applicant: [
      { first_name: 'Nitin', salutation: 'Mr', per_add_1: '7, Sai Plaza', curr_per_add_same: true, isValid2: true },
      { first_name: 'Rupal', customer_type: 'Individual', constitution_code: 2 },
    ],
  });

  await expect(button(page, 'Proceed')).toBeDisabled();
  // The bar goes away when the form has stopped waiting for the lender. Without a bank statement
  // Proceed must be off before and after that.
  await expect(page.getByRole('progressbar')).toHaveCount(0, { timeout: 15_000 });
  await expect(button(page, 'Proceed')).toBeDisabled();
  await statement.click();
  await button(page, 'Connect').click();
  await expect(button(page, 'Proceed')).toBeEnabled({ timeout: 15_000 });
  await button(page, 'Proceed').click();

  await fill(page, { 'Document Type *': 'GST Certificate' });
  await upload(page, ['Select File']);
  // This save comes from the upload itself, before Proceed is pressed, and already carries the id
  // of the bank statement.
  expect((await saves()).at(-1)).toMatchObject({ step: 'step4', lender_spf_details: { application_id: 'BS31001' } });
  await later(page);
  await page.goto('/lead-lender-specific-form-steps');
  await expect(page.locator('.upload-tile.held')).toHaveCount(1);
  await button(page, 'Proceed').click();
  const end = page.getByRole('dialog');
  await expect(end).toContainText('Opportunity ID: OPP31001');
  await expect(end).toContainText('Your approved amount is ₹ 1250000 *');
  expect((await saves()).at(-1)).toMatchObject({
    step: 'step4',
    isNewLead: true,
    lender_spf_details: {
      documents: [{ applicantType: '1', docUploadType: 'GST Certificate', docUploadName: 'paper.pdf' }],
    },
  });
});

test('Tata on a phone: the lender is asked again when its page is closed', async ({ page, sandbox }) => {
  const phone = await asPhone(page);
  // Counts the status requests so far, to tell whether closing the bank's page led to one or to
  // more.
  const asked = async () => (await sandbox.received('lead/tata_bl/bank_statement_status')).length;
  await sandbox.reply({ path: 'lead/tata_bl/bank_statement_status', body: { status: true, data: { isValid: 1 } } });
  await sandbox.reply({
    path: 'lead/tata_bl/bank_statement_url',
    body: { status: true, data: { redirectUrl: 'https://bank.example' } },
  });
  await open(page, tata, 'step3', 2);
  await page.getByRole('button', { name: 'Bank Statement' }).click();
  await phone.tell('InAppBrowser', 'browserPageNavigationCompleted', { url: 'https://bank.example/accounts' });
  // Moving about within the bank's own site must not close its page.
  expect(await phone.calls('InAppBrowser', 'close')).toHaveLength(0);
  await phone.tell('InAppBrowser', 'browserClosed', {});
  const closed = Date.now();
  await expect(button(page, 'Proceed')).toBeEnabled({ timeout: 15_000 });
  // The status is not asked for at once but more than nine seconds after closing, hence the long
  // wait for Proceed. Measured from the event, this would fail if the form asked too early.
  expect(Date.now() - closed).toBeGreaterThan(9000);
  expect(await asked()).toBe(1);
});

test('Tata, for a home: the lead tells of the co-applicant, and which documents are due', async ({ page, sandbox }) => {
  const details = { method: 'GET', path: 'lead/lead_details/' };
  // Without the lead the form can't know what to ask. It offers another try and nothing that could
  // be saved.
  await sandbox.reply({ ...details, body: { status: false, message: 'Not now' } });
  await open(page, tata);
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(button(page, 'Save & Continue')).toHaveCount(0);

  // The keys are the labels of the questions. '85000.75' is shown as '85,000': the fraction is cut
  // off, as rounding would give 85,001.
  const professional_details = {
    'Co Applicant': 'Yes',
    Occupation: 'Self Employed - Business',
    'Net Monthly Income': '85000.75',
  };
  await sandbox.reply({ ...details, body: { status: true, leads: { professional_details } } });
  await button(page, 'Try again').click();
  await expect(field(page, 'Net Monthly Income *')).toHaveValue('85,000');
  await expect(tab(page, 'Co-Form 1')).toBeVisible();
  await tab(page, 'Form Two').click();
  await expect(page.getByRole('heading', { name: 'HE-MSME Cases' })).toBeVisible();
  // The lead has already answered this question, so it isn't asked, and the tab of the
  // co-applicant is there from the start.
  await expect(choice(page, 'Co Applicant')).toHaveCount(0);
  await expect(page.getByRole('heading', { name: 'NRI Documents' })).toHaveCount(0);
});

/*
 * Takes an application from the lender's OTP through the choice of a manager and the lender's form
 * to its hand-in, and also opens a link that posts the browser over to the lender. Most tests seed
 * a lead through signIn, act on the page as a user would, and then compare the request bodies that
 * the sandbox recorded. A reply set with sandbox.reply has to stand before the click or page load
 * that asks for it, and it answers once. Tests that skip waiting time install the page's clock
 * before anything is loaded.
 */
import { button, enterOtp, expect, field, giveFile, type Page, signIn, test } from '../app';

/**
 * Without exact, getByRole matches any name that contains the text, so a short label could also
 * find the select of a longer one.
 */
const choose = (page: Page, name: string, option: string) =>
  page.getByRole('combobox', { name, exact: true }).selectOption(option);

/**
 * The last four digits of leadMobile are what the masked number on the OTP page shows, and leadId
 * ends the path of the hand-in request.
 */
const lead = {
  leadId: 4995,
  leadMobile: '9822132089',
  leadStatus: '70',
  category_name: 'Loan Against Property',
  product_category_id: 4,
} as const;

const application = { id: 8951, lead_id: 4995, lender_id: 603, lender_name: 'Piramal Finance' };

/**
 * Seeds a lead that is past the OTP, so a test can open a later page directly. lead_app_id has to
 * equal the id in selectedLender, here 8951. Since more is spread last, it overrides the fields
 * before it.
 */
const inHand = (more: object = {}) => ({
  lead: {
    leadFlowData: { ...lead, lead_app_id: 8951, lender_name: application.lender_name, ...more },
    selectedLender: [application],
  },
});

/**
 * The keys are the visible labels, star included. Values are typed as text, yet the hand-in is
 * expected to hold numbers for some: '85000' arrives as 85000 and '120' as 120.
 */
const answers = {
  "Father's Name *": 'Ravi Kumar',
  'Date of Birth *': '1990-02-03',
  'PAN *': 'ABCDE1234F',
  'Work Email *': 'asha@firm.example',
  'Monthly Income *': '85000',
  'Running EMIs *': '9000',
  'Tenure (In Months) *': '120',
  'Requested Rate *': '9.5',
  'Current Address Line 1 *': '12 MG Road',
  'Current Pincode *': '411001',
};

/**
 * Fills what the lender's form needs for one applicant; co-applicants are left to the test. It
 * doesn't submit, so a caller can set a reply first.
 */
async function fillIn(page: Page) {
  for (const [label, value] of Object.entries(answers)) await field(page, label).fill(value);
  await choose(page, 'Gender *', 'Female');
  await page.getByRole('radio', { name: 'Salaried' }).check();
  await choose(page, 'Current Residence Type *', 'Rented');
  // No permanent address is typed anywhere here, yet the first test expects the pincode 411001 and
  // the residence type Rented under the permanent address too. The locator names no label, so it
  // fails if the page ever shows a second checkbox.
  await page.getByRole('checkbox').check();
  await choose(page, 'Branch *', 'Baner');
  await choose(page, 'Identity Proof *', 'Option A');
  // The kind of proof comes before the upload: the file is later expected under the key
  // income_proof with its own name, itr.pdf.
  await button(page, 'Income Proof *').click();
  await giveFile(button(page, 'Upload Document'), {
    name: 'itr.pdf',
    mimeType: 'application/pdf',
    buffer: Buffer.from('%PDF-1.4'),
  });
}

test('the customer’s code, a manager and the lender’s questions take an application to its lender', async ({
  page,
  sandbox,
}) => {
  // The clock must be replaced before the page starts its timers, or runFor would have nothing to
  // move.
  await page.clock.install();
  await signIn(page, 'DMA', { lead: { leadFlowData: lead } });
  await page.goto('/lender-specific-info');
  await button(page, 'Piramal Finance').click();
  await expect(page.getByText('Mobile No. +91 XXXXXX2089.')).toBeVisible();
  await button(page, 'Verify').click();
  await expect(page.getByText('Please Enter OTP')).toBeVisible();
  await page.clock.runFor(6000);
  // A wrong code on purpose. The later enterOtp without a code types the one that is accepted.
  await enterOtp(page, '9999');
  await expect(page.getByText('Please Enter Valid OTP')).toBeVisible();
  // A minute passes on the page's clock before the code is asked for again, without the test
  // waiting that long.
  await page.clock.runFor(60_000);
  await button(page, 'Resend OTP').click();
  await enterOtp(page);
  await expect(page).toHaveURL('/rm-selection-form');
  const sent = await sandbox.received('lead/generateotp');
  // Exactly two requests: the wrong code caused none of its own, and only the second one, from
  // Resend OTP, carries reLogin true.
  expect(sent.map(({ body }) => [body.reLogin, body.lender, body.source_location])).toEqual([
    [false, 'Piramal Finance', 'verifyLenderOtp'],
    [true, 'Piramal Finance', 'verifyLenderOtp'],
  ]);

  // A manager of one city is none of another.
  await button(page, 'Submit').click();
  await expect(page.getByText('City is Required.')).toBeVisible();
  await button(page, 'Sourcing City *').click();
  await button(page, 'Pune').click();
  await button(page, 'RM Manager *').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Ritesh Kulkarni' }).click();
  await expect(page.getByText('Employee Id: E4410')).toBeVisible();
  // Matched by part of its name, which still finds the picker now that a city is chosen.
  await page.getByRole('button', { name: 'Sourcing City' }).click();
  await button(page, 'Chennai').click();
  // The manager picked for the first city has to disappear with it, or Submit would pair him with
  // the new city.
  await expect(page.getByText('Employee Id')).toHaveCount(0);
  await button(page, 'RM Manager *').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Amol Deshpande' }).click();
  await page.clock.runFor(6000);
  await button(page, 'Submit').click();
  await expect(page).toHaveURL('/bank-online-form');
  // The last request is the save. The same path is also used earlier, when the page asks whether a
  // manager is saved already.
  expect((await sandbox.received('lead/rm_city_update')).at(-1)).toMatchObject({
    path: 'lead/rm_city_update?leadApplicationId=8951',
    body: { rm_name: 'Amol Deshpande', rmId: 'E4412', city: 'Chennai', code: 'BR122', mobile: '9822500125' },
  });

  await fillIn(page);
  await expect(page.getByText('Shweta Nair')).toBeVisible();
  // The number brings up fields numbered from 1, which are sent as co_name_1 and gender_1.
  await field(page, 'Number of Co-applicants').fill('1');
  await field(page, 'Name 1 *').fill('Ila');
  await choose(page, 'Gender 1 *', 'Male');
  await button(page, 'Proceed').click();
  const end = page.getByRole('heading', { name: /ONL8951 was handed in/ });
  await expect(end).toBeFocused();
  // The default lets an empty list fail at the comparison below rather than while it is being
  // unpacked.
  const [{ body } = { body: undefined }] = await sandbox.received('lead/lead_generate/4995');
  expect(body).toMatchObject({
    lender_name: 'Piramal Finance',
    lead_application_id: 8951,
    product_category_id: 4,
    doc: [{ key: 'income_proof', originalname: 'itr.pdf' }],
    gender: 'Female',
    monthly_income: 85000,
    tenure: 120,
    postalCode_permanentAddress: '411001',
    residence_type_permanentAddress: 'Rented',
    branch: 'Baner',
    co_name_1: 'Ila',
    gender_1: 'Male',
  });
  // No city or state of an address may be sent under a name with these endings. The pattern is
  // case-sensitive.
  expect(Object.keys(body).filter(name => /_(City|State)$/.test(name))).toEqual([]);
  // What is handed in isn't asked for again.
  await page.reload();
  await expect(end).toBeVisible();
  await button(page, 'Done').click();
  await expect(page).toHaveURL('/lender-specific-info');
  await expect(page.getByRole('listitem').filter({ hasText: 'Piramal Finance' })).toContainText('Login');
});

test('a form that was refused, or left, is there again', async ({ page, sandbox }) => {
  await page.clock.install();
  await signIn(page, 'DMA', inHand());
  await page.goto('/bank-online-form');
  await fillIn(page);
  // The connection breaks without an answer, so the page can't tell whether the hand-in arrived
  // and must not claim that it failed.
  await sandbox.reply({ path: 'lead/lead_generate', drop: true });
  await button(page, 'Proceed').click();
  // The lender may have it by now.
  await expect(page.getByText('It may have been saved. Please look before you try again.')).toBeVisible();
  await page.clock.runFor(6000);
  // A refusal is an answer with status false, and its message becomes the heading.
  await sandbox.reply({ path: 'lead/lead_generate', body: { status: false, message: 'The branch is closed' } });
  await button(page, 'Proceed').click();
  await expect(page.getByRole('heading', { name: 'The branch is closed' })).toBeVisible();
  await button(page, 'Try again').click();
  await expect(field(page, 'PAN *')).toHaveValue('ABCDE1234F');

  // Reloading clears the page's memory, so the PAN can only come back from a stored draft.
  await page.reload();
  await expect(field(page, 'PAN *')).toHaveValue('ABCDE1234F');
  await button(page, 'Proceed').click();
  await button(page, 'Done').click();
  await expect(page).toHaveURL('/lender-specific-info');
  // A successful hand-in ends the draft: the same form opened again starts empty.
  await page.goto('/bank-online-form');
  await expect(field(page, 'PAN *')).toHaveValue('');
});

// The way back runs through the lead list, the OTP and the manager again, and the PAN typed before
// all of that must still be there.
test('a form that was left for the leads is there again when its lead is opened once more', async ({ page }) => {
  await signIn(page, 'DMA', inHand());
  await page.goto('/bank-online-form');
  await field(page, 'PAN *').fill('ABCDE1234F');
  await button(page, 'Back').click();
  await page.getByText('All Leads').click();
  await page.getByText('Prakash Jagtap').click();
  await expect(page).toHaveURL('/lead-details');
  await button(page, 'Proceed').click();
  await button(page, 'Piramal Finance').click();
  await enterOtp(page);
  await button(page, 'Sourcing City *').click();
  await button(page, 'Pune').click();
  await button(page, 'RM Manager *').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Ritesh Kulkarni' }).click();
  await button(page, 'Submit').click();
  await expect(field(page, 'PAN *')).toHaveValue('ABCDE1234F');
});

test('a manager who is saved already can only be confirmed', async ({ page, sandbox }) => {
  await signIn(page, 'DMA', inHand());
  const saved = { rm_branch: 'Nashik', rm_name: 'Ritesh Kulkarni', rm_id: 'E4410' };
  // Set before the page opens, because the page asks for a saved manager as it loads.
  await sandbox.reply({ path: 'lead/rm_city_update', body: { status: true, isRmPresent: true, data: saved } });
  await page.goto('/rm-selection-form');
  await expect(page.getByRole('button', { name: 'Nashik' })).toBeDisabled();
  await button(page, 'Submit').click();
  await expect(page).toHaveURL('/bank-online-form');
  // The first request was that question; the second is the save. It repeats the saved manager and,
  // unlike a fresh choice, carries no code or mobile.
  const [, save] = await sandbox.received('lead/rm_city_update');
  expect(save?.body).toEqual({
    rm_name: 'Ritesh Kulkarni',
    rmId: 'E4410',
    city: 'Nashik',
    category_name: 'Loan Against Property',
  });
});

test('a pin code leads to its managers, and only a saved one to the lender’s form', async ({ page, sandbox }) => {
  await page.clock.install();
  await signIn(page, 'DMA', inHand());
  await page.goto('/rm-selection-form-piramal');
  const code = field(page, 'Pin Code *');
  // Three pin codes give three cases: 744301 has no manager, 411001 has its place chosen at once,
  // and 411045 waits for a place before it offers any manager.
  await code.fill('744301');
  await expect(page.getByText('RM is not available for this Pincode')).toBeVisible();
  await code.fill('411001');
  await expect(button(page, 'Pune')).toHaveAttribute('aria-pressed', 'true');
  await code.fill('411045');
  await expect(button(page, 'RM Name')).toHaveCount(0);
  await button(page, 'Baner').click();
  await button(page, 'RM Name').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Shweta Nair' }).click();
  await sandbox.reply({ path: 'lead/rm_city_update', body: { status: false, message: 'He has left' } });
  await button(page, 'Submit').click();
  await expect(page.getByText('He has left')).toBeVisible();
  // A refused save must not lead on to the lender's form.
  await expect(page).toHaveURL('/rm-selection-form-piramal');
  await page.clock.runFor(6000);
  await button(page, 'Submit').click();
  await expect(page).toHaveURL('/lead-lender-specific-form-steps');
  const [, saved] = await sandbox.received('lead/rm_city_update');
  // Here rmId is a number, while the form that starts from a city sends an employee id such as
  // E4412.
  expect(saved?.body).toMatchObject({ rm_name: 'Shweta Nair', rmId: 2, code: 'BR121', city: 'Baner' });
});

test('a long form in pages leads to what is missing', async ({ page }) => {
  await signIn(page, 'DMA', inHand());
  await page.goto('/lender-online-form');
  await field(page, 'Applicant First Name *').fill('Asha');
  // The first page lets the user go on with the last name missing. Only Submit checks the whole
  // form, and it then returns to the page and field concerned.
  await button(page, 'Save And Continue').click();
  await expect(field(page, 'Applicant Constitution *')).toBeVisible();
  await button(page, 'Submit').click();
  await expect(field(page, 'Applicant Last Name *')).toBeFocused();
  await expect(page.getByText('Applicant Last Name is a required field')).toBeVisible();
  await expect(field(page, 'Applicant First Name *')).toHaveValue('Asha');
});

test('a link hands the browser over to the lender, and to nobody else', async ({ page, sandbox }) => {
  // Question marks part the values: token, authorization, 77, client, target and return address.
  // The return address is completed with the third value, so back?of= becomes back?of=77. Quotes
  // and angle brackets show that the values are posted unchanged.
  const link = (target: string) =>
    `/PiramalJourneyForm/one"<two>?Bearer the-token?77?client<1>?${target}?https://app.example/back?of=`;
  const posts: (string | null)[] = [];
  // Answers for the lender inside the browser and keeps what was posted. It has to be in place
  // before the link is opened.
  await page.route('https://lender.example/**', route => {
    posts.push(route.request().postData());
    return route.fulfill({ body: 'The lender' });
  });
  await page.goto(link('https://lender.example/journey'));
  await expect(page.getByText('The lender')).toBeVisible();
  expect(Object.fromEntries(new URLSearchParams(posts[0] ?? ''))).toEqual({
    token: 'one"<two>',
    authorization: 'Bearer the-token',
    clientId: 'client<1>',
    redirectUrl: 'https://app.example/back?of=77',
  });
  // Close misses of the accepted target: another host, a host that merely ends in the same
  // letters, plain http instead of https, and a script in place of an address.
  const others = [
    'https://other.example',
    'https://notlender.example',
    'http://lender.example',
    'javascript:alert()',
    '',
  ];
  for (const target of others) {
    await page.goto(`${sandbox.url}${link(target)}`);
    await expect(page.getByText("This link can't be opened.")).toBeVisible();
  }
});

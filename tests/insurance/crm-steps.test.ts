/*
 * Walks through the insurance lead forms as a user would and checks the bodies each step sends.
 * The lead to begin with is planted at sign-in as leadFlowData, and each test enters the forms at
 * a different point of it. fillPerson and fillWork serve the proposer as well as the life assured,
 * whose steps look alike, and leave pressing Proceed to the test. A lead for someone else takes
 * six steps and one for oneself four; the last tests reopen a saved lead and send it again.
 */
import { button, expect, field, type Page, signIn, test } from '../app';
import { asPhone } from '../phone';

/**
 * Labels such as "First Name (as per Aadhaar)" recur for the person and the relatives, so fields
 * are looked up within their region. The exact name keeps one title from matching a longer one.
 */
const part = (page: Page, title: string) => page.getByRole('region', { name: title, exact: true });
const choose = (page: Page, label: string, option: string) =>
  page.getByRole('combobox', { name: label }).selectOption(option);

/**
 * Fills a whole personal step. The title names the region that differs between proposer and life
 * assured; the other regions have the same names in both steps.
 */
async function fillPerson(page: Page, title: string, name: string) {
  // Fields are filled one after the other in the order given, each awaited before the next.
  const fill = async (where: string, texts: Record<string, string>) => {
    for (const [label, text] of Object.entries(texts))
      await part(page, where).getByLabel(label, { exact: true }).fill(text);
  };
  const named = { 'First Name (as per Aadhaar)': name, 'Last Name (as per Aadhaar)': 'Karnik' };
  await fill(title, { ...named, 'Date of Birth': '1984-03-12', 'Mobile Number': '9850044126' });
  await choose(page, 'Gender', 'Female');
  await choose(page, 'Marital Status', 'MARRIED');
  for (const relative of ['Father Name', 'Mother Name', 'Spouse Name'])
    await fill(relative, { ...named, 'Middle Name (as per Aadhaar) (as per Aadhaar)': 'R' });
  await field(page, 'Email').fill('karnik@example.in');
  await fill('Permanent Address', { 'Line 1': '12 Prabhat Road', 'Line 2': 'Deccan', Landmark: 'Nal Stop' });
  await fill('Permanent Address', { 'Pin Code': '411001' });
  // The city follows from the pin code by a lookup. Without waiting until it is chosen, the caller
  // could press Proceed too early and send the step without a city.
  await expect(button(page, 'Pune')).toHaveAttribute('aria-pressed', 'true');
}

async function fillWork(page: Page, job: string) {
  await choose(page, 'Occupation Type', 'Salaried');
  await field(page, 'Company Name').click();
  // The company is picked from search results, not typed in full. The "&" in the search text has
  // to survive the request for "Larsen & Toubro" to be found.
  await page.getByRole('dialog').getByRole('searchbox').fill('Larsen & T');
  await button(page, 'Larsen & Toubro').click();
  await field(page, 'Job Description').fill(job);
  await field(page, 'Annual Income(in rupees)').fill('1250000');
  await field(page, 'Total Work Experience(in years)').fill('17');
}

const policy = { 'Exsiting Policy Number': 'LP204', 'Insurer Name': 'Suraksha', 'Plan Name': 'Jeevan' };

/**
 * Policies count from 1, both in the group's name on the screen and in the keys policy_1 and
 * policy_2 of the request.
 */
async function fillPolicy(page: Page, at: number, sum: string) {
  const card = page.getByRole('group', { name: `Policy ${at}` });
  for (const [label, text] of Object.entries({ ...policy, 'Sum Assured': sum, 'Issued Date': '2019-06-01' }))
    await card.getByLabel(label, { exact: true }).fill(text);
  await card.getByRole('combobox').selectOption('Inforce');
}

test('a lead for the wife goes on with the husband, then insures her', async ({ page, sandbox }) => {
  const phone = await asPhone(page);
  await signIn(page, 'DMA', { lead: { leadFlowData: { leadId: 4801 } } });
  await page.goto('/lead-details');
  await button(page, 'Proceed').click();
  await expect(page.getByText('Basic Details of Proposer')).toBeVisible();
  // Coming from the lead's details, the form opens at the third of six steps, since the lead
  // itself exists already.
  await expect(page.getByText('3/6')).toBeVisible();
  await button(page, 'Share').click();
  // The shared link carries the lead's id in base64, so the expected d is built from
  // "lead_id=4801" in the same way.
  expect(await phone.sharedLink()).toBe(`${sandbox.url}/customer-service/?d=${btoa('lead_id=4801')}`);

  await fillPerson(page, 'Name of Proposer', 'Suhas');
  await button(page, 'Proceed').click();
  await expect(page.getByText('4/6')).toBeVisible();
  await fillWork(page, 'Site engineer');
  await field(page, 'Sum Assured').fill('500000');
  await button(page, 'Proceed').click();
  await expect(page.getByText('5/6')).toBeVisible();
  await fillPerson(page, 'Name of Life Assured', 'Medha');
  // Ticking this stands in for filling a second address: the region disappears, and the permanent
  // address must be sent as the current one.
  await page.getByLabel('Current Address is same as Permanent Address').check();
  await expect(part(page, 'Current Address')).toHaveCount(0);
  await button(page, 'Proceed').click();
  await expect(page.getByText('6/6')).toBeVisible();
  await fillWork(page, 'Teacher');
  await fillPolicy(page, 1, '100000');
  await button(page, 'Add more policy').click();
  await fillPolicy(page, 2, '250000');
  // This answer is sent as health_details 'yes' for the wife. The husband's step has no such
  // answer and sends an empty text.
  await page.getByLabel('Yes', { exact: true }).check();
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/lenders-list');

  // Steps three and four go to the same address, so the order of arrival tells them apart: first
  // the person, then the work.
  const [husband, work] = await sandbox.received('lead/update_lead/4801');
  // The age depends on the day the test runs, so only its type is checked. Nothing was entered as
  // current address and the box was left unticked, hence the empty texts.
  expect(husband?.body).toMatchObject({
    first_name: 'Suhas',
    gender: 2,
    dob: '1984-03-12',
    age: expect.any(Number),
    leadId: 4801,
    loginUserId: 101,
    email_assured: 'karnik@example.in',
    permanent_city: 'Pune',
    permanent_state: 'Maharashtra',
    address_same: false,
    current_address: '',
    current_city: '',
  });
  // toEqual allows no further fields with a value. Income and sum assured are typed as text and
  // sent as numbers, while the years of work stay text; the sum appears once by itself and once
  // within policy_1.
  expect(work?.body).toEqual({
    leadId: 4801,
    loginUserId: 101,
    product: 'Insurance',
    occupation_type: 1,
    company_name: 'Larsen & Toubro',
    job_description: 'Site engineer',
    annual_income: 1250000,
    total_work_exp: '17',
    sum_assured: 500000,
    existing_policy_data: { policy_1: { sum_assured: 500000 } },
    health_details: '',
  });
  const [wife] = await sandbox.received('lead/life_assured');
  expect(wife?.body).toMatchObject({
    leadId: 4801,
    first_name: 'Medha',
    address_same: true,
    current_line2: 'Deccan',
    current_city: 'Pune',
    current_address: '12 Prabhat Road',
  });
  const [insured] = await sandbox.received('lead/update_life_assured/4801');
  // These fields are the same in both policies, so only sum and date need writing out for each.
  // The choice "Inforce" is sent as policy_state 1.
  const held = { existing_policy_number: 'LP204', insurer_name: 'Suraksha', plan_name: 'Jeevan', policy_state: 1 };
  expect(insured?.body).toMatchObject({
    existing_policy_data: {
      policy_1: { ...held, sum_assured: 100000, issued_date: '2019-06-01' },
      policy_2: { ...held, sum_assured: 250000 },
    },
    health_details: 'yes',
  });
});

test('a lead for oneself has four steps, and what was typed outlives a pause', async ({ page, sandbox }) => {
  // The same three ids must come back unchanged in the request that creates the lead.
  const selectedProductData = { product_id: 2, product_category_id: 21, category_purpose_id: 48 };
  const begun = { productType: 'Insurance', productFor: 'self', leadCurrentStep: 'step1', selectedProductData };
  await signIn(page, 'DMA', { lead: { leadFlowData: begun } });
  await page.goto('/insurance-lead-info-steps');
  await field(page, 'Customer Mobile No.').fill('9850044126');
  await button(page, 'Vantisel Manager').click();
  await button(page, 'Pooja Menon').click();
  // Half a reply is no record to write over.
  await sandbox.reply({ method: 'GET', path: 'lead/lead_details/', body: { status: true } });
  await button(page, 'Create Lead').click();
  // The reply above says status true but holds no lead, and the page must offer another try
  // instead of going on with empty data.
  await button(page, 'Try again').click();

  await field(page, 'PAN of Prosper').fill('bkqpk7204m');
  await field(page, 'First Name (as per Aadhaar)').fill('Suhas');
  await field(page, 'Last Name (as per Aadhaar)').fill('Karnik');
  await choose(page, 'Gender', 'Male');
  await choose(page, 'Marital Status', 'SINGLE');
  await field(page, 'Pin Code *').fill('411001');
  // Proposer and life assured are the same person here, so the two steps for a second person fall
  // away: the counter says 2/4 where the wife's lead counted to six.
  await page.getByLabel('Self').check();
  await expect(page.getByText('2/4')).toBeVisible();
  await button(page, 'Proceed').click();
  // Looked up again at each use, this locator still works after the reload further down.
  const name = part(page, 'Name of Proposer').getByLabel('First Name (as per Aadhaar)');
  await name.fill('Suhas');
  await button(page, 'Continue Later').click();
  // The dialog repeats the name of the button that opened it, so the confirming one has to be
  // sought inside the dialog.
  await page.getByRole('dialog').getByRole('button', { name: 'Continue Later' }).click();
  await expect(page).toHaveURL('/dashboard/home');
  await page.goBack();
  // A reload throws away what the page held in memory, so the name can only come back from
  // something stored before leaving.
  await page.reload();
  await expect(name).toHaveValue('Suhas');
  await fillPerson(page, 'Name of Proposer', 'Suhas');
  await button(page, 'Proceed').click();
  await expect(page.getByText('Proposer/ Owner Existing Policy Details')).toBeVisible();

  const [created] = await sandbox.received('lead/add_lead');
  // 212 stands for the manager picked by name, Pooja Menon. As toEqual is used, a leadId or any
  // other extra value would fail here.
  expect(created?.body).toEqual({
    ...selectedProductData,
    mobile_no: '9850044126',
    product: 'Insurance',
    lead_type: 'Lead',
    pelto_lead_manager: 212,
    loginUserId: 101,
  });
  const [proposer] = await sandbox.received('lead/update_lead');
  // The PAN goes out as it was typed, under both pan and doc_no. City and state were never typed
  // and come from the pin code.
  expect(proposer?.body).toMatchObject({
    pan: 'bkqpk7204m',
    doc_no: 'bkqpk7204m',
    city: 'Pune',
    state: 'Maharashtra',
    policy_proposed_for: 'self',
    insurance_page_no: '',
  });
  // Even for oneself the life assured is recorded once, though no separate steps ask for that
  // person.
  expect(await sandbox.received('lead/life_assured')).toHaveLength(1);
});

// Makes one test for each row, with the row's text in the title to keep the names distinct. In
// both rows a plain lookup of the pin code would not lead to the saved city.
for (const [what, pincode, city] of [
  ['in capitals, and not the first of its code', '411045', 'BANER'],
  ['of a code that nobody knows any more', '411999', 'Pune'],
] as const)
  test(`a proposer keeps his city: ${what}`, async ({ page, sandbox }) => {
    const name = { first_name: 'Suhas', last_name: 'Karnik' };
    const kept = { pincode, state: 'Maharashtra', policy_proposed_for: 'grand_children' };
    const leads = { ...name, ...kept, city, pan: 'BKQPK7204M', gender: 1, marital_status: 1 };
    await sandbox.reply({ method: 'GET', path: 'lead/lead_details/', body: { status: true, code: 200, leads } });
    const begun = { leadId: 4801, productType: 'Insurance', leadCurrentStep: 'step2' };
    await signIn(page, 'DMA', { lead: { leadFlowData: begun } });
    // Listening begins before the page opens, so that the answer cannot slip by. The test goes on
    // only after it has arrived, because that is the moment when the lookup could overwrite the
    // saved city.
    const known = page.waitForResponse(/check_pincode/);
    await page.goto('/insurance-lead-info-steps');
    await known;
    // The saved record has a first and a last name but no middle one, so this is filled in before
    // going on.
    await field(page, 'Middle Name (as per Aadhaar)').fill('R');
    await button(page, 'Proceed').click();
    await expect(page.getByText('Name of Proposer')).toBeVisible();
    const [sent] = await sandbox.received('lead/update_lead');
    // The city must go back exactly as it was saved, "BANER" in capitals included, along with its
    // pin code and state.
    expect(sent?.body).toMatchObject({ ...kept, city });
  });

/*
 * Takes new and returned insurance applications through the editor, as an adviser and as a
 * customer with a link, up to the insurers or the documents. `create` starts a lead and ends in
 * the editor; `fillIn` then walks through the table that `sections` makes for one person, and
 * gives back the profile id under which it was saved. Along the way the sandbox refuses, drops or
 * delays replies, so that the tests can see whether typed text survives. What was sent is read
 * from the sandbox's record afterwards.
 */
import { serviceLink } from '../../sandbox/demo/messages';
import { expect, type Page, type Sandbox, signIn, test, unlock } from '../app';
import { card, countCard } from '../lists';
import { button, field, openWith, shown } from '../shown';
import { resume } from './resume';

/** From the manager selection to the editor. */
async function create(page: Page, mobile: string, proposedFor: string) {
  // The empty number shows that nothing of an earlier lead is left, which matters where a test
  // comes here twice. `fillIn` counts on the editor being open at the end.
  await expect(field(page, 'Customer Mobile No.')).toHaveValue('');
  await field(page, 'Customer Mobile No.').fill(mobile);
  await button(page, 'Vantisel Manager').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Neha Sharma' }).click();
  await button(page, 'Create Lead').click();
  await button(page, proposedFor).click();
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/ifainsurance/tabs/proposer');
}

/**
 * One section of the editor with its input and the request it makes. Two keys of `sent` also steer
 * `fillIn`: `city` makes it wait for the city, and `company_name` makes it search for an employer.
 */
interface SectionRoad {
  title: string;
  path: string;
  method?: string;
  choices?: string[];
  /**
   * Text by field label. The first field also gets the Enter that saves, so there has to be at
   * least one.
   */
  texts: Record<string, string>;
  sent: Record<string, unknown>;
}

/**
 * Shared by both addresses, so only the pin code tells them apart: 411001 has to bring Pune, and
 * 400001 Mumbai.
 */
const lines = { 'Line 1 *': '14, Sai Krupa', 'Line 2 *': 'Karve Road', 'Landmark *': 'Nal Stop' };
const names = ['Father First Name *', 'Father Last Name *', 'Mother First Name *', 'Mother Last Name *'];

/** What is asked of a person, in the order of the road. */
const sections = (name: string): SectionRoad[] => [
  {
    title: 'Basic Info',
    path: 'insurance/updatebasicdetailstemp',
    choices: ['Female'],
    texts: {
      'PAN *': 'bklpk4821m',
      'First Name (as per Aadhaar) *': name,
      'Last Name (as per Aadhaar) *': 'Kadam',
      'Date of Birth': '1990-03-12',
      'Email *': `${name}@Example.in`,
    },
    sent: { pan: 'BKLPK4821M', first_name: name, gender: 'female', email: `${name.toLowerCase()}@example.in` },
  },
  {
    title: 'Family Info',
    path: 'insurance/updatefamilydetailstemp',
    choices: ['Single'],
    texts: Object.fromEntries(names.map(label => [label, name])),
    sent: { marital_status: 'single', spouse_first_name: '', father_first_name: name },
  },
  {
    title: 'Permanent Address Details',
    path: 'insurance/updateaddressdetailstemp',
    texts: { ...lines, 'Pin Code *': '411001' },
    sent: { addressType: 'permanent', pincode: '411001', city: 'Pune', state: 'Maharashtra' },
  },
  {
    title: 'Current Address Details',
    path: 'insurance/updateaddressdetailstemp',
    texts: { ...lines, 'Pin Code *': '400001' },
    sent: { addressType: 'current', pincode: '400001', city: 'Mumbai', state: 'Maharashtra' },
  },
  {
    title: 'Occupation Info',
    path: 'insurance/occupationdetailstemp',
    method: 'POST',
    choices: ['Salaried'],
    texts: { 'Job Description *': 'Teacher', 'Annual Income *': '640000', 'Total Work Experience (Years) *': '9' },
    sent: { occupation_type: 'salaried', annual_income: 640000, company_name: 'Infosys Limited' },
  },
];

/** Fills in a person's tabs. Each finds its fields empty, and its first save is refused. */
async function fillIn(page: Page, sandbox: Sandbox, name: string) {
  // Each save names a profile; a single value at the end means that all sections went to the same
  // person.
  const profiles = new Set();
  for (const { title, path, method = 'PUT', choices = [], texts, sent } of sections(name)) {
    await expect(shown(page).getByRole('heading', { name: title })).toBeVisible();
    await expect(shown(page).locator('.chip[aria-pressed=true]')).toHaveCount(0);
    for (const choice of choices) await button(page, choice).click();
    for (const [label, text] of Object.entries(texts)) {
      await expect(field(page, label)).toHaveValue('');
      await field(page, label).fill(text);
    }
    // The city comes from the pin code and isn't typed. Saving before it is there could send the
    // section without it.
    if ('city' in sent) await expect(field(page, 'City')).toHaveValue(String(sent.city));
    if ('company_name' in sent) {
      await field(page, 'Company Name *').click();
      await page.getByRole('dialog').getByRole('searchbox').fill('R & I');
      // The first search has to be on its way before its text is replaced, or it might never be
      // sent; a test checks later how its `&` was encoded.
      await expect.poll(() => sandbox.received('company/company_name_list')).not.toHaveLength(0);
      await page.getByRole('dialog').getByRole('searchbox').fill('Infosys');
      await page.getByRole('dialog').getByRole('button', { name: 'Infosys Limited' }).click();
      await expect(page.getByRole('dialog')).toHaveCount(0);
    }
    await sandbox.reply({ backend: 'insurance', method, path, body: { code: 500, message: 'Try later' } });
    // The key reaches the form also where a toast lies over its button.
    const save = () => field(page, Object.keys(texts)[0] ?? '').press('Enter');
    await save();
    await page.getByText('Try later').click();
    // A toast stays as long as a pointer rests on it.
    await page.mouse.move(0, 0);
    await expect(shown(page).getByRole('heading', { name: title })).toBeVisible();
    await save();
    await expect(shown(page).getByRole('heading', { name: title })).toHaveCount(0);
    // The last two, because sections and persons share a path: after both addresses of the first
    // person it has four requests on record, and only the last two are of the current address.
    const [refused, saved] = (await sandbox.received(path)).slice(-2);
    expect(saved?.body).toMatchObject(sent);
    // The second try sends the same as the first, so the refusal has changed nothing in the form.
    expect(saved?.body).toEqual(refused?.body);
    profiles.add(saved?.body.profileId);
  }
  expect(profiles.size).toBe(1);
  return [...profiles][0];
}

test('a lead for oneself and one for a spouse, one after the other, reach the insurers', async ({ page, sandbox }) => {
  // Three persons are filled in and each section is saved twice, so the test gets three times the
  // usual time.
  test.slow();
  page.setDefaultTimeout(10_000);
  // The loan lead that was open last came by somebody else.
  const last = { leadId: 4998, agent_id: 42, insuranceId: 17, leadSource: 'sms' };
  await signIn(page, 'IFA', { lead: { leadFlowData: last } });
  await page.goto('/select-lead-product');
  await button(page, 'Insurance 3 Categories').click();
  await button(page, 'Life Insurance').click();
  await shown(page).getByLabel('Term Life Insurance').check();
  await button(page, 'Proceed').click();

  await create(page, '+91 98765 11111', 'Self');
  await expect(button(page, 'Assured Details')).toHaveCount(0);
  const own = await fillIn(page, sandbox, 'Asha');
  // What is typed of a policy is saved before the lead moves on; a text that was cleared again is nothing.
  await field(page, 'Plan Name').fill('Jeevan');
  await field(page, 'Plan Name').fill('');
  await field(page, 'Sum Assured').fill('500000');
  await button(page, 'Proceed').click();
  await expect(shown(page).getByText('Only characters and spaces are allowed')).toBeVisible();
  await field(page, 'Plan Name').fill('Jeevan');
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/insurerlist');
  // The first request already has `Jeevan`, so the try that was stopped by the empty plan name had
  // sent nothing.
  const [policy] = await sandbox.received('insurance/updateexistingdetailstemp');
  expect(policy?.body).toMatchObject({ profileId: own, sumAssured: '500000', planName: 'Jeevan' });

  await page.goBack();
  await page.goBack();
  await expect(page).toHaveURL('/managerSelection');
  await create(page, '9876522222', 'Spouse');
  await expect(field(page, 'Mobile Number')).toHaveValue('9876522222');
  const proposer = await fillIn(page, sandbox, 'Bela');
  await expect(button(page, 'Assured Details')).toHaveAttribute('aria-pressed', 'true');
  // The lead's number is filled in for the proposer, but it must not be passed on to the assured.
  await expect(field(page, 'Mobile Number')).toHaveValue('');
  const assured = await fillIn(page, sandbox, 'Chitra');
  expect(new Set([own, proposer, assured]).size).toBe(3);

  // Unsaved edits hold the lead back.
  await button(page, 'Family Details').click();
  await field(page, 'Father First Name *').fill('Dilip');
  await button(page, 'Existing Policy Details').click();
  await expect(button(page, 'Proceed')).toHaveCount(0);
  await button(page, 'Family Details').click();
  // `Chitra` is what was saved, so typing it again leaves no difference and `Proceed` comes back.
  // An edit is judged by its value, not by whether something was typed.
  await field(page, 'Father First Name *').fill('Chitra');
  await button(page, 'Existing Policy Details').click();
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/insurerlist');

  const [search] = await sandbox.received('company/company_name_list');
  expect(search).toMatchObject({ path: 'company/company_name_list?searchItem=R%20%26%20I&page=1&size=10' });
  expect(search?.headers.userid).toBeUndefined();
  const leads = await sandbox.received('insurance/generate_lead');
  // `+91 98765 11111` goes out as 9876511111, without the country code and the spaces.
  expect(leads.map(({ body }) => body)).toMatchObject([
    { mobileNumber: '9876511111', policyProposedFor: 'self', insuranceTypeId: 48, managerId: 201, ifaId: 301 },
    { mobileNumber: '9876522222', policyProposedFor: 'spouse', utm: 'false' },
  ]);
  // The loan lead given at the sign-in has an agent and a source; neither may get into the new
  // leads.
  for (const { body } of leads) for (const name of ['agent_id', 'source']) expect(body).not.toHaveProperty(name);
  const moves = await sandbox.received('insurance/updateapplicationstatus');
  expect(moves.map(({ body }) => body.statusId)).toEqual([10, 10]);
});

test('a lead that is always for oneself asks for nobody else, the next one does, and a reload ends at the leads', async ({
  page,
  sandbox,
}) => {
  await page.clock.install();
  await signIn(page, 'IFA');
  const openAlert = async (insuranceTypeId: number) => {
    // The number is given as 919876533333, and the field has to show it without the leading 91.
    await openWith(page, '/managerSelection', { managerProps: { insuranceTypeId, mobile: 919876533333 } });
    await expect(field(page, 'Customer Mobile No.')).toHaveValue('9876533333');
    await button(page, 'Vantisel Manager').click();
    await page.getByRole('dialog').getByRole('button', { name: 'Anil Deshpande' }).click();
    await button(page, 'Create Lead').click();
    await expect(field(page, 'Loan Application Number')).toBeVisible();
  };
  await openAlert(57);
  await expect(button(page, 'Spouse')).toHaveCount(0);
  await field(page, 'Loan Application Number').fill('LN 4471');
  await page.goBack();
  await unlock(page);
  await shown(page)
    .getByRole('button', { name: /^Create Lead/ })
    .click();
  await expect(field(page, 'Loan Application Number')).toHaveValue('LN 4471');
  await button(page, 'Proceed').click();
  await expect(field(page, 'Mobile Number')).toHaveValue('9876533333');
  // `self` is sent although nobody chose it, since type 57 does not offer the choice.
  const [lead] = await sandbox.received('insurance/generate_lead');
  expect(lead?.body).toMatchObject({ policyProposedFor: 'self', loanApplicationNumber: 'LN 4471', managerId: 211 });
  await page.reload();
  await expect(page).toHaveURL('/dashboard/lead');

  await openAlert(48);
  // For type 48 nothing is chosen beforehand, so going on without a choice is stopped. The `self`
  // of the lead before must not carry over.
  await button(page, 'Proceed').click();
  await expect(shown(page).getByText('Mandatory Field')).toBeVisible();
  await page.reload();
  await expect(page).toHaveURL('/dashboard/lead');
});

test('an application that was sent back is complete as long as nothing is typed, and goes on to its documents', async ({
  page,
  sandbox,
}) => {
  // What the user may do is asked again when he does it.
  await sandbox.reply({ backend: 'insurance', path: 'insurance/checkrole', drop: true });
  await signIn(page, 'IFA');
  await resume(page, 6011);
  await expect(field(page, 'First Name (as per Aadhaar) *')).toHaveValue('Kiran');

  // Another pin code has another city; a copied one brings its own.
  await button(page, 'Address Details').click();
  await field(page, 'Pin Code *').fill('411045');
  // The city of the old pin code must go when the code changes, and the field stays empty until a
  // place is picked.
  await expect(field(page, 'City')).toHaveValue('');
  await button(page, 'Baner, Maharashtra').click();
  await expect(field(page, 'City')).toHaveValue('Baner');

  // What is typed is still there when the lead is left and opened again; until it is saved, the application can't go on.
  await button(page, 'Back').click();
  await button(page, 'Insurance').click();
  await countCard(page, 'All Leads').click();
  await card(page, 'L6011').click();
  await button(page, 'Proceed').click();
  await button(page, 'Address Details').click();
  await expect(field(page, 'City')).toHaveValue('Baner');
  await button(page, 'Assured Details').click();
  await expect(field(page, 'First Name (as per Aadhaar) *')).toHaveValue('Sunita');
  await button(page, 'Existing Policy Details').click();
  // The unsaved address lies under another tab, and yet it is what keeps `Proceed` away here.
  await expect(button(page, 'Update')).toBeVisible();
  await expect(button(page, 'Proceed')).toHaveCount(0);

  await button(page, 'Proposer Details').click();
  await button(page, 'Update').click();
  await expect(field(page, 'Pin Code *')).toHaveValue('411004');
  await shown(page).getByLabel('Copy from saved permanent address').check();
  await expect(field(page, 'City')).toHaveValue('Baner');
  await button(page, 'Update').click();
  await expect(shown(page).getByRole('heading', { name: 'Occupation Info' })).toBeVisible();
  // One lookup in all, for the typed 411045. Neither the stored pin code nor the copied one is
  // looked up, since their city comes with them.
  expect(await sandbox.received('user/partner/check_pincode')).toHaveLength(1);

  await button(page, 'Assured Details').click();
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/docuploadMain/tabs/proposer');
  await button(page, 'Assured Documents').click();
  await expect(page).toHaveURL('/docuploadMain/tabs/assured');
  const [move] = await sandbox.received('insurance/updateapplicationstatus');
  // The move to the documents is sent as status 5 with nothing else; after it, opening the
  // application again leads to the documents.
  expect(move?.body).toEqual({ applicationId: 6011, statusId: 5 });
  await resume(page, 6011);
  await expect(page).toHaveURL('/docuploadMain/tabs/proposer');
});

test('a family floater keeps what is typed of a member, and a pin code without an answer is asked for again', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'IFA');
  await openWith(page, '/managerSelection', { managerProps: { insuranceTypeId: 55 } });
  await create(page, '9876544444', 'Children');

  await button(page, 'Address Details').click();
  // The first lookup is cut off; `Try again` must repeat it for the same code, without it being
  // typed again.
  await sandbox.reply({ path: 'user/partner/check_pincode', drop: true });
  await field(page, 'Pin Code *').fill('411001');
  await button(page, 'Try again').click();
  await expect(field(page, 'City')).toHaveValue('Pune');
  // Emptied again so that no unsaved address is left, which would keep `Proceed` away at the end.
  await field(page, 'Pin Code *').fill('');

  await button(page, 'Assured Details').click();
  const member = shown(page).getByRole('button', { name: 'Floater Member' });
  const sheet = page.getByRole('dialog');
  await member.click();
  await sheet.getByRole('button', { name: 'Spouse', exact: true }).click();
  await sheet.getByLabel('Date of Birth').fill('1990-03-12');
  // With the sheet open, a step back closes the sheet and stays in the editor, and what was
  // entered in it is kept.
  await page.goBack();
  await expect(sheet).toHaveCount(0);
  // The date is entered as 1990-03-12, and the button shows it day first as 12/03/1990.
  await expect(member).toContainText('Spouse, 12/03/1990');
  await button(page, 'Proposer Details').click();
  await button(page, 'Assured Details').click();
  await member.click();
  await expect(sheet.getByLabel('Date of Birth')).toHaveValue('1990-03-12');
  await page.goBack();
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/insurerlist');
});

test('whoever leaves while his policy is saved stays where he went, and his application with him', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'IFA');
  await resume(page, 6011);
  await button(page, 'Assured Details').click();
  await button(page, 'Existing Policy Details').click();
  await field(page, 'Plan Name').fill('Jeevan');
  await sandbox.reply({
    backend: 'insurance',
    method: 'PUT',
    path: 'insurance/updateexistingdetailstemp',
    delay: 1500,
    body: { status: true, code: 200 },
  });
  // The wait has to begin before the click, or a response that came early would be missed. The
  // delay above leaves time to step back before it.
  const saved = page.waitForResponse('**/updateexistingdetailstemp');
  await button(page, 'Proceed').click();
  await page.goBack();
  await saved;
  // By now the save has been answered. Had the app then gone on to the insurers, this button would
  // be gone; and as no move is sent, the application stays at its stage.
  await button(page, 'See Profile for More Details').click();
  await expect(page).toHaveURL('/insurance-lead-about');
  expect(await sandbox.received('insurance/updateapplicationstatus')).toEqual([]);
});

test('a customer who came by a link goes on with his application after a step back and a reload', async ({
  page,
  sandbox,
}) => {
  await page.goto(serviceLink('product_id=2&product_category_id=21&category_purpose_id=48'));
  // The request is held until the step back has been made, and only then let through. So the
  // answer finds the customer a step further back, and `create` still has to end in the editor.
  await page.route('**/generate_lead', async route => {
    await page.goBack();
    await route.continue();
  });
  await create(page, '9876555555', 'Self');
  await button(page, 'Family Details').click();
  await button(page, 'Single').click();
  for (const label of names) await field(page, label).fill('Asha');
  await button(page, 'Update').click();
  await expect(shown(page).getByRole('heading', { name: 'Permanent Address Details' })).toBeVisible();

  // What the page held in memory is gone after the reload, so the application has to be fetched,
  // and the first try is cut off. The father's name shows that the saved data comes back.
  await sandbox.reply({ backend: 'insurance', path: 'insurance/getapplicationdetails', drop: true });
  await page.reload();
  await button(page, 'Try again').click();
  await expect(field(page, 'Mobile Number')).toHaveValue('9876555555');
  await expect(page).toHaveURL('/ifainsurance/tabs/proposer');
  await button(page, 'Family Details').click();
  await expect(field(page, 'Father First Name *')).toHaveValue('Asha');
});

test('a customer who steps back, or goes on before he has consented, keeps his application', async ({ page }) => {
  await page.goto(serviceLink('product_id=2&product_category_id=22&category_purpose_id=55'));
  await create(page, '9876566666', 'Children');
  await page.goBack();
  await expect(field(page, 'Mobile Number')).toHaveValue('9876566666');
  await button(page, 'Assured Details').click();
  await shown(page).getByRole('button', { name: 'Floater Member' }).click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('button', { name: 'Spouse', exact: true }).click();
  await sheet.getByLabel('Date of Birth').fill('1990-03-12');
  await page.goBack();
  await button(page, 'Proceed').click();
  await shown(page).getByText('HDFC Life').click();
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/insuranceSelectedList');
  await button(page, 'Proceed').click();
  await expect(button(page, 'Share Link')).toBeVisible();
  // The address is still `/shareOtp` after the step back, so the link can be shared from there
  // again.
  await page.goBack();
  await expect(page).toHaveURL('/shareOtp');
  await button(page, 'Share Link').click();
  // Set up before the click, as the answer may come at once. `Okay` makes the app ask for the
  // application again, and without a consent the customer ends on the page where he waits.
  const asked = page.waitForResponse('**/getapplicationdetails');
  await button(page, 'Okay').click();
  await asked;
  await expect(shown(page).getByText('Waiting for consent from customer')).toBeVisible();
  await expect(page).toHaveURL('/await-customer-approval');
});

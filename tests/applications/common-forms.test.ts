/*
 * Takes the forms that several lenders have in common through a browser, with a sandbox server
 * that keeps the requests it gets. A table of cases feeds one long test, in which a form is filled
 * section by section, left for the dashboard, opened again and sent. Two more tests deal with a
 * permanent address copied from the current one, and with reads, saves and pin codes that fail.
 * The lead is put in place by signing in, so that comes before a form is opened. Inputs are found
 * by their labels, and what was saved is read from the sandbox's requests.
 */
import { button, expect, field, type Page, signIn, test } from '../app';

/**
 * The two ids end up in different places of a save: `lead_id` in its path, `id` in its body as
 * `lead_application_id`.
 */
const HDFC = { id: 8961, lead_id: 4996, lender_id: 503, lender_name: 'HDFC Bank' };
const CLIX = { id: 8970, lead_id: 4997, lender_id: 2009, lender_name: 'Clix Capital' };
const DMI = { id: 8921, lead_id: 4992, lender_id: 1301, lender_name: 'DMI Housing' };
const MOTILAL = { id: 8950, lead_id: 4995, lender_id: 1327, lender_name: 'Motilal Oswal' };

type Application = typeof HDFC;

/**
 * Turns an application as the server names it into the lead that `signIn` puts in place: HDFC
 * becomes `leadId` 4996 with `lead_app_id` 8961. Callers add `selectedLender` beside it.
 */
const inHand = ({ id, lead_id, lender_name }: Application, product_category_id: number) => ({
  leadFlowData: { leadId: lead_id, lead_app_id: id, lender_name, selectedProductData: { product_category_id } },
});

/** The label of a choice holds its options, too. */
const control = (page: Page, label: string) =>
  field(page, label).or(page.getByRole('combobox', { name: label, exact: true }));

/**
 * Values go in one by one in the order of the record, so a record has to name a choice before the
 * fields that hang on it; `family` has the marital status ahead of the spouse.
 */
async function fill(page: Page, values: Record<string, string>) {
  for (const [label, value] of Object.entries(values)) {
    const input = control(page, label);
    // Playwright refuses to `fill` a select, so the tag decides. `selectOption` takes a string as
    // either the value or the label of an option, which lets the records hold whichever is at
    // hand.
    if ((await input.evaluate(element => element.tagName)) === 'SELECT') await input.selectOption(value);
    else await input.fill(value);
  }
}

/**
 * The father's first name is in small letters on purpose of the check: the request is expected to
 * hold 'Ganesh'.
 */
const family = {
  'Marital Status *': 'MARRIED',
  'Father First Name *': 'ganesh',
  'Father Last Name *': 'Shinde',
  'Mother First Name *': 'Latika',
  'Mother Last Name *': 'Shinde',
  'Spouse First Name *': 'Asha',
  'Spouse Last Name *': 'Shinde',
};

/**
 * The key has to end in "address " with its space, as the pin code's label is made by replacing
 * that ending: 'Current address ' gives 'Current address 1 *' to 'Current address 3 *' and
 * 'Current Pincode *'. With an empty `star` the last one is 'Current Pincode'.
 */
const address = (key: string, star = ' *') => ({
  [`${key}1 *`]: '12 mg road',
  [`${key}2 *`]: 'near (old) mill',
  [`${key}3 *`]: 'Ward 7',
  [`${key.replace(/address $/i, 'Pincode')}${star}`]: '411001',
});

/** As the servers keep an address. */
const record = Object.fromEntries(
  ['curr', 'per', 'off'].flatMap(key => [
    ...[1, 2, 3].map(line => [`${key}_add_${line}`, `Line ${line}`]),
    [`${key}_pincode`, '411001'],
  ]),
);

interface Case {
  path: string;
  application: Application;
  category: number;
  /**
   * Keyed by label. An empty record is fine: nothing is filled, and nothing is compared when the
   * form is opened again.
   */
  personal: Record<string, string>;
  /** What stands behind the labels of pin codes. */
  star?: string;
  lender: Record<string, string>;
  next: string;
  /**
   * A part of the last request's body. It may name fields of earlier sections, such as
   * `curr_add_1`, since the last save carries those too.
   */
  sent: object;
}

const forms: Case[] = [
  {
    path: '/pl-common-fields-form',
    application: HDFC,
    category: 1,
    personal: { ...family, 'Qualification *': 'Graduate' },
    star: '',
    lender: { 'Requested Tenure (In months) *': '36' },
    next: '/rm-selection-form',
    sent: { lead_application_id: HDFC.id, father_first_name: 'Ganesh', req_tenure: '36', curr_add_1: '12 mg road' },
  },
  {
    path: '/bl-common-fields-form',
    application: CLIX,
    category: 2,
    personal: {},
    lender: { 'Date of Incorporation': '2015-04-01' },
    next: '/verify-lender-with-otp',
    sent: { date_of_incorporation: '2015-04-01', curr_add_1: '12 mg road' },
  },
  {
    path: '/hl-common-fields-form',
    application: DMI,
    category: 3,
    personal: { ...family, 'Number Of Dependent *': '2', 'Aadhaar *': '234567890123', 'Religion *': 'Hindu' },
    lender: { 'Nature of Business *': 'Trader', 'Requested Tenure (In months) *': '240' },
    next: '/verify-lender-with-otp',
    sent: { religion: 'Hindu', aadhaar: '234567890123', numberOfDependent: '2', nature_of_business: 'Trader' },
  },
  {
    path: '/lap-common-fields-form',
    application: MOTILAL,
    category: 4,
    personal: {},
    lender: { 'Requested Tenure (In months) *': '120' },
    next: '/verify-lender-with-otp',
    sent: { req_tenure: '120' },
  },
];

for (const { path, application, category, personal, star, lender, next, sent } of forms)
  test(`${path} is filled, left, resumed and sent`, async ({ page, sandbox }) => {
    // A function and not a value, because the list grows with each save and has to be asked for
    // again.
    const saves = () => sandbox.received('lead/lead_generate/');
    await signIn(page, 'DMA', { lead: { ...inHand(application, category), selectedLender: [application] } });
    await page.goto(path);

    await fill(page, personal);
    await page.getByLabel('No.').check();
    await button(page, 'Save And Continue').click();
    // Focus on the next section's button shows that the first one is done with; only then are the
    // address fields filled.
    await expect(button(page, 'Address')).toBeFocused();
    // A case without `star` passes undefined, which brings in the default ' *'; the empty string
    // of the first case is kept.
    await fill(page, { ...address('Current address ', star), ...address('Office address ', star) });
    await page.getByLabel('Permanent Address is same as Current Address.').check();
    await expect(field(page, 'Permanent Address 2 *')).toHaveValue(/near \(old\) mill/i);
    await expect(field(page, 'Permanent Address 2 *')).not.toBeEditable();
    // What is the same stays the same.
    await field(page, 'Current address 3 *').fill('Ward 8');
    await expect(field(page, 'Permanent Address 3 *')).toHaveValue('Ward 8');
    // What is wrong stays behind, and is there to be mended.
    await field(page, 'Office address 3 *').fill('Ward 7.');
    await button(page, 'Continue Later').click();
    await expect(page).toHaveURL('/dashboard/lead');
    // The query tells which section was saved. For the first case the two are
    // `btn_flag=personal_dtls&policy=1` and `btn_flag=address_dtls&policy=1`, in this order.
    const flags = (await saves()).map(request => request.path.split('?')[1]);
    expect(flags).toEqual([`btn_flag=personal_dtls&policy=${category}`, `btn_flag=address_dtls&policy=${category}`]);
    expect((await saves())[1]?.body).toMatchObject({ lender_name: application.lender_name, curr_pincode: '411001' });
    // 'Ward 7.' breaks the format by its full stop. Leaving saves the rest of the section and
    // holds back this one field.
    expect((await saves())[1]?.body).not.toHaveProperty('off_add_3');

    await page.goto(path);
    // The pattern ignores case because the form may change the letters. Values become patterns as
    // they are, so a new one with signs such as brackets would need escaping.
    for (const [label, value] of Object.entries(personal))
      await expect(control(page, label)).toHaveValue(new RegExp(value, 'i'));
    await page.getByRole('button', { name: /^Lender/ }).click();
    await fill(page, lender);
    // Sending from the last section checks the earlier ones as well, which is how the unanswered
    // question about the office email comes up.
    await button(page, 'Save And Continue').click();
    // The field is asked anew, and shows though another tab was open.
    await expect(page.getByText('Office email is Required')).toBeVisible();
    await page.getByLabel('Yes.').check();
    await field(page, 'Office Email Address *').fill('Ganesh@firm.example');
    await page.getByRole('button', { name: /^Address/ }).click();
    // `??` and not `||`, or the empty `star` of the first case would turn into ' *' and the label
    // would not be found. A pin code that was saved is locked on return.
    await expect(field(page, `Current Pincode${star ?? ' *'}`)).not.toBeEditable();
    await expect(page.getByText(/^Please Enter Valid Format/)).toBeVisible();
    await field(page, 'Office address 3 *').fill('Ward 7');
    await page.getByRole('button', { name: /^Lender/ }).click();
    await button(page, 'Save And Continue').click();
    await expect(page).toHaveURL(next);
    // The last save is the one from the lender section, and it holds the whole form: the email in
    // small letters, and a permanent pin code that nobody typed.
    const whole = (await saves()).at(-1);
    expect(whole?.path).toContain(`${application.lead_id}?btn_flag=lender_common_dtls`);
    expect(whole?.body).toMatchObject({
      ...sent,
      is_office_email: true,
      office_email: 'ganesh@firm.example',
      per_pincode: '411001',
    });
  });

test('whoever mends an address that was the same as another one has two', async ({ page }) => {
  await signIn(page, 'DMA', { lead: { ...inHand(HDFC, 2), selectedLender: [HDFC] } });
  await page.goto('/bl-common-fields-form');
  await page.getByRole('button', { name: /^Address/ }).click();
  await fill(page, address('Current address '));
  const isSame = page.getByLabel('Permanent Address is same as Current Address.');
  await isSame.check();
  // Four digits leave the current pin code unfinished. The permanent one can then be typed into,
  // and after both edits the box is no longer ticked.
  await field(page, 'Current Pincode *').fill('4110');
  await field(page, 'Permanent Pincode *').fill('400001');
  await expect(isSame).not.toBeChecked();
  await field(page, 'Current Pincode *').fill('411001');
  // Completing the current pin code must not copy it over again: 400001 stays although the other
  // is 411001.
  await expect(field(page, 'Permanent Pincode *')).toHaveValue('400001');
});

test('nothing is saved over what was not read, and a stored pin code that is wrong can be mended', async ({
  page,
  sandbox,
}) => {
  const saves = () => sandbox.received('lead/lead_generate/');
  // Two kinds of wrong pin code: 411002 has six digits and is turned down by the server, 4110 is
  // too short.
  const stored = { ...record, curr_pincode: '411002', off_pincode: '4110', date_of_incorporation: '2015-04-01' };
  // The first read breaks off and the second brings the stored values, so 'Try again' has
  // something to show.
  await sandbox.reply({ method: 'GET', path: 'lead/common_data_fetch', drop: true });
  await sandbox.reply({ method: 'GET', path: 'lead/common_data_fetch', body: { status: true, data: stored } });
  await sandbox.reply({
    path: 'user/partner/check_pincode',
    body: { status: false, message: 'No such pin code' },
  });
  await signIn(page, 'DMA', { lead: { ...inHand(HDFC, 2), selectedLender: [HDFC] } });
  await page.goto('/bl-common-fields-form');
  // Without the stored values there is no button to save with, so an empty form can't replace
  // them.
  await expect(button(page, 'Save And Continue')).toHaveCount(0);
  await button(page, 'Try again').click();
  await page.getByLabel('No.').check();
  await page.getByRole('button', { name: /^Lender/ }).click();
  await button(page, 'Save And Continue').click();
  await expect(page.getByText('No such pin code').first()).toBeVisible();
  // The error lies in another section than the one that was sent, and the form opens that section
  // and goes to its first wrong field.
  await expect(field(page, 'Current Pincode *')).toBeFocused();
  expect(await saves()).toHaveLength(0);
  await field(page, 'Current Pincode *').fill('411001');
  await field(page, 'Office Pincode *').fill('411001');
  // While one error is told, the next is not.
  await expect(page.getByRole('alert')).toHaveCount(0);

  // A refused save leaves the form as it is; a bank that doesn't serve the place, too.
  await page.getByRole('button', { name: /^Lender/ }).click();
  await sandbox.reply({ path: 'lead/lead_generate/', body: { status: false, message: 'Not today' } });
  await button(page, 'Save And Continue').click();
  await expect(page.getByText('Not today')).toBeVisible();
  await page.getByRole('button', { name: /^Personal/ }).click();
  await page.getByRole('button', { name: /^Lender/ }).click();
  const words = 'HDFC Bank does not serve this pin code';
  // `isAllowed` comes as text here; '0' must count as a refusal although it is a truthy string.
  await sandbox.reply({
    path: 'lead/check_lender_pincode_allowed',
    body: { status: true, isAllowed: '0', message: words },
  });
  await button(page, 'Save And Continue').click();
  await expect(page.getByRole('dialog')).toContainText(words);
  // The refused save and the one after it. The bank's answer about the pin code doesn't keep the
  // second from being sent.
  expect(await saves()).toHaveLength(2);
  await button(page, 'Continue').click();
  await expect(page).toHaveURL('/lender-specific-info');
});

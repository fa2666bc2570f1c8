/*
 * Runs the forms of several lenders through what they have in common: filling, leaving, resuming,
 * handing over and being refused. Each test opens an application, or picks it from the list, and
 * scripts the sandbox's answers where the usual ones don't fit. It then checks both what the page
 * shows and what the save request carried. Where a countdown or a passing message matters, the
 * page's clock is installed and moved on by hand. A scripted answer has to be set before the
 * action that asks for it.
 */
import { button, choice, expect, field, signIn, test } from '../app';
import { asPhone } from '../phone';
import { application, later, open } from './form';

const aadhar = application(1054, 'Aadhar Housing Finance Ltd');

test('a lender’s form is filled, left, resumed and handed over', async ({ page, sandbox }) => {
  const saves = () => sandbox.received('lead/save_lender_specific_details');
  // The lender's server names a step that the form doesn't have.
  await open(page, aadhar, 'step2');
  await field(page, 'Pin Code *').fill('744301');
  // Looked for within the main part of the page, so that the same words in an alert elsewhere
  // don't count. The next check is that there is no such alert.
  const hint = page.getByRole('main').getByText('The lender does not serve this pin code');
  await expect(hint).toBeVisible();
  // While one error is told, the next is not.
  await expect(page.getByRole('alert')).toHaveCount(0);
  const product = choice(page, 'Product Type *');
  await product.selectOption('Home Loans (Resident Indian)');
  // For this pin code the non-home loans are not among the options. With 411001 in the next test
  // one of them can be chosen.
  await expect(product).not.toContainText('Non-Home');
  await choice(page, 'Sub Product *').selectOption('Self Construction');
  await choice(page, 'Loan Purpose *').selectOption('Investment');
  await product.selectOption('Home Loans (Informal Income)');
  // Another product empties the purpose that was chosen under the former one. The draft saved
  // below has purpose_of_loan as an empty string for this reason.
  await expect(choice(page, 'Loan Purpose *')).toHaveValue('');
  await choice(page, 'Sub Product *').selectOption('Resale');

  // What couldn't be saved is not left.
  await page.clock.install();
  // Takes the place of the imported later within this test. It first waits until no dialog is
  // open, because it is called a second time after a failure, and then confirms in the dialog,
  // whose button has the same name as the one on the page.
  const later = async () => {
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await button(page, 'Continue Later').click();
    await page.getByRole('dialog').getByRole('button', { name: 'Continue Later' }).click();
  };
  // The beginning of the path is enough to catch the request to lead/save_lender_specific_details.
  await sandbox.reply({ path: 'lead/save_lender', drop: true });
  await later();
  await expect(page.getByText(/^No connection/)).toBeVisible();
  await page.clock.runFor(6000);
  await later();
  await expect(page).toHaveURL('/dashboard/lead');
  // Index 1 is the second attempt, as the dropped one is recorded too. The comparison is exact: a
  // first draft has no lead_spf_detail_id yet, and questions without an answer go out as empty
  // strings. The step is step1, although the server had named step2.
  expect((await saves())[1]?.body).toEqual({
    lead_id: 4992,
    lender_id: 1054,
    lead_application_id: 8921,
    lender_name: 'aadhar_hl',
    step: 'step1',
    isNewLead: false,
    lender_spf_details: {
      pincode: '744301',
      product_type: 'HLII',
      sub_product: 'HLII2',
      purpose_of_loan: '',
      employment_status: '',
      is_property_identified: '',
    },
    sales_agent_code: 101,
    lender_fullname: 'Aadhar Housing Finance Ltd',
    lead_product_name: 'Home Loan',
  });

  await page.goto('/lead-lender-specific-form-steps');
  // The page was loaded anew, so the answers come from what was saved. The select holds the
  // lender's code HLII2, not the words Resale that the user picked.
  await expect(choice(page, 'Sub Product *')).toHaveValue('HLII2');
  await expect(hint).toBeVisible();
  await choice(page, 'Loan Purpose *').selectOption('Own Use');
  await choice(page, 'Employment Status *').selectOption('Option A');
  await choice(page, 'Property Identified *').selectOption('Option B');
  // The server sends its closing text as HTML in base64. The page has to decode it, keep plain
  // markup such as the bold word and leave out the image, which the next checks look at one by
  // one.
  const stepDescription = Buffer.from('Visit the <b>branch</b><img src=x onerror=alert(1)>').toString('base64');
  await sandbox.reply({
    path: 'lead/save_lender',
    body: { status: true, data: { pelto_id: 'AAD31001', stepDescription } },
  });
  await button(page, 'Proceed').click();
  const end = page.getByRole('dialog');
  await expect(end).toContainText('AAD31001');
  await expect(end.locator('b')).toHaveText('branch');
  await expect(end.locator('img')).toHaveCount(0);
  // The save that hands the form over says isNewLead: true, where the draft said false. It also
  // names the record 31001 that the draft was saved under.
  expect((await saves()).at(-1)?.body).toMatchObject({ isNewLead: true, step: 'step1', lead_spf_detail_id: 31001 });

  // Nobody can hand the form over twice.
  await page.reload();
  await expect(end).toContainText('AAD31001');
  // Passes the eleven seconds in which the closing page leads the user on by itself. Going back
  // afterwards must not bring up the form that was handed over.
  await page.clock.runFor(11_000);
  await expect(page).toHaveURL(/dashboard\/lead|lender-specific-info/);
  await page.goBack();
  await expect(page).not.toHaveURL('/lead-lender-specific-form-steps');
});

test('after a refusal what was typed is there, by way of the lead’s applications', async ({ page, sandbox }) => {
  const lead = { leadId: 4995, leadMobile: '9822100413', selectedProductData: { product_category_id: 4 } };
  await signIn(page, 'DMA', { lead: { leadFlowData: { ...lead, leadStatus: '70' } } });
  await page.goto('/lender-specific-info');
  await button(page, 'Aadhar Housing Finance Ltd').click();
  await field(page, 'Pin Code *').fill('411001');
  await choice(page, 'Product Type *').selectOption('Non-Home Loans (Resident Indian)');
  await choice(page, 'Sub Product *').selectOption('Commercial Purchase');
  await choice(page, 'Loan Purpose *').selectOption('Own Use');
  await choice(page, 'Employment Status *').selectOption('Option A');
  await choice(page, 'Property Identified *').selectOption('Option B');
  await sandbox.reply({ path: 'lead/save_lender', body: { status: false, message: 'The branch is closed' } });
  // Whether another application waits is not known yet when the user taps.
  const waiting = { status: true, data: [{ id: 1, lender_int_comp: null }] };
  // The answer comes a second late, so Done is pressed before the app knows whether anything else
  // waits. It must still end at the list.
  await sandbox.reply({ method: 'GET', path: 'lead/product/getLeadAppData', delay: 1000, body: waiting });
  await button(page, 'Proceed').click();
  await button(page, 'Done').click();
  await expect(page).toHaveURL('/lender-specific-info');
  await button(page, 'Aadhar Housing Finance Ltd').click();
  // The value 2 stands for Option B. The answers have to survive both the refusal and the way
  // through the list, so that Proceed can be pressed again without filling anything in.
  await expect(choice(page, 'Property Identified *')).toHaveValue('2');
  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText('Your application number is');
});

test('a lender without questions shows the applicant, and its refusal in the place of the form', async ({
  page,
  sandbox,
}) => {
  // The date is a moment in UTC: 18:30 on 16 August is midnight on the 17th in India, five and a
  // half hours ahead, and the field has to show 1987-08-17. Cutting off the first ten characters
  // would give the day before. The pin code comes as a number and is shown as text.
  const data = { first_name: 'Santosh', dob: '1987-08-16T18:30:00.000Z', pincode: 600001 };
  // The office's pin code is not the applicant's.
  const customer = { status: true, data, proinfo: { pincode: '110001' } };
  await sandbox.reply({ method: 'GET', path: 'lead/lead_user_details', body: customer });
  await open(page, application(1049, 'L&T Finance'));
  await expect(field(page, 'First Name (as per Aadhaar) *')).toHaveValue('Santosh');
  await expect(field(page, 'Date of Birth *')).toHaveValue('1987-08-17');
  await expect(field(page, 'Pin Code *')).toHaveValue('600001');
  // The more exact errorDesc has to be shown, not the general message beside it.
  const error = { errorDesc: 'The branch is closed' };
  await sandbox.reply({ path: 'lead/save_lender', body: { status: false, message: 'Failed', error } });
  await button(page, 'Proceed').click();
  await expect(page.getByRole('heading', { name: 'The branch is closed' })).toBeFocused();
  const [sent] = await sandbox.received('lead/save_lender_specific_details');
  expect(sent?.body).toMatchObject({ lender_name: 'lnt_hl', isNewLead: true });
  // Checked apart and exactly, since toMatchObject would let further keys pass. What is shown of
  // the applicant is not sent back as answers.
  expect(sent?.body.lender_spf_details).toEqual({});
  await button(page, 'Done').click();
  await expect(page).toHaveURL(/dashboard\/lead|lender-specific-info/);
});

test('a lender hands its terms to the customer, who agrees to each, or takes the application at once', async ({
  page,
  sandbox,
}) => {
  // The lender's terms are in no saved record: the form begins anew for them.
  await open(page, application(596, 'KreditBee'), 'step2');
  await expect(field(page, 'Net Monthly Income *')).not.toBeEditable();
  await button(page, 'Proceed').click();
  const terms = page.getByRole('checkbox');
  await expect(terms).toHaveCount(2);
  await expect(button(page, 'Continue Later')).toHaveCount(0);
  await terms.nth(1).check();
  // One of two terms is not enough: Proceed stays disabled until the other is ticked as well.
  await expect(button(page, 'Proceed')).toBeDisabled();
  await terms.nth(0).check();
  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText('KRE31001');
  const [first, second] = await sandbox.received('lead/save_lender_specific_details');
  expect(first?.body).toMatchObject({ step: 'step2', isNewLead: true });
  // The known income goes out as the number 85000. An income typed by the user is sent as text, as
  // the test after this one shows with '42000'.
  expect(first?.body.lender_spf_details).toEqual({ net_monthly_income: 85000 });
  // Two saves are made, one before the terms and one after the customer agreed. Only the first has
  // the key isNewLead; the second must leave it out altogether.
  expect(second?.body).not.toHaveProperty('isNewLead');
  const [agreed] = await sandbox.received('lead/kreditbee/submit_consents');
  expect(agreed?.body).toEqual({ lender_name: 'kreditbee', consentIdList: [12, 11], lead_spf_detail_id: 31001 });

  // Each pair holds the lender's answer to the save and the words expected on the page. A reply
  // with state confirm and a number ends the application without terms; state new without terms
  // can't be carried on.
  const answers = [
    [{ state: 'confirm', pelto_id: 'KB77' }, 'KB77'],
    // Without the lender's terms nobody can go on, and the same form again would tell the user nothing.
    [{ state: 'new' }, 'Please try again later !'],
  ] as const;
  for (const [data, says] of answers) {
    await sandbox.reply({ path: 'lead/save_lender', body: { status: true, data } });
    await page.goto('/lender-specific-info');
    // The session is emptied while the list is open, so that the form begins without what the
    // round before left in it. Session storage belongs to an origin, so a page of the app has to
    // be open for this.
    await page.evaluate(() => sessionStorage.clear());
    await page.goto('/lead-lender-specific-form-steps');
    await button(page, 'Proceed').click();
    await expect(page.getByText(says)).toBeVisible();
  }
});

test('a customer of whom the server refuses to tell is asked for his income; without a reply the form waits', async ({
  page,
  sandbox,
}) => {
  const customer = { method: 'GET', path: 'lead/lead_user_details' };
  const income = field(page, 'Net Monthly Income *');
  // Two failures are told apart. A dropped request leads to Try again, as nothing is known yet; a
  // refusal is an answer, and the form opens with an empty income that can be typed in.
  await sandbox.reply({ ...customer, drop: true });
  await open(page, application(596, 'KreditBee'));
  await sandbox.reply({ ...customer, body: { status: false, message: 'Not now' } });
  await button(page, 'Try again').click();
  await expect(income).toHaveValue('');
  await income.fill('42000');
  await button(page, 'Proceed').click();
  await expect(page.getByRole('checkbox')).toHaveCount(2);
  const [sent] = await sandbox.received('lead/save_lender_specific_details');
  expect(sent?.body.lender_spf_details).toEqual({ net_monthly_income: '42000' });
});

test('the steps of a form are walked in both directions, with what was typed into them', async ({ page }) => {
  await open(page, application(568, 'Aditya Birla Finance Ltd.'), 'step1', 1);
  const boxes = page.getByRole('checkbox');
  const rate = field(page, 'Requested ROI *');
  const agree = async () => {
    // Has to come before the loop: all() takes the boxes present at that moment and doesn't wait,
    // so on a step still loading it could find none.
    await expect(boxes).toHaveCount(3);
    for (const box of await boxes.all()) await box.check();
    await button(page, 'Proceed').click();
  };
  await agree();
  await rate.fill('12.5');
  await button(page, 'Back').click();
  // check() leaves a ticked box as it is, so this works whether or not the step kept its ticks.
  await agree();
  await expect(rate).toHaveValue('12.5');
  await button(page, 'Back').click();
  await expect(boxes).toHaveCount(3);
  await button(page, 'Back').click();
  // Back on the first step leaves the form for the list. The browser's own step back must not
  // return to it either.
  await expect(page).toHaveURL('/lender-specific-info');
  // Nothing is left of the form to come back to.
  await page.goBack();
  await expect(boxes).toHaveCount(0);
});

test('offers are there after a reload; where they aren’t known the form can be gone through again', async ({
  page,
}) => {
  await open(page, application(595, 'InCred Financial Services Ltd.'), 'step2');
  // The form is opened at its second step without having passed the first, so there are no offers
  // to show. Going back and proceeding fetches them, and from then on they outlast a reload.
  await expect(page.getByText('No Data Found')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Proceed').click();
  await expect(page.getByText('Flexi Loan')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Flexi Loan')).toBeVisible();
  await button(page, 'Close').click();
  await expect(page.getByRole('dialog')).toContainText('INC31001');
});

test('what the lead knows is locked, unless the lender can’t take it so', async ({ page, sandbox }) => {
  const must = { type: 'text', is_required: true };
  const data = [
    { name: 'applicant_first_name', placeholder: 'First Name *', value: 'Santosh', ...must },
    { name: 'company_name', placeholder: 'Company Name *', value: null, ...must },
  ];
  await sandbox.reply({ path: 'lead/get_lenders_user_info', body: { status: true, data }, times: 9 });
  await open(page, application(1353, 'Bhanix Finance'));
  const company = field(page, 'Company Name *');
  await expect(company).not.toBeEditable();
  // The event is sent straight to the button, without Playwright's wait for it to be enabled. The
  // field is locked before this tap, and fill on the next line waits until it can be edited.
  await button(page, 'Proceed').dispatchEvent('click');
  await company.fill('Kadam Traders');
  await button(page, 'Proceed').click();
  await expect(page.getByRole('heading', { name: /BHA31001/ })).toBeVisible();
  // This is the first save received, and it already has the new company name. The earlier tap on
  // Proceed has therefore sent nothing.
  const [sent] = await sandbox.received('lead/save_lender_specific_details');
  expect(sent?.body.lender_spf_details).toMatchObject({
    applicant_first_name: 'Santosh',
    company_name: 'Kadam Traders',
  });
});

test('an application that was handed over leads nobody away from where he has gone since', async ({ page }) => {
  const phone = await asPhone(page);
  await open(page, application(1049, 'L&T Finance'));
  await page.clock.install();
  await button(page, 'Proceed').click();
  const note = page.getByText('It will be auto redirected in');
  await expect(note).toBeVisible();
  const data = { route: '/settings' };
  await phone.tell('PushNotifications', 'pushNotificationActionPerformed', { notification: { data } });
  await expect(page).toHaveURL('/settings');
  // Twelve seconds are more than the countdown on the closing page takes. Its timer must not act
  // once the user is elsewhere, or he would be taken out of the settings.
  await page.clock.runFor(12_000);
  await expect(page).toHaveURL('/settings');
  await page.goBack();
  await expect(note).toBeVisible();
  // Back on the closing page the countdown counts again, and this time it does lead on.
  await page.clock.runFor(12_000);
  await expect(page).toHaveURL(/dashboard\/lead|lender-specific-info/);
});

test('a lender without a form says so, and leads back to the applications', async ({ page }) => {
  await open(page, application(9999, 'Another Bank'));
  await expect(page.getByText('Lender specific form not created')).toBeVisible();
  await button(page, 'Back').click();
  await expect(page).toHaveURL('/lender-specific-info');
});

// One test is made for each lender. The constant assertion keeps every row a pair of number and
// name, as application needs them.
for (const [id, name] of [
  [1353, 'Bhanix Finance'],
  [599, 'Moneyview'],
  [1056, 'Fibe'],
] as const)
  test(`${name}: a city that was chosen among several is there when the form is resumed`, async ({ page, sandbox }) => {
    const lender = application(id, name);
    const data = [{ ...lender, app_off_status: 'online', lender_form_page_status_flag: 4, product_category_id: 3 }];
    await sandbox.reply({ method: 'GET', path: 'lead/product/getLeadAppData', body: { status: true, data }, times: 0 });
    // Two regions for one pin code make the user choose. The second is picked, so a form that
    // merely fell back to the first on resuming would fail.
    const list = ['Pune', 'Baner'].map(Region => ({ Region, State: 'Maharashtra' }));
    await sandbox.reply({ path: 'user/partner/check_pincode', body: { status: true, list }, times: 0 });
    await open(page, lender);
    await button(page, 'Baner').click();
    await later(page);
    await expect(page).toHaveURL('/dashboard/lead');
    await page.goto('/lender-specific-info');
    await page.getByRole('button', { name: new RegExp(name) }).click();
    await expect(button(page, 'Baner')).toHaveAttribute('aria-pressed', 'true');

    // By now the customer lives elsewhere.
    await page.route(/check_pincode/, route =>
      route.fulfill({ json: { status: true, list: [{ Region: 'Mumbai', State: 'Maharashtra' }] } }),
    );
    await page.reload();
    await expect(page.getByText('Mumbai')).toBeVisible();
    // Checked after Mumbai has appeared, because before the new list is there the absence of Baner
    // would prove nothing.
    await expect(page.getByText('Baner')).toHaveCount(0);
  });

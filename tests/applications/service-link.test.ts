/*
 * Opens the links that bring customers and partners in from outside and checks where each one
 * leads. serviceLink packs a query into the link, the page trades it at the exchange for a login,
 * and the query then decides the page. Customers get a narrower road than partners: it survives a
 * reload but stops before the partners' own pages. Drafts have to outlive these changes of user
 * without showing up in the wrong visit. Faulty links must end in a message rather than leave the
 * waiting cover up.
 */
import { serviceLink } from '../../sandbox/demo/messages';
import { button, enterMobileAndOtp, enterOtp, expect, field, type Page, type Sandbox, signIn, test } from '../app';
import { card, countCard } from '../lists';

const exchange = 'lead/customer_service';
/**
 * The text form of a complete product choice. The same ids are expected as numbers once a lead is
 * added.
 */
const loan = 'product_id=1&product_category_id=1&category_purpose_id=1';
const cover = (page: Page) => page.getByText('Please wait while we are proceeding you to the next step...');

async function lastLogin(sandbox: Sandbox) {
  // Takes the first exchange that was recorded, so it suits a test that opens a single link.
  // Without an exchange it gives undefined.
  const [given] = await sandbox.received(exchange);
  return given?.body;
}

test('a link for a product begins a lead, and nothing of the last user goes with it', async ({ page, sandbox }) => {
  // Leftovers of an earlier lead, put into several places of the stored state. None of them may
  // reach the new lead.
  const last = { leadId: 4999, leadMobile: '9822011223', from: 'corvane', utm: 'alert' };
  await signIn(page, 'DMA', {
    lead: { leadFlowData: last, fetchBureauCustomerReportData: { lead_id: 4999 }, leadBureauCustomerData: last },
  });
  // The agent's id is added outside the packed query. The __proto__ entry has to travel as
  // ordinary text like the others.
  await page.goto(`${serviceLink(`${loan}&source=sms&__proto__=x`)}&agent_id=A12`);
  await expect(page).toHaveURL('/loan-lead-info-steps');
  // Both values are sent in base64: d is the whole query as one text, and agent_id is encoded by
  // itself.
  expect(await lastLogin(sandbox)).toEqual({ d: btoa(`${loan}&source=sms&__proto__=x`), agent_id: btoa('A12') });
  await expect(field(page, 'Customer Mobile No. *')).toHaveValue('');
  await field(page, 'Customer Mobile No. *').fill('9822077001');
  await button(page, 'Continue').click();
  await expect(page.getByText('First Name (as per Aadhaar) *')).toBeVisible();
  const [added] = await sandbox.received('lead/add_lead');
  expect(added?.body).toMatchObject({ mobile_no: '9822077001', product_id: 1, category_purpose_id: 1, utm: 'utm' });
  // Searches the whole body as text, so the old lead's id is found under whatever field it might
  // hide.
  expect(JSON.stringify(added?.body)).not.toContain('4999');
});

test('each other kind of link leads to its page', async ({ page, sandbox }) => {
  // The second and third rows differ only in the category: 21 leads on to the managers, while 1
  // falls back to the choice of a product.
  for (const [query, path] of [
    ['product_id=1', '/select-lead-product'],
    ['product_id=2&product_category_id=21&category_purpose_id=48', '/managerSelection'],
    ['product_id=2&product_category_id=1&category_purpose_id=48', '/select-lead-product'],
    ['check_score=true&score_type=Equifax', '/add-bureau-score'],
    ['check_score=false', '/select-lead-product'],
    ['lead_id=4996', '/lender-specific-info'],
  ] as const) {
    await page.goto(serviceLink(query));
    await expect(page).toHaveURL(path);
  }
  await page.goto('/customer-service/');
  await expect(page).toHaveURL('/select-lead-product');
  const all = await sandbox.received(exchange);
  // A link without a query still makes the exchange: d is then the word null, and a missing agent
  // counts as 0.
  expect(all.at(-1)?.body).toEqual({ d: 'null', agent_id: btoa('0') });
});

test("a customer's road outlives a reload, and ends before the pages of whoever sent him", async ({
  page,
  sandbox,
}) => {
  await page.goto(serviceLink('product_id=2&product_category_id=21&category_purpose_id=48'));
  await expect(page).toHaveURL('/managerSelection');
  // Gives one true or false for each request, telling whether it carried a login. Two trues after
  // the reload mean that the login was kept.
  const asked = async () =>
    (await sandbox.received('user/insurance_manager_info')).map(({ headers }) => Boolean(headers.authorization));
  await expect.poll(asked).toEqual([true]);
  await expect(button(page, 'Back')).toHaveCount(0);
  await page.reload();
  await expect.poll(asked).toEqual([true, true]);
  // A page off the customer's road sends him back to it, whereas the partners' pages below end the
  // visit.
  await page.goto('/application_basic_details');
  await expect(page).toHaveURL('/managerSelection');
  for (const path of ['/dashboard/lead', '/lead-list']) {
    await page.goto(path);
    await expect(page.getByText('Your visit ends here.')).toBeVisible();
  }
  // From a product that the customer has chosen himself he comes back to the others.
  await page.goto(serviceLink('check_score=false'));
  await page.getByRole('button', { name: /^Insurance/ }).click();
  await button(page, 'Life Insurance').click();
  await page.getByLabel('Term Life Insurance').check();
  await button(page, 'Proceed').click();
  await button(page, 'Back').click();
  await expect(page).toHaveURL('/select-lead-product');
  // A partner who has looked at his own link can still sign in.
  await page.goto('/');
  await expect(page).toHaveURL('/choose-language');
  // No count was ever requested, so the partners' dashboard didn't load behind the closing message
  // either.
  expect(await sandbox.received('lead/lead_dashboard_count')).toEqual([]);
});

test('a partner who looks at his own link finds what he was typing when he signs in again', async ({ page }) => {
  const kavita = { leadId: 4999, leadMobile: '9822100413', product_category_id: 3 };
  await signIn(page, 'DMA', { lead: { leadFlowData: kavita } });
  await page.goto('/professional-info');
  // Chosen but never submitted, so it exists only as a draft.
  await page.getByLabel('Employment Type *').selectOption('Self Employed');
  // The second opening starts from a customer's visit rather than the partner's. It must not
  // overwrite or lose the draft set aside by the first.
  for (const _ of [1, 2]) {
    await page.goto(serviceLink(loan));
    await expect(field(page, 'Customer Mobile No. *')).toHaveValue('');
  }
  // His bookmark leads to a page that no customer may see.
  await page.goto('/dashboard/home');
  await button(page, 'Sign in as a partner').click();
  await enterMobileAndOtp(page, '9876500001');
  await button(page, 'Leads').click();
  await countCard(page, 'Leads Processing').click();
  await card(page, 'Kavita Sawant').click();
  await button(page, 'Proceed').click();
  await expect(page.getByLabel('Employment Type *')).toHaveValue('Self Employed');
});

test('a customer who leaves his application for later can step back to it', async ({ page }) => {
  await page.goto(serviceLink('lead_id=4996'));
  await button(page, 'KreditBee').click();
  await button(page, 'Continue Later').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Continue Later' }).click();
  await expect(page.getByText('Your visit ends here.')).toBeVisible();
  // Unlike the partner in the test above, this visitor had not signed in before, so he is offered
  // no way in.
  await expect(button(page, 'Sign in as a partner')).toHaveCount(0);
  await page.goBack();
  await expect(button(page, 'KreditBee')).toBeVisible();
});

test('a customer finds what he has typed behind the arrow of a form, and by his link', async ({ page, sandbox }) => {
  const piramal = { id: 8951, lead_id: 4995, lender_id: 603, lender_name: 'Piramal Finance' };
  const data = [{ ...piramal, app_off_status: 'online', lender_form_page_status_flag: 4 }];
  // With times: 0 the reply stays for every read. The list is loaded anew on each visit and has to
  // show the same application.
  await sandbox.reply({ method: 'GET', path: 'lead/product/getLeadAppData', times: 0, body: { status: true, data } });
  await page.goto(serviceLink('lead_id=4995'));
  await button(page, 'Piramal Finance').click();
  await field(page, "Father's Name *").fill('Ravi Kumar');
  await button(page, 'Back').click();
  await expect(button(page, 'Piramal Finance')).toBeVisible();
  // Opening the link again starts a new visit, and the draft must still be found from it.
  await page.goto(serviceLink('lead_id=4995'));
  await button(page, 'Piramal Finance').click();
  await expect(field(page, "Father's Name *")).toHaveValue('Ravi Kumar');
});

test('a lead goes on where it stands, with its own product', async ({ page, sandbox }) => {
  // Changes where the lead stands and then opens its link. Fields in more win over the defaults,
  // and the reply stays until the sandbox is reset.
  const stands = async (more: object) => {
    const leads = { id: 4996, product_id: 1, product_category_id: 2, category_purpose_id: 7, ...more };
    await sandbox.reply({ method: 'GET', path: 'lead/lead_details/4996', body: { status: true, leads }, times: 0 });
    await page.goto(serviceLink('lead_id=4996'));
  };
  await stands({ lead_status: '52', product_id: 4 });
  await expect(page.getByText('There is nothing left to fill in here.')).toBeVisible();
  await expect(cover(page)).toHaveCount(0);
  // Clears the standing reply of the first case before the second one sets its own for the same
  // path.
  await fetch(`${sandbox.url}/sandbox/reset`, { method: 'POST' });
  await stands({ lead_status: '10', scope_type: 'CIBIL' });
  await expect(page).toHaveURL('/loan-lead-info-steps');
  await button(page, 'Skip CIBIL').click();
  // Polls because the request follows the click with some delay; until it arrives the value is
  // undefined. The ids must be those of the lead, since the link names only the lead.
  await expect
    .poll(async () => (await sandbox.received('lead/generateotp'))[0]?.body)
    .toMatchObject({
      id: 4996,
      product_id: 1,
      product_category_id: 2,
      category_purpose_id: 7,
    });
  // A lender that has the application wants more papers.
  await page.goto(serviceLink('lead_id=4959'));
  await button(page, 'HDFC Bank').click();
  await expect(page.getByText('Upload BANK STATEMENT *')).toBeVisible();
  await page.goBack();
  await expect(button(page, 'HDFC Bank')).toBeVisible();
});

test('a campaign for partners leads to the sign-in, which sends what it says', async ({ page, sandbox }) => {
  // A city given twice must arrive as a list of both. The manager becomes a list too, even with
  // one entry, while campaign_type stays plain text.
  await page.goto(serviceLink('campaign_type=DMA&reporting_manager=201&campaign_city=Pune&campaign_city=Nashik'));
  await field(page, 'Mobile Number *').fill('9876500001');
  await button(page, 'Get Started').click();
  await enterOtp(page);
  await expect(page).toHaveURL('/dashboard/home');
  // A partner's campaign makes no exchange: its values wait in the browser and go out with the OTP
  // check.
  expect(await sandbox.received(exchange)).toEqual([]);
  expect((await sandbox.received('user/verifyotp'))[0]?.body.utm_data).toEqual({
    campaign_type: 'DMA',
    reporting_manager: ['201'],
    campaign_city: ['Pune', 'Nashik'],
  });
});

test('a link that leads nowhere says so in place of the cover', async ({ page, sandbox }) => {
  // Paths with their last parts missing. They are refused without an exchange, as the count at the
  // end shows.
  for (const cut of ['/term-of-use/abc/105/1001/98220', '/term-of-use/abc/10', '/revoke/7']) {
    await page.goto(cut);
    await expect(page.getByText("This link can't be opened.")).toBeVisible();
  }
  await page.goto(serviceLink('closed=1'));
  await expect(page.getByText('This link has expired.')).toBeVisible();
  await expect(cover(page)).toHaveCount(0);

  // Some servers call an HTTP error's number its status.
  const forbidden = { status: 403, body: { status: 403 }, times: 0 };
  await sandbox.reply({ method: 'GET', path: 'lead/lead_user_details/4996', ...forbidden });
  await page.goto(serviceLink('lead_id=4996'));
  await expect(page.getByText("This link can't be opened.")).toBeVisible();

  // Dropped once only, so that Try again gets through.
  await sandbox.reply({ path: exchange, drop: true });
  await page.goto(serviceLink('product_id=1'));
  await expect(page.getByText('No connection. Please check your internet and try again.')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page).toHaveURL('/select-lead-product');

  // The agent's id is checked in the browser: it must be there, hold only letters and digits, and
  // have at most 15 characters, so 16 is the first length refused.
  for (const [agent, message] of [
    ['', 'Agent ID is required but missing in the URL.'],
    ['12-3', 'Invalid Agent ID. It must be a non-empty alphanumeric value.'],
    ['a'.repeat(16), 'Invalid Agent ID. It must be at most 15 characters long.'],
  ]) {
    await page.goto(`${serviceLink('product_id=1')}&agent_id=${agent}`);
    await expect(page.getByRole('dialog')).toContainText(message ?? '');
    await button(page, 'Ok').click();
    await expect(page.getByText("This link can't be opened.")).toBeVisible();
  }
  // One exchange each for closed=1 and lead_id=4996, and two for product_id=1, the dropped one and
  // its repeat. The wrong agent ids added none.
  expect(await sandbox.received(exchange)).toHaveLength(4);
});

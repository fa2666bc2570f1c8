/*
 * Checks the frame around the home pages: the tab bar, the rights that decide on its buttons, the
 * success page, links from outside and the check of e-mail addresses. Users of the sandbox sign in
 * by mobile number, and signIn may lay further state over theirs before the page loads. From there
 * the tests move by tabs, shortcuts or tapped messages, so that the app keeps running, and use
 * goto where a fresh start is wanted.
 */
import { people } from '../../sandbox/demo/people';
import { expect, type Page, signIn, test } from '../app';
import { asPhone } from '../phone';

const tab = (page: Page, name: string) => page.getByRole('navigation').getByRole('button', { name });
/**
 * Finds the selected tab by its aria-current attribute, the same mark that a screen reader goes
 * by.
 */
const current = (page: Page) => page.getByRole('navigation').locator('[aria-current]');

test('tabs stay as they were while another one or a shortcut is followed', async ({ page }) => {
  const phone = await asPhone(page);
  await signIn(page, '9876500001');
  await page.goto('/dashboard?from=mail');
  // The redirect to the Home tab has to carry the query along.
  await expect(page).toHaveURL('/dashboard/home?from=mail');
  await expect(current(page)).toHaveText('Home');

  await tab(page, 'Teams').click();
  await expect(page).toHaveURL('/dashboard/teams');
  await expect(current(page)).toHaveText('Teams');
  const title = page.getByRole('heading', { name: 'Teams', exact: true });
  // A mark set by hand on the element. It is still there later if the tab's page was kept, and
  // would be lost if the page had been built anew.
  await title.evaluate(heading => heading.setAttribute('data-kept', 'yes'));

  await tab(page, 'Leads').click();
  await tab(page, 'Teams').click();
  await phone.tell('AppShortcuts', 'click', { shortcutId: 'helpdesk' });
  await expect(page).toHaveURL('/help-desk');
  // The help page was opened above the tabs, so the step back must find Teams selected and its
  // marked heading in place.
  await page.goBack();
  await expect(title).toHaveAttribute('data-kept', 'yes');
  await expect(current(page)).toHaveText('Teams');

  await phone.tell('AppShortcuts', 'click', { shortcutId: 'share_app' });
  await expect(page).toHaveURL('/dashboard/home');
  await phone.tell('AppShortcuts', 'click', { shortcutId: 'credit_score' });
  await expect(page).toHaveURL('/check-bureau-score');
  await page.goto('/');
  await expect(page).toHaveURL('/check-bureau-score');
});

test('partners add leads once they are active, staff always', async ({ browser, sandbox }) => {
  // Mobile numbers with whether each user may add a lead.
  const cases = [
    ['9876500001', true],
    ['9876500002', false],
    ['9876500014', true],
  ] as const;
  for (const [mobile, may] of cases) {
    // A page of its own for each user keeps the session of one out of the next.
    const page = await browser.newPage({ baseURL: sandbox.url });
    await signIn(page, mobile);
    await page.goto('/');
    // With enabled set to false the expectation turns round and waits for a disabled button.
    await expect(tab(page, 'Add')).toBeEnabled({ enabled: may });
    await page.close();
  }
});

/** Opens a page from within the app, as a tapped message does. */
async function openInApp(page: Page, route: string) {
  const phone = await asPhone(page);
  // The app is started on the dashboard first, and the message then changes the page within the
  // running app, without a new load.
  await page.goto('/dashboard/home');
  await phone.tell('PushNotifications', 'pushNotificationActionPerformed', { notification: { data: { route } } });
}

const customSuccessfull = { type: 'AAM', message: 'Status updated successfully', redirectTo: '/dashboard/teams' };

test('the success page goes on to its target, and is not shown again', async ({ page }) => {
  await signIn(page, '9876500011', { users: { customSuccessfull } });
  await openInApp(page, '/custom-successfull');
  await expect(page.getByRole('heading', { name: customSuccessfull.message })).toBeVisible();
  await expect(page).toHaveURL('/dashboard/teams');
  // After the page has led on, its address alone no longer shows the success but goes to the
  // dashboard.
  await page.goto('/custom-successfull');
  await expect(page).toHaveURL('/dashboard/home');
});

test("a customer's visit ends signed out", async ({ page }) => {
  await signIn(page, '9876500011', {
    users: { customSuccessfull },
    lead: { leadFlowData: { from: 'customer', leadId: 7 } },
  });
  await openInApp(page, '/custom-successfull');
  await expect(page).toHaveURL('/login');
  // A page of the lead leads to the sign-in page too, so the visit cannot be resumed by address.
  await page.goto('/lead-details');
  await expect(page).toHaveURL('/login');
});

test("the outside lead system's link opens its lead with its token", async ({ page, sandbox }) => {
  // Nobody signs in here. The address carries the lead's number, 12, and after it the token that
  // the requests have to use.
  await page.goto('/corvane_service/12/a.b-c_d');
  await expect(page.getByText('Please wait while we are proceeding you to the next step...')).toBeVisible();
  await expect(page).toHaveURL('/lead-details/12/a.b-c_d');
  const asked = async () =>
    (await sandbox.received('lead/lead_details/12')).map(({ headers }) => headers.authorization);
  // Looks at the first request for the lead, so a token that arrives one request late would not
  // do.
  await expect.poll(async () => (await asked())[0]).toBe('Bearer a.b-c_d');
});

test('e-mail addresses are verified before the Home tab is used, the firm’s first', async ({ page, sandbox }) => {
  // Takes the state of verification from the sandbox's own data, so that the seeded home page and
  // the server agree on which addresses are open.
  const email_verification = people().find(({ mobile }) => mobile === '9876500007')?.email_verification;
  await signIn(page, '9876500007', { users: { homepage: { email_verification } } });
  await page.goto('/dashboard/teams');
  await expect(current(page)).toHaveText('Teams');
  // Unverified addresses do not hold up the other tabs: the question waits until the Home tab is
  // opened.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await tab(page, 'Home').click();

  const firm = page.getByRole('dialog', { name: 'Verify Your Firm Email' });
  const sentTo = async () => (await sandbox.received('user/auth/send-email-otp')).map(({ body }) => body.email);
  await expect(firm.getByText('We have sent an OTP to the email ID provided above.')).toBeVisible();
  // The first code is sent when the dialog opens, without a tap.
  expect(await sentTo()).toEqual(['accounts@patilfinserv.in']);
  // The whole code goes into the first box, and the app spreads it over the others; the body
  // checked below shows all four digits.
  await firm.getByLabel('OTP 1').fill('9999');
  await firm.getByRole('button', { name: 'Verify' }).click();
  await expect(firm.getByText('Please Enter Valid OTP')).toBeVisible();
  // After a wrong code the boxes are emptied and the first has the focus, ready for the next try.
  await expect(firm.getByLabel('OTP 1')).toHaveValue('');
  await expect(firm.getByLabel('OTP 1')).toBeFocused();

  await firm.getByLabel('Enter your email').fill('office@patilfinserv.in');
  // The notice spoke of the old address, so it goes away as soon as another is typed, and a code
  // has to be asked for again.
  await expect(firm.getByText('We have sent an OTP to the email ID provided above.')).toBeHidden();
  await firm.getByRole('button', { name: 'Click here to get an OTP' }).click();
  await expect.poll(sentTo).toEqual(['accounts@patilfinserv.in', 'office@patilfinserv.in']);
  await firm.getByLabel('OTP 1').fill('1234');
  await firm.getByRole('button', { name: 'Verify' }).click();

  // The user's own address follows once the firm's is verified, and the first dialog has to be
  // gone by then.
  const own = page.getByRole('dialog', { name: 'Verify Your Email' });
  await expect(own.getByText('Email ID: sunita@patilfinserv.in')).toBeVisible();
  await expect(firm).toHaveCount(0);
  const verifications = await sandbox.received('user/auth/verify-email-otp');
  // The last request is taken because the attempt with the wrong code was recorded before it.
  expect(verifications.at(-1)?.body).toEqual({
    id: 107,
    email: 'office@patilfinserv.in',
    otp: '1234',
    userExists: true,
    type: 'firm',
  });

  const question = page.getByRole('dialog', { name: 'Sign Out' });
  // Closing without verifying offers to sign out. Cancel must leave the verification open, since
  // the same Close button is needed again below.
  await own.getByRole('button', { name: 'Close' }).click();
  await question.getByRole('button', { name: 'Cancel' }).click();
  await expect(question).toHaveCount(0);
  await own.getByRole('button', { name: 'Close' }).click();
  await question.getByRole('button', { name: 'Confirm' }).click();
  await expect(page).toHaveURL('/login');
  expect(await sandbox.received('user/logout')).toHaveLength(1);
});

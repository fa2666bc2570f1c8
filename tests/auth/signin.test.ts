/*
 * Signs users in through the real screens, from language and mobile number to the code, and checks
 * where each of them lands and what the server was told. The later tests disturb that road with
 * cut connections, late answers, reloads, expired sessions and another user on the same device.
 * Clocks, scripted replies and listeners are set up before the step they watch, since a request
 * could otherwise be over before anyone looks.
 */
import { enterMobileAndOtp, expect, type Page, signIn, test, unlock } from '../app';
import { asPhone } from '../phone';

const heading = (page: Page, name: string) => page.getByRole('heading', { name });

test('from an empty device to the dashboard, with all that the server wants to know', async ({ page, sandbox }) => {
  // The code of the next screens comes while the user still chooses.
  await Promise.all([page.waitForRequest(/sign-in/), page.goto('/')]);
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(heading(page, 'Enter Your Mobile Number')).toBeVisible();

  const mobile = page.getByLabel('Mobile Number *');
  const start = page.getByRole('button', { name: 'Get Started' });
  // The letter is dropped, which leaves 587650000, nine digits, and so the complaint about the
  // length. The next key makes it ten, and then the leading 5 is what is wrong.
  await mobile.pressSequentially('5x87650000');
  await expect(mobile).toHaveAccessibleDescription('Mobile No. Should Be 10 Digits.');
  await mobile.press('0');
  await expect(mobile).toHaveAccessibleDescription('Please Enter a valid Mobile No.');
  await expect(start).toBeDisabled();
  // The browser needs these permissions before a page may write to the clipboard. The pasted '+91
  // 98765 00001' has to end as the ten digits without prefix or spaces.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.evaluate(() => navigator.clipboard.writeText('+91 98765 00001'));
  await mobile.press('ControlOrMeta+v');
  await expect(mobile).toHaveValue('9876500001');
  // An eleventh digit typed at the front must be ignored. If the field simply cut to ten, it would
  // show 7987650000 and lose the last digit of a correct number.
  await mobile.press('Home');
  await mobile.pressSequentially('7');
  await expect(mobile).toHaveValue('9876500001');
  // The device's address goes out with the code, if it is known by then.
  const address = page.waitForEvent('requestfinished', request => request.url().includes('/sandbox/ip'));
  await start.click();
  // The verification below is expected to carry 203.0.113.7. Without this wait the code could be
  // sent before the address is known.
  await address;

  await expect(page.getByText('Enter OTP sent on +91 XXXXXX0001.')).toBeVisible();
  await expect(page.getByLabel('OTP 1')).toBeFocused();
  // The keys go to whatever has the focus, so this also shows that the focus moves on from box to
  // box.
  await page.keyboard.type('1234');
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL('/dashboard/home');

  const [login] = await sandbox.received('user/login');
  // The number goes out as a number, not as text. `reLogin` is false for a first code and true
  // when one is sent again.
  expect(login?.body).toEqual({ mobile: 9876500001, Tye: 'crm', reLogin: false });
  const [verification] = await sandbox.received('user/verifyotp');
  // Matchers stand where the value depends on the device or the build; everything else has to be
  // exact.
  expect(verification?.body).toEqual({
    platform: 'web',
    mobile: 9876500001,
    otp: '1234',
    device_id: expect.stringMatching(/^[\w-]{10,}$/),
    device_model: expect.any(String),
    notification_token: '',
    language: 1,
    allow_notification: false,
    tokenduration: 30,
    utm_data: {},
    IP_address: '203.0.113.7',
    app_version: expect.stringMatching(/^\d/),
  });

  // Neither the start page nor the login page may ask a signed-in user for his number again.
  await page.goto('/');
  await expect(page).toHaveURL('/dashboard/home');
  await page.goto('/login');
  await expect(page).toHaveURL('/dashboard/home');
});

test('a wrong code, a cut connection, a reload: what was typed stays', async ({ page, sandbox }) => {
  // The clock is installed before the first page opens, so that the wait for a new code can be
  // skipped instead of sat out.
  await page.clock.install();
  const press = async (name: string) => {
    await unlock(page);
    await page.getByRole('button', { name }).click();
  };
  // Drops the connection without any answer, for one request. The same button pressed again then
  // gets through.
  const cut = (path: string) => sandbox.reply({ path, drop: true });

  await page.goto('/login');
  await page.getByLabel('Mobile Number *').fill('9876500001');
  await cut('user/login');
  await press('Get Started');
  await expect(page.getByRole('alert')).toHaveText('No connection. Please check your internet and try again.');
  await expect(page.getByLabel('Mobile Number *')).toHaveValue('9876500001');
  await press('Get Started');

  const lastDigit = page.getByLabel('OTP 4');
  await press('Verify');
  await expect(page.getByText('Please Enter OTP')).toBeVisible();
  // No box is chosen before typing: after the complaint about the empty code the focus has to be
  // in the boxes already.
  await page.keyboard.type('4321');
  await press('Verify');
  await expect(page.getByText('Note: Invalid OTP')).toBeVisible();
  await expect(lastDigit).toHaveValue('1');
  // Neither a wrong code nor a lost connection empties the boxes, so the last digit of 4321 is
  // still there both times.
  await cut('user/verifyotp');
  await press('Verify');
  await expect(page.getByText('No connection. Please check your internet and try again.')).toBeVisible();
  await expect(lastDigit).toHaveValue('1');

  // A new code can be asked for once a minute has passed. Asking empties the boxes, even if the
  // request fails.
  await page.clock.fastForward(60_000);
  await cut('user/login');
  await press('Resend OTP');
  await expect(page.getByText('No connection. Please check your internet and try again.')).toBeVisible();
  await expect(lastDigit).toHaveValue('');
  await page.reload();
  await expect(page.getByText('+91 XXXXXX0001.')).toBeVisible();
  await page.getByRole('button', { name: 'Change Number' }).click();
  await expect(page.getByLabel('Mobile Number *')).toHaveValue('9876500001');
  await press('Get Started');
  await expect(lastDigit).toBeVisible();
  // The number was sent afresh, so the wait for another code has begun again.
  await page.clock.fastForward(60_000);
  await press('Resend OTP');
  await page.keyboard.type('1234');
  await press('Verify');
  await expect(page).toHaveURL('/dashboard/home');
  expect((await sandbox.received('user/login')).at(-1)?.body).toEqual({ mobile: 9876500001, reLogin: true });
});

test('who has stepped back to correct the number is not signed in by a late answer', async ({ page, sandbox }) => {
  await page.goto('/login');
  const body = { status: true, access_token: 'late', id: 101, step: 'dashboard', roleType: null };
  // The second of delay leaves time to step back while the answer is under way.
  await sandbox.reply({ path: 'user/verifyotp', body, delay: 1000 });
  const answer = page.waitForResponse(/verifyotp/);
  await enterMobileAndOtp(page, '9876500001');
  // The request must have reached the server before the step back, or there would be no late
  // answer to ignore.
  await expect.poll(() => sandbox.received('user/verifyotp')).toHaveLength(1);
  await page.goBack();
  // Waits until the answer has arrived completely. Looking at the address earlier would pass
  // without proving anything.
  await (await answer).finished();
  await page.getByLabel('Mobile Number *').fill('9876500011');
  await expect(page).toHaveURL('/login');
  await page.getByRole('button', { name: 'Get Started' }).click();
  await page.getByLabel('OTP 1').fill('1234');
  // The same answer in good time signs the user in, so it was the step back that kept him out
  // before, not the content.
  await sandbox.reply({ path: 'user/verifyotp', body });
  await page.getByRole('button', { name: 'Verify' }).click();
  await expect(page).toHaveURL('/dashboard/home');
});

test('each unfinished registration goes on at its own screen, and knows nothing of the one before', async ({
  page,
  sandbox,
}) => {
  // These keys are too large to be array indices, so the order written here is kept.
  // `Object.entries` gives them as text, which is what gets typed.
  const firstScreens = {
    9876500004: '/add-your-details',
    9876500005: '/add-firm-details',
    9876500006: '/contact-person-details',
    9811122233: '/register-yourself',
  };
  // All four sign in one after the other in the same page, with nobody signing out. An unfinished
  // registration therefore has to leave the login page open.
  for (const [mobile, path] of Object.entries(firstScreens)) {
    await page.goto('/login');
    await enterMobileAndOtp(page, mobile);
    await expect(page).toHaveURL(path);
  }
  const verifications = await sandbox.received('user/verifyotp');
  expect(verifications.map(({ body }) => body.utm_data)).toEqual([{}, {}, {}, {}]);
});

test('a user who was signed out leaves nothing to the next one', async ({ page, sandbox }) => {
  await signIn(page, 'BM');
  await page.goto('/change-language');
  await expect(page.getByRole('button', { name: 'Back' })).toBeVisible();
  const pages = () => page.evaluate(() => localStorage.getItem('pageState'));
  // The state of the manager, 201, with a lead in it that the next user must not see.
  const left = JSON.stringify({ owner: { id: 201 }, lead: { name: 'Ravi' } });
  await page.evaluate(text => localStorage.setItem('pageState', text), left);

  // The session ends through a code in the body. The reload asks for the languages and so meets
  // this answer.
  await sandbox.reply({ method: 'GET', path: 'user/lang', body: { status: false, status_code: 401 } });
  await page.reload();
  await expect(page).toHaveURL('/login');
  // Being signed out leaves the stored pages as they are. They are replaced when somebody else
  // signs in: owner 101 follows owner 201, and the lead is gone.
  expect(await pages()).toBe(left);

  await enterMobileAndOtp(page, '9876500001');
  await expect(page).toHaveURL('/dashboard/home');
  expect(JSON.parse((await pages()) ?? '')).toEqual({ owner: { id: 101 } });
  await page.goto('/change-language');
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect.poll(() => sandbox.received('user/changelang')).toHaveLength(1);
  const [choice] = await sandbox.received('user/changelang');
  // The choice is sent under the new user's id.
  expect(choice?.body).toEqual({ lang_id: 1, user_id: 101 });
});

test('in Hindi, the road is in Hindi, also when the languages came at a second attempt', async ({ page, sandbox }) => {
  await sandbox.reply({ method: 'GET', path: 'user/lang', drop: true });
  await page.goto('/');
  await page.getByRole('button', { name: 'Try again', exact: true }).click();
  await page.getByRole('button', { name: 'हिन्दी' }).click();
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(heading(page, 'अपना मोबाइल नंबर डालें')).toBeVisible();
  await page.getByLabel('मोबाइल नंबर *').fill('9876500001');
  await page.getByRole('button', { name: 'शुरू करें' }).click();
  await expect(heading(page, 'हमने आपको OTP भेजा है')).toBeVisible();
  // The whole code goes into the first box, in Devanagari digits. It has to be spread over the
  // boxes and understood as 1234, or the sign-in would fail.
  await page.getByLabel('OTP 1').fill('१२३४');
  await page.getByRole('button', { name: 'सत्यापित करें' }).click();
  await expect(page).toHaveURL('/dashboard/home');
  await page.goto('/lead-list');
  // What the app says of a customer is Hindi, what he is called stays.
  const lead = page.getByRole('article').filter({ hasText: 'Anjali Phadke' });
  await expect(lead).toContainText('पर्सनल लोन');
  await expect(lead).toContainText('Hyderabad');
  await page.goto('/choose-language');
  await expect(heading(page, 'ऐप की भाषा चुनें')).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('lang', 'hi');
});

test('a phone shows the slides first, closes by a long drag, and opens the shortcut that was tapped', async ({
  page,
  sandbox,
}) => {
  // The plugin answers are in place before the app opens. The returned handle reads the calls the
  // app made and sends it events.
  const phone = await asPhone(page, { App: { exitApp: {} }, SmsRetriever: { getAppHash: { hash: 'Fa9+xk2' } } });
  const drag = async (from: number, to: number) => {
    await page.dispatchEvent('main', 'touchstart', { changedTouches: [{ identifier: 0, clientX: from }] });
    await page.dispatchEvent('main', 'touchend', { changedTouches: [{ identifier: 0, clientX: to }] });
  };
  await page.goto('/');
  await expect(page).toHaveURL('/choose-language');
  // One drag to the left and one of 100 pixels to the right must do nothing. Only the last, 280
  // pixels to the right, closes the app, so exactly one call is expected.
  await drag(300, 20);
  await drag(20, 120);
  await drag(20, 300);
  await expect.poll(() => phone.calls('App', 'exitApp')).toHaveLength(1);

  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(heading(page, 'Get Started in No Time')).toBeVisible();
  await page.getByRole('button', { name: 'Skip' }).click();
  await expect(page).toHaveURL('/login');
  // The shortcut is tapped while nobody is signed in. It has to be remembered, so that the sign-in
  // ends at the score page and not at the dashboard.
  await phone.tell('AppShortcuts', 'click', { shortcutId: 'credit_score' });
  await enterMobileAndOtp(page, '9876500001');
  await expect(page).toHaveURL('/check-bureau-score');

  const [login] = await sandbox.received('user/login');
  // The hash given by the phone's SMS plugin goes to the server with the number.
  expect(login?.body.sms_hc).toBe('Fa9+xk2');
  const [verification] = await sandbox.received('user/verifyotp');
  expect(verification?.body).toMatchObject({ platform: 'android', device_model: 'Pixel 8', allow_notification: true });
});

test('the privacy policy is read from the menu, and agreed to while registering', async ({
  page,
  browser,
  sandbox,
}) => {
  await signIn(page, 'DMA');
  await page.goto('/privacy-policy');
  await expect(page.frameLocator('iframe').getByText('A page outside the app.')).toBeVisible();
  // The frame is visible by now, so a missing button is not just one that has yet to be drawn.
  await expect(page.getByRole('button', { name: 'Agree & Continue' })).toHaveCount(0);
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL('/dashboard/home');

  // A page opened from the browser has a context of its own, so the session of the first user is
  // not in it. It is closed by hand at the end.
  const registering = await browser.newPage({ baseURL: sandbox.url });
  await signIn(registering, '9876500004', { users: { needFooter: true } });
  await registering.goto('/privacy-policy');
  await registering.getByRole('button', { name: 'Agree & Continue' }).click();
  await expect(registering).toHaveURL(/partner-soft-code/);
  await registering.close();
});

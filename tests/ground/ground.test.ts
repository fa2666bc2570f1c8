/*
 * Drives the app in a browser against a sandbox server and checks how a session starts, survives a
 * reload and ends. Most tests seed the session with signIn before the first page load, act through
 * visible buttons and then read the address, the texts and the requests that the sandbox has
 * recorded. Pages of one browser context share localStorage, and the tests with several tabs build
 * on that: what one tab stores or removes has to show in the others. Expectations that poll stand
 * wherever the app needs time; a plain expect follows once the state is settled.
 */
import { button, enterMobileAndOtp, expect, signIn, test } from '../app';
import { asPhone } from '../phone';

/**
 * Runs inside the page through evaluate, so it may use browser globals but nothing from this
 * module. The one string holds the stored keys and values together, so a single search covers them
 * all.
 */
const kept = () => JSON.stringify(Object.entries({ ...localStorage }));

test('after a reload inside the app the first requests carry the session, which the device keeps encrypted', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'DMA');
  await page.goto('/dashboard/home');
  await expect.poll(() => sandbox.received('user/homepage')).toHaveLength(1);
  await page.reload();
  // The second request comes from the reload. Without this wait the list of tokens below could
  // hold just those of the first load.
  await expect.poll(() => sandbox.received('user/homepage')).toHaveLength(2);
  const tokens = (await sandbox.received('')).map(({ headers }) => headers.authorization);
  // A request without the header would add undefined as a second member of the set, so size 1
  // means that all recorded requests agree.
  expect(new Set(tokens).size).toBe(1);
  // If all of them lacked the header, the set would still have size 1. The token then falls back
  // to an empty text, which the pattern below rejects.
  const [token = ''] = tokens;
  expect(token).toMatch(/^Bearer .{40}/);
  // The prefix is cut off because the device could keep the bare token. Finding it in localStorage
  // would mean that it is kept readable.
  expect(await page.evaluate(kept)).not.toContain(token.slice('Bearer '.length));
});

test('a session that the server ends is told once, ends after two seconds and leaves the language', async ({
  page,
  sandbox,
}) => {
  const language = { id: 2, code: 'hi', name: 'हिन्दी' };
  await signIn(page, 'DMA', { oneTimeScreen: { language, gettingStarted: true } });
  const body = { status: false, status_code: 403, message: 'Your session has ended' };
  await sandbox.reply({ method: 'GET', path: 'user/homepage', body, times: 0 });
  await page.goto('/dashboard/home');
  // Exactly one message may stand there, even if more than one request is answered with the 403.
  await expect(page.getByText('Your session has ended')).toHaveCount(1);
  await expect(page).toHaveURL('/login');
  // Does not poll: by the time the sign-in page is reached, the one logout request must already
  // have been received.
  expect(await sandbox.received('user/logout')).toHaveLength(1);
  // The heading is in Hindi, which shows that the chosen language outlasts the session.
  await expect(page.getByRole('heading', { name: 'अपना मोबाइल नंबर' })).toBeVisible();
  // A full load reads the stored state anew, so landing on the sign-in page shows that the session
  // has gone from the device and not just from memory.
  await page.goto('/settings');
  await expect(page).toHaveURL('/login');
});

test('the built pages run their own scripts, and none that somebody puts into them', async ({ page }) => {
  const refused: string[] = [];
  // The browser reports what its policy refuses on the console. The listener is attached before
  // the first load, so refusals during startup are caught as well.
  page.on('console', message => {
    if (message.text().includes('Content Security Policy')) refused.push(message.text());
  });
  await signIn(page, 'DMA');
  // Each path is paired with a button that appears once the page's own scripts have run.
  for (const [path, shown] of Object.entries({ '/dashboard/home': 'Menu', '/consent/': 'Submit' })) {
    await page.goto(path);
    await expect(button(page, shown)).toBeVisible();
    expect(refused).toEqual([]);
    const title = await page.title();
    await page.evaluate(() => {
      const run = 'document.title = "It ran"';
      // Two ways in are tried, since a script element inside inserted HTML would not run anyway:
      // an element appended by hand, and an event handler on an image that fails to load.
      document.body.append(Object.assign(document.createElement('script'), { textContent: run }));
      document.body.insertAdjacentHTML('beforeend', `<img src="x" onerror='${run}'>`);
    });
    // One refusal for each way. The messages reach the test with a delay, hence the poll; the
    // unchanged title then shows that neither piece ran.
    await expect.poll(() => refused).toHaveLength(2);
    expect(await page.title()).toBe(title);
    // Empties the same array that the listener fills, so that the next path starts its count at
    // zero.
    refused.length = 0;
  }
});

test('signing out in one tab ends the session in the others, and so does signing in their sign-in pages', async ({
  page,
  context,
}) => {
  await signIn(page, 'DMA');
  await page.goto('/dashboard/home');
  const other = await context.newPage();
  await other.goto('/settings');
  await expect(other.getByRole('heading', { name: 'Settings' })).toBeVisible();
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Sign Out' }).click();
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect(page).toHaveURL('/login');
  // Nobody touches this tab; it has to notice by itself that the session has gone.
  await expect(other).toHaveURL('/login');
  const third = await context.newPage();
  await third.goto('/choose-language');
  // A number typed halfway must not hold this tab on its sign-in page once another tab has signed
  // in.
  await other.getByLabel('Mobile Number *').fill('9876500011');
  await enterMobileAndOtp(page, '9876500001');
  await expect(page).toHaveURL('/dashboard/home');
  await expect(other).toHaveURL('/dashboard/home');
  // The language page would lead to the sign-in page next. With a session begun elsewhere, its
  // button has to go to the dashboard.
  await button(third, 'Proceed').click();
  await expect(third).toHaveURL('/dashboard/home');
});

test('a page whose code a release has replaced is there at the first try', async ({ page }) => {
  await signIn(page, 'DMA');
  // Matches a file name such as assets/home-abc.js but not assets/home-tab.js, because the
  // lookahead rules out "tab" right after the hyphen.
  const code = /assets\/home-(?!tab)/;
  await page.route(code, route => route.fulfill({ status: 404 }));
  await page.goto('/settings');
  // The 404 is lifted when the page navigates, so the button has to load the document anew; a
  // retry within the old one would keep failing. The listener must be in place before the click.
  page.once('framenavigated', () => page.unroute(code));
  await button(page, 'Try again').click();
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();
});

test('a lead that another tab begins is not the one that a reload shows', async ({ page, context }) => {
  await signIn(page, 'BM', { lead: { leadFlowData: { leadId: 7, leadMobile: '9876543210', step: 'step3' } } });
  await page.goto('/loan-lead-info-steps');
  await expect(page.getByText('+91 XXXXXX3210.')).toBeVisible();

  // The second tab shares localStorage with the first, and its page for adding a lead starts
  // without the lead of the first tab.
  const other = await context.newPage();
  await other.goto('/dashboard/add-lead');
  await expect(button(other, 'Add Leads')).toBeVisible();
  // With runBeforeUnload the closing tab still runs its handlers for leaving, so anything it
  // stores at the last moment is part of the test.
  await other.close({ runBeforeUnload: true });
  await page.reload();
  await expect(page.getByText('+91 XXXXXX3210.')).toBeVisible();
});

test('a page that the browser brings back shows nothing of a session that has ended since', async ({ page }) => {
  await signIn(page, 'DMA');
  await page.goto('/settings');
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();
  await page.evaluate(() => {
    // A tab gets no storage event for its own change, so the page cannot learn of the removal that
    // way. The pageshow event with persisted set is how a browser tells a page that it was brought
    // back from its cache.
    localStorage.removeItem('root.v1.users');
    dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  });
  await expect(page).toHaveURL('/login');
});

test('a browser that keeps nothing still lets its user in', async ({ page }) => {
  await page.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('The user refuses', 'SecurityError');
    };
    // The getter throws as soon as localStorage is touched, before any method is called. The init
    // script runs ahead of the app's scripts, so they never see a working store.
    Object.defineProperty(window, 'localStorage', { get: refuse });
  });
  await page.goto('/');
  await page.getByRole('button', { name: 'हिन्दी' }).click();
  await page.getByRole('button', { name: 'Proceed' }).click();
  // The language chosen a step earlier still applies, although nothing could be stored.
  await expect(page.getByRole('heading', { name: 'अपना मोबाइल नंबर' })).toBeVisible();
  await page.getByRole('textbox').first().fill('9876500001');
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL('/otp-verification');
});

test('a page that was opened by its address leads back into the app', async ({ page }) => {
  await signIn(page, 'DMA');
  await page.goto('/notifications');
  // The app has no earlier page of its own in the history here, so Back needs a target other than
  // the previous entry.
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL('/dashboard/home');
});

test('on a phone the launch picture is shown first, while the shell checks the device', async ({ page }) => {
  const phone = await asPhone(page, { DeviceIntegrity: { check: {} } });
  await page.goto('/');
  // Has to be seen before the app moves on to the language page, so the order of these two
  // expectations matters.
  await expect(page.getByText('Vantisel')).toBeVisible();
  await expect(page).toHaveURL('/choose-language');
  expect(await phone.calls('DeviceIntegrity', 'check')).toHaveLength(1);
});

/*
 * Checks the home page, its side menu and the ways out of both for different kinds of users. Each
 * test signs in a user of the sandbox, sometimes with changed rights or a prepared reply for
 * user/homepage, and then reads which buttons are there, disabled or missing. Prepared replies
 * have to be in place before the page is loaded, as the page asks for its data at once. Other
 * tests bring about a certain order of events, such as leaving while a request is under way, or
 * look into the encrypted store on the device to see what a session leaves behind.
 */
import { decryptText } from '../../src/core/base/cipher';
import { FeatureId } from '../../src/core/tables/features';
import { button, drawn, expect, type Page, signIn, test } from '../app';
import { asPhone } from '../phone';

const partner = '9876500001';
const partnerInKyc = '9876500002';
const centralOps = '9876500013';

/**
 * Stays within the main part, because the tab bar and the menu have buttons of the same kind. The
 * name must match exactly, or "Add" would also find "Share: Add Leads".
 */
const inPage = (page: Page, name: string) => page.getByRole('main').getByRole('button', { name, exact: true });

async function openMenu(page: Page, entry?: string) {
  await button(page, 'Menu').click();
  if (entry) await button(page, entry).click();
}

test('the home page fits the user', async ({ page, sandbox }) => {
  // Two permissions take the place of the user's own. They allow checking a score and sharing an
  // invitation, but not sharing a score link or adding a lead, which the missing buttons below
  // confirm.
  const permissions = [{ id: FeatureId.CHECK_CREDIT_SCORE }, { id: FeatureId.SHARE_INVITE }];
  await signIn(page, partner, { users: { user_details: { permissions } } });
  await page.goto('/dashboard/home');
  await expect(page.getByRole('heading', { name: 'Asha Kulkarni' })).toBeVisible();
  // Label and number stand side by side in the text, as in "Leads12". The first digit must not be
  // zero, so this waits for real figures.
  await expect(page.getByText(/^Leads[1-9]/)).toBeVisible();
  await expect(inPage(page, 'Share: Add Leads')).toBeVisible();
  await expect(inPage(page, 'Share: Credit Score')).toHaveCount(0);
  await expect(inPage(page, 'Add')).toHaveCount(0);
  await expect(inPage(page, 'Complete KYC Process')).toHaveCount(0);
  await page.getByText('My Tools').scrollIntoViewIfNeeded();
  await expect(page.getByText('1250 Points Available')).toBeVisible();
  await inPage(page, 'Check').click();
  await expect(page).toHaveURL('/check-bureau-score');
  // The points are asked for once, although the page was scrolled in between.
  expect(await sandbox.received('user/loyalty')).toHaveLength(1);
});

test('a partner in KYC is led on and can add nothing yet', async ({ page }) => {
  await signIn(page, partnerInKyc);
  await page.goto('/dashboard/home');
  // Disabled rather than missing: the partner sees what will be open to him after KYC. Sharing is
  // open to him already.
  await expect(inPage(page, 'Check')).toBeDisabled();
  await expect(inPage(page, 'Share: Add Leads')).toBeEnabled();
  await openMenu(page);
  await expect(button(page, 'MIS Reports')).toBeDisabled();
  await expect(button(page, 'Bureau Consent Revoke')).toBeDisabled();
  await page.keyboard.press('Escape');
  // Opened a second time on purpose, since the focus has to move into the menu on each opening and
  // not just on the first.
  await openMenu(page);
  await expect(page.getByRole('dialog', { name: 'Menu' })).toBeFocused();
  await page.keyboard.press('Escape');
  await inPage(page, 'Complete KYC Process').click();
  await expect(page).toHaveURL('/kyc');
});

test('a partner signs the agreement outside and comes back', async ({ page, sandbox }) => {
  // The stage of the registration decides where the KYC button leads; this one stands for an
  // agreement that is ready to be signed.
  const registerationstage = { nextScreen: 'E-SIGNING', percentage: 90, message: 'Sign your agreement' };
  const data = { profile: { name: 'Rohan Mehta' }, registerationstage, digioPaymentCheck: true };
  await sandbox.reply({ method: 'GET', path: 'user/homepage', body: { status: true, data } });
  await signIn(page, partnerInKyc);
  await page.goto('/dashboard/home');
  await inPage(page, 'Complete KYC Process').click();
  // The address to return to travels along as redirect_url and ends in the home page, where the
  // Sign button below brings the partner back.
  await expect(page).toHaveURL(/e-sign\?redirect_url=http.*home$/);
  const [{ body } = {}] = await sandbox.received('user/digio');
  // The mobile number is sent as a number, and the name is the one from the reply for the home
  // page.
  expect(body).toEqual({ mobile: 9876500002, username: 'Rohan Mehta', sign_type: 'aadhaar' });

  await button(page, 'Sign').click();
  await expect(page).toHaveURL('/dashboard/home');
  await expect(inPage(page, 'Complete KYC Process')).toContainText('Your managers are signing your agreement');
});

test('whoever steps back while his payment is looked up stays there', async ({ page, sandbox }) => {
  // An order that is still open makes the app look up the payment before it leads on to the
  // signing.
  const data = { registerationstage: { nextScreen: 'E-SIGNING', percentage: 90 }, digio_orderIds: ['order_1'] };
  await sandbox.reply({ method: 'GET', path: 'user/homepage', body: { status: true, data }, times: 0 });
  await signIn(page, partnerInKyc);
  await page.goto('/dashboard/products');
  // Home is reached by its tab, so that the products page is what a step back finds.
  await page.getByRole('navigation').getByRole('button', { name: 'Home' }).click();
  await page.route('**/check_digio_payment', async route => {
    // The step back is finished before the request goes on, so the answer is sure to meet a user
    // who has already left.
    await page.goBack();
    await route.continue();
  });
  // Set up before the click, because the answer might otherwise arrive unnoticed.
  const answered = page.waitForResponse('**/check_digio_payment');
  await inPage(page, 'Complete KYC Process').click();
  await answered;
  // The address is right even before the answer. Without these waits the check below would pass at
  // once and miss a late redirect.
  await drawn(page);
  await expect(page).toHaveURL('/dashboard/products');
});

test('a banner is a picture or a video, and no script', async ({ page, sandbox }) => {
  // Both addresses end like a video. The second is a script, with its ending hidden behind the
  // comment mark, and would rename the app's page if it ran.
  const addresses = ['/sandbox/pages/offer.mp4', "javascript:parent.document.title='ran'//.mp4"];
  const banners = addresses.map((photo_url, priority) => ({ photo_url, priority }));
  await sandbox.reply({ method: 'GET', path: 'user/homepage', body: { status: true, data: { banners } } });
  await signIn(page, partner);
  await page.goto('/dashboard/home');
  const frames = page.getByTitle('dashboard-banner-img');
  await expect(frames).toHaveCount(2);
  // The heading inside the first frame shows that a proper address is still loaded.
  await expect(frames.first().contentFrame().getByRole('heading')).toBeVisible();
  await expect(page).not.toHaveTitle('ran');
});

test('a user of the role DMAUL has neither rewards nor a profile', async ({ page, sandbox }) => {
  await signIn(page, partner, { users: { user_details: { roleType: ['DMAUL'] } } });
  await page.goto('/dashboard/home');
  // Scrolls to the lower part, so that anything loaded on the way down has had its chance to ask
  // for the rewards before the requests are counted.
  await page.getByRole('heading', { name: 'Knowledge Center' }).scrollIntoViewIfNeeded();
  await expect(page.getByText('Start Selling Our Products')).toBeAttached();
  await openMenu(page);
  // The menu must be drawn first, as the counts of zero below would hold just as well for an empty
  // one.
  await expect(button(page, 'Share App')).toBeVisible();
  for (const name of ['View Profile', 'My Vantisel ID', 'My Rewards', 'Rate Us', 'Lead Migration'])
    await expect(button(page, name)).toHaveCount(0);
  expect(await sandbox.received('user/loyalty')).toHaveLength(0);
});

test('a credit score link is shared once its kind of report is known', async ({ page, sandbox }) => {
  const phone = await asPhone(page);
  // A reply without data leaves open which kind of report the link should name.
  await sandbox.reply({ method: 'GET', path: 'user/homepage', body: { status: true, data: {} } });
  await signIn(page, partner);
  await page.goto('/dashboard/home');
  const share = inPage(page, 'Share: Credit Score');
  // With the figures shown the page has loaded, so the button is disabled for want of the kind and
  // not because the page is still starting.
  await expect(page.getByText(/^Leads[1-9]/)).toBeVisible();
  await expect(share).toBeDisabled();

  await page.getByRole('navigation').getByRole('button', { name: 'Leads' }).click();
  // Coming back to the tab brings in the missing kind. The click then waits until the button is
  // enabled.
  await page.getByRole('navigation').getByRole('button', { name: 'Home' }).click();
  await share.click();
  const url = await phone.sharedLink();
  const d = new URL(url).searchParams.get('d') ?? '';
  // The link carries its parameters as one base64 text. Decoded, it names the agent, the kind
  // "Both" and a token key of eight characters.
  expect(atob(d)).toMatch(/^agent_id=101&check_score=true&score_type=Both&token_key=\w{8}$/);
  // The server receives the very text that was shared, so that it can recognise the link later.
  expect((await sandbox.received('lead/utm_token_data'))[0]?.body).toEqual({ agent_id: null, d });
});

test('the menu leads to its pages', async ({ page }) => {
  // Without animations the menu opens and closes at once, which nine rounds would otherwise have
  // to wait for.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await signIn(page, centralOps);
  await page.goto('/dashboard/home');
  // Address, menu entry and, where the entry opens a group, the entry inside it.
  const pages = [
    ['/view-profile', 'View Profile'],
    ['/id-card', 'My Vantisel ID'],
    ['/training-sessions', 'Training Sessions'],
    ['/mis-reports', 'MIS Reports'],
    ['/lead-migration', 'Lead Migration'],
    ['/track-revoke-request', 'Bureau Consent Revoke', 'Track Revoke Request'],
    ['/help-desk', 'Contact Us'],
    ['/settings', 'Settings & Privacy', 'Settings'],
    ['/privacy-policy', 'Privacy Policy'],
  ] as const;
  for (const [address, group, entry] of pages) {
    await openMenu(page, group);
    if (entry) await button(page, entry).click();
    await expect(page).toHaveURL(address);
    await expect(page.getByRole('dialog', { name: 'Menu' })).toBeHidden();
    // Returns to the home page, where the next round expects the menu button.
    await page.goBack();
  }
});

test('signing out ends the session here, whatever becomes of the request', async ({ browser, sandbox }) => {
  // Each function brings about one condition of the network. The hanging reply takes a minute, far
  // longer than the expectations wait, so the app must not depend on it.
  const networks = {
    online: () => {},
    offline: (page: Page) => page.context().setOffline(true),
    hanging: () => sandbox.reply({ path: 'user/logout', delay: 60_000, times: 0 }),
  };
  for (const [name, arrange] of Object.entries(networks)) {
    // A new page has its own context, so being offline does not carry over into the next round.
    const page = await browser.newPage({ baseURL: sandbox.url });
    await signIn(page, partner);
    await page.goto('/dashboard/home');
    await expect(page.getByText(/^Leads[1-9]/)).toBeVisible();
    await openMenu(page, 'Sign Out');
    // The question is on the screen before the network changes, so the cut affects the sign-out
    // and not the loading of the page.
    await expect(button(page, 'Confirm')).toBeVisible();
    await arrange(page);
    await button(page, 'Confirm').click();
    await expect(page, name).toHaveURL('/login');
    // The entry is encrypted on the device. It has to be decrypted before its content can be
    // checked, as the name would not be found in the encrypted text in any case.
    const left = decryptText((await page.evaluate(() => localStorage.getItem('root.v1.users'))) ?? '');
    expect(JSON.parse(left).user_details, name).toEqual({ access_token: '' });
    expect(left).not.toContain('Asha');
    await page.close();
  }
  // The first recorded request is that of the online round; the other rounds need not reach the
  // server.
  expect((await sandbox.received('user/logout'))[0]?.body).toMatchObject({ mobile: partner });
});

test('a closed account is signed out', async ({ page, sandbox }) => {
  // Status 1 is what the app takes for a closed account, whatever the stored session says.
  await sandbox.reply({ method: 'GET', path: 'user/getstatus', body: { status: true, data: { status: 1 } } });
  await signIn(page, partner);
  await page.goto('/dashboard/home');
  await expect(page).toHaveURL('/login');
});

test('each page fits the smallest phones, also when the servers have nothing to tell', async ({ page, sandbox }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await signIn(page, partner);
  // Requests of both methods are answered with success and no data, so the pages have to hold
  // their layout with empty lists and missing names.
  for (const method of ['GET', 'POST']) await sandbox.reply({ method, path: '', body: { status: true }, times: 0 });
  for (const address of ['dashboard/home', 'view-profile', 'id-card', 'help-desk', 'settings', 'notifications']) {
    // Measures after the replies have arrived, as content that comes late could still widen the
    // page.
    await page.goto(`/${address}`, { waitUntil: 'networkidle' });
    const content = page.locator('.shown main').last();
    // The scroll width grows beyond the width of the window as soon as something sticks out, so
    // 320 means that nothing does.
    expect(await content.evaluate(main => main.scrollWidth), address).toBe(320);
  }
});

/** Every text of a reply as one wrong value. */
const spoil = (reply: unknown, wrong: unknown): unknown => {
  // Works down through lists and objects and leaves numbers, booleans and null as they are. With 7
  // as the wrong value, { name: 'A', ids: [1, 'b'] } becomes { name: 7, ids: [1, 7] }.
  if (Array.isArray(reply)) return reply.map(entry => spoil(entry, wrong));
  if (typeof reply !== 'object' || !reply) return typeof reply === 'string' ? wrong : reply;
  return Object.fromEntries(Object.entries(reply).map(([key, value]) => [key, spoil(value, wrong)]));
};

test('no text that the servers leave out or get wrong takes the home page down, and the next reply mends it', async ({
  page,
}) => {
  // Shared by the route below and the loop. While it is undefined, replies pass unchanged.
  let wrong: unknown;
  const failures: string[] = [];
  // Collects errors that nothing in the page has caught, which a page might survive without
  // showing them.
  page.on('pageerror', ({ message }) => failures.push(message));
  await page.route(/\/crm\/(user|lead)\//, async route => {
    const response = await route.fetch();
    const json = await response.json();
    // Status and headers of the real reply are kept; its body alone is replaced.
    await route.fulfill({ response, json: wrong === undefined ? json : spoil(json, wrong) });
  });
  await signIn(page, partnerInKyc);
  // The loop assigns to the outer variable, so the route sees the new value at once: null for a
  // text left out, a number and an object for one of the wrong type.
  for (wrong of [null, 7, { a: 1 }]) {
    // Each load finds what the device has kept of the last.
    await page.goto('/dashboard/home', { waitUntil: 'networkidle' });
    await page.getByRole('heading', { name: 'Knowledge Center' }).scrollIntoViewIfNeeded();
    await expect(page.getByRole('heading', { name: 'My Leads' })).toBeAttached();
  }
  // From here the replies are right again. The reload still starts from the spoilt data of the
  // last round, which they have to replace.
  wrong = undefined;
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Rohan Mehta' })).toBeVisible();
  await expect(page.getByText('Loan EMI Calculator')).toBeAttached();
  expect(failures).toEqual([]);
});

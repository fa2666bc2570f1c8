import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { userDetails } from '../sandbox/crm/session';
import { people } from '../sandbox/demo/people';
import { startSandbox } from '../sandbox/server';
import { encryptText } from '../src/core/base/cipher';
import { settings } from '../src/core/settings';
import type { RootState } from '../src/core/store/store';

export interface Received {
  backend: string;
  method: string;
  path: string;
  headers: Record<string, string>;
  // biome-ignore lint/suspicious/noExplicitAny: tests look into bodies freely
  body: any;
}

export interface Sandbox {
  url: string;
  /** Prepares an answer: see the sandbox's control addresses. */
  reply(answer: object): Promise<void>;
  /** The requests that the backends received whose path begins so. */
  received(path: string): Promise<Received[]>;
}

const post = (url: string, body: object = {}) => fetch(url, { method: 'POST', body: JSON.stringify(body) });

/** Each worker has a sandbox of its own, with the demo data as at the start. */
export const test = base.extend<{ sandbox: Sandbox }, { server: string }>({
  server: [
    // biome-ignore lint/correctness/noEmptyPattern: the test runner asks for this form
    async ({}, use) => {
      const { url, close } = await startSandbox({ app: 'dist-sandbox' });
      await use(url);
      await close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ server }, use) => use(server),
  sandbox: [
    async ({ server }, use) => {
      await post(`${server}/sandbox/reset`);
      await use({
        url: server,
        reply: async answer =>
          void (await post(`${server}/sandbox/replies`, { backend: 'crm', method: 'POST', ...answer })),
        received: async path => {
          const all: Received[] = await (await fetch(`${server}/sandbox/requests`)).json();
          return all.filter(request => request.path.startsWith(path));
        },
      });
    },
    // Tests that never name the sandbox get it fresh, too: the one before may have changed the data.
    { auto: true },
  ],
});

/** What the backends received under paths that begin so. */
export const bodiesTo = async (sandbox: Sandbox, path: string) =>
  (await sandbox.received(path)).map(({ body }) => body);

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
export const field = (page: Page, label: string) => page.getByLabel(label, { exact: true });
export const choice = (page: Page, name: string) => page.getByRole('combobox', { name, exact: true });

/** Waits until the page shows what has just come: a reply, or another search. */
export const drawn = (page: Page) =>
  page.evaluate(() => new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done))));

/** Keeps requests on the way; gives what lets them arrive. */
export async function hold(page: Page, path: RegExp) {
  let release = () => {};
  const released = new Promise<void>(arrive => {
    release = arrive;
  });
  await page.route(path, async route => {
    await released;
    await route.continue();
  });
  return release;
}

/** Tomorrow at five, as a field takes it that asks for a day and a time. */
export const tomorrow = `${new Date(Date.now() + 86_400_000).toISOString().slice(0, 10)}T17:00`;

/** A tapped button stays locked for five seconds. */
export const unlock = (page: Page) => page.clock.runFor(5500);

/** The customer follows the link of the last SMS that asks for a consent. */
export async function answerConsent(page: Page, answer: 'I Accept' | 'I Reject') {
  const customer = await page.context().newPage();
  await customer.goto('/sandbox');
  await customer.getByRole('link', { name: '/consent/' }).first().click();
  await customer.getByRole('radio', { name: answer }).check();
  await customer.getByRole('button', { name: 'Submit' }).click();
  await expect(customer.getByText('Consent submitted successfully!')).toBeVisible();
  await customer.close();
}

export async function enterOtp(page: Page, code = '1234') {
  await field(page, 'OTP 1').fill(code);
  await button(page, 'Verify').click();
}

/** Taps what opens the device's files, and gives one of them. */
export async function giveFile(opener: Locator, file: { name: string; mimeType: string; buffer: Buffer }) {
  const chooser = opener.page().waitForEvent('filechooser');
  await opener.click();
  await (await chooser).setFiles(file);
}

/** The road from the sign-in page to the user's first screen. */
export async function enterMobileAndOtp(page: Page, mobile: string, otp = '1234') {
  await page.getByLabel('Mobile Number *').fill(mobile);
  await page.getByRole('button', { name: 'Get Started' }).click();
  await enterOtp(page, otp);
}

type Kept = { [Root in keyof RootState]?: Partial<RootState[Root]> };

// The sandbox's own key, of `.env.sandbox`.
settings.STATE_ENCRYPTION_KEY = 'sandbox-device-key';

/**
 * Gives the device what signing in leaves on it, and what else the test wants kept there. `who` is a demo user's mobile
 * number, or a role: then it is the first one who has it.
 */
export async function signIn(page: Page, who: string, { users, ...roots }: Kept = {}) {
  const person = people().find(({ mobile, roleType }) => who === mobile || who === roleType[0]);
  if (!person) throw new Error(`No demo user is ${who}`);
  const user = userDetails(person);
  const { access_token, userId, mobile, roleType } = user;
  const module = { token: `bearer ${access_token}`, userId, mobile, roleType };
  const kept = {
    oneTimeScreen: { language: { id: 1, code: 'en', name: 'English' }, gettingStarted: true },
    users: { userStatus: user.user_status, ...users, user_details: { ...user, ...users?.user_details } },
    ...roots,
  };
  const records = {
    ...Object.fromEntries(Object.entries(kept).map(([root, value]) => [`root.v1.${root}`, value])),
    authData: module,
    authDataRealEstate: module,
  };
  const entries = Object.entries(records).map(([key, value]) => [key, encryptText(JSON.stringify(value))]);
  await page.addInitScript(given => {
    // The device is filled once: the test may sign out.
    if (!sessionStorage.getItem('signedIn')) Object.assign(localStorage, Object.fromEntries(given));
    sessionStorage.setItem('signedIn', 'yes');
  }, entries);
}

export { expect, type Page };

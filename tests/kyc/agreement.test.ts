/*
 * Follows a partner's agreement from both ends: the partner signs it, after paying if that costs
 * something, and central operations have it stamped and send it out. The sandbox stands in for the
 * server, with single replies replaced to bring about a refusal, a charge or a lost answer.
 * Several tests count requests, because a stamp must not be ordered twice, whether the user leaves
 * early or never gets an answer.
 */
import { partners } from '../../sandbox/demo/partners';
import { decryptText } from '../../src/core/base/cipher';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { button, expect, type Page, signIn, test } from '../app';

const signer = '9876500032';

/**
 * The app keeps its user state encrypted in local storage. Reading it there shows what would still
 * be known after the app is closed and opened again.
 */
const paymentType = async (page: Page) =>
  JSON.parse(decryptText((await page.evaluate(() => localStorage.getItem('root.v1.users'))) ?? '')).user_details
    .paymentType;

test('an agreement is refused, closed and signed at last', async ({ page, sandbox }) => {
  await signIn(page, signer);
  await page.goto('/dashboard/home');
  await button(page, 'Complete KYC Process').click();
  await expect(page.getByRole('heading', { name: 'Terms of Use' })).toBeVisible();
  await button(page, 'Proceed to E sign').click();
  // Both ways out lead back to the page before signing, from where the partner can start again.
  // Neither may make the app ask whether the agreement was signed.
  for (const answer of ['Refuse', 'Close']) {
    await button(page, 'Proceed').click();
    await button(page, answer).click();
    await expect(page.getByText('This is Aadhaar based e-sign')).toBeVisible();
  }
  expect(await sandbox.received('user/esignCheck')).toHaveLength(0);
  // Whoever closes the app on the service's page pays a customer's report next.
  expect(await paymentType(page)).toBeUndefined();
  await button(page, 'Proceed').click();
  await button(page, 'Sign').click();
  await expect(page).toHaveURL('/dashboard/home');
  await expect(button(page, 'Complete KYC Process')).toContainText('Your managers are signing your agreement');
  // A customer's report that is paid next is no e-sign.
  await expect.poll(() => paymentType(page)).toBeUndefined();
});

test('an e-sign that costs something is paid first', async ({ page, sandbox }) => {
  await sandbox.reply({
    method: 'GET',
    path: 'user/homepage',
    body: { status: true, data: { digio_charges: 500, is_digio_payment_gateway_enabled: 'true' } },
    times: 0,
  });
  await signIn(page, signer);
  await page.goto('/dashboard/home');
  await page.getByText('Leads', { exact: true }).first().waitFor();
  // This moves to the agreement without loading the page again. pushState changes the address but
  // fires no event, so popstate is sent by hand to tell the router.
  await page.evaluate(() => {
    history.pushState({ position: 1 }, '', '/agreement');
    dispatchEvent(new PopStateEvent('popstate'));
  });
  await button(page, 'Proceed to E sign').click();
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/add-cibil-details');
  await expect(page.getByLabel('Charges in ₹ *', { exact: true })).toHaveValue('500');
  // As long as the charge is unpaid, the signing must not have been requested.
  expect(await sandbox.received('user/digio')).toHaveLength(0);
});

test('central operations have an agreement stamped and send it out', async ({ page, sandbox }) => {
  await signIn(page, 'COPS', { users: { dmaFlow: { dmaId: 427, dmaCode: '40', dmaStatus: '43' } } });
  await page.goto('/efranking-initiate');
  await sandbox.reply({ method: 'GET', path: 'user/get_user_by_id/', body: { status: true, user: { status: null } } });
  // One refusal, then the sandbox answers as usual: the message has to show, and the same button
  // has to work after the reload.
  await sandbox.reply({ path: 'user/efranking/427', body: { status: false, message: 'No stamp is left' } });
  await button(page, 'Initiate E-Franking').click();
  await expect(page.getByText('No stamp is left')).toBeVisible();
  await page.reload();
  await button(page, 'Initiate E-Franking').click();
  await expect(page.getByText('E-franking completed').last()).toBeVisible();
  await expect(button(page, 'View Agreement')).toBeVisible();
  await button(page, 'Send for E-Signing').click();
  await expect(page.getByText('Agreement Sent for', { exact: true })).toBeVisible();
  await expect(page).toHaveURL('/team-list');
  expect(await sandbox.received('user/enotification/427')).toHaveLength(1);
});

test('an agreement that is stamped after its user has left is not stamped again', async ({ page, sandbox }) => {
  await signIn(page, 'COPS', { users: { dmaFlow: { dmaId: 427, dmaStatus: '43', dmaVerified: true } } });
  await page.goto('/dma-verify-steps');
  await button(page, 'E-franking').click();
  // The user goes back while the request is held, and only then is it let through. Its answer
  // therefore finds the screen already left.
  await page.route('**/efranking/**', async route => {
    await page.goBack();
    await route.continue();
  });
  const stamped = page.waitForResponse('**/efranking/**');
  await button(page, 'Initiate E-Franking').click();
  await stamped;
  await expect(page).toHaveURL('/dma-verify-steps');
  // Opened again, the screen must know that the stamp exists and offer the next step. The single
  // request below proves that it was not ordered anew.
  await button(page, 'E-franking').click();
  await expect(button(page, 'Send for E-Signing')).toBeVisible();
  expect(await sandbox.received('user/efranking/')).toHaveLength(1);
});

test('an agreement whose stamp was never answered is not stamped again', async ({ page, sandbox }) => {
  const dmaStatus = DmaStatus.VERIFICATION1;
  // The partner is taken from the demo data by his status, so that the id and the status given to
  // the app belong together.
  const dmaId = partners().find(({ user_status }) => user_status === dmaStatus)?.id;
  await signIn(page, 'COPS', { users: { dmaFlow: { dmaId, dmaStatus } } });
  await page.goto('/efranking-initiate');
  await sandbox.reply({ path: 'user/efranking/', lose: true });
  await button(page, 'Initiate E-Franking').click();
  await expect(page.getByText(/^It may have been saved/)).toBeVisible();
  // After a lost answer nobody knows whether the stamp was made. The second tap must find out and
  // move on to sending, without a second order: the sandbox has received one.
  await button(page, 'Initiate E-Franking').click();
  await expect(button(page, 'Send for E-Signing')).toBeVisible();
  expect(await sandbox.received('user/efranking/')).toHaveLength(1);
});

import { expect, signIn, test } from '../app';
import { asPhone, largePhoto } from '../phone';

test.beforeEach(async ({ page }) => {
  await signIn(page, 'DMA');
  await page.goto('/kit/loan');
});

test('a form written as data uploads, goes on, and saves a draft that has no format errors', async ({
  page,
  sandbox,
}) => {
  const field = (label: string) => page.getByLabel(label, { exact: true });
  const later = page.getByRole('button', { name: 'Continue Later' });
  const drafts = async () => (await sandbox.received('lead/')).filter(({ body }) => body?.continue_later);

  // A tap on the greyed button tells what is missing.
  await page.getByRole('button', { name: 'Proceed' }).dispatchEvent('click');
  await expect(page.getByText('Office Pincode is Required')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Latest Salary Slip *' })).toBeFocused();

  const documents = [
    ['Latest Salary Slip *', 'slip.pdf'],
    ['Bank Statement', 'march.pdf'],
    ['Bank Statement', 'april.pdf'],
  ] as const;
  for (const [document, name] of documents) {
    await page.getByRole('button', { name: document, exact: true }).click();
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Upload Document' }).click();
    await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from(name) });
    await expect(page.getByText(name)).toBeVisible();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  await field('Office Pincode *').fill('411001');
  await expect(page.getByRole('button', { name: 'Pune' })).toHaveAttribute('aria-pressed', 'true');
  await page.getByLabel('OTP 1').pressSequentially('1234');
  await page.getByRole('button', { name: 'Proceed' }).click();

  await page.clock.install();
  await field('Pan No. *').fill('abc12');
  await later.click();
  await expect(page.getByRole('alert').last()).toHaveText('Please fix above errors');
  await expect(page.getByText("PAN no. should be in alphanumeric format 'ABCDE1234A' only")).toBeVisible();
  expect(await drafts()).toHaveLength(0);

  await field('Pan No. *').fill('abcde1234f');
  await field('Loan Amount *').fill('1250000');
  await expect(field('Loan Amount *')).toHaveValue('12,50,000');
  await expect(field('Monthly EMI')).toHaveCount(0);
  await page.getByLabel('Salaried').check();
  await field('Monthly EMI').fill('20000');
  await expect(page.getByText('EMI should be less than the salary')).toBeVisible();
  await field('Net Monthly Income *').fill('60000');
  await expect(page.getByText('EMI should be less than the salary')).toHaveCount(0);
  await field('Current Address Line 1 *').fill('12 MG Road');
  await field('Current Pincode *').fill('411045');
  await page.getByRole('button', { name: 'Baner' }).click();
  await page.getByLabel('Permanent address is the same').check();
  // The same city, and no choice of another one.
  await expect(page.getByRole('button', { name: 'Baner' }).last()).toBeDisabled();
  await expect(page.getByRole('button', { name: 'Baner' })).toHaveCount(2);
  await expect(field('Permanent Address Line 1 *')).toHaveValue('12 MG Road');
  await expect(field('Permanent Address Line 1 *')).not.toBeEditable();

  // Two people are asked for; what is said of the second moves up when the first goes.
  const mobiles = field('Reference Mobile No. *');
  await page.getByRole('button', { name: '+ Reference' }).click();
  await mobiles.nth(1).fill('98765');
  await later.click();
  await expect(mobiles.nth(1)).toBeFocused();
  await mobiles.nth(2).fill('9876543210');
  await page.getByRole('group', { name: 'Reference 1' }).getByRole('button', { name: 'Delete' }).click();
  await expect(mobiles.nth(0)).toHaveAccessibleDescription('Mobile No. Should Be 10 Digits.');
  await expect(mobiles.nth(1)).toHaveAccessibleDescription('');
  await mobiles.nth(0).fill('9822011223');
  await page.clock.runFor(6000);
  await later.click();
  await page.getByRole('dialog').getByRole('button', { name: 'Continue Later' }).click();
  await expect(page.getByText('Saved for later')).toBeVisible();
  const [draft] = await drafts();
  expect(draft?.body.lender_spf_details).toMatchObject({
    pan_no: 'ABCDE1234F',
    first_name: '',
    loan: '1250000',
    references: [
      { name: '', mobile: '9822011223' },
      { name: '', mobile: '9876543210' },
    ],
  });
});

test('the places of a pin code belong to the code that the field holds', async ({ page, sandbox }) => {
  const pin = page.getByLabel('Office Pincode *');
  const late = { status: true, list: [{ Region: 'Late City', State: 'Late State' }] };
  await sandbox.reply({ path: 'user/partner/check_pincode', body: late, delay: 600 });
  await pin.fill('400001');
  await pin.fill('411045');
  const city = page.getByRole('button', { name: 'Baner' });
  await city.click();
  await page.waitForTimeout(700);
  await expect(page.getByText('Late City')).toHaveCount(0);
  await expect(city).toHaveAttribute('aria-pressed', 'true');
  await pin.fill('41104');
  await expect(city).toHaveCount(0);
});

test('a refused document says why, and one that the network lost is sent again at a tap', async ({ page, sandbox }) => {
  const tile = page.getByRole('button', { name: 'Latest Salary Slip *' });
  const choose = async (name: string, mimeType: string, content = name) => {
    await tile.click();
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Upload Document' }).click();
    await (await chooser).setFiles({ name, mimeType, buffer: Buffer.from(content) });
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };
  await choose('slip.txt', 'text/plain');
  await expect(tile).toHaveAccessibleDescription(/^Uploaded file is invalid/);
  await choose('slip.pdf', 'application/pdf', '');
  await expect(tile).toHaveAccessibleDescription('This file is empty. Please choose another one.');
  await sandbox.reply({ path: 'user/upload', drop: true });
  await choose('slip.pdf', 'application/pdf');
  await expect(tile).toHaveAccessibleDescription(/could not be uploaded/);
  await tile.click();
  await expect(page.getByText('slip.pdf')).toBeVisible();
  await expect(tile).toHaveAccessibleDescription('');
});

test('a photo that is taken of a document is never too large for it', async ({ page, sandbox }) => {
  await asPhone(page, { Camera: { takePhoto: await largePhoto(page) } });
  await page.reload();
  await page.getByRole('button', { name: 'Latest Salary Slip *' }).click();
  await page.getByRole('button', { name: 'Take Photo' }).click();
  await expect.poll(() => sandbox.received('user/upload')).toHaveLength(1);
  const [{ body } = { body: {} }] = await sandbox.received('user/upload');
  expect(body.profile).toMatchObject({ type: 'image/jpeg', filename: expect.stringMatching(/\.jpeg$/) });
  expect(body.profile.size).toBeLessThan(2 ** 20);
});

test('a document that is slow to take the place of another leaves those that came meanwhile', async ({
  page,
  sandbox,
}) => {
  // By keys, which reach the page below the loader.
  const choose = async (tile: string | RegExp, name: string) => {
    await page.getByRole('button', { name: tile }).press('Enter');
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Upload Document' }).press('Enter');
    await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from(name) });
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };
  await choose(/^Bank Statement$/, 'march.pdf');
  await expect(page.getByText('march.pdf')).toBeVisible();
  await sandbox.reply({ path: 'user/upload', body: { status: true, url: 'Document/whole-march.pdf' }, delay: 4000 });
  await choose(/march/, 'whole-march.pdf');
  await choose(/^Bank Statement$/, 'april.pdf');
  await expect(page.getByRole('button', { name: /april/ })).toBeEnabled();
  await expect(page.getByRole('button', { name: /whole-march/ })).toBeEnabled();
  await expect(page.getByText('april.pdf')).toBeVisible();
});

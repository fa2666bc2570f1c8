/*
 * Tests the insurance and real-estate forms of /kit/modules, each in its own region of the page. A
 * form is opened by a signed-in user, filled, saved and then read back from the view that replaces
 * it. Uploads are checked on both sides: by the message or file name on the screen, and by the
 * requests that the sandbox received. Both forms send their documents to the same path and differ
 * in the backend and in the role header.
 */
import type { Locator } from '@playwright/test';
import { expect, type Page, signIn, test } from '../app';
import { asPhone } from '../phone';

async function open(page: Page, title: string) {
  await signIn(page, 'IFA');
  await page.goto('/kit/modules');
  return page.getByRole('region', { name: title });
}

async function upload(form: Locator, size: number, mimeType = 'application/pdf') {
  // The wait starts before the click, since the chooser may open before the click has returned.
  const chooser = form.page().waitForEvent('filechooser');
  await form.getByRole('button', { name: 'Upload Document' }).click();
  // The name has two dots and a suffix in capitals. The extension is what follows the last dot, in
  // small letters: "pdf".
  await (await chooser).setFiles({ name: 'Proof.v2.PDF', mimeType, buffer: Buffer.alloc(size, 'a') });
}

const modules = [
  { title: 'Insurance', backend: 'insurance', role: 'IFA' },
  { title: 'Real estate', backend: 'realestate', role: undefined },
];

for (const { title, backend, role } of modules)
  test(`${title}: a file of up to 2 MB is stored, and stays when its deletion fails`, async ({ page, sandbox }) => {
    const form = await open(page, title);
    const message = page.getByRole('alert');
    const stored = form.getByText('Proof.v2.PDF');
    const remove = form.getByRole('button', { name: 'Delete' });
    const sent = () => sandbox.received('insurance/adddocument');

    await upload(form, 9, 'text/csv');
    await expect(message).toHaveText(/^Invalid file type. Allowed types are: image\/jpeg, .*\.$/);
    // This is one byte more than 2 * 1024 * 1024. Neither this file nor the one of the wrong type
    // may reach the server, while a file of exactly 2097152 bytes passes.
    await upload(form, 2097153);
    await expect(message).toHaveText('File is too large. Maximum allowed size is 2MB.');
    expect(await sent()).toHaveLength(0);
    await upload(form, 2097152);
    await expect(stored).toBeVisible();
    const [first] = await sent();
    expect(first).toMatchObject({ backend, body: { documentId: null, extension: 'pdf', deletedFlag: false } });
    expect(first?.headers).toMatchObject({ userid: '301', authorization: expect.stringMatching(/^bearer /) });
    expect(first?.headers.role).toBe(role);

    // The refusal holds for one request. The file stays on the screen after it, and the second
    // deletion succeeds.
    await sandbox.reply({ backend, path: 'insurance/adddocument', body: { code: 500, message: 'Try later' } });
    await remove.click();
    await expect(message).toHaveText('Try later');
    await expect(stored).toBeVisible();
    await remove.click();
    await expect(stored).toHaveCount(0);
  });

/** An uncompressed picture of 6.7 MB. */
function largePhoto(side = 1500) {
  // The header takes 54 bytes and each pixel three, so a side of 1500 gives 6,750,054 bytes. A
  // bitmap pads its rows to a multiple of four bytes. None is added here, so the side has to be
  // divisible by four.
  const bytes = Buffer.alloc(54 + side * side * 3);
  bytes.write('BM');
  // Each pair is an offset and a value: the file size, the start of the pixels, the length of the
  // second header, width and height. The last one packs two 16-bit numbers, one plane below and 24
  // bits per pixel above.
  for (const [place, value] of [
    [2, bytes.length],
    [10, 54],
    [14, 40],
    [18, side],
    [22, side],
    [26, 1 + (24 << 16)],
  ] as const)
    bytes.writeUInt32LE(value, place);
  return bytes;
}

test('a photo that a phone takes is made to fit', async ({ page, sandbox }) => {
  // The camera answers with a picture that is really a bitmap and far over the limit of 2 MB. It
  // can be stored only once the page has turned it into a smaller JPEG, which the start of the
  // sent content shows.
  await asPhone(page, { Camera: { takePhoto: { webPath: '/photo.bmp', metadata: { format: 'jpeg' } } } });
  await page.route('/photo.bmp', route => route.fulfill({ body: largePhoto(), contentType: 'image/bmp' }));
  const form = await open(page, 'Insurance');
  await form.getByRole('button', { name: 'Take Photo' }).click();
  await expect(form.getByText(/^photo_\d+\.jpg$/)).toBeVisible();
  const [sent] = await sandbox.received('insurance/adddocument');
  expect(sent?.body.content).toMatch(/^data:image\/jpeg;base64,/);
});

test('an insurance record is checked, read and opened again with its document', async ({ page, sandbox }) => {
  const form = await open(page, 'Insurance');
  const button = (name: string) => form.getByRole('button', { name, exact: true });
  // The label and its value share a parent, so the step up gives the whole line, and the patterns
  // below look at its end.
  const line = (label: string) => form.getByText(label, { exact: true }).locator('..');

  await button('Update').click();
  for (const message of ['PAN No. is Required.', 'First Name is Required.', 'Pan is required'])
    await expect(form.getByText(message)).toBeVisible();

  await upload(form, 9);
  await form.getByLabel('PAN *').fill('abcde1234f');
  await form.getByLabel('First Name *').fill('Asha');
  // "No" drops the conditions that the record came with, so going back to "Yes" starts with none
  // chosen. The details typed in between survive the change.
  await button('No').click();
  await form.getByLabel('Existing Health Condition Details').fill('Thyroid');
  await button('Yes').click();
  // The record has diabetes; chosen anew, it has not.
  await expect(button('Diabetes')).toHaveAttribute('aria-pressed', 'false');
  await button('Blood Pressure').click();
  await button('Update').click();
  await expect(line('Existing Health Issues')).toHaveText(/Blood Pressure$/);
  await expect(line('Existing Health Condition Details')).toHaveText(/Thyroid$/);
  await expect(line('Date of Birth')).toHaveText(/05\/03\/1988$/);

  await button('Edit').click();
  await button('Delete').click();
  await expect(button('Upload Document')).toBeVisible();
  // The first request was the upload. The deletion names the stored document by its id and sends
  // no content.
  const [, deletion] = await sandbox.received('insurance/adddocument');
  expect(deletion?.body).toMatchObject({ documentId: 4001, documentTypeId: 2, content: null, deletedFlag: true });
});

test('a real-estate record: one choice decides what the next one offers', async ({ page }) => {
  const form = await open(page, 'Real estate');
  const button = (name: string) => form.getByRole('button', { name });
  const sheet = page.getByRole('dialog');
  const pick = async (field: string, choice: string) => {
    await button(field).click();
    await sheet.getByRole('button', { name: choice }).click();
    // A sheet that is still closing would cover the form, so the next choice waits until it is
    // gone.
    await expect(sheet).toHaveCount(0);
  };

  await pick('Property City *', 'Pune');
  await pick('Property Name', 'Sahyadri Heights');
  // Another city drops the property chosen for the first one. The form must then ask for it again
  // instead of saving a property from Pune under Mumbai.
  await pick('Property City *', 'Mumbai');
  await expect(button('Sahyadri Heights')).toHaveCount(0);
  await button('Update').click();
  await expect(form.getByText('Property Name is required')).toBeVisible();
  await pick('Property Name', 'Palm Residency');
  await button('Bank Transfer').click();
  await form.getByLabel('Salary Account Bank Name').click();
  await sheet.getByRole('searchbox').fill('konkan');
  await sheet.getByRole('button', { name: 'Konkan Gramin Bank' }).click();
  // The country code, the space and the hyphen go, which leaves 9876543210 in the saved record.
  await form.getByLabel('Customer Mobile Number *').fill('+91 98765-43210');
  await form.getByLabel('Date').fill('2027-03-05T14:30');
  // The pin code chooses the state without a tap.
  await form.getByLabel('Pin Code').fill('411001');
  await expect(button('Maharashtra')).toHaveAttribute('aria-pressed', 'true');
  await button('Update').click();
  for (const text of [
    '05/03/2027 02:30 PM',
    'Pune',
    'Maharashtra',
    'Mumbai',
    'Palm Residency - Konkan Homes',
    'Buy',
    'Konkan Gramin Bank',
    '9876543210',
  ])
    await expect(form.getByText(text, { exact: true })).toBeVisible();
});

/*
 * Fills in lenders' application forms and checks how their fields, rows and documents react to
 * each other and to slow or failing replies. `openReference` opens a page of typed fields, and
 * `openIncome` one whose questions depend on earlier answers and which takes documents. Several
 * tests delay or drop a reply on purpose, then check that late or lost data doesn't disturb what
 * the user has entered since.
 */
import { button, choice, drawn, expect, field, type Page, test } from '../app';
import { application, choose, fill, later, open } from '../lenders/form';
import { asPhone, largePhoto } from '../phone';

const save = 'lead/save_lender_specific_details';
const upload = 'lead/upload_lender_document';

/** A page of fields that are typed into: somebody who knows the customer. */
const openReference = (page: Page) =>
  open(page, application(580, 'Tata Capital'), 'step4', 1, { lead_spf_detail_id: 31001 });

/** A page whose fields follow from one another, with documents: what the customer earns. */
async function openIncome(page: Page) {
  await open(page, application(1301, 'DMI Housing'), 'step1', 4, { lender_spf_details: { validAppFormCount: 3 } });
  await button(page, '3').click();
  // Monthly income is asked for under this segment; with Assessed Income its field disappears, as
  // a test below shows.
  await fill(page, { 'Is Income Earner?': true, 'Profile Segment Type *': 'Bank Salary' });
}

/**
 * The name doubles as the content, so a file isn't empty unless a test passes an empty string.
 */
const pdf = (name: string, content = name) => ({ name, mimeType: 'application/pdf', buffer: Buffer.from(content) });

test('a form tells what is missing, and saves a draft that has no format errors', async ({ page, sandbox }) => {
  const mobile = field(page, 'Reference 1 Mobile Number *');
  await openReference(page);
  // A tap on the greyed button.
  await button(page, 'Proceed').dispatchEvent('click');
  await expect(page.getByText('Reference Address is required')).toBeVisible();
  // The focus goes to the first gap, not to the address whose message was just checked.
  await expect(field(page, 'Reference 1 First Name (as per Aadhaar) *')).toBeFocused();

  await page.clock.install();
  // Five digits are a format error, which stops even a draft, whereas fields left empty don't.
  await mobile.fill('98220');
  await button(page, 'Continue Later').click();
  await expect(page.getByRole('alert').last()).toHaveText('Please fix above errors');
  await expect(mobile).toBeFocused();
  expect(await sandbox.received(save)).toHaveLength(0);
  await mobile.fill('9822011223');
  // Takes the clock past the five seconds for which a tapped button stays locked.
  await page.clock.runFor(6000);
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  const [draft] = await sandbox.received(save);
  // The required first name is saved as an empty string: a draft may have gaps.
  expect(draft?.body.lender_spf_details).toMatchObject({
    ReferenceMobileNumber1: '9822011223',
    ReferenceFirstName1: '',
  });
});

test('the places of a pin code belong to the code that the field holds', async ({ page, sandbox }) => {
  await openReference(page);
  const pin = field(page, 'Reference 1 Pincode *');
  await pin.fill('411001');
  await expect(button(page, 'Pune')).toHaveAttribute('aria-pressed', 'true');

  const late = { status: true, list: [{ Region: 'Late City', State: 'Late State' }] };
  await sandbox.reply({ path: 'user/partner/check_pincode', body: late, delay: 600 });
  // Set up before the typing, so that the delayed reply can't slip by unnoticed.
  const arrived = page.waitForResponse(async response => (await response.text()).includes('Late City'));
  await pin.fill('400001');
  // Replaces 400001 while its reply is still 600 ms away, so that reply belongs to a code the
  // field no longer holds.
  await pin.fill('411045');
  const city = button(page, 'Baner');
  await city.click();
  await arrived;
  // Gives the page time to draw the late reply; without it, the check for its absence could pass
  // too early.
  await drawn(page);
  await expect(page.getByText('Late City')).toHaveCount(0);
  await expect(city).toHaveAttribute('aria-pressed', 'true');
  // With five digits the code is incomplete, and the places of the former one must go.
  await pin.fill('41104');
  await expect(city).toHaveCount(0);
});

test('an answer brings the next questions, and is measured by the others', async ({ page }) => {
  await openIncome(page);
  const gross = field(page, 'Monthly Gross Income *');
  const tooMuch = page.getByText('Monthly Deduction Amount should be less than Monthly Gross Income');
  await gross.fill('20000');
  await expect(gross).toHaveValue('20,000');
  await expect(button(page, 'Form 16 *')).toHaveCount(0);
  // 30,000 is more than the gross income of 20,000. Raising the gross to 60,000 below clears the
  // message, although this field isn't touched again.
  await fill(page, { 'Monthly Deduction Amount *': '30000' });
  await expect(tooMuch).toBeVisible();
  await gross.fill('60000');
  await expect(tooMuch).toHaveCount(0);
  // The higher income also asks for a document that wasn't wanted at 20,000.
  await expect(button(page, 'Form 16 *')).toBeVisible();
  await choice(page, 'Profile Segment Type *').selectOption('Assessed Income');
  await expect(gross).toHaveCount(0);
});

test('what is wrong with a row stays with it when the one before is taken away', async ({ page }) => {
  await open(page, application(578, 'LendingKart Finance Ltd.'), 'step1', 2);
  const types = choice(page, 'Document Type *');
  await button(page, '+ Document').click();
  await types.first().selectOption('GST Certificate');
  await button(page, 'Proceed').dispatchEvent('click');
  await expect(types.first()).toHaveAccessibleDescription('');
  await expect(types.last()).toHaveAccessibleDescription(/required/i);
  // Removes the row that was in order. If errors were kept by position, the remaining row would
  // take over its empty description.
  await page.getByRole('group', { name: 'Document 1' }).getByRole('button', { name: 'Delete' }).click();
  await expect(types).toHaveCount(1);
  await expect(types).toHaveAccessibleDescription(/required/i);
});

test('a refused document says why, and one that the network lost is sent again at a tap', async ({ page, sandbox }) => {
  await openIncome(page);
  const tile = button(page, 'Latest Salary Slip *');
  const put = async (file: ReturnType<typeof pdf>) => {
    await choose(tile, file);
    // Waits for the dialog to close, so that the tile's description is read after the file was
    // handled.
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };
  await put({ ...pdf('slip.txt'), mimeType: 'text/plain' });
  await expect(tile).toHaveAccessibleDescription(/Only JPG\/JPEG, PNG and PDF/);
  await put(pdf('slip.pdf', ''));
  await expect(tile).toHaveAccessibleDescription(/This file is empty. Please choose another one./);
  await sandbox.reply({ path: upload, drop: true });
  await put(pdf('slip.pdf'));
  await expect(tile).toHaveAccessibleDescription(/could not be uploaded/);
  // No file is chosen this time: the tile still holds the one that was lost and sends it again.
  await tile.click();
  await expect(page.getByText('slip.pdf')).toBeVisible();
});

test('a photo that is taken of a document is never too large for it', async ({ page, sandbox }) => {
  await asPhone(page, { Camera: { takePhoto: await largePhoto(page) } });
  await openIncome(page);
  await button(page, 'Latest Salary Slip *').click();
  await button(page, 'Take Photo').click();
  await expect.poll(() => sandbox.received(upload)).toHaveLength(1);
  const [{ body } = { body: {} }] = await sandbox.received(upload);
  expect(body.file).toMatchObject({ type: 'image/jpeg', filename: expect.stringMatching(/\.jpeg$/) });
  // The limit is 1,048,576 bytes, so the large photo has to be made smaller before it is sent.
  expect(body.file.size).toBeLessThan(2 ** 20);
});

test('a document that is slow to take the place of another leaves those that came meanwhile', async ({
  page,
  sandbox,
}) => {
  await openIncome(page);
  // By keys, which reach the page below the loader.
  const put = async (tile: string | RegExp, name: string) => {
    await page.getByRole('button', { name: tile }).press('Enter');
    // Listened for before the key press that opens the chooser, or the event could be missed.
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Upload Document').press('Enter');
    await (await chooser).setFiles(pdf(name));
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };
  // Anchored at both ends, so it finds the tile that is still free and not one whose name also
  // holds a file.
  const statement = /^6 Months Bank Statement \*$/;
  await put(statement, 'march.pdf');
  await expect(page.getByText('march.pdf')).toBeVisible();
  // The four seconds leave room for april.pdf to be added while whole-march.pdf is still on its
  // way.
  await sandbox.reply({ path: upload, body: { status: true, key: 'Lender/whole-march.pdf' }, delay: 4000 });
  await put(/march/, 'whole-march.pdf');
  await put(statement, 'april.pdf');
  await expect(page.getByRole('button', { name: /april/ })).toBeEnabled();
  await expect(page.getByRole('button', { name: /whole-march/ })).toBeEnabled();
  // Checked once the slow upload is done: had it written back the list as it was at its start,
  // april.pdf would be gone.
  await expect(page.getByText('april.pdf')).toBeVisible();
});

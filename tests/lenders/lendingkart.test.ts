/*
 * Drives the LendingKart form in a browser against a sandbox whose replies the tests arrange, and
 * checks both what the screen shows and what was posted. The first test carries one application
 * through typed fields, refused uploads, a draft and a refused save to the handover, so its last
 * comparison depends on values typed at the start. The second slows uploads down and deletes rows
 * while a file is still on its way. A reply has to be arranged before the click that asks for it.
 */
import { button, expect, field, signIn, test } from '../app';
import { application, choose, fill, later, open, stored, upload } from './form';

const save = 'lead/save_lender_specific_details';

test('LendingKart: documents with types and passwords, one refused, left and resumed', async ({ page, sandbox }) => {
  const leadFlowData = {
    leadId: 4968,
    leadStatus: '70',
    selectedProductData: { product_category_id: 2 },
  } as const;
  await signIn(page, '9876500008', { lead: { leadFlowData } });
  // Loads the page afresh and goes in through the list of lenders, so whatever the form shows
  // afterwards cannot have come from the memory of the page before.
  const openAgain = async () => {
    await page.goto('/lender-specific-info');
    await button(page, 'LendingKart Finance Ltd.').click();
  };
  await openAgain();
  await fill(page, { 'Business Revenue *': '2500000', 'Business Run By *': 'Self', 'RM Manager *': 'Amol Deshpande' });
  await expect(page.getByText(/^Reference Code:LK/)).toBeVisible();
  await button(page, 'Product Category *').click();
  await page.getByRole('searchbox').fill('gro');
  // A name given as a string matches part of a label, so this finds the entry that is posted in
  // full as 'Grocery/ Kirana store / Departmental Store'.
  await page.getByRole('dialog').getByRole('button', { name: 'Grocery/ Kirana store' }).click();

  // The space before the password is part of it: the posted document_password is compared with '
  // Secret 1', so trimming would fail the test.
  await fill(page, { 'Document Type *': 'GST Certificate', 'Document Password': ' Secret 1' });
  await expect(field(page, 'Document Password')).toHaveAttribute('type', 'password');
  const gif = { name: 'a.gif', mimeType: 'image/gif', buffer: Buffer.from('GIF') };
  await choose(button(page, 'Select File'), gif);
  await expect(page.getByText('Only JPG/JPEG, PNG and PDF files are allowed.')).toBeVisible();
  await upload(page, ['Select File']);
  await expect(page.getByText('paper.pdf')).toBeVisible();

  // A file that is to take its place is refused: the first one stays.
  await sandbox.reply({ path: 'lead/upload_lender_document', body: { status: false, message: 'The file is locked' } });
  await choose(page.getByRole('button', { name: 'paper.pdf' }), {
    name: 'other.pdf',
    mimeType: 'application/pdf',
    buffer: Buffer.from('%PDF'),
  });
  // The selector takes the error that directly follows the tile, so the message has to stand
  // beside the document it concerns.
  await expect(page.locator('.upload-tile + .field-error')).toHaveText('The file is locked');
  await expect(page.getByText('paper.pdf')).toBeVisible();

  // An added row without a document blocks Proceed but not the saving of a draft. The row comes
  // back with the draft, which is why the last Delete below takes away the empty one and leaves
  // paper.pdf.
  await button(page, '+ Document').click();
  await expect(button(page, 'Proceed')).toBeDisabled();
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  await openAgain();
  await expect(page.getByText('paper.pdf')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Product Category *' })).toContainText('Grocery');
  await button(page, 'Delete').last().click();

  // This reply is used up by the next Proceed. The second Proceed finds nothing arranged and gets
  // through to the dialog with LEN31001.
  await sandbox.reply({ path: save, body: { status: false, code: 'FAILED', message: 'Business is too young' } });
  await button(page, 'Proceed').click();
  await expect(page.getByRole('heading', { name: 'Business is too young. Please try again later!' })).toBeFocused();
  await openAgain();
  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText('LEN31001');
  const sent = (await sandbox.received(save)).at(-1)?.body;
  expect(sent).toMatchObject({ lender_name: 'lendingkart', step: 'step1', isNewLead: true });
  // An exact comparison: an additional key with a value would fail it. The answer that was not
  // given, nature_of_business, is expected as an empty string.
  expect(sent.lender_spf_details).toEqual({
    business_revenue: '2500000',
    businessRunBy: 'Self',
    productCategory: 'Grocery/ Kirana store / Departmental Store',
    nature_of_business: '',
    rm_manager: 'Amol Deshpande',
    referenceCode: expect.stringMatching(/^LK/),
    cibilConsentForLK: true,
    documents: [
      {
        document_type: 'GSTCertification-RegProof',
        document_password: ' Secret 1',
        file: expect.stringMatching(/^Lender\/\d+\/paper.pdf$/),
      },
    ],
  });
});

test('LendingKart: a file that arrives late goes into its own row, or nowhere', async ({ page, sandbox }) => {
  await open(page, application(578, 'LendingKart Finance Ltd.'), 'step1', 2);
  await button(page, '+ Document').click();
  await button(page, '+ Document').click();
  const rows = page.getByRole('group', { name: /^Document \d/ });
  await expect(rows).toHaveCount(3);
  const picture = (name: string) => ({ name, mimeType: 'image/png', buffer: Buffer.from('PNG') });
  await sandbox.reply({
    path: 'lead/upload_lender_document',
    body: { status: true, key: 'late/third.png' },
    delay: 2500,
  });
  await choose(button(page, 'Select File').last(), picture('third.png'));
  // With the first of three rows gone, the row that waits for third.png moves from index 2 to
  // index 1. A reply filed by the old index would miss it.
  await rows.first().getByRole('button', { name: 'Delete' }).click();
  await expect(rows.last().getByText('third.png')).toBeVisible();
  await expect(rows.last().getByRole('img', { name: 'third.png' })).toBeVisible();
  await expect(rows).toHaveCount(2);

  await sandbox.reply({
    path: 'lead/upload_lender_document',
    body: { status: true, key: 'late/first.png' },
    delay: 1500,
  });
  await choose(rows.first().getByRole('button', { name: 'Select File' }), picture('first.png'));
  // The wait begins before the row is deleted and is awaited after it, so the count below is taken
  // once the late file has been answered and has had its chance to bring the row back.
  const late = stored(page);
  await rows.first().getByRole('button', { name: 'Delete' }).click();
  await late;
  await expect(rows).toHaveCount(1);
  await expect(rows.getByText('third.png').first()).toBeVisible();
});

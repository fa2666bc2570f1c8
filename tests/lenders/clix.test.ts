/*
 * Walks the Clix Capital form in a browser while a sandbox answers for the server, records what it
 * receives and can be told to reply otherwise. The first test follows one application from leaving
 * the form to its acceptance, and compares the last save in full. The second covers an incomplete
 * list of documents and a file whose kind changes while it is being sent.
 */
import { button, choice, expect, field, test } from '../app';
import { application, choose, fill, later, open, upload } from './form';

test('Clix gets its papers: left, resumed, refused and handed over', async ({ page, sandbox }) => {
  const saves = () => sandbox.received('lead/save_lender_specific_details');
  await open(page, application(2009, 'Clix Capital'), 'step1', 4);
  // The digit doesn't last: the name comes back below as 'Sunita Kadam', with a single space, and
  // is sent that way.
  await fill(page, { "Enter Full Mother's Name": 'Sunita 2 Kadam', 'Select Marital Status': 'Married' });
  const proof = button(page, 'Upload ADDRESS PROOF');
  // What is missing is told, and opens nothing: a file belongs to a kind of document.
  // A screen that has only just come up takes no taps.
  await button(page, 'Proceed').hover();
  // Hover has waited until the button is still and can be reached; force then skips the check for
  // an enabled button, which would hold a plain click back.
  await button(page, 'Proceed').click({ force: true });
  await expect(page.getByText('Document Type is required')).toBeVisible();
  await expect(proof).toBeDisabled();
  await choice(page, 'Document Type *').selectOption('Passport');
  await upload(page, ['Upload ADDRESS PROOF', 'Upload BANK STATEMENT']);
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  // The form is only left: nothing tells of an application that isn't there.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect((await saves())[0]?.body).toMatchObject({ isNewLead: true, continue_later: true, step: 'step1' });

  await page.goto('/lead-lender-specific-form-steps');
  await expect(field(page, "Enter Full Mother's Name")).toHaveValue('Sunita Kadam');
  await expect(choice(page, 'Document Type *')).toHaveValue('Passport');
  await expect(page.locator('.upload-tile.held')).toHaveCount(2);
  // Another kind of document drops the file held for the old one, so two held tiles become one:
  // the bank statement stays.
  await choice(page, 'Document Type *').selectOption('Aadhaar');
  await expect(page.locator('.upload-tile.held')).toHaveCount(1);
  await fill(page, { "Enter Full Father's Name": 'Mohan Kadam', 'Select Loan Purpose': 'Education' });
  // The helper upload would hang here, as it waits for one more held tile and a refused file adds
  // none.
  await choose(proof, { name: 'card.png', mimeType: 'image/png', buffer: Buffer.from('png') });
  await expect(page.getByText('Uploaded file is invalid. Only PDF allowed')).toBeVisible();
  await upload(page, ['Upload ADDRESS PROOF', 'Upload UDYAM REGISTRATION']);
  await expect(button(page, 'Proceed')).toBeDisabled();
  await upload(page, ['Upload PAN CARD']);

  // The beginning of a path is enough to match it, and the reply serves one request, so the second
  // Proceed gets through.
  await sandbox.reply({ path: 'lead/save_lender', body: { status: false, message: 'Not served' } });
  await page.clock.install();
  await button(page, 'Proceed').click();
  await expect(page.getByText('Not served')).toBeVisible();
  await page.clock.runFor(6000);
  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText(/CLI31001.*two days/s);

  const body = (await saves()).at(-1)?.body;
  // The tag is the tile's name and doc_name the chosen kind. They differ for the address proof,
  // where 'Aadhaar' goes under 'ADDRESS PROOF'; for 'PAN CARD' one name serves as both.
  const paper = (doc_name: string, documentId: number, doc_tag = doc_name) => ({
    doc_name,
    documentId,
    doc_tag,
    file_name: 'paper.pdf',
    file: expect.stringMatching(/^Lender.*paper\.pdf$/),
  });
  expect(body).toEqual({
    lead_id: 4992,
    lender_id: 2009,
    lead_application_id: 8921,
    lender_name: 'clix_lap',
    step: 'step1',
    product_category_id: 4,
    isNewLead: true,
    continue_later: false,
    lender_spf_details: {
      mother_name: 'Sunita Kadam',
      father_name: 'Mohan Kadam',
      marital_status: 'Married',
      loan_purpose: 'Education',
      clix_document_upload: [
        paper('Aadhaar', 41, 'ADDRESS PROOF'),
        paper('BANK STATEMENT', 50),
        paper('UDYAM REGISTRATION', 51),
        paper('PAN CARD', 52),
      ],
    },
  });
});

test('Clix asks for all it needs, and takes no file for another kind of document', async ({ page, sandbox }) => {
  const half = [{ key: 'PAN_636', type: 'Single', Child_Doc_Desc: 'PAN CARD' }];
  await sandbox.reply({ path: 'lead/get_lenders_user_info', body: { status: true, data: half } });
  await open(page, application(2009, 'Clix Capital'), 'step1', 4);
  await button(page, 'Try again').click();

  const kind = choice(page, 'Document Type *');
  const proof = button(page, 'Upload ADDRESS PROOF');
  await kind.selectOption('Passport');
  // The delay keeps the first file under way while the kind changes, so its reply comes for a
  // document that is no longer asked for.
  await sandbox.reply({ path: 'lead/upload_lender_document', delay: 1500 });
  await choose(proof);
  await expect(page.locator('.upload-tile.sending')).toBeVisible();
  await kind.selectOption('Aadhaar');
  await expect(page.getByText('This is another document now. Please upload its file.')).toBeVisible();
  await upload(page, ['Upload ADDRESS PROOF']);
});

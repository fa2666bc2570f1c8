/*
 * Takes the lender's business loan through its steps, once to the end and once for each request
 * that can be refused. The requests build on one another, from the prospect to the loan
 * application, the document and the final one, so a test must pass the earlier steps before it can
 * see a later one fail. Both tests fill in the same applicant, and both check that answers outlive
 * an interruption.
 */
import { button, choice, expect, field, type Page, test, unlock } from '../app';
import { application, fill, later, open, upload } from './form';

const lender = application(656, 'Bajaj Finance Growth');
const applicant = {
  'Please Select Product *': 'PSBL',
  'Please Select Customer Type *': 'Individual',
  'Please Select Constitution *': 'Partnership',
  'Please Select Applicant Type *': 'Primary',
  'Please Select Applicant Employment Type *': 'Salaried',
};
const failed = 'Something went wrong! Please try again later.';
/**
 * Matched by its beginning, because the button also shows the manager's name once one is chosen.
 */
const manager = (page: Page) => page.getByRole('button', { name: /^RM Manager/ });

test('Bajaj gets a business loan in three steps, with nothing sent by leaving them', async ({ page, sandbox }) => {
  // These replies tell by nothing but what they bring that they worked.
  await sandbox.reply({ path: 'lead/bajaj/constitutions', body: { data: [{ value: 'Partnership' }] } });
  // What the lender's earlier steps brought is in no saved record: the form begins anew.
  await open(page, lender, 'step3', 2);
  await fill(page, { ...applicant, 'Co Applicant *': 'Yes' });
  await expect(button(page, 'Proceed')).toBeDisabled();
  await page.getByRole('radio', { name: 'Ms.' }).check();
  await fill(page, { 'Co-Applicant First Name *': 'Anna-Maria', 'Co-Applicant Pincode *': '012345' });
  // The messages come when a field is left, so the focus moves on first. The pin code does have
  // six digits, but one that begins with 0 is refused as well.
  await field(page, 'Co-Applicant Last Name *').focus();
  await expect(page.getByText('Please Enter Valid Input')).toBeVisible();
  await expect(page.getByText('Pincode should be 6 Digits')).toBeVisible();
  await fill(page, {
    'Co-Applicant First Name *': 'Asha',
    'Co-Applicant Last Name *': 'Kadam',
    'Co-Applicant PAN No *': 'ABCDE1234F',
    'Please Select Co-Applicant Gender *': 'Female',
    'Co-Applicant Date of Birth *': '1990-02-03',
    'Co-Applicant Mobile Number *': '9822155846',
    'Co Applicant Address 1*': '14, Lake Road',
    'Co Applicant Address 2*': 'Baner',
    'Co Applicant Address 3*': 'Pune',
    'Co-Applicant Pincode *': '411001',
    'Co-Applicant Employment Type *': 'Salaried',
  });
  await button(page, 'Proceed').click();
  await manager(page).click();
  await page.getByRole('dialog').getByText('Shweta Nair').click();
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  // The manager was chosen but the step was left for later, so the loan application must not have
  // been made. Only the prospect of the step before was sent.
  expect(await sandbox.received('lead/bajaj/create_loan_application')).toEqual([]);
  const [prospect] = await sandbox.received('lead/bajaj/create_prospect');
  // The date is turned round for the lender: 1990-02-03 in the field goes out as 03/02/1990, day
  // first.
  expect(prospect?.body).toMatchObject({
    token: 'lender-token',
    lead_spf_detail_id: 31001,
    isCoApplicant: 'Yes',
    salutation: 'Ms.',
    co_applicants_dob: '03/02/1990',
    co_applicants_emp_type: 'Salaried',
    Constitution: 'Partnership',
  });

  await page.goto('/lead-lender-specific-form-steps');
  await expect(manager(page)).toContainText('Shweta Nair');
  // A lost reply is no refusal: the step stays.
  await page.clock.install();
  await sandbox.reply({ path: 'lead/bajaj/create_loan_application', drop: true });
  await button(page, 'Proceed').click();
  await expect(page.getByText(/^No connection/)).toBeVisible();
  await unlock(page);
  await button(page, 'Proceed').click();
  await fill(page, { 'Document Type *': 'Id Proof' });
  await upload(page, ['Select File']);
  // The lender wants the file itself, and that is gone with the page.
  await page.reload();
  await expect(page.getByText('Please choose this document again')).toBeVisible();
  // The entry of the lost file is still listed and has to go before the file can be chosen again.
  await button(page, 'Delete').click();
  await upload(page, ['Select File']);
  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText('Application No: BAJ-LAN-LA77');
  const [loan] = await sandbox.received('lead/bajaj/create_loan_application');
  expect(loan?.body).toMatchObject({ OfferId: 'O77-1', userId: 'E4411', OwnerId: 'OW-E4411', rmName: 'Shweta Nair' });
  // The document was chosen twice, but a file goes to the lender only with Proceed, so there is
  // one upload.
  expect(await sandbox.received('lead/bajaj/upload_document')).toHaveLength(1);
});

/**
 * In the order in which the form sends them. The position of the refused request tells the test
 * how far it has to go.
 */
const steps = ['create_prospect', 'create_loan_application', 'upload_document', 'finalize_application'];

for (const [at, refused] of steps.entries())
  test(`Bajaj refuses at ${refused}, and the answers are there for another try`, async ({ page, sandbox }) => {
    const data = [{ ...lender, app_off_status: 'online', lender_form_page_status_flag: 4, product_category_id: 2 }];
    await sandbox.reply({ method: 'GET', path: 'lead/product/getLeadAppData', body: { status: true, data }, times: 0 });
    // The status says true, yet empty data counts as a refusal, since the form goes by what a
    // reply brings.
    await sandbox.reply({ path: `lead/bajaj/${refused}`, body: { status: true, data: {} } });
    await open(page, lender, 'step1', 2);
    await fill(page, applicant);
    await button(page, 'Proceed').click();
    if (at > 0) {
      await manager(page).click();
      await page.getByRole('dialog').getByText('Shweta Nair').click();
      await button(page, 'Proceed').click();
    }
    // Positions 2 and 3 share this part: the last request follows the upload by itself, with no
    // further click.
    if (at > 1) {
      await fill(page, { 'Document Type *': 'Id Proof' });
      await upload(page, ['Select File']);
      await button(page, 'Proceed').click();
    }
    await expect(page.getByRole('heading', { name: failed })).toBeFocused();
    const [sent] = await sandbox.received('lead/bajaj/create_prospect');
    expect(sent?.body).toMatchObject({ isCoApplicant: 'No', co_applicants_first_name: '' });
    // Without a co-applicant the name goes out as an empty string, but the date of birth is left
    // out altogether.
    expect(sent?.body).not.toHaveProperty('co_applicants_dob');

    await button(page, 'Done').click();
    // The form is opened again from the list of applications, which is why the reply above has to
    // list this lender.
    await button(page, lender.lender_name).click();
    await expect(choice(page, 'Please Select Product *')).toHaveValue('PSBL');
    // For a business loan no server has anything of the form.
    expect(await sandbox.received('lead/get_lender_specific_details')).toEqual([]);
  });

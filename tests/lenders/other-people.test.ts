/*
 * Checks that answers, files and offers stay with the person or the offer they belong to when
 * people are removed, replies come late or a form is opened again. The INDIFI tests share three
 * co-applicants, Meena, Wrong and Kiran, of whom the middle one is taken away, so that Kiran moves
 * from Co-Form 3 to Co-Form 2. The DMI tests look at a co-applicant who is added at the last
 * moment and at an offer that is replaced. Stored details are handed in at the start, changes are
 * made on the screen, and the result is read from the fields or from the last posted body.
 */
import { button, choice, expect, field, hold, type Page, signIn, test } from '../app';
import { application, choose, fill, later, open, stored } from './form';

const save = 'lead/save_lender_specific_details';
const file = 'stored/paper.pdf';

/**
 * A residence proof of type 'aadhaar' is complete without a file of its own: people with this
 * empty entry are handed over further down.
 */
const papers = {
  cust_pan: [{ file, document_type: 'pan' }],
  cust_aadhar_front: [{ file, document_type: 'aadhaar' }],
  cust_aadhar_back: [{ file, document_type: 'aadhaar' }],
  cust_curr_resi_proof: [{ file: '', document_type: 'aadhaar' }],
};

/**
 * The three people differ in their first name alone, so a changed last name shows whose answers
 * have moved. The function goes straight to map, which also passes an index and the array; a
 * second parameter added here would receive the index.
 */
const coApplicant = (first_name: string) => ({
  ...papers,
  first_name,
  last_name: 'Joshi',
  phone_no: '9822155846',
  email: 'joshi@firm.example',
  gender: 'Female',
  pan_no: 'ABCPJ1234K',
  dob: '1985-04-12',
  primary_address_line_1: '14, Lake Road',
  primary_address_line_2: 'Baner',
  primary_pincode: '411001',
});

/** With INDIFI, at the second of three co-applicants. */
const openSecond = (page: Page) =>
  open(page, application(576, 'INDIFI'), 'step1', 2, {
    place: { person: 1, page: 0 },
    lender_spf_details: {
      ...papers,
      business_type: 'Sole Proprietorship',
      gst_no: '27ABCDE1234F1Z5',
      is_co_applicant: true,
      gst_doc: [{ file, document_type: 'gst_reg_certificate' }],
      co_applicant: ['Meena', 'Wrong', 'Kiran'].map(coApplicant),
    },
  });

test('a file that arrives once its owner is taken away shows under nobody else’s name', async ({ page, sandbox }) => {
  // The first reply uncovers the screen, though the file is still on its way.
  const list = { method: 'GET', path: 'lead/lender_master/INDIFIBL_RESIDENCE_PROOF', body: { status: true, data: [] } };
  // The gap between 5000 here and 9000 for the upload is the time in which the owner of the file
  // is deleted. Bring the two closer together and the file may arrive before its owner is gone,
  // which would test nothing.
  await sandbox.reply({ ...list, delay: 5000 });
  await sandbox.reply({
    path: 'lead/upload_lender_document',
    body: { status: true, key: 'late/wrong.pdf' },
    delay: 9000,
  });
  await openSecond(page);
  // This goes to Wrong. Kiran takes over his place later, and must still have 'Joshi' there.
  await fill(page, { 'Last Name *': 'Typed' });
  const late = stored(page);
  await choose(page.locator('.upload-tile.held').first());
  await button(page, 'Delete').last().click();
  // Those who remain are numbered anew, so the loss of the highest number shows that the deletion
  // is done.
  await expect(button(page, 'Co-Form 3')).toHaveCount(0);
  await late;
  // Co-Form 2 is the place the upload started from, and Kiran now stands in it. A file kept by
  // position would appear here as wrong.pdf.
  await button(page, 'Co-Form 2').click();
  await expect(field(page, 'First Name *')).toHaveValue('Kiran');
  await expect(field(page, 'Last Name *')).toHaveValue('Joshi');
  await expect(page.getByText('wrong.pdf')).toHaveCount(0);
});

test('who is taken away in the middle takes nothing with him that others have typed', async ({ page, sandbox }) => {
  await openSecond(page);
  await button(page, 'Co-Form 3').click();
  await fill(page, { 'Last Name *': 'Typed' });
  // The first attempt gets no reply at all. The form has to stay open with its three people and
  // the typed name, because the deletion follows on that same form.
  await sandbox.reply({ path: save, drop: true });
  await button(page, 'Proceed').click();
  await expect(page.getByText('No connection.')).toBeVisible();
  await button(page, 'Co-Form 2').click();
  await button(page, 'Delete').last().click();
  await expect(button(page, 'Co-Form 3')).toHaveCount(0);
  await button(page, 'Co-Form 2').click();
  await expect(field(page, 'Last Name *')).toHaveValue('Typed');
  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText('Application No');
  const sent = (await sandbox.received(save)).at(-1)?.body.lender_spf_details.co_applicant;
  // The list is compared as a whole, so it must hold these two and in this order. Kiran keeps
  // 'Typed' although he moved up one place.
  expect(sent).toEqual([
    expect.objectContaining({ first_name: 'Meena' }),
    expect.objectContaining({ first_name: 'Kiran', last_name: 'Typed' }),
  ]);
});

test('a form that is opened again has those who were there, and a draft what is typed for each', async ({
  page,
  sandbox,
}) => {
  const lender = application(576, 'INDIFI');
  const data = [{ ...lender, app_off_status: 'online', lender_form_page_status_flag: 4 }];
  const lender_spf_details = { is_co_applicant: true, co_applicant: ['Meena', 'Wrong', 'Kiran'].map(coApplicant) };
  // With times: 0 the reply is not used up by one request. The test opens the lender three times
  // and needs the same answer each time.
  await sandbox.reply({ method: 'GET', path: 'lead/product/getLeadAppData', body: { status: true, data }, times: 0 });
  const stored = { status: true, data: { id: 31, step: 'step1', lender_spf_details } };
  // The stored details go on naming all three people, whatever is deleted on the screen. When the
  // form is opened again and shows two, that can only come from the draft.
  await sandbox.reply({ path: 'lead/get_lender_specific_details', body: stored, times: 0 });
  await signIn(page, 'DMA', {
    lead: { leadFlowData: { leadId: 4992, selectedProductData: { product_category_id: 2 } } },
  });
  await page.goto('/lender-specific-info');
  await button(page, 'INDIFI').click();
  await button(page, 'Co-Form 3').click();
  await fill(page, { 'Last Name *': 'Typed' });
  await button(page, 'Co-Form 2').click();
  await button(page, 'Delete').last().click();
  await expect(button(page, 'Co-Form 3')).toHaveCount(0);
  await button(page, 'Back').click();

  await button(page, 'INDIFI').click();
  await button(page, 'Co-Form 2').click();
  await expect(field(page, 'Last Name *')).toHaveValue('Typed');
  await expect(button(page, 'Co-Form 3')).toHaveCount(0);
  await button(page, 'Co-Form 1').click();
  await sandbox.reply({ path: save, body: { status: true } });
  // Keeps the reply to the save back until arrive() is called, so that the form can be opened
  // again in between.
  const arrive = await hold(page, new RegExp(save));
  // The wait for the request starts together with the click; started after it, it could miss a
  // request that had already gone out.
  const [asked] = await Promise.all([page.waitForRequest(new RegExp(save)), later(page)]);
  expect(asked.postDataJSON().lender_spf_details.co_applicant).toEqual([
    expect.objectContaining({ first_name: 'Meena', last_name: 'Joshi' }),
    expect.objectContaining({ first_name: 'Kiran', last_name: 'Typed' }),
  ]);

  // The reply to an earlier save brings nobody back.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.goBack();
  await button(page, 'INDIFI').click();
  await expect(button(page, 'Co-Form 2')).toBeVisible();
  // The old reply is let through when the form is open again, and Kiran is deleted right after. If
  // that reply were applied to the form, Co-Form 2 would be back at the end.
  arrive();
  await button(page, 'Co-Form 2').click();
  await button(page, 'Delete').last().click();
  await button(page, 'App. Form').click();
  await expect(button(page, 'Co-Form 2')).toHaveCount(0);
});

test('who is not wanted any more is not handed over', async ({ page, sandbox }) => {
  await openSecond(page);
  await button(page, 'App. Form').click();
  await fill(page, { 'Do you want to add Co-Applicant?': false });
  // The tabs can still be reached after the question is answered with no, so Proceed is pressed
  // from the page of somebody who is no longer wanted.
  await button(page, 'Co-Form 3').click();
  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText('Application No');
  const sent = (await sandbox.received(save)).at(-1)?.body;
  expect(sent).toMatchObject({ isNewLead: true, lender_spf_details: { is_key_promoter: true } });
  // The key itself has to be absent; an empty list would fail too.
  expect(sent.lender_spf_details).not.toHaveProperty('co_applicant');
});

test('a co-applicant who is wanted by now, and not there yet, holds the application back', async ({
  page,
  sandbox,
}) => {
  const doc = [{ file }];
  // Answers that fill all three pages of the applicant, as validAppFormCount: 3 records, with no
  // co-applicant wanted. Nothing but the changed answer below can then hold the application back.
  const lender_spf_details = {
    loan_purpose_id: 1,
    branch_id: 1,
    interest_type_id: 1,
    sales_officer_emp_id: '11',
    is_co_applicant: false,
    gender_type_id: 1,
    marital_status_type_id: 1,
    aadhar_no: '234567890123',
    curr_pincode: '411001',
    address_proof_type_id: 1,
    address_proof_doc: doc,
    kyc_pan_doc: doc,
    kyc_aadhar_front_doc: doc,
    kyc_aadhar_back_doc: doc,
    father_first_name: 'Ramesh',
    father_last_name: 'Joshi',
    company_name: 'Infosys',
    emp_sector_type_id: 1,
    company_address_line_1: 'Plot 4',
    company_address_line_2: 'Hinjewadi',
    is_income_earner: true,
    profile_segment_type_id: 3,
    profile_segment_type_name: 'Cash Salary',
    monthly_gross_income: '15000',
    monthly_deduction: '100',
    total_experience: '5',
    retirement_age: '60',
    latest_salary_slip_doc: doc,
    bank_statement_6_months_doc: doc,
    validAppFormCount: 3,
  };
  await open(page, application(1301, 'DMI Housing'), 'step1', 4, { lender_spf_details });
  await fill(page, { 'Do you want to add co-applicant?': true });
  await button(page, '3').click();
  // Ticked from the stored details, which shows that the third page is open and filled before
  // Proceed is pressed.
  await expect(field(page, 'Is Income Earner?')).toBeChecked();
  await button(page, 'Proceed').click();
  // Proceed leads back to the page with the question rather than to the lender.
  await expect(field(page, 'Do you want to add co-applicant?')).toBeChecked();
  // Exactly one save has gone out, and it is marked as a draft. A handover would add a true to
  // this list.
  expect((await sandbox.received(save)).map(({ body }) => body.isNewLead)).toEqual([false]);
  await button(page, 'Save & Continue').click();
  await expect(button(page, 'Co-Form 1')).toBeVisible();
});

test('what was chosen of an offer is not taken for an answer to the next one', async ({ page, sandbox }) => {
  await open(page, application(1359, 'DMI Finance'), 'step2', 2);
  await page.getByRole('slider').fill('100');
  await expect(page.locator('.loan-offer')).toContainText('Loan Amount₹ 2,00,000');
  // Both earlier values fall outside or aside from this offer: 200000 is above its maximum of
  // 90000. The screen has to start again from the offer itself, with the highest amount, 90000,
  // and the shortest tenure, 6.
  const offer = [{ min_amount: 50000, max_amount: 90000, roi: 30, min_tenor: 6, max_tenor: 9 }];
  await sandbox.reply({ path: 'lead/lender_offers', body: { status: true, data: { offer_details: { offer } } } });
  await page.reload();
  await expect(page.locator('.loan-offer')).toContainText('Loan Amount₹ 90,000');
  await expect(choice(page, 'Tenure')).toHaveValue('6');
});

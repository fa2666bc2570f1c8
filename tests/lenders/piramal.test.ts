/*
 * Follows a Piramal application from the form to the lender's own pages, which open in a new tab
 * or, where that is refused, in the same one. Proceed leads to a post of the answers and to one to
 * lead/save_lender, and the reply to the latter decides whether the journey opens, a message
 * appears or the application is refused. The tests share the lender and a set of answers for a
 * proprietorship, and arrange a different reply where they need one.
 */
import { button, choice, drawn, expect, field, type Page, test } from '../app';
import { application, fill, later, open } from './form';

const lender = application(603, 'Piramal Finance');
/**
 * Enough for Proceed to be accepted: the later tests press it straight after filling these in.
 */
const typed = {
  "Father's Name *": 'Mohan Kadam',
  'Monthly Salary *': '85000',
  'Requested Tenure *': '36',
  'Employer Type *': 'Proprietorship',
};
const company = (page: Page) => field(page, 'Company Name *');

test('Piramal gets an application with its employer, and goes on with it on pages of its own', async ({
  page,
  sandbox,
}) => {
  const saves = () => sandbox.received('lead/save_lender_specific_details');
  await open(page, lender, 'step1', 1);
  const salary = { 'Monthly Salary *': '85000', 'Requested Tenure *': '36' };
  await fill(page, { "Father's Name *": 'Mohan Kadam', ...salary, 'Employer Type *': 'Private Limited' });
  // The lead knows the PAN.
  await expect(field(page, 'PAN')).toHaveCount(0);
  // A private limited employer still needs its company name, so Proceed waits for it.
  await expect(button(page, 'Proceed')).toBeDisabled();
  await fill(page, { 'Company Name *': 'Infosys' });
  await later(page);
  await expect(page).toHaveURL('/dashboard/lead');
  const [draft] = await saves();
  // The company is posted by its number, 800. The checks further down expect 0 once the employer
  // has changed.
  expect(draft?.body).toMatchObject({ isNewLead: false, lender_name: 'Piramal Finance', company_id: 800 });

  await page.goto('/lead-lender-specific-form-steps');
  await expect(company(page)).toHaveValue(/Infosys/);
  // Another kind of employer is another employer, and brings nothing of the former.
  await choice(page, 'Employer Type *').selectOption('Government');
  await expect(company(page)).toHaveCount(0);
  await choice(page, 'Select Grade Type *').selectOption('Grade B');
  const answer = (body: object) => sandbox.reply({ path: 'lead/save_lender', body: { status: true, ...body } });
  // The clock is taken over before the message appears, so that timers started with it obey runFor
  // below.
  await page.clock.install();
  await answer({ code: 'SUCCESS', message: 'Saved for now' });
  await button(page, 'Proceed').click();
  await expect(page.getByText('Saved for now')).toBeVisible();
  // The name and the number of Infosys must be gone, since a government employer is described by
  // its grade.
  const official = { employerType: 'GOVERNMENT', grade: 'GRADE_B', company_name_data: '', company_id: 0 };
  expect((await saves()).at(-1)?.body.lender_spf_details).toMatchObject(official);
  await choice(page, 'Employer Type *').selectOption('Proprietorship');
  await company(page).fill('Kadam Traders');
  // Moves the page's timers on by six seconds without waiting that long.
  await page.clock.runFor(6000);

  // The wait for the new tab is set up before the click and awaited after it; set up later, it
  // could miss the tab.
  const journey = page.context().waitForEvent('page');
  await button(page, 'Proceed').click();
  await expect(page.getByRole('dialog')).toContainText('PIR31001');
  await expect(await journey).toHaveURL(/piramal-journey/);
  const body = (await saves()).at(-1)?.body;
  // The salary is posted as a number and the tenure as a string. The same answers are expected
  // twice, at the top of the body and inside lender_spf_details.
  const answers = {
    fatherName: 'Mohan Kadam',
    monthlySalary: 85000,
    requestedTenure: '36',
    pan: expect.stringMatching(/\w/),
    employerType: 'PROPRIETORSHIP',
    company_name_data: 'Kadam Traders',
    company_id: 0,
    grade: '',
  };
  expect(body).toMatchObject({ ...answers, isNewLead: true, step: 'step1', cibil_consent: { status: 'Y' } });
  expect(body.lender_spf_details).toMatchObject(answers);
});

test('where the browser refuses a new tab, a step back from Piramal’s pages leads to the app', async ({ page }) => {
  // Runs before the scripts of the page, so the app finds a window.open that returns null, as it
  // does when a browser blocks a new tab.
  await page.addInitScript(() => {
    window.open = () => null;
  });
  await open(page, lender, 'step1', 1);
  await fill(page, typed);
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/sandbox/pages/piramal-journey');
  // Goes on as soon as the navigation is committed, without waiting for the page to finish
  // loading; the dialog check waits for the rest.
  await page.goBack({ waitUntil: 'commit' });
  await expect(page.getByRole('dialog')).toContainText('PIR31001');
});

test('the pages of Piramal open over nothing else that was begun meanwhile', async ({ page, sandbox }) => {
  const data = [{ ...lender, app_off_status: 'online', lender_form_page_status_flag: 4 }];
  await sandbox.reply({ method: 'GET', path: 'lead/product/getLeadAppData', times: 0, body: { status: true, data } });
  await open(page, lender, 'step1', 1);
  await button(page, 'Back').click();
  // Opening the form from the list puts the list right behind it in the history, which is where
  // goBack leads below.
  await page.getByRole('button', { name: 'Piramal Finance' }).click();
  await fill(page, typed);
  // The delay leaves time to go back before the reply is there. A reply that arrives then must
  // neither move this tab nor open another.
  await sandbox.reply({
    path: 'lead/save_lender',
    delay: 1500,
    body: { status: true, code: 'SUCCESS', risk_decision: 'REFER', leadId: 77 },
  });
  const saved = page.waitForResponse(/save_lender/);
  await page.clock.install();
  await button(page, 'Proceed').click();
  await page.goBack();
  await saved;
  await drawn(page);
  // Gives timers started by the late reply a second to act before the address and the number of
  // tabs are checked.
  await page.clock.runFor(1000);
  await expect(page).toHaveURL('/lender-specific-info');
  expect(page.context().pages()).toHaveLength(1);
});

/**
 * The first case shows that the inner error message is preferred to the outer 'Failed'. In the
 * second, status is true and ' REJECTED' begins with a space, and it still counts as a refusal;
 * the 77 in the heading is the leadId of the reply.
 */
const refusals: [words: string, body: object][] = [
  ['Not served', { status: false, message: 'Failed', error: { message: 'Not served' } }],
  [
    'Sorry! Application No: 77 rejected due to internal policy score',
    { status: true, code: 'FAILED', risk_decision: ' REJECTED', leadId: 77 },
  ],
];

for (const [words, body] of refusals)
  test(`Piramal refuses an application: ${words}`, async ({ page, sandbox }) => {
    await open(page, lender, 'step1', 1);
    await fill(page, typed);
    await sandbox.reply({ path: 'lead/save_lender', body });
    await button(page, 'Proceed').click();
    // The focus has to be on the heading as well, so that the refusal is where the keyboard is.
    await expect(page.getByRole('heading', { name: words })).toBeFocused();
  });

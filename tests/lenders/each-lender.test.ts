/*
 * Runs one and the same journey for each lender in a table, so that a row holds just what sets its
 * form apart. The journey opens the form, leaves it, comes back and fills it in, meets a refusal,
 * then starts again with empty storage and is accepted. What reaches the sandbox is compared with
 * the row at two points: after leaving, and after the last Proceed. The row's optional flags
 * switch single checks on or off, and the filling function runs twice, so it has to work from a
 * fresh form both times.
 */
import { button, choice, expect, field, type Page, test } from '../app';
import { application, open } from './form';

/**
 * The two expectations differ in strictness: sent is matched as a part of the body, while details
 * must equal lender_spf_details unless the row loosens it with objectContaining.
 */
interface Case {
  id: number;
  name: string;
  title: string;
  /** What the lead knows, and nobody changes. */
  locked?: string;
  /**
   * Where a row has this, Proceed is expected to be disabled until it has run, except for Fibe. A
   * row without it can be handed over as it opens.
   */
  fill?: (page: Page) => Promise<unknown>;
  /** Continue Later only leaves. */
  keepsNothing?: true;
  /** The kind of loan; a home loan without it. */
  category?: number;
  /** The form has this step; where it lacks the one that was saved, it begins anew. */
  step?: 'step1';
  /** The request by which the form is handed over. */
  path?: string;
  /** What the save holds beside the ids. */
  sent: object;
  /**
   * A row that leaves this out expects no lender_spf_details at all, since the comparison is then
   * with undefined. Motilal Oswal is such a row: its answers lie directly beside the ids.
   */
  details?: object;
  /** What the user reads in the place of "Not served". */
  refusal?: string;
  taken?: object;
  end: RegExp;
}

const save = 'lead/save_lender_specific_details';
const text = expect.stringMatching(/\w/);
/**
 * Date and time are free, but the milliseconds are fixed: a time ending in 30.969Z matches, one
 * ending in 30.970Z does not.
 */
const cibil_consent = { status: 'Y', date: expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.969Z$/) };
const place = { orgCity: text, orgState: text };

/**
 * Builds a row for a lender whose form opens at step1 and shows an offer before the end. Nothing
 * has to be filled in, so the income and the consent in details come from what the form holds
 * already.
 */
const byOffers = (id: number, name: string, title: string, lender_name: string): Case => ({
  id,
  name,
  title,
  keepsNothing: true,
  step: 'step1',
  locked: 'PAN *',
  sent: { lender_name, step: 'step2', user_id: expect.any(Number) },
  details: { net_monthly_income: 85000, cibil_consent },
  end: /Your application number is.*31001.*InCred App/,
});

const cases: Case[] = [
  {
    id: 599,
    name: 'Moneyview',
    title: 'Money View Specific Form',
    locked: 'PAN *',
    fill: async page => {
      await choice(page, 'Education Level *').selectOption('Graduate');
      await choice(page, 'Residence Type *').selectOption('Owned');
    },
    sent: { lender_name: 'moneyview', step: 'step2', ...place },
    details: {
      net_monthly_income: 85000,
      cibil_consent,
      education_level: 'Graduate',
      residence_type: 'Owned',
      income_mode: 'Bank Transfer',
    },
    end: /^Application submitted successfully MON31001$/,
  },
  {
    id: 1353,
    name: 'Bhanix Finance',
    title: 'Bhanix Specific Form',
    locked: 'Company Name *',
    fill: async page => {
      await field(page, 'Net Monthly Income *').fill('64000');
      await choice(page, 'Salary Mode *').selectOption('Cheque');
    },
    sent: { lender_name: 'bhanix_finance', step: 'step1', ...place },
    details: expect.objectContaining({
      cibil_consent,
      net_monthly_income: '64000',
      salary_mode: 'Cheque',
      applicant_employment_type: 'Salaried',
      applicant_first_name: text,
    }),
    end: /^Application submitted successfully Lead Id - BHA31001$/,
  },
  {
    id: 1056,
    name: 'Fibe',
    title: 'Fibe (Formerly EarlySalary) Form',
    locked: 'PAN',
    fill: page => field(page, 'Work Email').fill('santosh@firm.example'),
    sent: { lender_name: 'fibe_pl', step: 'step1' },
    // An answer that isn't shown goes back, too.
    details: expect.objectContaining({ ...place, cibil_consent, work_email: 'santosh@firm.example', gender: '1' }),
    end: /submitted successfully.*FIB31001.*Sanction Limit : 185000.*Highest Tenure : 24.*in (21|20|19|18) seconds/,
  },
  {
    id: 598,
    name: 'MoneyTap',
    title: 'MoneyTap Form',
    locked: 'Name',
    // Salaried must stand there at the start of both runs. The first run follows a form that was
    // left untouched, the second an emptied storage; without the emptying, Self Employed could
    // still be there from the first.
    fill: async page => {
      await expect(choice(page, 'Employment Type *')).toHaveValue('Salaried');
      await choice(page, 'Employment Type *').selectOption('Self Employed');
      await choice(page, 'Residence Type *').selectOption('Rented');
      await field(page, 'Running EMIs *').fill('4500');
    },
    sent: { lender_name: 'moneytap', step: 'step1' },
    details: {
      ...place,
      cibil_consent,
      net_monthly_income: '85000',
      name: text,
      pincode: text,
      employment_type: 'Self Employed',
      residence_type: 'Rented',
      running_emis: '4500',
    },
    end: /MON31001.*moneytap\.example/,
  },
  byOffers(595, 'InCred Financial Services Ltd.', 'InCred Specific Form', 'incred'),
  byOffers(1346, 'Unity Small Finance Bank', 'Unity Specific Form', 'unity_pl'),
  {
    id: 1354,
    name: 'Prefr',
    title: 'Prefr Specific Form',
    locked: 'Net Monthly Income *',
    sent: { lender_name: 'prefr_pl', step: 'step1' },
    details: { net_monthly_income: '85000', company_name: text },
    end: /Application ID: PRE31001\sPrefr Journey URL: https:/,
  },
  {
    id: 84,
    name: 'Kotak Mahindra Bank Limited',
    title: 'Kotak Specific Form',
    locked: 'PAN',
    keepsNothing: true,
    path: 'lead/lead_generate',
    sent: { lender_name: 'kotak', lender_id: 84 },
    refusal: 'Please try again later !',
    end: /Your application number is.*ONL8921/,
  },
  {
    id: 2001,
    name: 'Aditya Birla Housing Finance',
    title: 'ABHFL Specific Form',
    keepsNothing: true,
    fill: async page => {
      await choice(page, 'Nature Of Business *').selectOption('Retail');
      await choice(page, 'Gender *').selectOption('Female');
      await field(page, 'Employment (In Years) *').fill('7');
      await field(page, 'Requested Rate of Interest *').fill('8.75');
      await field(page, 'Current Address Line 1 *').fill('14, Lake Road');
      await field(page, 'Current Pincode *').fill('411001');
      await choice(page, 'Current Residence Type *').selectOption('Owned');
      await field(page, 'Permanent address is the same as the current one').check();
      // The server tells who is at the branch.
      await choice(page, 'Branch *').selectOption('Baner');
      // Waiting for this line means that the branch's answer has arrived before Proceed is
      // pressed. The exact match keeps longer texts that merely contain the word from counting.
      await expect(page.getByText('Manager', { exact: true })).toBeVisible();
    },
    sent: { lender_name: 'abhfl', step: 'step2' },
    details: { nature_of_business: 'Retail', total_employment_vintage_in_years: '7', requested_roi: '8.75' },
    refusal: 'Please try again later !',
    end: /Your application number is.*ABH31001/,
  },
  {
    id: 657,
    name: 'Bajaj Finance Prime',
    title: 'Bajaj Specific Form',
    category: 1,
    keepsNothing: true,
    fill: async page => {
      await choice(page, 'Nature Of Business *').selectOption('Retail');
      await choice(page, 'Loan Variant *').selectOption('Flexi Term Loan');
      await field(page, 'Requested Rate of Interest *').fill('12.5');
      await choice(page, 'Branch *').selectOption('Baner');
      await expect(page.getByText('Manager', { exact: true })).toBeVisible();
    },
    sent: { lender_name: 'bajaj', step: 'step2' },
    details: { nature_of_business: 'Retail', loan_variant: expect.anything(), requested_roi: '12.5' },
    refusal: 'Please try again later !',
    end: /Your application number is.*BAJ31001.*two days/,
  },
  {
    id: 1327,
    name: 'Motilal Oswal',
    title: 'Motilal Oswal Lender Specific Form',
    category: 4,
    locked: 'Loan Product *',
    keepsNothing: true,
    fill: async page => {
      await choice(page, 'Loan Purpose *').selectOption('Purchase of a Flat');
      await choice(page, 'Loan Type *').selectOption('BALANCE TRANSFER');
      await choice(page, 'Loan Scheme*').selectOption('BALANCE TRANSFER - SALARIED');
      // The locked product was on the form when it opened; a balance transfer takes the field
      // away.
      await expect(field(page, 'Loan Product *')).toHaveCount(0);
      const branches = choice(page, 'Select RM City *').getByRole('option');
      // A list of texts checks number and order as well, and waits until the branches are loaded,
      // so the choice below finds its option.
      await expect(branches).toHaveText(['Pune Camp', 'Baner', 'Shivajinagar']);
      await choice(page, 'Select RM City *').selectOption('Baner');
      await choice(page, 'Select RM Name *').selectOption('Shweta Nair');
      // The branch that is chosen in its place has its own people.
      await choice(page, 'Select RM City *').selectOption('Pune Camp');
      // The name chosen for Baner must not outlive the change of branch, or its code would go out
      // with the other branch. The body expects BR120 together with BR120-E4412, both from the
      // second choice.
      await expect(choice(page, 'Select RM Name *')).toHaveValue('');
      await choice(page, 'Select RM Name *').selectOption('Amol Deshpande');
      await field(page, 'Requested Loan ROI *').fill('20');
      await field(page, 'Existing ROI').fill('11.25');
      await field(page, 'Aadhar Number').fill('234567890123');
    },
    sent: {
      lender_name: 'motilal_lap',
      step: 'step2',
      user_id: expect.any(Number),
      source: 'Non-Home Loan',
      subSource: 'Purchase of a Flat',
      loanType: 'BALANCE TRANSFER',
      loanScheme: 'BALANCE TRANSFER - SALARIED',
      branchCode: 'BR120',
      rmCode: 'BR120-E4412',
      email: 'amol.deshpande@lender.example',
      employeeName: 'Amol Deshpande',
      req_roi: '20',
      existingROI: '11.25',
      aadhar_no: '234567890123',
    },
    end: /Your application number is.*MOT31001.*two days/,
  },
];

// The flags that are not named here stay together in lender. A row without a path of its own is
// watched on the ordinary save; Kotak is watched on lead/lead_generate.
for (const { id, name, title, locked, fill, path = save, sent, details, end, ...lender } of cases)
  test(`${name}: left, resumed, refused and handed over`, async ({ page, sandbox }) => {
    const saves = () => sandbox.received(path);
    // A missing category arrives as undefined, so the default of open applies and the form is
    // opened with 3.
    await open(page, application(id, name), lender.step ?? 'step2', lender.category);
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    if (locked) {
      await expect(field(page, locked)).toHaveValue(/\w/);
      await expect(field(page, locked)).not.toBeEditable();
    }
    if (fill && name !== 'Fibe') await expect(button(page, 'Proceed')).toBeDisabled();

    await button(page, 'Continue Later').click();
    // The button on the page opens a dialog that has a button of the same name, so the second
    // click has to look inside the dialog.
    await page.getByRole('dialog').getByRole('button', { name: 'Continue Later' }).click();
    await expect(page).toHaveURL('/dashboard/lead');
    if (lender.keepsNothing) expect(await saves()).toEqual([]);
    else expect((await saves())[0]?.body).toMatchObject({ isNewLead: name === 'Fibe' });

    await page.goto('/lead-lender-specific-form-steps');
    await fill?.(page);
    // Fourteen characters are enough to match by the beginning: 'lead/save_lend' for the ordinary
    // save, 'lead/lead_gene' for Kotak.
    await sandbox.reply({ path: path.slice(0, 14), body: { status: false, message: 'Not served' } });
    await button(page, 'Proceed').click();
    await expect(page.getByRole('heading', { name: lender.refusal ?? 'Not served' })).toBeFocused();

    // Storage belongs to the whole origin, so emptying it from this page empties it for the form
    // too, which then loads anew.
    await page.goto('/lender-specific-info');
    // From the beginning, on a new device.
    await page.evaluate(() => [localStorage, sessionStorage].map(kept => kept.clear()));
    await page.goto('/lead-lender-specific-form-steps');
    await fill?.(page);
    await button(page, 'Proceed').click();
    // Rows that begin at step1 show the offer first, and it has to be closed before the final
    // message is read.
    if (lender.step) {
      await expect(page.getByText('Upto 350000 *')).toBeVisible();
      await button(page, 'Close').click();
    }
    await expect(page.locator('.submitted-dialog, .result-message h2')).toHaveText(end);
    // The last request is the one that was accepted; the list also holds earlier ones, such as the
    // save made on leaving.
    const body = (await saves()).at(-1)?.body;
    expect(body).toMatchObject({ ...sent, lead_id: 4992, lead_application_id: 8921 });
    // On leaving, this flag was true for Fibe alone; the final save carries it for every lender
    // that uses this path.
    if (path === save) expect(body).toMatchObject({ isNewLead: true });
    expect(body?.lender_spf_details).toEqual(details);
  });

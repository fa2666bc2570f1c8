/*
 * Checks the rules behind a lead's page without drawing it: what counts as unfinished, what the
 * page shows, where an application goes on, and which lines are read from a lender's news. Most
 * tests are tables of small records fed to plain functions. Lender replies pass through `newsIn`
 * first and then into the line builders, as one path. Only the last test touches the app's store.
 */
import { expect, test } from 'vitest';
import { paths } from '../../core/paths';
import type { LoanApplication } from '../../core/records/application';
import type { LeadFlowData, LeadRecord } from '../../core/records/lead';
import { openLead } from '../../core/store/lead';
import { store } from '../../core/store/store';
import { reportedLines, rmLines } from './applicationLines';
import { roadOf } from './applicationRoads';
import { newsIn } from './lenderNews';
import { keepLead } from './openedLead';
import { firstShown, isUnfinished, standingOf } from './standing';

/**
 * The given record is spread last, so a case can override the id or the product as well as add a
 * status.
 */
const lead = (record: Partial<LeadRecord>): LeadRecord => ({
  id: 5002,
  product_id: 1,
  product_category_id: 1,
  ...record,
});

test('what was closed, or has reached its lender, is not unfinished', () => {
  // Each row holds the flow, the lead's record and whether it is unfinished. Rows five and six
  // share the record status 70 and an opened application; only the flow's own status, 50 or 70,
  // turns the answer.
  const cases = [
    [{ leadStatus: 'all' }, { lead_status: '50' }, true],
    [{ leadStatus: 'all' }, { lead_status: '60' }, false],
    [{ leadStatus: '90' }, { lead_status: '30' }, false],
    [{ leadStatus: 'all', lead_app_id: 8001 }, { lead_status: '52' }, false],
    [{ leadStatus: '50', lead_app_id: 8001 }, { lead_status: '70' }, false],
    [{ leadStatus: '70', lead_app_id: 8001 }, { lead_status: '70' }, true],
    [{ leadStatus: 'all', lead_app_id: 8001 }, { lead_status: '70', application_status: '53' }, false],
  ] as const;
  // The message names the flow and record, since a failure inside the loop would not tell which
  // row it came from.
  for (const [flow, record, expected] of cases)
    expect(isUnfinished(flow, lead(record)), JSON.stringify([flow, record])).toBe(expected);
});

test('the list it was opened from decides what a lead’s page shows', () => {
  const see = (flow: LeadFlowData, lead_status: string, any = false) => standingOf(flow, lead({ lead_status }), any);
  // Both this case and the next have a record at 50. Opened from the list for 50, the page names
  // no stage and shows links; opened from "all", it names Login and hides them.
  expect(see({ leadStatus: '50' }, '50')).toMatchObject({ stage: '', showsApplications: true, showsLinks: true });
  expect(see({ leadStatus: 'all' }, '50')).toMatchObject({
    stage: 'Login',
    showsApplications: true,
    showsLinks: false,
  });
  // Only the third argument differs from the case above, and it takes the stage's name away.
  expect(see({ leadStatus: 'all' }, '50', true).stage).toBe('');
  expect(see({ leadStatus: 'all' }, '10')).toMatchObject({
    stage: 'Bureau',
    showsApplications: false,
    hasReport: false,
  });
  // The record stands at 30, yet a lead opened from the list for 60 may not be changed.
  expect(see({ leadStatus: '60' }, '30')).toMatchObject({ stage: 'Processing', mayChange: false });
  expect(see({ leadStatus: '90', lead_app_id: 8001 }, '50')).toMatchObject({ stage: 'Closed', mayChange: false });
  expect(see({ from: 'corvane', leadStatus: '10' }, '54')).toMatchObject({ showsApplications: true, hasHub: true });

  // The partial flag turns 52 into 54, the code that the next test sends to the disbursement page.
  expect(firstShown({ leadStatus: '52', isPartial: true }, lead({ lead_status: '52' }))).toBe('54');
  expect(firstShown({ leadStatus: 'all', showDisbursed: true, applicationStatus: '50' }, lead({}))).toBe('50');
  // With "all" as the list, the record's own status is what is shown first.
  expect(firstShown({ leadStatus: 'all' }, lead({ lead_status: '51' }))).toBe('51');
});

test('an application goes on with what it waits for', () => {
  // The category is text here, so these cases also cover its conversion to a number before the
  // form is looked up.
  const online = { app_off_status: 'Online', status: '70', product_category_id: '3' };
  // The optional third entry is the path expected when the app is embedded. Flag 1 leads to the
  // common form, except for the lender whose code is asked for from the lead's page: that check
  // comes before the flags. Flag 5 has no entry and falls back to the code page.
  const cases: [LoanApplication, string, string?][] = [
    [{ status: '52' }, paths.disbursementDetails, paths.disbursementDetails],
    [{ status: '54' }, paths.disbursementDetails],
    [{ ...online, lender_form_page_status_flag: 1 }, paths.homeLoanCommonFields, '/update-status?from=corvane'],
    [{ ...online, status: undefined, lender_form_page_status_flag: '4' }, paths.lenderSpecificInfo],
    [{ ...online, lender_form_page_status_flag: 3 }, paths.rmSelection],
    [{ ...online, lender_form_page_status_flag: 3, lender_name: 'Moneyview' }, paths.lenderSpecificInfo],
    [{ ...online, lender_form_page_status_flag: 5 }, paths.lenderOtpVerification],
    [{ ...online, lender_form_page_status_flag: 1, lender_name: 'Piramal Finance' }, paths.lenderOtpVerification],
    [{ ...online, app_off_status: 'offline' }, paths.updateLeadStage],
    [{ ...online, status: '50' }, paths.updateLeadStage],
  ];
  for (const [application, path, embedded] of cases) {
    expect(roadOf(application, false).path, JSON.stringify(application)).toBe(path);
    // A disbursed application keeps its page when embedded, while one that would be filled in goes
    // to the stage update.
    if (embedded) expect(roadOf(application, true).path).toBe(embedded);
  }
});

/**
 * Starts from the login stage without links, which `about` may override. Lines are reduced to
 * label and value, so copy texts are not compared here.
 */
const read = (application: LoanApplication, about: Partial<Parameters<typeof reportedLines>[1]> = {}) =>
  reportedLines(application, { stage: '50', showsLinks: false, ...about }).map(
    ({ label, value }) => `${label} ${value}`,
  );

test('each stage has its own lines of a lender’s record', () => {
  // One record holds fields of several stages, so a line missing from a result was left out by its
  // stage, not for want of a value.
  const record = {
    StageName: 'Credit',
    Sales_Disposition_Status_1__c: 'Received',
    Sales_User_Remarks__c: 'PAN missing',
    Approval_Date_Time__c: '2026-03-05',
    Approved_Loan_Amount__c: 450000,
    Requested_Loan_tenor__c: '35.7',
    Total_EMI__c: '14200',
  };
  const growth = { lender_name: 'Bajaj Finance Growth' };
  const news = newsIn({ response1: { record: [record] } }, growth);
  expect(read(growth, { news })).toEqual([
    'StageName : Credit',
    'Status : Received - ',
    'Sales User Remarks : PAN missing',
  ]);
  // The tenor of "35.7" is rounded to 36, and the date is written out with the month's name.
  expect(read(growth, { news, stage: '51' })).toEqual([
    'Approval Date Time : 05 March 2026',
    'Approved Loan Amount : 450000',
    'Loan Tenor (In Months) : 36',
  ]);
  // The approved amount counts in two stages and so appears again; the net amount is absent from
  // the record and gives no line.
  expect(read(growth, { news, stage: '52' })).toEqual(['Approved Loan Amount : 450000', 'EMI Amount : 14200']);
  // The same news gives nothing for a lender whose table entry tells none of it.
  expect(read({ lender_name: 'Tata Capital' }, { news })).toEqual([]);

  const motilal = { lender_name: 'Motilal Oswal', rm_branch: 'rm@lender.example' };
  // A lender that tells remarks gets the line even without news, with "N/A" in place of the
  // remark.
  expect(read(motilal)).toEqual(['Remark : N/A']);
  expect(rmLines(motilal)[0]?.label).toBe('RM Email :');
  // Both halves of the reply are filled, but for this lender only `Result` is read. No `record` is
  // kept, so the status comes from `StatusName`.
  const reported = { response1: { record: [record] }, data: { Result: [{ StatusName: 'Legal', Remark: 'Deed' }] } };
  const said = newsIn(reported, motilal);
  expect(read(motilal, { news: said })).toEqual(['Status : Legal', 'Remark : Deed']);
});

test('links and offers are there for those whom they help', () => {
  const reply = {
    data: {
      data: { redirectUrl: 'https://lender', highest_offer: { offer_amount: 1450000, offer_interest_rate: 17 } },
    },
  };
  const question = { lender_name: 'INDIFI' };
  const indifi = { lender_name: 'INDIFI', sanction_amount: '1450000', total_disbursal_amount: 725000.5 };
  const news = newsIn(reply, { ...question, product_category_id: '2' });
  const lines = reportedLines(indifi, { news, stage: '50', showsLinks: true });
  // The offer has no tenure, so its copy text has two lines, and the amount stands there
  // ungrouped.
  expect(lines.filter(({ copy }) => copy)).toEqual([
    { label: 'Lender Journey URL :', value: 'INDIFI URL', copy: 'https://lender' },
    { label: 'Lender Offer:', value: '', copy: 'Offer Amount:₹1450000\nInterest:17%' },
  ]);
  expect(read(indifi, { news })).toEqual(['Sanctioned Amount: ₹ 14,50,000', 'Total Amount Disbursed: ₹ 7,25,000']);
  // The same reply under category 1 yields neither link nor offer, because the lender's offers are
  // for another category.
  expect(newsIn(reply, { ...question, product_category_id: 1 })).toEqual({ record: undefined });
});

test('a lead that was opened by its number alone has a mobile for the codes that its customer gets', () => {
  // This is the app's shared store and it is not reset, so a test added below would start with
  // this lead in hand.
  store.dispatch(openLead({ leadId: 5002 }));
  store.dispatch(keepLead(lead({ mobile_no: '9822100413' })));
  expect(store.getState().lead.leadFlowData?.leadMobile).toBe('9822100413');
});

/*
 * Turns an application and its lender's news into labelled lines to read or copy. The lender's
 * table entry decides which news is told, and the shown stage decides which terms count. Most
 * lines go through `written`, which drops those without a value; journey links and offers are
 * built apart, because they carry a copy text that differs from what is read.
 */
import type { Values } from '../../core/base/values';
import type { LoanApplication } from '../../core/records/application';
import { LeadStage } from '../../core/tables/leadStages';
import { lenderNamed } from '../../core/tables/lenders';
import { ProductCategory, ProductTypeIds } from '../../core/tables/products';
import { formatDate } from '../../core/text/dates';
import { formatNumber, rupees } from '../../core/text/numbers';
import { textOf } from '../../core/text/words';
import type { LenderNews, LenderOffer } from './lenderNews';

/** A line to be read; without a value it is left out. */
export interface Line {
  label: string;
  value: string;
  /** What the line's copy button puts on the clipboard. */
  copy?: string;
}

interface About {
  news?: LenderNews;
  /** The stage whose applications are shown, by its code. */
  stage: string;
  /**
   * Governs the lender's offer as well as the journey links.
   */
  showsLinks: boolean;
}

/** Who looks after the application at the lender's. */
export const rmLines = ({ rm_name, rm_mobile, rm_branch, lender_name }: LoanApplication) =>
  written([
    ['RM Name :', rm_name],
    ['RM Mobile :', rm_mobile],
    [lenderNamed(lender_name).hasManagerMail ? 'RM Email :' : 'RM Branch :', rm_branch],
  ]);

/** What the lender has reported, and what helps to go on at its site. */
export function reportedLines(application: LoanApplication, about: About): Line[] {
  const { reason, bank_app_no, email_id, lan, sanction_amount, total_disbursal_amount, lender_name } = application;
  const { news = {}, stage, showsLinks } = about;
  const { tells } = lenderNamed(lender_name);
  // Outside the login stage this is false, which `written` drops, so StageName and Status appear
  // in that stage alone. The remark has no such limit.
  const tellsStage = stage === LeadStage.LOGIN && tells;
  // The order here is the order on the page. The disbursed amount is cut, not rounded: 725000.5 is
  // read as ₹ 7,25,000.
  return [
    ...written([['Reason :', reason]]),
    ...(showsLinks ? [...links(application, news), ...offerLines(news.offer)] : []),
    ...written([['Bank App. No. :', bank_app_no]]),
    ...written([['RM Email :', email_id]]).map(line => ({ ...line, copy: line.value })),
    ...written([
      ['StageName :', tellsStage && news.record?.StageName],
      ['LAN:', lan],
      ['Sanctioned Amount:', rupees(sanction_amount)],
      ['Total Amount Disbursed:', rupees(Math.trunc(Number(total_disbursal_amount)))],
      ['Status :', tellsStage && statusOf(news)],
      ...(tells === 'terms' && news.record ? termLines(news.record, stage) : []),
      ['Remark :', tells === 'remark' && (news.remark || 'N/A')],
    ]),
  ];
}

/**
 * Values become text before the filter, so callers may pass `undefined` or the `false` of a failed
 * condition to leave a line out.
 */
const written = (lines: readonly (readonly [label: string, value: unknown])[]): Line[] =>
  lines.map(([label, value]) => ({ label, value: textOf(value) })).filter(({ value }) => value);

function links({ lender_name, product_id, product_category_id }: LoanApplication, news: LenderNews): Line[] {
  const name = textOf(lender_name);
  // Ids may arrive as text or as numbers, so both are converted before they are compared.
  const isPersonal =
    Number(product_id) === ProductTypeIds.LOAN && Number(product_category_id) === ProductCategory.PERSONAL_LOAN;
  // Each entry is a pair of text and link. The empty pair stands in for a partner link that does
  // not apply.
  const found = [
    (isPersonal && lenderNamed(lender_name).partnerLink) || [],
    [`${name} URL`, news.journeyUrl],
    [`${name} URL`, news.pendingStepsUrl],
  ];
  // The link alone decides whether a line is made: an empty array from `flatMap` adds nothing. The
  // text is what is read, the link is what is copied.
  return found.flatMap(([value = '', link]) => {
    const copy = textOf(link);
    return copy ? { label: 'Lender Journey URL :', value, copy } : [];
  });
}

function offerLines({ offer_amount, offer_duration_in_months, offer_interest_rate }: LenderOffer = {}): Line[] {
  const [amount, months, rate] = [offer_amount, offer_duration_in_months, offer_interest_rate].map(textOf);
  // An absent part leaves an empty string here, which the type filter removes. `said` is set only
  // where the copied text differs from the shown one: the amount is copied without its digit
  // grouping.
  const lines = [
    amount && { label: 'Offer Amount:', value: `₹${formatNumber(amount)}`, said: `₹${amount}` },
    months && { label: 'Tenure:', value: `${months} Months` },
    rate && { label: 'Interest:', value: `${rate}%` },
  ].filter(line => typeof line === 'object');
  if (!lines.length) return [];
  // An offer of 1450000 at 17 with no tenure is copied as two lines, "Offer Amount:₹1450000" and
  // "Interest:17%".
  const copy = lines.map(({ label, value, said = value }) => label + said).join('\n');
  // The heading has an empty value on purpose and exists for its copy text; passed through
  // `written`, it would be dropped.
  return [{ label: 'Lender Offer:', value: '', copy }, ...lines];
}

/** Some lenders give their own status in two parts, others in words. */
function statusOf({ record = {}, statusName }: LenderNews) {
  // One part is enough, and the separator stays: "Received" alone gives "Received - ". Only when
  // both are empty does `statusName` count.
  const parts = [record.Sales_Disposition_Status_1__c, record.Sales_Disposition_Status_2__c].map(textOf);
  return parts.some(Boolean) ? parts.join(' - ') : statusName;
}

const day = (value: unknown) => formatDate(textOf(value), 'dd mmmm yyyy');

/** The terms in a lender's own record, with the stages in which they count. */
const terms: [label: string, key: string, stages: string[], show?: (value: unknown) => unknown][] = [
  ['Sales User Remarks :', 'Sales_User_Remarks__c', [LeadStage.LOGIN]],
  ['Approval Date Time :', 'Approval_Date_Time__c', [LeadStage.SANCTIONED], day],
  ['Approved Loan Amount :', 'Approved_Loan_Amount__c', [LeadStage.SANCTIONED, LeadStage.DISBURSED]],
  ['Loan Tenor (In Months) :', 'Requested_Loan_tenor__c', [LeadStage.SANCTIONED], value => Math.round(Number(value))],
  ['Stamped ROI :', 'Stamped_ROI_In__c', [LeadStage.SANCTIONED]],
  ['Net Disbursement Amount :', 'Net_Disbursal_Amount__c', [LeadStage.DISBURSED]],
  ['EMI Amount :', 'Total_EMI__c', [LeadStage.DISBURSED]],
  ['Sent to Finance date :', 'Sent_to_Finnone_date__c', [LeadStage.DISBURSED], day],
];

/**
 * The raw value is checked before `show` runs; otherwise an absent tenor would reach `Math.round`
 * as NaN. A tenor of "35.7" is shown as 36.
 */
const termLines = (record: Values, stage: string) =>
  terms
    .filter(([, key, stages]) => stages.includes(stage) && textOf(record[key]))
    .map(([label, key, , show = textOf]) => [label, show(record[key])] as const);

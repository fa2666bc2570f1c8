/*
 * Draws the head of a lead's page: its number, product and purpose, its stage, the loan amount and
 * the buttons to reach the customer. The data comes from above and not all at once: the record is
 * there from the start, while the customer may still be an empty object and the applications
 * unanswered. That is why values fall back on the record or on NA, and why blocks without a value
 * are left out.
 */
import { inShell } from '../../core/device/shell';
import { askHere } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { copyNumber } from '../../core/lead/copyNumber';
import type { LeadFlowData, LeadRecord } from '../../core/records/lead';
import { logLeadCall } from '../../core/requests/activities';
import type { LeadCustomer } from '../../core/requests/leads';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { LeadStage } from '../../core/tables/leadStages';
import { formatNumber } from '../../core/text/numbers';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { StatusPill } from '../../ui/kit/page/StatusPill';
import { Icon } from '../../ui/kit/pictures/Icon';
import { useWide } from '../../ui/kit/useWide';
import { ContactButtons } from '../../ui/parts/ContactButtons';
import { LeadHead } from '../../ui/parts/leads/LeadHead';
import { openStageUpdate } from './openedLead';
import { ReportMenu } from './ReportMenu';
import type { standingOf } from './standing';
import type { ShownApplications } from './useApplications';

interface CustomerCardProps {
  lead: LeadFlowData;
  record: LeadRecord;
  customer: LeadCustomer;
  standing: ReturnType<typeof standingOf>;
  applications: ShownApplications;
}

/** Who wants the loan, for what, and how to reach them. */
export function CustomerCard({ lead, record, customer, standing, applications }: CustomerCardProps) {
  const t = useT();
  const wide = useWide();
  const dispatch = useAppDispatch();
  const { leadId, lead_app_id } = lead;
  // The customer's number wins once it has come; until then, or if it is null, the record's is
  // used. An empty string is not replaced.
  const mobile = textOf(customer.mobile_no ?? record.mobile_no);
  const isByDialler = useAppSelector(({ users }) => users.user_details?.is_dialler) && !inShell();
  const [first] = rowsIn(applications.answer.reply?.data);
  // The first application's reason shows only while the closed applications are chosen; otherwise
  // this is false and the block is left out.
  const reason = applications.stage === LeadStage.APPLICATION_CLOSED && textOf(first?.rejection_reason);
  // A missing amount gives NaN and a null one 0; both are falsy and are shown as NA.
  const amount = Number(record.loan_amount);

  // The call is logged first, and the number is copied only if that succeeded. ContactButtons gets
  // this function only for a dialler user outside the shell.
  const dial = async () => {
    if (await askHere(logLeadCall, { param: url`${leadId}` })) await copyNumber(mobile, 5000);
  };

  return (
    <LeadHead
      number={`# L${leadId}${lead_app_id ? `\u00a0\u00a0#A${lead_app_id}` : ''}`}
      customer={record}
      about={
        <>
          {record.category_name && <Icon name="home" size={18} />}
          {[record.category_name, record.purpose_name].map(t.answer).filter(Boolean).join(' • ')}
        </>
      }
      stage={
        <StatusPill closed={!standing.mayChange} onChange={() => dispatch(openStageUpdate())}>
          {standing.stage}
        </StatusPill>
      }
    >
      <div>
        <small>{t('Loan Amount')}</small>
        <b>{amount ? `₹ ${formatNumber(amount)}` : 'NA'}</b>
      </div>
      {reason && (
        <div>
          <small>Rejection Reason :</small>
          <b>{reason}</b>
        </div>
      )}
      <ContactButtons
        mobile={mobile}
        label={wide ? `+91 ${textOf(record.mobile_no)}` : 'Call'}
        call={isByDialler ? dial : undefined}
      >
        {leadId && customer.showdownload_report && standing.hasReport && <ReportMenu leadId={leadId} />}
      </ContactButtons>
    </LeadHead>
  );
}

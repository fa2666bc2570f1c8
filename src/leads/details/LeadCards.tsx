/*
 * Lays out the page of one lead: the customer, the next steps, the lead's facts, its applications,
 * activities and comments. Three replies come in from outside, while the applications and the
 * lenders' news come from hooks called here; standingOf turns lead, record and applications into
 * flags that decide which cards appear. Replies are handled apart from one another, so one that
 * failed gets its own retry button while the other cards stay. A new comment is sent from here,
 * after which the comments are loaded again.
 */
import { go } from '../../core/address';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { nextOf } from '../../core/lead/resume';
import { paths } from '../../core/paths';
import type { LeadFlowData, LeadRecord } from '../../core/records/lead';
import { addLeadComment } from '../../core/requests/activities';
import type { LeadCustomer } from '../../core/requests/leads';
import { useAppDispatch } from '../../core/store/store';
import { LeadSource, sourceOrStatusLabel } from '../../core/tables/sourceOrStatusLabel';
import { formatDate } from '../../core/text/dates';
import { useT } from '../../core/text/text';
import { escapeHtml, textOf } from '../../core/text/words';
import { Details } from '../../ui/kit/page/Details';
import { ActivityPreview } from '../../ui/parts/leads/ActivityPreview';
import { CommentBox } from '../../ui/parts/leads/CommentBox';
import { LeadInfo } from '../../ui/parts/leads/LeadInfo';
import { NextCard } from '../../ui/parts/leads/NextCard';
import { Apart } from '../../ui/screens/Mishap';
import { TryAgain } from '../../ui/screens/TryAgain';
import { ApplicationsSection } from './ApplicationsSection';
import { CustomerCard } from './CustomerCard';
import { viewApplications } from './openedLead';
import { resumeLead } from './resumeLead';
import { isUnfinished, standingOf } from './standing';
import { useApplications } from './useApplications';
import type { LeadAnswers } from './useLeadAnswers';
import { useLenderNews } from './useLenderNews';

interface LeadCardsProps {
  lead: LeadFlowData;
  record: LeadRecord;
  answers: LeadAnswers;
}

export function LeadCards({ lead, record, answers }: LeadCardsProps) {
  const dispatch = useAppDispatch();
  const { activities, comments } = answers;
  // An empty object until the reply comes, so that the cards below can read its fields without
  // checks.
  const customer = answers.customer.reply?.data ?? {};
  // True only while there is nothing to show yet: loading again with a reply still at hand does
  // not count as waiting.
  const isAwaited = answers.customer.waiting && !answers.customer.reply;
  // The next steps depend on this one: the news is asked for with the first application, and the
  // standing takes into account whether there are any.
  const applications = useApplications(lead, record);
  const { news, askStatus } = useLenderNews(lead, record, applications.first);
  const standing = standingOf(lead, record, applications.any);

  // Gives CommentBox true only if an answer came; the list is loaded again either way.
  const comment = async (text: string) => {
    const data = { comment: escapeHtml(text) };
    // The reply is wanted wherever the user has gone: a stored text must not come back as if it were still to be sent.
    const added = await ask(addLeadComment, { param: url`${lead.leadId}`, data });
    // Without an answer, too, the comment may be there.
    comments.load();
    return Boolean(added);
  };

  return (
    <Details>
      <Apart subject={record}>
        <CustomerCard lead={lead} record={record} customer={customer} standing={standing} applications={applications} />
        <aside>
          {isUnfinished(lead, record) && nextOf(record, 'partner') && (
            <NextCard
              title="Continue where we left off"
              button="Proceed"
              onClick={() => dispatch(resumeLead(record, customer))}
            />
          )}
          {standing.hasHub && (
            <NextCard
              fill="outline"
              title="View all applications"
              button="View"
              onClick={() => dispatch(viewApplications())}
            />
          )}
          <LeadInfo
            rows={useInfoRows(record, customer, isAwaited)}
            waiting={isAwaited}
            seeProfile={() => go(paths.leadProfile)}
          />
          {answers.customer.failed && <TryAgain load={answers.customer.load} />}
        </aside>
        {standing.showsApplications && (
          <ApplicationsSection
            applications={applications}
            news={news}
            askStatus={askStatus}
            showsLinks={standing.showsLinks}
          />
        )}
        <div className="card">
          <ActivityPreview activityList={activities.reply && rowsIn(activities.reply.activities)} />
          {activities.failed && <TryAgain load={activities.load} />}
        </div>
        <div className="card">
          <CommentBox
            comments={comments.reply && rowsIn(comments.reply.comment)}
            add={comment}
            seeAll={() => go(paths.leadComments)}
          />
          {comments.failed && <TryAgain load={comments.load} />}
        </div>
      </Apart>
    </Details>
  );
}

/**
 * A hook because of useT, although LeadCards calls it in the middle of its JSX: that call must run
 * at every render and may not move behind a condition. The rows are pairs of label and value, and
 * false in place of a label marks a row that does not apply.
 */
function useInfoRows({ createdAt, lead_made_by }: LeadRecord, customer: LeadCustomer, isAwaited: boolean) {
  const t = useT();
  const { lead_source, lead_sub_source, lead_owner_name, AgentId } = customer;
  const isCampaign = textOf(lead_made_by) === LeadSource.CAMPAIGN;
  // An AgentId of 0 counts as no agent, just as an empty one does: once the customer's reply is
  // in, 0 takes the label off the row and 57 keeps it.
  const agent = textOf(AgentId);
  return [
    ['Lead Created', formatDate(createdAt, 'dd mmmm yyyy')],
    ['Source', isCampaign ? lead_source : t(sourceOrStatusLabel(textOf(lead_made_by))) || 'NA'],
    [isCampaign && 'Sub-Source', lead_sub_source || 'NA'],
    [isCampaign && 'Lead Owner', lead_owner_name || 'NA'],
    // Most leads have an agent: the line is there from the start.
    [(isAwaited || (agent !== '' && agent !== '0')) && 'Agent ID', agent],
  ] as const;
}

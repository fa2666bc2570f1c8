import type { ReactNode } from 'react';
import { returnTo } from '../core/address';
import type { Id, PersonName } from '../core/records/common';
import type { ActivityEntry, CommentEntry } from '../core/records/history';
import type { FormName } from '../core/store/typedText';
import { maskAllButLast4 } from '../core/text/mobile';
import { Details } from '../ui/kit/page/Details';
import { Page } from '../ui/kit/page/Page';
import { PageHeader } from '../ui/kit/page/PageHeader';
import { Skeleton } from '../ui/kit/page/Skeleton';
import { Icon } from '../ui/kit/pictures/Icon';
import { ContactButtons } from '../ui/parts/ContactButtons';
import { ActivityPreview } from '../ui/parts/leads/ActivityPreview';
import { CommentBox } from '../ui/parts/leads/CommentBox';
import { LeadHead } from '../ui/parts/leads/LeadHead';
import { LeadInfo } from '../ui/parts/leads/LeadInfo';
import { NextCard } from '../ui/parts/leads/NextCard';
import { Apart } from '../ui/screens/Mishap';
import { TryAgain } from '../ui/screens/TryAgain';
import type { Answer } from '../ui/screens/useReply';
import { useLateChanges } from './outcome';

type Loading = Pick<Answer<unknown>, 'failed' | 'load'>;

interface LeadDetailsProps {
  /** The list that the header's arrow leads to. */
  listPath: string;
  /** The number by which the lead is known: "# L6020". */
  number: string;
  /** None until the lead is there. */
  customer?: PersonName;
  mobile?: Id;
  /** Takes the place of the phone's own call, which would show the number whole. */
  onNumber?: (mobile: Id) => void;
  about?: ReactNode;
  /** Where the lead stands, and the way to its next stage. */
  stage?: ReactNode;
  proceed: () => void;
  mayProceed: boolean;
  info: Parameters<typeof LeadInfo>[0]['rows'];
  seeProfile: () => void;
  activities?: readonly ActivityEntry[];
  seeActivities: () => void;
  comments?: readonly CommentEntry[];
  addComment: (text: string) => Promise<boolean>;
  seeComments: () => void;
  /** The name of the comment's form. */
  commentName: FormName;
  answers: Record<'lead' | 'activities' | 'comments', Loading> & { insurers?: Loading };
  /** What else belongs to the lead: its applications. */
  children?: ReactNode;
}

/** One lead of a module: who the customer is, what comes next, and what was done and said. */
export function LeadDetails(props: LeadDetailsProps) {
  const { listPath, number, customer, mobile, onNumber, about, stage, info, activities, comments, answers, children } =
    props;
  useLateChanges(() => {
    for (const { load } of Object.values(answers)) load();
  });
  return (
    <Page className="ground" header={<PageHeader back={() => returnTo(listPath)} endItem={<Icon name="assign" />} />}>
      <Details>
        <Apart subject={customer}>
          {customer ? (
            <LeadHead number={number} customer={customer} about={about} stage={stage}>
              <ContactButtons
                mobile={mobile}
                label={`+91 ${maskAllButLast4(mobile)}`}
                call={onNumber && (() => mobile && onNumber(mobile))}
              />
            </LeadHead>
          ) : (
            <Missing answer={answers.lead} height={210} />
          )}
          <aside>
            <NextCard
              title="Continue where we left off."
              button="Proceed"
              disabled={!props.mayProceed}
              onClick={props.proceed}
            />
            {(customer || !answers.lead.failed) && (
              <LeadInfo rows={info} waiting={!customer} seeProfile={props.seeProfile} />
            )}
          </aside>
          {children}
          <div className="card">
            <ActivityPreview activityList={activities} seeAll={props.seeActivities} time="h:MM TT" />
            {!activities && <Missing answer={answers.activities} />}
          </div>
          <div className="card">
            <CommentBox
              comments={comments}
              add={props.addComment}
              seeAll={props.seeComments}
              name={props.commentName}
            />
            {!comments && <Missing answer={answers.comments} />}
          </div>
        </Apart>
      </Details>
    </Page>
  );
}

/** Stands in for what has not come. `height`: what that takes once it is there. */
const Missing = ({ answer, height = 120 }: { answer: Loading; height?: number }) =>
  answer.failed ? <TryAgain load={answer.load} /> : <Skeleton height={height} />;

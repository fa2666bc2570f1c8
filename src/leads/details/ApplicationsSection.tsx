/*
 * Lists a lead's applications, with a choice of stage above them, one row for each. The section
 * fetches the stages to choose from, waits for the applications it was given and pairs each with
 * the news of its lender. A row shows the application's own stage, the notes and reported lines
 * worked out from it and, where its flag is set, a button that asks for the status. That question
 * goes up through askStatus, which comes from the same hook as the news.
 */
import { rowsIn } from '../../core/http/rowsIn';
import { applicationStage } from '../../core/lead/currentStage';
import type { LoanApplication } from '../../core/records/application';
import { getApplicationStatuses } from '../../core/requests/masters';
import { useAppDispatch } from '../../core/store/store';
import { LeadStageLabel } from '../../core/tables/leadStages';
import { applicationMode } from '../../core/tables/products';
import { useT } from '../../core/text/text';
import { CopyButton } from '../../ui/kit/buttons/CopyButton';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { ReadLine } from '../../ui/kit/page/ReadLine';
import { StatusPill } from '../../ui/kit/page/StatusPill';
import { Application, Applications } from '../../ui/parts/leads/Applications';
import { Awaited } from '../../ui/screens/Awaited';
import { Apart } from '../../ui/screens/Mishap';
import { useReply } from '../../ui/screens/useReply';
import { type Line, reportedLines, rmLines } from './applicationLines';
import { keyOf, type LenderNews, type News, type StatusQuestion } from './lenderNews';
import { openApplication } from './openedLead';
import type { ShownApplications } from './useApplications';

interface ApplicationsSectionProps {
  applications: ShownApplications;
  /**
   * Looked up by keyOf(lender_name), so two applications with the same lender show the same news.
   */
  news: News;
  askStatus: (question: StatusQuestion) => void;
  showsLinks: boolean;
}

/** Where each of the lead's applications stands, and what it waits for. */
export function ApplicationsSection({ applications, news, ...row }: ApplicationsSectionProps) {
  // What is left in row, askStatus and showsLinks, is handed to each application's row as it came.
  const { answer, stage, choose } = applications;
  // Asked once and without a loader: the applications do not wait for the stages to choose from.
  const options = rowsIn(useReply(getApplicationStatuses, { loader: false, once: true }).reply?.data);
  return (
    <Applications stages={options} stage={stage} choose={choose}>
      <Awaited answer={answer}>
        {({ data }) =>
          rowsIn(data).length ? (
            <ul className="rows">
              <Apart subject={data}>
                {data.map(application => (
                  <LoanApplicationRow
                    key={application.id}
                    application={application}
                    news={news[keyOf(application.lender_name)]}
                    stage={stage}
                    {...row}
                  />
                ))}
              </Apart>
            </ul>
          ) : (
            <NoDataFound message="No Data Found" />
          )
        }
      </Awaited>
    </Applications>
  );
}

interface LoanApplicationRowProps extends Pick<ApplicationsSectionProps, 'askStatus' | 'showsLinks'> {
  application: LoanApplication;
  /**
   * Undefined while there is no entry for this lender.
   */
  news?: LenderNews;
  stage: string;
}

/**
 * about gathers news, stage and showsLinks and goes whole to reportedLines, so a prop added to the
 * row ends up there too unless it is taken out here. Get Status appears only when
 * lender_status_login_flag is set, with Boolean keeping a 0 from being drawn as text, and can be
 * pressed only while lender_status_last_api_hit_flag is set as well.
 */
function LoanApplicationRow({ application, askStatus, ...about }: LoanApplicationRowProps) {
  const dispatch = useAppDispatch();
  const t = useT();
  const { id, icon, lender_name, app_off_status } = application;
  // An empty label is drawn as a dash, so the pill through which the application is opened never
  // stands blank.
  const { label } = applicationStage(application);
  return (
    <Application
      id={id}
      name={lender_name}
      icon={icon}
      channel={applicationMode(app_off_status)}
      notes={rmLines(application).map(line => (
        <span key={line.label} className="muted small">
          {t(line.label)} {line.value}
        </span>
      ))}
      reported={reportedLines(application, about).map((line, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two links may have the same name
        <Reported key={at} {...line} />
      ))}
    >
      <StatusPill closed={label === LeadStageLabel.CLOSED} onChange={() => dispatch(openApplication(application))}>
        {label || '-'}
      </StatusPill>
      {Boolean(application.lender_status_login_flag) && (
        <button
          type="button"
          className="status-pill get-status"
          disabled={!application.lender_status_last_api_hit_flag}
          onClick={() => askStatus(questionAbout(application))}
        >
          Get Status
        </button>
      )}
    </Application>
  );
}

/** The user asks by the lender's number for the application; the page itself by the servers' own. */
const questionAbout = ({ lender_name, bank_app_no, product_category_id }: LoanApplication): StatusQuestion => ({
  lender_name,
  lead_application_id: bank_app_no,
  product_category_id,
});

/**
 * The button copies the text in copy, which need not equal the value in sight; without it the
 * value stands alone.
 */
function Reported({ label, value, copy }: Line) {
  return (
    <ReadLine label={label}>
      {copy ? (
        <span className="row">
          {value}
          <CopyButton text={copy} />
        </span>
      ) : (
        value
      )}
    </ReadLine>
  );
}

import { rowsIn } from '../../core/http/rowsIn';
import { applicationStage } from '../../core/lead/currentStage';
import type { LoanApplication } from '../../core/records/application';
import { getApplicationStatuses } from '../../core/requests/masters';
import { useAppDispatch } from '../../core/store/store';
import { LeadStageLabel } from '../../core/tables/leadStages';
import { applicationMode } from '../../core/tables/products';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CopyButton } from '../../ui/kit/buttons/CopyButton';
import { SelectDropdown } from '../../ui/kit/fields/SelectDropdown';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { ReadLine } from '../../ui/kit/page/ReadLine';
import { StatusPill } from '../../ui/kit/page/StatusPill';
import { LenderChannel, LenderLogo } from '../../ui/parts/LenderLogo';
import { Awaited } from '../../ui/screens/Awaited';
import { Apart } from '../../ui/screens/Mishap';
import { useReply } from '../../ui/screens/useReply';
import { type Line, reportedLines, rmLines } from './applicationLines';
import { keyOf, type LenderNews, type News, type StatusQuestion } from './lenderNews';
import { openApplication } from './openedLead';
import type { ShownApplications } from './useApplications';
import './ApplicationsSection.css';

interface ApplicationsSectionProps {
  applications: ShownApplications;
  news: News;
  askStatus: (question: StatusQuestion) => void;
  showsLinks: boolean;
}

/** Where each of the lead's applications stands, and what it waits for. */
export function ApplicationsSection({ applications, news, ...row }: ApplicationsSectionProps) {
  const t = useT();
  const { answer, stage, choose } = applications;
  const options = rowsIn(useReply(getApplicationStatuses, { loader: false, once: true }).reply?.data);
  return (
    <section className="card lead-applications">
      <div className="row">
        <h3 className="grow">{t('Applications')}</h3>
        <SelectDropdown
          data={options.map(({ id, value }) => ({ id: textOf(id), value }))}
          value={stage}
          setValue={choose}
        />
      </div>
      <Awaited answer={answer}>
        {({ data }) =>
          rowsIn(data).length ? (
            <ul className="rows">
              <Apart subject={data}>
                {data.map(application => (
                  <Application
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
    </section>
  );
}

interface ApplicationProps extends Pick<ApplicationsSectionProps, 'askStatus' | 'showsLinks'> {
  application: LoanApplication;
  news?: LenderNews;
  stage: string;
}

function Application({ application, askStatus, ...about }: ApplicationProps) {
  const dispatch = useAppDispatch();
  const say = useLabels();
  const { id, icon, lender_name, app_off_status } = application;
  const { label } = applicationStage(application);
  return (
    <li className="lead-application">
      <LenderLogo name={textOf(icon) || lender_name} />
      <div className="grow">
        <span className="muted small">#A{id}</span>
        {rmLines(application).map(line => (
          <span key={line.label} className="muted small">
            {say(line.label)} {line.value}
          </span>
        ))}
        <h3>{textOf(lender_name)}</h3>
      </div>
      <LenderChannel status={applicationMode(app_off_status)} />
      <div className="reported">
        {reportedLines(application, about).map((line, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two links may have the same name
          <Reported key={at} {...line} />
        ))}
      </div>
      <div className="stages">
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
      </div>
    </li>
  );
}

/** The user asks by the lender's number for the application; the page itself by the servers' own. */
const questionAbout = ({ lender_name, bank_app_no, product_category_id }: LoanApplication): StatusQuestion => ({
  lender_name,
  lead_spf_detail_id: '',
  lead_application_id: bank_app_no,
  product_category_id,
});

function Reported({ label, value, copy }: Line) {
  const say = useLabels();
  return (
    <ReadLine label={say(label)}>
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

/** The words of a label, without its colon, stand in the table of texts. */
function useLabels() {
  const t = useT();
  return (label: string) => label.replace(/^.+?(?= ?:$)/, words => t(words));
}

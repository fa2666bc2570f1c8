/*
 * Shows the bureau reports that a credit check ends with. The outer component works out the lead
 * id from the store and the state that the screen was given, and hands it to CheckInHand. The
 * inner one takes the same answer once, fetches a report for the bureau on show, and picks the
 * footer button and the way out from how the fetching went.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { go, goBack } from '../../core/address';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { downloadReport } from '../../core/lead/downloadReport';
import { paths } from '../../core/paths';
import { getCibilReport, getEquifaxReport } from '../../core/requests/bureau';
import { store, useAppSelector } from '../../core/store/store';
import type { BureauName } from '../../core/tables/bureau';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { useWide } from '../../ui/kit/useWide';
import { useEnter, useGiven, useHere } from '../../ui/screens/ScreenStack';
import { CheckInHand } from '../check/CheckInHand';
import { BureauReportPanel } from './BureauReportPanel';
import { ExitQuestion } from './ExitQuestion';
import { type OpenedReport, openedReport } from './openedReport';
import { inPlace, useBureauReports } from './useBureauReports';

/** What a credit check without an application ends with. */
export default function CreditReportScreen() {
  const { position } = useHere().place;
  const opened = useGiven<OpenedReport>();
  const leadId = useAppSelector(({ lead }) => openedReport(lead, opened).leadId);
  // The next customer's report may take the place of this one's.
  return (
    <CheckInHand key={position} id={leadId}>
      <CreditReport opened={opened} />
    </CheckInHand>
  );
}

function CreditReport({ opened }: { opened: OpenedReport }) {
  const wide = useWide();
  const from = useAppSelector(state => state.lead.leadFlowData?.from);
  // The initializer runs on the first render alone, so a later change in the store can't put
  // another lead's id or bureaus under reports fetched already. The key on CheckInHand mounts this
  // anew for another position.
  const [{ leadId, mobile, cibilId, bureaus }] = useState(() => openedReport(store.getState().lead, opened));
  const [leaving, setLeaving] = useState(false);

  const find = async (name: BureauName) => {
    // Without an id nothing is asked. The undefined is read as a missing reply, which shows the
    // general error and allows a retry.
    if (!leadId) return undefined;
    if (name === 'CIBIL')
      return ask(getCibilReport, { ...inPlace, param: url`?new_lead_id=${leadId}&lead_id=${cibilId}` });
    return ask(getEquifaxReport, { ...inPlace, param: url`${leadId}`, data: { mobile_no: mobile } });
  };
  const reports = useBureauReports(bureaus, find);
  const { bureau, shown, hasFailed } = reports;
  // The effect below gets the load of the latest render, which belongs to the bureau on show, and
  // needs no dependency on it.
  const load = useEffectEvent(() => void reports.load());
  // The report isn't fetched each time that the user comes back from a factor.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each bureau has its own report
  useEffect(() => load(), [bureau]);

  // Without payment there is Equifax's report alone, which needs a code of its own.
  const isUnpaid = useHere().place.behind.at(-1) === paths.paymentDetails;
  // Before the first load `shown` is only waiting, so this starts out false. A refusal without a
  // retry makes it true, while a missing reply may be retried and keeps it false.
  const isRefused = !shown.report && !shown.waiting && !shown.mayRetry;
  useEnter(() => {
    if (isUnpaid && isRefused) goBack();
  }, String(isRefused));

  // `hasFailed` looks at the reports of every tab, so a failure at one bureau skips the question
  // even while the other's report is in sight.
  const close = () => {
    if (from === 'customer') goBack();
    else if (hasFailed) go(paths.leads, { replace: true });
    else setLeaving(true);
  };

  // A CIBIL report leaves the footer empty, since only Equifax's has a file to download here.
  const button = () => {
    if (shown.report)
      return (
        bureau === 'Equifax' && (
          <CooldownButton
            fill="outline"
            title="Download Report"
            onClick={() => leadId && downloadReport(leadId, 'Equifax_report')}
          />
        )
      );
    const isOutside = from === 'customer' || from === 'corvane';
    if (isOutside || (wide && shown.waiting && bureau === 'Equifax')) return null;
    return <CooldownButton title="Okay" onClick={() => go(paths.home, { replace: true })} />;
  };

  const name = textOf(opened.full_name);
  return (
    <Page
      className="ground stacked bureau-page"
      header={<PageHeader name="Credit Report" close={close} />}
      footer={button()}
    >
      <div className="stack">
        {name && <h2 className="center">{name.toUpperCase()}</h2>}
        <BureauReportPanel
          reports={reports}
          leadId={leadId}
          height={bureau === 'Equifax' ? (name ? '68vh' : '74vh') : undefined}
        />
      </div>
      <ExitQuestion
        isOpen={leaving}
        close={() => setLeaving(false)}
        leave={() => go(opened.pathname ? paths.leadList : paths.leads, { replace: true })}
        label="Exit"
      />
    </Page>
  );
}

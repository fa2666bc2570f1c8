/*
 * Lets the user skip the CIBIL report or request the customer's consent for it. Each button waits
 * for its store action to finish and then, on wide layouts only, reports a page to analytics. The
 * same pair of buttons is placed in the footer on narrow layouts and inside the question on wide
 * ones.
 */
import { inShell } from '../../core/device/shell';
import { skipCibil, toCibilReport } from '../../core/lead/toReport';
import { reportPage } from '../../core/reports/analytics';
import { useAppDispatch } from '../../core/store/store';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { useWide } from '../../ui/kit/useWide';
import { CibilQuestion } from '../../ui/parts/leads/CibilQuestion';
import { usePageReport } from '../../ui/screens/usePageReport';

/** Whether the lead gets a CIBIL report, too. */
export function BureauPullChoiceStep() {
  const dispatch = useAppDispatch();
  const wide = useWide();
  usePageReport('bureau_pull_page');

  const skip = async () => {
    await dispatch(skipCibil());
    if (wide) reportPage('skip_cibil');
  };

  const request = async () => {
    await dispatch(toCibilReport({ choseReport: true }));
    // Reported names differ between the app's shell and elsewhere, and analytics receives these
    // strings exactly as written.
    if (wide) reportPage(inShell() ? 'Request_cibil' : 'Requrest_cibil');
  };

  const buttons = (
    <>
      <CooldownButton title="Skip CIBIL" onClick={skip} />
      <CooldownButton fill="outline" title="Request Consent For CIBIL" onClick={request} />
    </>
  );

  return (
    <Page footer={!wide && buttons}>
      <CibilQuestion>{wide && buttons}</CibilQuestion>
    </Page>
  );
}

import { inShell } from '../../core/device/shell';
import { skipCibil, toCibilReport } from '../../core/lead/toReport';
import { reportPage } from '../../core/reports/analytics';
import { useAppDispatch } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { Animation } from '../../ui/kit/pictures/Animation';
import { useWide } from '../../ui/kit/useWide';
import { PoweredByCibil } from '../../ui/parts/leads/PoweredByCibil';
import { usePageReport } from '../../ui/screens/usePageReport';
import './BureauPullChoiceStep.css';

/** The Equifax report is open; a CIBIL report takes the customer's consent as well. */
export function BureauPullChoiceStep() {
  const t = useT();
  const dispatch = useAppDispatch();
  const wide = useWide();
  usePageReport('bureau_pull_page');

  const skip = async () => {
    await dispatch(skipCibil());
    if (wide) reportPage('skip_cibil');
  };

  const request = async () => {
    await dispatch(toCibilReport({ needCross: false, needArrow: true }));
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
      <div className="bureau-pull-choice">
        <Animation name="speedometer" size={112} />
        <h2>{t('Are you sure you want to generate CIBIL Report?')}</h2>
        <PoweredByCibil />
        {wide && <div className="row">{buttons}</div>}
      </div>
    </Page>
  );
}

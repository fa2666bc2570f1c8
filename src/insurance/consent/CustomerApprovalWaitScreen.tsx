import { useEffect, useState } from 'react';
import { go } from '../../core/address';
import { cameByLink } from '../../core/lead/customerPage';
import { paths } from '../../core/paths';
import { store } from '../../core/store/store';
import { InsuranceLeadStatusIds } from '../../core/tables/insurance';
import { useT } from '../../core/text/text';
import { useRecord } from '../../modules/record';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { applicationInHand } from '../applicationInHand';
import { loadApplication } from '../loadApplication';
import { routeByApplicationStatus } from '../routeByApplicationStatus';
import { useStretch } from '../useStretch';
import { shareConsent } from './shareConsent';
import './consent.css';

const { APPLICATION_FULFILLMENT, AUTHORIZATION_PENDING } = InsuranceLeadStatusIds;

/** The customer has his link. Whether he has used it is asked when the agent wants to go on. */
export default function CustomerApprovalWaitScreen() {
  const t = useT();
  const application = useRecord(applicationInHand);
  useStretch('consent');
  const goOn = async () => {
    const known = await loadApplication();
    if (!known) return;
    const isAt = (status: number) => Number(known.applicationMaster.statusId) === status;
    // A customer who came by a link has no leads: he goes on waiting, or to where his application stands.
    const isCustomer = cameByLink(store.getState());
    if (isCustomer && isAt(AUTHORIZATION_PENDING)) return;
    if (isCustomer || isAt(APPLICATION_FULFILLMENT)) routeByApplicationStatus(known);
    else go(paths.leads, { replace: true });
  };
  return (
    <Page header={<PageHeader back />} footer={<CooldownButton expand="block" title="Okay" onClick={goOn} />}>
      <div className="consent-wait">
        <h2>{t('Customer Approval')}</h2>
        <p>{t('Waiting for consent from customer')}</p>
        <button type="button" className="plain link" onClick={() => shareConsent(application)}>
          {t('Resend consent request')}
        </button>
        <Countdown />
      </div>
    </Page>
  );
}

const minute = 60;

/** Begins again each minute, for as long as the agent waits. */
function Countdown() {
  const [start] = useState(Date.now);
  const [passed, setPassed] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setPassed(Math.round((Date.now() - start) / 1000)), 1000);
    return () => clearInterval(timer);
  }, [start]);
  return (
    <span className="consent-countdown" role="timer">
      00:{String(minute - (passed % minute)).padStart(2, '0')}
    </span>
  );
}

/*
 * Polls the server for a customer's consent to a CIBIL check and moves on once it is given.
 * Polling and the button for a new request share one helper, which marks a question as open until
 * its reply has been dealt with. Consent leads to the sending of a code, while a refusal or an
 * error message ends the polling and the clock. A new request clears the last answer, which lets
 * polling start again under the pccId then in the store.
 */
import { useEffect, useState } from 'react';
import { go } from '../../core/address';
import { askHere } from '../../core/http/ask';
import type { ApiResponse } from '../../core/http/client';
import { url } from '../../core/http/url';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { choiceStep, sendCibilOtp } from '../../core/lead/toReport';
import { paths } from '../../core/paths';
import { getCibilConsent, requestCibilConsent } from '../../core/requests/bureau';
import { patchLeadFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { useLatest } from '../../ui/kit/useLatest';
import { PoweredByCibil } from '../../ui/parts/leads/PoweredByCibil';
import { useEnter } from '../../ui/screens/ScreenStack';
import { useAfter } from '../../ui/screens/useAfter';
import './CibilConsentWaitingScreen.css';

/** A clock that shows that something goes on; nothing happens at its end. */
function Countdown() {
  const [seconds, setSeconds] = useState(60);
  useEffect(() => {
    // Each tick sets the state, which runs the effect again for the next second. After 1 comes 0,
    // and after 0 the clock starts over at 60.
    const timer = setTimeout(() => setSeconds(seconds ? seconds - 1 : 60), 1000);
    return () => clearTimeout(timer);
  }, [seconds]);
  return <p role="timer">00:{String(seconds).padStart(2, '0')}</p>;
}

/** Waits for the customer's answer by the link of an SMS. A step of a new lead, or a page for a customer's own check. */
export default function CibilConsentWaitingScreen({ isFullPage = true }) {
  const t = useT();
  const dispatch = useAppDispatch();
  const latest = useLatest();
  const { leadId, pccId, from, lead_consent_type } = useAppSelector(state => state.lead.leadFlowData) ?? {};
  const exit = useAppSelector(leadExitPath);
  const [asking, setAsking] = useState(false);
  const [answer, setAnswer] = useState<ApiResponse & { is_rejected?: boolean }>();
  const refused = answer?.is_rejected;
  // The message of a good answer is a bare "true".
  const message = answer?.status ? '' : textOf(answer?.message);
  // An answer is final if it is a refusal or carries a message without a good status. A good
  // status blanks the message, so it doesn't end the wait by itself.
  const ended = refused || Boolean(message);

  /** One question at a time: the next one waits until this is answered and what follows from it is done. */
  const follow = <Found,>(reply: Promise<Found | undefined>, take: (reply: Found) => unknown) => {
    setAsking(true);
    // The flag is lowered even when no reply came, so a failed poll is followed by another.
    // Because take is awaited first, no poll starts while a code is still being sent.
    latest(reply, async given => {
      if (given) await take(given);
      setAsking(false);
    });
  };

  const poll = () =>
    follow(askHere(getCibilConsent, { param: url`${leadId}/${pccId}`, loader: false, refusals: true }), reply => {
      setAnswer(reply);
      // Both are needed: a good status without a message means that the customer has yet to
      // answer, and the wait goes on.
      if (reply.status && reply.message) return dispatch(sendCibilOtp());
    });
  // Runs only between questions and before a final answer. A request by the button therefore also
  // holds back the polling.
  useAfter(10_000, poll, !asking && !ended);
  useEnter(() => setAnswer(undefined));

  const requestAgain = () =>
    follow(askHere(requestCibilConsent, { param: url`${leadId}` }), reply => {
      setAnswer(undefined);
      // Without consent the new request's pccId replaces the old one, which is kept if none was
      // sent, and later polls ask about it. With consent but no is_otp, a code is sent first; with
      // both, the page gives way to payment or to the report.
      if (!reply.is_consent) return dispatch(patchLeadFlow({ pccId: reply.pccId ?? pccId }));
      if (!reply.is_otp) return dispatch(sendCibilOtp());
      go(lead_consent_type === 'Customer' ? paths.paymentDetails : paths.leadBureauReport, { replace: true });
    });

  // Offers the way out only after a refusal, and not on a full page opened with from set to
  // 'customer'. In the button below, that value can thus only occur when this is a step, where it
  // returns to the choice step.
  const mayLeave = refused && !(isFullPage && from === 'customer');

  return (
    <Page
      header={isFullPage && <PageHeader back />}
      footer={
        mayLeave && (
          <CooldownButton
            title="Okay"
            onClick={() => (from === 'customer' ? dispatch(patchLeadFlow(choiceStep)) : go(exit, { replace: true }))}
          />
        )
      }
    >
      <div className="cibil-consent-waiting">
        <h2>{t('CIBIL Check')}</h2>
        <p role="status">{t(message || 'Waiting for consent from customer')}</p>
        <button type="button" className="plain link" onClick={requestAgain}>
          {t('Resent consent request')}
        </button>
        {!ended && <Countdown />}
        <PoweredByCibil />
      </div>
    </Page>
  );
}

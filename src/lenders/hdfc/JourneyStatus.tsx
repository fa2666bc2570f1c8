/*
 * Shows the waiting page while the other side, partner or customer, has its turn. Each load reads
 * the saved form from the server and copies its step and details into the local form. For a
 * partner, an application id found there ends the form at once. Otherwise the page offers a
 * refresh, which repeats the same read, and the partner can also send the link again.
 */
import { useEffect, useState } from 'react';
import { reloadAt } from '../../core/address';
import { askHere } from '../../core/http/ask';
import { onCustomerPage } from '../../core/lead/customerPage';
import { fetchLenderSpecificDetails, type SavedLenderForm } from '../../core/requests/lenderForms';
import { forgetDevice } from '../../core/session';
import { useAppSelector } from '../../core/store/store';
import { LeadStage } from '../../core/tables/leadStages';
import { maskMobile } from '../../core/text/mobile';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { useAnswer } from '../../ui/screens/useReply';
import { aboutNow } from '../lenderForm';
import { ResultMessage } from '../ResultMessage';
import { endLenderForm, patchLenderForm } from '../saveLenderForm';
import { prepareCustomerLink } from './customerLink';
import { applicationIdIn, troubleIn } from './outcome';

/** Reads how far the other side is, and follows it there. */
async function findForm(): Promise<SavedLenderForm | undefined> {
  const { application, lead, form } = aboutNow();
  const data = {
    lead_id: application.lead_id ?? lead.leadId,
    lender_id: application.lender_id,
    lead_application_id: application.id,
  };
  const record = (await askHere(fetchLenderSpecificDetails, { data }))?.data;
  if (!record) return undefined;
  // One digit from 1 to 9 is accepted: 'step4' stays, while 'step10', 'step0' or a missing step
  // become 'step1'.
  const step = /^step[1-9]$/.test(textOf(record.step)) ? record.step : 'step1';
  // What the server leaves out keeps its local value, so a sparse reply doesn't wipe details
  // already known.
  patchLenderForm(application, {
    step,
    lender_spf_details: record.lender_spf_details ?? form.lender_spf_details,
    lead_spf_detail_id: record.id ?? form.lead_spf_detail_id,
  });
  // False on the customer's page, so the customer is not sent to the end from here. The checked
  // step replaces the raw one, so the lookup judges the same step that was just stored.
  const number = !onCustomerPage() && applicationIdIn({ ...record, step });
  if (number) endLenderForm(application, { text: `Application ID: ${number}` });
  return record;
}

/** What a partner and a customer see while it is the other one's turn. */
export function JourneyStatus() {
  const t = useT();
  const isCustomer = onCustomerPage();
  const mobile = useAppSelector(state => state.lead.leadFlowData?.leadMobile);
  const { reply: form, load } = useAnswer('journey', findForm);
  // Told to the partner only; the customer keeps seeing the waiting text.
  const trouble = isCustomer ? undefined : troubleIn(form);
  const isClosed = textOf(form?.lead_application_status) === LeadStage.APPLICATION_CLOSED;

  const waiting = isCustomer
    ? 'Agent is doing journey. Please wait till Agent completes the journey.'
    : `${t('Link is sent on')} ${maskMobile(mobile)}. ${t('Please wait till customer completes the journey.')}`;

  return (
    <ResultMessage message={trouble?.title ?? waiting}>
      {trouble?.reason && <p>{trouble.reason}</p>}
      {isClosed ? (
        <CooldownButton title="Done" onClick={isCustomer ? forgetDevice : () => reloadAt('/')} />
      ) : (
        <>
          <CooldownButton title="Refresh" onClick={load} />
          {!isCustomer && <ResendLink />}
        </>
      )}
    </ResultMessage>
  );
}

function ResendLink() {
  const t = useT();
  // Seconds until the link may be sent again; 0 means now.
  const [left, setLeft] = useState(0);

  useEffect(() => {
    // Each change of the count sets one timer for the next second, so 60 runs down to 0 and no
    // timer follows. The cleanup stops a pending one when the button goes away.
    if (!left) return;
    const timer = setTimeout(() => setLeft(left - 1), 1000);
    return () => clearTimeout(timer);
  }, [left]);

  const resend = async () => {
    const send = await prepareCustomerLink();
    // Counting starts only after the link has really gone out. If preparing or sending it fails,
    // the button stays free.
    if (await send?.()) setLeft(60);
  };

  return (
    <CooldownButton
      fill="outline"
      title={left ? `${t('Resend Link In')} ${left}` : 'Resend Link'}
      disabled={left > 0}
      onClick={resend}
    />
  );
}

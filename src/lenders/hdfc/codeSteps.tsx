/*
 * Lets the customer confirm his mobile number, his personal email address and his work address,
 * each by a one-time code. The three steps share one pattern: a page gets a function that sends
 * the code and one that checks it, and a code that the bank accepts moves the form to the next
 * step. The two email steps are one component, told apart by type, next step and the way the
 * address is found.
 */
import { useState } from 'react';
import { reloadAt } from '../../core/address';
import { ask, askHere } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import { getCommonFields } from '../../core/requests/lenderForms';
import { sendHdfcEmailOtp, verifyHdfcEmailOtp } from '../../core/requests/lenders/hdfc';
import { sendLenderOtp, verifyLenderOtp } from '../../core/requests/lenders/shared';
import { isYes } from '../../core/text/numbers';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { OtpSent } from '../../ui/parts/otp/OtpSent';
import { CodePage } from '../CodePage';
import { aboutNow } from '../lenderForm';
import { ResultMessage } from '../ResultMessage';
import { moveLenderForm } from '../saveLenderForm';
import { bankIds, keepDetails, saveDetails } from './bankRecord';

export function MobileCodeStep() {
  const { lead } = aboutNow();

  const send = () =>
    void ask(sendLenderOtp, { data: { ...bankIds(), mobile_no: lead.leadMobile, pan_no: lead.panno }, loader: false });

  const verify = async (otp: string) => {
    // Read before the request, since another application may be in hand by the time the answer
    // comes.
    const about = aboutNow();
    const reply = await ask(verifyLenderOtp, { data: { ...bankIds(), otp, step: 'step5' }, refusals: true });
    // No reply at all gives nothing back; only a reply without a good status calls the code wrong.
    if (!reply?.status) return reply && 'wrong';
    // What the bank tells with its answer is handed over before the form moves on.
    keepDetails(about.application, reply.body?.lender_spf_details);
    moveLenderForm(about, { step: 'step5' });
  };

  return (
    <CodePage send={send} verify={verify}>
      <OtpSent mobile={lead.leadMobile} />
    </CodePage>
  );
}

interface EmailCodeProps {
  email_type: 'P' | 'W';
  /**
   * Goes to the bank with the code and is also the step that the form moves to.
   */
  next: 'step7' | 'step8';
  /** Gives nothing when the address can't be found out now, an empty text where the customer has none. */
  findAddress: () => Promise<string | undefined>;
}

function EmailCode({ email_type, next, findAddress }: EmailCodeProps) {
  const t = useT();
  const [email, setEmail] = useState('');

  const send = async () => {
    // Three outcomes: undefined ends here and leaves the customer on this step, an empty text goes
    // on to the next step without any code, and an address gets the code.
    const found = await findAddress();
    if (found === undefined) return;
    if (!found) return void saveDetails({}, next);
    // Only now does the page have an address to name; until then it shows no text about a code.
    setEmail(found);
    ask(sendHdfcEmailOtp, { data: { ...bankIds(), email: found, email_type }, loader: false });
  };

  const verify = async (otp: string) => {
    const about = aboutNow();
    const data = { ...bankIds(), otp, email_type, step: next };
    const reply = await ask(verifyHdfcEmailOtp, { data, refusals: true });
    if (!reply?.status) return reply && 'wrong';
    moveLenderForm(about, { step: next });
  };

  return (
    <CodePage send={send} verify={verify}>
      {email && (
        <div>
          <h2>{t('We have sent you an OTP')}</h2>
          <p>
            {t('Please enter the OTP sent on your')}
            <br />
            {t('Email')}: {email}
          </p>
        </div>
      )}
    </CodePage>
  );
}

async function findWorkEmail() {
  const reply = await askHere(getCommonFields, { param: url`/${aboutNow().lead.leadId}` });
  // A failed request must not look like a missing address: an empty text here would skip the step.
  if (!reply) return undefined;
  const { office_email_flag, office_email } = reply.data ?? {};
  // An address counts only where the flag says yes. With any other flag the result is empty, and
  // the form goes on to step8.
  return isYes(office_email_flag) ? textOf(office_email) : '';
}

/** Every customer needs an email address. His agent can add it to the lead, which the page reads again when it is loaded anew. */
export function PersonalEmailStep() {
  const email = textOf(aboutNow().lead.leadEmail);
  // The address is known already, so the search ends at once and can't come back empty.
  if (email) return <EmailCode email_type="P" next="step7" findAddress={async () => email} />;
  return (
    <ResultMessage message="Your email address is not known. Please contact your agent.">
      <CooldownButton title="Refresh" onClick={() => reloadAt(paths.customerLenderFormLink)} />
    </ResultMessage>
  );
}

/** Many customers have no email address at work: then there is nothing to confirm. */
export const WorkEmailStep = () => <EmailCode email_type="W" next="step8" findAddress={findWorkEmail} />;

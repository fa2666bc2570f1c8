/*
 * Takes a personal loan from the consent code to an accepted offer. Entering the step sends the
 * code. The code form then starts an eligibility check, whose outcome becomes the question in the
 * pop-up or ends the form. An offer may be taken, dropped, or exchanged for one based on income,
 * which leads through the choice of a bank and a visit to the lender's page to a second check. The
 * lender's numbers live in the stored form and are read anew for each request, while the open
 * question and the bank page's address are local state.
 */
import { useState } from 'react';
import { go, whileHere } from '../../../core/address';
import { ask, askHere } from '../../../core/http/ask';
import { leadExitPath } from '../../../core/lead/leadDetailsPath';
import { showToast } from '../../../core/page/toast';
import {
  checkTataPlEligibility,
  checkTataPlSecondEligibility,
  closeLenderApplication,
  fetchTataPlBankVerificationUrl,
  runTataPlCkyc,
  sendTataPlConsentOtp,
} from '../../../core/requests/lenders/tataCapital';
import { store, useAppSelector } from '../../../core/store/store';
import { t } from '../../../core/text/text';
import { textOf } from '../../../core/text/words';
import { Page } from '../../../ui/kit/page/Page';
import { DialogPopUp } from '../../../ui/kit/sheets/DialogPopUp';
import { OtpForm } from '../../../ui/parts/otp/OtpForm';
import { OtpSent } from '../../../ui/parts/otp/OtpSent';
import { useEnter, useHere } from '../../../ui/screens/ScreenStack';
import { aboutNow, applicationId, wentWrong } from '../../lenderForm';
import { endLenderForm, moveLenderForm, patchLenderForm } from '../../saveLenderForm';
import { forgetReturn } from '../../visit/visitLender';
import { webAddress } from '../../visit/webAddress';
import { BankChoice } from './BankChoice';
import { BankVisit } from './BankVisit';
import { ConsentNote } from './ConsentNote';
import { firstOffer, type Offer, salaryOffer } from './eligibility';
import { OfferQuestion } from './OfferQuestion';
import { askAloud, code } from './opportunity';

/** Has the lender send its code, and the link by which the customer agrees. */
function sendCode() {
  const about = aboutNow();
  const { application, lead, form } = about;
  const data = {
    lead_id: lead.leadId,
    OpportunityId: form.OpportunityId,
    lender_id: application.lender_id,
    lead_application_id: applicationId(about),
  };
  // Nobody waits for the reply, so sending again from the form takes the same path as the first
  // sending.
  ask(sendTataPlConsentOtp, { data, loader: false });
}

/** Closes the application, wherever the user is by then, and gives whether that has worked. */
async function closeApplication() {
  // askAloud gives a reply only when its status is good, so a refusal and a lost connection both
  // come out as false here.
  const reply = await askAloud(closeLenderApplication, { lead_application_id: applicationId(aboutNow()) });
  if (reply) showToast({ type: 'error', message: t('Lead is Closed'), isDismiss: true });
  return Boolean(reply);
}

/** The lender hears of the code from the customer himself: the boxes are only emptied. */
const startOver = (verify: () => void) => async () => {
  // The check isn't awaited: the form gets 'again' at once, and the outcome shows later as a
  // pop-up or as the end of the form.
  verify();
  return 'again';
};

function drop() {
  // The application's number is read before the first await inside, so leaving the page on the
  // next line can't change which application is closed.
  closeApplication();
  go(leadExitPath(store.getState()), { replace: true });
}

/** What the pop-up is about. */
type Question = Offer | 'banks' | 'bankVisit';

/** Who comes back from the lender's page goes on where he left for it: by its address, by a step back or after a reload. */
export function TataPlConsentStep() {
  const { search } = useHere().place;
  const { result, bankPage } = useAppSelector(state => state.lead.lenderSpecificDetails) ?? {};
  // This matches the '?modal=true' that connectBank puts into the return address; the two must
  // change together.
  const isReturned = search.includes('modal=true');
  if (result) return null;
  // A changed query gives a new key, so Consent is mounted afresh and its initial states are
  // worked out again. After a return the saved page is left out, as the visit is already over.
  return <Consent key={search} isReturned={isReturned} known={isReturned ? '' : textOf(bankPage)} />;
}

/** The time that the lender needs to send its messages and to read a statement. */
const readingTime = 89_000;

interface ConsentProps {
  /** The lender's page has led back: it has all that it asked for. */
  isReturned: boolean;
  /** The lender's page, where the user has come back from it by himself. */
  known: string;
}

/**
 * The question drives everything: undefined shows the plain code form, 'banks' the choice,
 * 'bankVisit' the visit, and an object the offer itself.
 */
function Consent({ isReturned, known }: ConsentProps) {
  const mobile = useAppSelector(state => state.lead.leadFlowData?.leadMobile);
  const [question, setQuestion] = useState<Question | undefined>(isReturned || known ? 'bankVisit' : undefined);
  const [bankPage, setBankPage] = useState(known);
  // Worked out once per mount, so that drawing again doesn't push the moment away. Mounted at
  // 1,000,000 ms, the step is ready at 1,089,000; after a return it is 0, which has long passed.
  const [readyAt] = useState(() => (isReturned ? 0 : Date.now() + readingTime));
  useEnter(sendCode);

  const verify = async () => {
    const sourceSystemURL = await whileHere(webAddress());
    if (!sourceSystemURL) return;
    const { application, form } = aboutNow();
    const { lead_spf_detail_id, req_irr } = form;
    const data = {
      lead_spf_detail_id,
      req_irr,
      lender_name: code,
      sourceSystemURL,
      destination: 'Statement',
      perfios: 1,
    };
    const reply = await askHere(checkTataPlEligibility, { data, refusals: true });
    if (!reply) return;
    // A reply without a number keeps the one already known, as the bank visit and the drafts send
    // it on.
    const tataApplicationId = reply.data?.HEADER?.['APPLICATION-ID'] ?? form.tataApplicationId;
    // Saved before the status is looked at, so a refusal keeps its number too. Clearing bankPage
    // stops a later mount from opening the visit to an old page.
    patchLenderForm(application, { tataApplicationId, bankPage: undefined });
    if (!reply.status) return endLenderForm(application, textOf(reply.error?.message) || wentWrong);
    const offer = firstOffer(reply.data);
    // Pre-approved 'Declined' with income 'Approved' gives the 'normal' offer here; only when both
    // are declined does the code go on to close the application.
    if (offer) return setQuestion(offer);
    // The form ends only once the application is really closed. Otherwise it stays open, and
    // askAloud has the failure told.
    if (await closeApplication())
      endLenderForm(application, 'We regret to inform you that your loan application is not approved.');
  };

  /** Takes an offer. Without a reply nothing is decided: the offer stands. */
  const take = async (offer: Offer) => {
    setQuestion(undefined);
    const about = aboutNow();
    const { lead_spf_detail_id, tata_webtopNo: webtopNo } = about.form;
    const reply = await ask(runTataPlCkyc, { data: { lead_spf_detail_id, webtopNo }, refusals: true });
    if (!reply) return setQuestion(offer);
    // A good status skips the document upload, which is step3, and goes straight to the first
    // reference; a refusal leads to the upload.
    moveLenderForm(about, { step: reply.status ? 'step4' : 'step3' });
    // Removing the query changes Consent's key, so the form is moved to its next step first.
    forgetReturn();
  };

  const connectBank = async (destination: string) => {
    // The visit is shown at once with an empty page; the address follows when the lender's reply
    // is there.
    setQuestion('bankVisit');
    setBankPage('');
    const sourceSystemURL = await whileHere(webAddress('?modal=true'));
    if (!sourceSystemURL) return;
    const { application, form } = aboutNow();
    const { lead_spf_detail_id, tata_webtopNo: webtopNumber, tataApplicationId: application_id } = form;
    const data = { lead_spf_detail_id, webtopNumber, destination, application_id, sourceSystemURL };
    const reply = await askHere(fetchTataPlBankVerificationUrl, { data, refusals: true });
    // Without a reply the customer is back at the choice of banks and can try again.
    if (!reply) return setQuestion('banks');
    // Success is told by the code here, not by the status as in the other requests.
    if (reply.code !== 'SUCCESS')
      return endLenderForm(application, reply.message || 'something went wrong, please try again later.');
    // Kept in the form because numbersOf puts the destination into each later draft.
    patchLenderForm(application, { destination });
    setBankPage(textOf(reply.data?.redirectUrl));
  };

  const askForOffer = async () => {
    setQuestion(undefined);
    const { application, form } = aboutNow();
    const data = { lead_spf_detail_id: form.lead_spf_detail_id, lender_name: code };
    const reply = await askHere(checkTataPlSecondEligibility, { data, refusals: true });
    // No reply decides nothing: the visit is shown again, from where the customer can ask once
    // more.
    if (!reply) return setQuestion('bankVisit');
    if (!reply.status) return endLenderForm(application, 'Something went wrong, please try again later.');
    const offer = salaryOffer(reply.second_eligibility_data);
    if (offer) setQuestion(offer);
    else endLenderForm(application, 'Your loan application is not approved.');
  };

  // The pop-up's close does nothing and the backdrop doesn't dismiss it, so a question is left
  // only through the controls of its own content.
  return (
    <Page>
      <div className="stack">
        <OtpSent mobile={mobile} />
        <OtpForm length={6} wait={119} readsSms needsNoCode onVerify={startOver(verify)} onResend={sendCode} />
        <ConsentNote />
      </div>
      <DialogPopUp isOpen={question !== undefined} close={() => {}} backdropDismiss={false}>
        {question === 'banks' && <BankChoice cancel={() => setQuestion(undefined)} submit={connectBank} />}
        {question === 'bankVisit' && <BankVisit page={bankPage} readyAt={readyAt} proceed={askForOffer} />}
        {typeof question === 'object' && (
          <OfferQuestion
            offer={question}
            take={() => take(question)}
            goByIncome={() => setQuestion('banks')}
            drop={drop}
          />
        )}
      </DialogPopUp>
    </Page>
  );
}

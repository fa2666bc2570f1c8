import { go, whileHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import { ask, askHere } from '../../core/http/ask';
import type { Reply } from '../../core/http/createApiThunk';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { showToast } from '../../core/page/toast';
import type { SaveReply } from '../../core/requests/lenderForms';
import { fetchLenderOffers, submitLenderOffer } from '../../core/requests/lenders/shared';
import { setLenderSpecificDetails } from '../../core/store/lead';
import { store } from '../../core/store/store';
import { t } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { aboutNow, type Known, numbersIn } from '../lenderForm';
import { endByRefusal, endLenderForm, patchLenderForm, saveLenderForm } from '../saveLenderForm';
import { forgetReturn, visitLender } from '../visit/visitLender';
import { code } from './fields';
import { type Offers, offerDetailsOf } from './offers';

/** Every save of this step tells the lender which offers the customer has seen. */
export const saveOffers = (offers: Offers = {}, values: Values, more: Values) =>
  saveLenderForm({
    code,
    values: { ...values, rbpResponse: JSON.stringify(offers), api_current_status: '' },
    keeps: ({ body }, sent) => ({ lender_spf_details: { ...sent, ...body?.lender_spf_details } }),
    more,
  });

/** The lender's page says by the address that the customer has shown his bank account. That counts until the lender knows. */
export function takeReturn() {
  const { application, saved } = aboutNow();
  patchLenderForm(application, { lender_spf_details: { ...saved, ecres: true } });
  forgetReturn();
}

export interface Found {
  /** Missing where the offers did not come: there is still the way by the bank account. */
  offers?: Offers;
}

/** What the lender offers by now. After a visit to its page, or where it was not done with the offers, it is told first. */
export async function findOffers(): Promise<Found | undefined> {
  const { application } = aboutNow();
  const data = { lead_application_id: application.id };
  const reply = await askHere(fetchLenderOffers, { data });
  const { form, saved } = aboutNow();
  if (!reply || form.step !== 'step3') return {};
  const offers = (reply.data?.offer_details ?? {}) as Offers;

  const isBack = saved.ecres === true;
  if (!isBack && saved.api_current_status !== 'waiting' && saved.api_current_status !== 'failed') return { offers };
  const { offer_type = 'BS' } = (saved.offerDetails ?? {}) as Values;
  const news = isBack ? {} : { offerDetails: offerDetailsOf({ offer_type }, saved) };
  const taken = await saveOffers(offers, { ...news, ecres: isBack }, { isNewLead: isBack });
  if (!taken) return undefined;
  endByRefusal(application, taken);
  if (!taken.status || !isBack) return { offers };
  const now = aboutNow();
  patchLenderForm(application, { lender_spf_details: { ...now.saved, ecres: false } });
  return findOffers();
}

/** Takes the customer to the page that the reply to a save names, if he has waited for it. */
export async function showBank(saving: Promise<Reply<SaveReply> | undefined>, reload: () => void) {
  const reply = await whileHere(saving);
  if (!reply?.status || aboutNow().form.step !== 'step3') return;
  const page = textOf(reply.body?.lender_spf_details?.webRedirectionUrl) || textOf(reply.data?.tempUrl);
  if (!page) showToast({ type: 'error', message: t('Please try again later !') });
  else if ((await visitLender(page)) === 'closed') reload();
}

/** Takes an offer for the application that it was chosen for: by now the user may have another one in hand. */
export async function takeOffer({ application, lead }: Known, offerDetails: Values) {
  const data = { lead_id: lead.leadId, lead_application_id: application.id, lender_name: code, offerDetails };
  const reply = await ask(submitLenderOffer, { data, refusals: true });
  const [first] = Array.isArray(reply?.data) ? reply.data : [];
  if (reply?.status) endLenderForm(application, { number: numbersIn(['Application ID', first?.applicationId]) });
  else endByRefusal(application, reply);
  return Boolean(reply?.status);
}

/** The saved form tells where to go on, and nothing of it stays here. */
export function leaveForLeads() {
  go(leadExitPath(store.getState()), { replace: true });
  store.dispatch(setLenderSpecificDetails({}));
}

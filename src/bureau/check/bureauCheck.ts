import { go, place } from '../../core/address';
import type { Values } from '../../core/base/values';
import { ask, askHere } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { cameByLink } from '../../core/lead/customerPage';
import { productOf } from '../../core/lead/toReport';
import { showToast } from '../../core/page/toast';
import { paths } from '../../core/paths';
import type { BureauCheck } from '../../core/records/bureau';
import type { Id } from '../../core/records/common';
import {
  challengeIn,
  cibilCodeFor,
  generateCibilOtpForBureauScreen,
  getPanDigest,
  requestCibilConsent,
  sendLeadOtp,
  skipCibilReport,
  verifyCibilOtp,
  verifyLeadOtp,
} from '../../core/requests/bureau';
import { addLead } from '../../core/requests/leads';
import { patchBureauCustomer, startBureauCustomer } from '../../core/store/flows';
import { openLead } from '../../core/store/lead';
import { type AppDispatch, type RootState, store, type Thunk } from '../../core/store/store';
import { ScoreType, scoreTypeIn } from '../../core/tables/bureau';
import { t } from '../../core/text/text';
import { customerBody } from './customer';

type Move = Thunk<Promise<unknown>>;

/** The check in hand. A list names its lead by another key. */
export function checkIn({ lead }: Pick<RootState, 'lead'>): BureauCheck {
  const check = lead.leadBureauCustomerData ?? {};
  return { ...check, leadId: check.leadId || check.lead_id };
}

/** Whose report the check ends with. Where nobody said, it is both bureaus'. */
export const scoreTypeOf = ({ scoreType }: BureauCheck) => scoreTypeIn(scoreType) ?? ScoreType.BOTH;

interface Onward {
  replace?: boolean;
  /** Names the consent that is waited for. */
  pccId?: Id;
}

/**
 * The check goes on with another screen. What was open before is left behind, with all that the next ones might take for this
 * customer's.
 */
const goOn =
  (path: string, check: BureauCheck, { replace = true, pccId }: Onward = {}): Thunk =>
  (dispatch, getState) => {
    const { leadId = '', leadMobile } = check;
    const { from } = getState().lead.leadFlowData ?? {};
    go(path, { replace, state: { lead_id: leadId } });
    dispatch(openLead({ from, leadId, leadMobile, lead_consent_type: 'Customer', pccId }));
    dispatch(startBureauCustomer({ ...check, reSendCibilOtp: false }));
  };

const sendCode = (check: BureauCheck, source_location: string, more: object) =>
  askHere(sendLeadOtp, { data: { mobile: check.leadMobile, source_location, id: check.leadId, ...more } });

/** Gives the names of the code that went out. */
async function sendCibilCode(check: BureauCheck) {
  const reply = await askHere(generateCibilOtpForBureauScreen, cibilCodeFor(check));
  return reply && challengeIn(reply);
}

/** Leads as far towards the CIBIL report as the customer's consent allows. */
async function toCibil(check: BureauCheck, dispatch: AppDispatch, { fromForm = false } = {}) {
  const consent = await askHere(requestCibilConsent, { param: url`${check.leadId}` });
  if (!consent) return;
  // Who came by a link has no page before the form that he could step back to.
  const staysBehind = fromForm && cameByLink(store.getState());
  if (!consent.is_consent) {
    const replace = fromForm && !staysBehind;
    return dispatch(goOn(paths.cibilConsentWaiting, check, { replace, pccId: consent.pccId }));
  }
  if (consent.is_otp || check.cibil_flag_after_30_days)
    return dispatch(goOn(paths.creditReport, check, { replace: !staysBehind }));
  const cbilResponse = await sendCibilCode(check);
  if (!cbilResponse) return;
  dispatch(goOn(paths.bureauOtp, { ...check, cbilResponse, type: 'VERIFY_CIBIL_OTP' }, { replace: !fromForm }));
}

/** Makes the customer a lead, and begins the check. `listedId`: a list brought the customer, who is a lead already. */
export const beginCheck =
  (form: Values, listedId?: Id): Move =>
  async (dispatch, getState) => {
    const body = customerBody(getState(), form);
    const last = checkIn(getState());
    // What followed may have failed: the next attempt is about the same lead.
    const madeId = last.checkScoreBody?.pan === body.pan ? last.leadId : undefined;
    const checkScoreBody = { ...body, lead_id: listedId ?? madeId };
    const { turn } = getState().lead;
    const page = place.get();
    const reply = await ask(addLead, { data: checkScoreBody });
    const leadId = reply?.newLoanApplication?.id ?? checkScoreBody.lead_id;
    if (!reply || !leadId || getState().lead.turn !== turn) return;
    const check = { leadId, leadMobile: checkScoreBody.mobile_no, checkScoreBody };
    // The check also begins for a user who went back meanwhile, and may come again.
    dispatch(startBureauCustomer(check));
    if (place.get() !== page) return;
    if (scoreTypeOf(checkIn(getState())) === ScoreType.CBIL) return toCibil(check, dispatch, { fromForm: true });
    if (await sendCode(check, 'checkBureau', { reLogin: false }))
      dispatch(goOn(paths.bureauOtp, { ...check, type: 'VERIFY_LEAD' }, { replace: false }));
  };

/** The code is the customer's consent to an Equifax report. After it, a CIBIL report may be chosen as well. */
export const verifyLead =
  (otp: string): Move =>
  async (dispatch, getState) => {
    const check = checkIn(getState());
    const { leadId, leadMobile } = check;
    const scoreType = scoreTypeOf(check);
    const ofEquifax = scoreType !== ScoreType.CBIL;
    const digest = ofEquifax ? await askHere(getPanDigest, { param: url`/${leadId}`, refusals: true }) : undefined;
    if (ofEquifax && !digest) return;
    const data = {
      mobile: leadMobile,
      ...(digest && { pandigest: digest.data?.panno_digest, lead_id: leadId }),
      otp,
      source_location: 'lenderIntegrationBureau',
      id: leadId,
      ...productOf(getState().lead.leadFlowData ?? {}),
    };
    const reply = await askHere(verifyLeadOtp, { data });
    if (!reply) return;
    const { lead_id: cibil_id, cibil_flag_after_30_days, is_cibil } = reply;
    dispatch(patchBureauCustomer({ leadId, cibil_id, cibil_flag_after_30_days }));
    if (is_cibil && ofEquifax) openReport(check);
    else if (scoreType === ScoreType.BOTH) dispatch(patchBureauCustomer({ leadId, type: 'CHOOSE_CIBIL' }));
    else dispatch(withoutCibil());
  };

export const openReport = ({ leadId }: BureauCheck, replace = true) =>
  go(paths.creditReport, { replace, state: { lead_id: leadId } });

/** Goes on with the Equifax report alone. */
export const withoutCibil =
  ({ replace = true } = {}): Thunk =>
  (dispatch, getState) => {
    const check = checkIn(getState());
    dispatch(patchBureauCustomer({ cibilSkipped: true }));
    openReport(check, replace);
    ask(skipCibilReport, { param: url`/${check.leadId}`, loader: false });
  };

export const withCibil = (): Move => (dispatch, getState) => toCibil(checkIn(getState()), dispatch);

export const verifyCibil =
  (otp: string): Move =>
  async (_, getState) => {
    const { leadId, cbilResponse } = checkIn(getState());
    if (await askHere(verifyCibilOtp, { data: { ...cbilResponse, lead_id: leadId, otp } })) go(paths.paymentDetails);
  };

export const resendLeadCode = (): Move => async (_, getState) =>
  sendCode(checkIn(getState()), 'creditBureau', {
    reLogin: true,
    ...productOf(getState().lead.leadFlowData ?? {}),
  });

/** Sends the CIBIL code for the second time: there is no third one. */
export const resendCibilCode = (): Move => async (dispatch, getState) => {
  const check = checkIn(getState());
  const cbilResponse = await sendCibilCode(check);
  if (!cbilResponse) return;
  dispatch(patchBureauCustomer({ leadId: check.leadId, cbilResponse, reSendCibilOtp: true }));
  showToast({ type: 'success', message: t('OTP Resent') });
};

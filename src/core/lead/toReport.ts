import { go } from '../address';
import { askHere } from '../http/ask';
import { url } from '../http/url';
import { paths } from '../paths';
import type { LeadFlowData } from '../records/lead';
import { challengeIn, cibilCodeFor, generateCibilOtp, requestCibilConsent, sendLeadOtp } from '../requests/bureau';
import { getProducts } from '../requests/catalogue';
import { aboutLead, patchBureauCustomer, patchLeadFlow, startBureauCustomer } from '../store/flows';
import type { RootState, Thunk } from '../store/store';
import { ScoreType, scoreTypeIn } from '../tables/bureau';
import { categoryWith, ProductCategory } from '../tables/products';

type Move<Result = unknown> = Thunk<Promise<Result>>;

const otpStep = { step: 'step3', isNewLead: true, choseReport: false, reSendCibilOtp: false };

/** The step that asks whether the report shall be CIBIL's. */
export const choiceStep = { step: 'step4', reSendCibilOtp: false };

/** Leads from the saved basic details to the credit report: each kind of report asks the customer for something else. */
export const toReport = (): Move => async dispatch => {
  const type = await dispatch(findScoreType());
  if (type === ScoreType.CBIL) return dispatch(toCibilReport());
  if (type && (await dispatch(sendOtp('lenderIntegrationBureau')))) dispatch(patchLeadFlow(otpStep));
};

/** Goes on with the Equifax report alone. For a lead with both reports, the customer's code has been entered already. */
export const skipCibil = (): Move => async dispatch => {
  const scoreType = ScoreType.EQUIFAX;
  const type = await dispatch(findScoreType());
  if (type === ScoreType.BOTH) {
    dispatch(patchLeadFlow({ scoreType, isNewLead: true, reSendCibilOtp: false }));
    return go(paths.leadBureauReport, { replace: true });
  }
  if (type && (await dispatch(sendOtp('creditBureau'))))
    dispatch(patchLeadFlow({ ...otpStep, choseReport: true, scoreType }));
};

/**
 * Goes as far towards a CIBIL report as the customer's consent allows. `choseReport`: the user has asked for the report instead
 * of skipping it. It takes the place of the page that asked, unless that page is to be returned to.
 */
export const toCibilReport =
  ({ choseReport = false, replace = true } = {}): Move =>
  async (dispatch, getState) => {
    const { leadId, leadEmail } = leadIn(getState);
    const reply = await askHere(requestCibilConsent, { param: url`${leadId}` });
    if (!reply) return;
    if (reply.is_consent) return reply.is_otp ? go(paths.leadBureauReport, { replace }) : dispatch(sendCibilOtp());
    dispatch(startBureauCustomer({ lead_type: 'Lead', reSendCibilOtp: false, leadEmail }));
    dispatch(
      patchLeadFlow({
        step: 'step5',
        choseReport,
        pccId: reply.pccId,
        lead_consent_type: 'Lead',
        reSendCibilOtp: false,
        isNewLead: true,
      }),
    );
  };

/** Sends the code that confirms a consent, and goes where it is entered. `again`: for the second and last time. */
export const sendCibilOtp =
  (again = false): Move =>
  async (dispatch, getState) => {
    const { leadId, leadMobile, lead_consent_type } = leadIn(getState);
    const ofCustomer = lead_consent_type === 'Customer';
    const check = ofCustomer ? aboutLead(getState().lead.leadBureauCustomerData, leadId) : undefined;
    const reply = await askHere(generateCibilOtp, cibilCodeFor({ ...check, leadId, leadMobile }));
    if (!reply) return;
    const sent = { cbilResponse: challengeIn(reply), reSendCibilOtp: again };
    if (ofCustomer) {
      dispatch(patchBureauCustomer({ ...sent, type: 'VERIFY_CIBIL_OTP' }));
      return go(reply.data?.redirect_to_cibil_report ? paths.paymentDetails : paths.bureauOtp);
    }
    dispatch(patchLeadFlow({ ...sent, step: 'step6', lead_consent_type: 'Lead' }));
  };

/** Sends the customer the code that opens an Equifax report, or lets a lender have his data. Gives whether it went out. */
export const sendOtp =
  (source_location: string, reLogin = false, lender?: string): Move<boolean> =>
  async (_, getState) => {
    const lead = leadIn(getState);
    const data = { mobile: lead.leadMobile, reLogin, lender, source_location, id: lead.leadId, ...productOf(lead) };
    const reply = await askHere(sendLeadOtp, { data, refusals: true });
    return reply?.code === 'SIGNIN_SUCCESS';
  };

/**
 * Whose report the lead gets. An alert or a link may begin a lead without saying it: then its category does. Nothing when
 * the categories can't be had, or the user left meanwhile.
 */
export const findScoreType = (): Move<string | undefined> => async (dispatch, getState) => {
  const lead = leadIn(getState);
  const said = scoreTypeIn(lead.scoreType);
  if (said) return said;
  // The store keeps the reply: `known` finds it there.
  const known = () => getState().users.productList;
  const products = known() ?? ((await askHere(getProducts)) && known());
  if (!products) return undefined;
  const category = categoryWith(productOf(lead).product_category_id, products);
  const scoreType = scoreTypeIn(category?.score_type) ?? ScoreType.EQUIFAX;
  dispatch(patchLeadFlow({ scoreType }));
  return scoreType;
};

/** The ids of the lead's product: an opened lead's record has them by other names. */
export const productOf = (lead: LeadFlowData) => ({
  product_id: lead.product_id || lead.product,
  product_category_id: lead.product_category_id || lead.sub_product,
  category_purpose_id: lead.category_purpose_id || lead.purpose_id,
});

/** What opened the lead may have named its kind of loan in one place only. */
export const isAgainstSecurities = (lead: LeadFlowData) =>
  [productOf(lead), lead.selectedProductData].some(
    named => Number(named?.product_category_id) === ProductCategory.LOAN_AGAINST_SECURITIES,
  );

const leadIn = (getState: () => RootState): LeadFlowData => getState().lead.leadFlowData ?? {};

import { go } from '../../core/address';
import { toCibilReport } from '../../core/lead/toReport';
import { paths } from '../../core/paths';
import type { LeadFlowData, LeadRecord } from '../../core/records/lead';
import type { LeadCustomer } from '../../core/requests/leads';
import { patchLeadFlow } from '../../core/store/flows';
import { addMoreLenders } from '../../core/store/lead';
import type { AppDispatch, RootState } from '../../core/store/store';
import { ScoreType } from '../../core/tables/bureau';
import { LeadStage, LeadStageLabel, normalizeLeadStage } from '../../core/tables/leadStages';
import { lenderNamed } from '../../core/tables/lenders';
import { ProductCategory, ProductTypeIds } from '../../core/tables/products';
import { textOf, toLower } from '../../core/text/words';

/** The steps of a journey that are screens of their own, behind those of `LoanLeadInfoStepsScreen`. */
const professional = 'step6';
const lenderSelection = 'step7';
const applications = 'step8';
const documents = 'step9';

const consent = 'step5';

const steps: Record<string, string | undefined> = {
  [LeadStage.GENERATED]: 'step2',
  [LeadStage.PROCESSING]: professional,
  [LeadStage.SELECTION]: lenderSelection,
  [LeadStage.FULFILLMENT]: applications,
  // A lender wants to know more: its application is open again.
  [LeadStage.ACTION_PENDING]: applications,
};

/** Before the credit report it depends on whose report it is. */
const reportSteps: Record<string, string | undefined> = {
  [ScoreType.CBIL.toLowerCase()]: consent,
  [ScoreType.EQUIFAX.toLowerCase()]: 'step3',
  [ScoreType.BOTH.toLowerCase()]: 'step3',
};

function stepOf({ lead_status, scope_type, application_status, lender_name }: LeadRecord) {
  if (textOf(application_status) === LeadStage.ACTION_PENDING && lenderNamed(lender_name).lastStep) return documents;
  const stage = textOf(lead_status);
  return stage === LeadStage.BUREAU ? reportSteps[toLower(scope_type) ?? ''] : steps[stage];
}

function loanPath(step: string, { product_category_id, isLenderSelected }: LeadRecord) {
  if (step === professional)
    return Number(product_category_id) === ProductCategory.LOAN_AGAINST_SECURITIES
      ? paths.custodianSelection
      : paths.professionalInfo;
  if (step === lenderSelection) return isLenderSelected ? paths.selectedLenders : paths.lenderSelection;
  return step === applications || step === documents ? paths.lenderSpecificInfo : paths.loanLeadInfoSteps;
}

/** Where the lead's journey goes on, and at which step. Nothing where there is nothing to go on with. */
export function nextOf(record: LeadRecord): { path: string; step: string } | undefined {
  const step = stepOf(record);
  const isBegun = textOf(record.lead_status) === LeadStage.GENERATED;
  // Its beginner never said what it is for.
  if (!record.product_id)
    return isBegun || !record.scope_type ? { path: paths.selectLeadProduct, step: step ?? '' } : undefined;
  if (!step) return undefined;
  const product = Number(record.product_id);
  if (product === ProductTypeIds.LOAN) return { path: loanPath(step, record), step };
  if (product !== ProductTypeIds.INSURANCE) return undefined;
  const isShared = step === professional || step === lenderSelection;
  return { path: isShared ? loanPath(step, record) : paths.insuranceLeadSteps, step };
}

/** Goes on where the lead's journey stopped. */
export const resumeLead =
  (record: LeadRecord, customer: Partial<LeadCustomer> = {}) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const next = nextOf(record);
    if (!next) return;
    const { leadStatus, updateLeadProcess = 0 } = getState().lead.leadFlowData ?? {};
    const flow: LeadFlowData = {
      selectedProductData: { product_category_id: record.product_category_id },
      step: next.step,
      leadCurrentStep: next.step,
      // Of insurance: whose details its next steps ask for.
      productFor: textOf(record.policy_proposed_for),
      reSendCibilOtp: false,
      leadMobile: customer.mobile_no ?? record.mobile_no,
      leadEmail: customer.email ?? record.email,
      appsToUpdate: [],
      lead_consent_type: 'Lead',
      scoreType: record.scope_type,
      updateLeadProcess: updateLeadProcess + 1,
      isNewLead: false,
      iSBackFromDsburseAndSanction: fromApplications.includes(normalizeLeadStage(leadStatus).label),
      isLenderSelected: record.isLenderSelected,
      isBackLenderOnlineForm: false,
    };
    dispatch(addMoreLenders(false));
    if (next.step !== consent) {
      go(next.path);
      dispatch(patchLeadFlow(flow));
      return;
    }
    dispatch(patchLeadFlow({ ...flow, step: '' }));
    await dispatch(toCibilReport({ replace: false }));
    // The customer's answer decides at which step, or that there is a report already.
    if (getState().lead.leadFlowData?.step) go(next.path);
  };

const fromApplications: string[] = [LeadStageLabel.FULFILLMENT, LeadStageLabel.ALL];

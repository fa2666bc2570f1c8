import { url } from '../../core/http/url';
import { productOf } from '../../core/lead/toReport';
import { paths } from '../../core/paths';
import type { LeadRecord } from '../../core/records/lead';
import { getLeadCustomer, getLeadDetails } from '../../core/requests/leads';
import { LeadStage, LeadStageLabel, normalizeLeadStage } from '../../core/tables/leadStages';
import { ProductTypeIds } from '../../core/tables/products';
import { textOf, toLower } from '../../core/text/words';
import { type Found, ofCustomer } from './journey';
import { linkRequest, refusal } from './linkRequest';
import { type LinkParams, valueIn } from './serviceLink';

const professional = 'step5';
const lenderSelection = 'step6';
const applications = 'step7';

const steps: Record<string, string | undefined> = {
  [LeadStage.GENERATED]: 'step2',
  [LeadStage.PROCESSING]: professional,
  [LeadStage.SELECTION]: lenderSelection,
  [LeadStage.FULFILLMENT]: applications,
  // Its other applications may wait still.
  [LeadStage.LOGIN]: applications,
};

/** Before the credit report it depends on whose report it is. */
const reportSteps: Record<string, string | undefined> = { cibil: 'step4', equifax: 'step3', both: 'step3' };

/** Where the lead's journey goes on. Nothing where the customer has nothing left to do. */
function resumePath({ product_id, lead_status, isLenderSelected }: LeadRecord, step: string) {
  const stage = textOf(lead_status);
  if (!product_id) return !stage || stage === LeadStage.GENERATED ? paths.selectLeadProduct : undefined;
  const isLoan = Number(product_id) === ProductTypeIds.LOAN;
  if (!isLoan && Number(product_id) !== ProductTypeIds.INSURANCE) return undefined;
  if (step === professional) return paths.professionalInfo;
  if (step === lenderSelection) return isLenderSelected ? paths.selectedLenders : paths.lenderSelection;
  if (!isLoan) return paths.insuranceManagerSelection;
  if (step === applications) return paths.lenderSpecificInfo;
  return step ? paths.loanLeadInfoSteps : undefined;
}

/** A lead that stands somewhere on its way: the customer goes on with it there. */
export async function resumed(leadId: string, params: LinkParams, token: string): Promise<Found> {
  const { leads: record } = await linkRequest(getLeadDetails, url`${leadId}`, token);
  const { data: customer } = await linkRequest(getLeadCustomer, url`/${leadId}`, token);
  const value = valueIn(params);
  const scoreType = record?.scope_type || value('score_type');
  const stage = textOf(record?.lead_status);
  const inBureau = stage === LeadStage.BUREAU;
  const step = (inBureau ? reportSteps[toLower(scoreType) ?? ''] : steps[stage]) ?? '';
  const path = record && resumePath(record, step);
  if (!path)
    throw refusal('There is nothing left to fill in here. For questions, please reach out to the Pelto support team.');

  const { label } = normalizeLeadStage(stage);
  const mobile_no = customer?.mobile_no;
  const product = productOf(record);
  return {
    path,
    report: { lead_type: 'Lead', lead_id: leadId, lead_status: label, mobile_no },
    lead: {
      ...record,
      ...ofCustomer,
      leadId: record.id ?? leadId,
      leadMobile: mobile_no,
      mobile_no,
      selectedProductData: { product_category_id: record.product_category_id },
      product_category_id: value('product_category_id') ?? product.product_category_id,
      category_purpose_id: value('category_purpose_id') ?? product.category_purpose_id,
      step,
      leadCurrentStep: step,
      lead_consent_type: 'Lead',
      scoreType,
      appsToUpdate: [],
      updateLeadProcess: 1,
      isNewLead: false,
      iSBackFromDsburseAndSanction: label === LeadStageLabel.FULFILLMENT || label === LeadStageLabel.ALL,
      isBackLenderOnlineForm: false,
    },
  };
}

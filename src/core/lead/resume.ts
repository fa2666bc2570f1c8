import { paths } from '../paths';
import type { LeadFlowData, LeadRecord } from '../records/lead';
import { ScoreType, scoreTypeIn } from '../tables/bureau';
import { LeadStage } from '../tables/leadStages';
import { lenderNamed } from '../tables/lenders';
import { ProductCategory, ProductTypeIds } from '../tables/products';
import { textOf } from '../text/words';

/** At this step of `LoanLeadInfoStepsScreen` the customer's consent to a CIBIL report is awaited. */
export const consentStep = 'step5';

// The steps of a journey that are pages of their own.
const professional = 'step6';
const lenderSelection = 'step7';
const applications = 'step8';

const steps: Record<string, string | undefined> = {
  [LeadStage.GENERATED]: 'step2',
  [LeadStage.PROCESSING]: professional,
  [LeadStage.SELECTION]: lenderSelection,
  [LeadStage.FULFILLMENT]: applications,
  // A lender wants to know more: its application is open again, and others may wait still.
  [LeadStage.ACTION_PENDING]: applications,
};

/** What differs between a partner, who goes on from the lead's page, and its customer, who comes by a link. */
const ways = {
  partner: {
    cibil: consentStep,
    // The lead's page has its own way to the applications.
    login: undefined,
    securities: paths.custodianSelection,
    insurance: paths.insuranceLeadSteps,
  },
  customer: {
    cibil: 'step4',
    login: applications,
    securities: paths.professionalInfo,
    insurance: paths.insuranceManagerSelection,
  },
};

type By = keyof typeof ways;

function stepOf({ lead_status, scope_type, application_status, lender_name }: LeadRecord, by: By) {
  if (textOf(application_status) === LeadStage.ACTION_PENDING && lenderNamed(lender_name).lastStep) return applications;
  const stage = textOf(lead_status);
  if (stage === LeadStage.LOGIN) return ways[by].login;
  if (stage !== LeadStage.BUREAU) return steps[stage];
  // Before the credit report the step depends on whose report it is.
  const scoreType = scoreTypeIn(scope_type);
  return scoreType === ScoreType.CBIL ? ways[by].cibil : scoreType && 'step3';
}

/** Where the lead's journey goes on, and at which step. Nothing where there is nothing to go on with. */
export function nextOf(record: LeadRecord, by: By): { path: string; step: string } | undefined {
  const { product_id, product_category_id, isLenderSelected, scope_type } = record;
  const step = stepOf(record, by) ?? '';
  const stage = textOf(record.lead_status);
  // The lead's beginner never said what it is for. Once it has gone further nobody asks any more.
  const isFurther = stage !== LeadStage.GENERATED && (by === 'partner' ? scope_type : stage);
  if (!product_id) return isFurther ? undefined : { path: paths.selectLeadProduct, step };
  const isLoan = Number(product_id) === ProductTypeIds.LOAN;
  if (!isLoan && Number(product_id) !== ProductTypeIds.INSURANCE) return undefined;
  if (step === lenderSelection) return { path: isLenderSelected ? paths.selectedLenders : paths.lenderSelection, step };
  if (step === professional) {
    const isAgainstSecurities = Number(product_category_id) === ProductCategory.LOAN_AGAINST_SECURITIES;
    return { path: isAgainstSecurities ? ways[by].securities : paths.professionalInfo, step };
  }
  // A customer can always have another insurance.
  if (!step && (isLoan || by === 'partner')) return undefined;
  if (!isLoan) return { path: ways[by].insurance, step };
  return { path: step === applications ? paths.lenderSpecificInfo : paths.loanLeadInfoSteps, step };
}

/** What the pages of the journey go by, in the record of a lead that is taken up again at this step. */
export const takenUp = ({ product_category_id }: LeadRecord, step: string): LeadFlowData => ({
  selectedProductData: { product_category_id },
  step,
  leadCurrentStep: step,
  lead_consent_type: 'Lead',
  appsToUpdate: [],
  isNewLead: false,
  fromLeadPage: false,
  toFillIn: false,
});

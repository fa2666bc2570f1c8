import { applicationStage, isToFillIn } from '../../core/lead/currentStage';
import { paths } from '../../core/paths';
import type { LoanApplication } from '../../core/records/application';
import { commonForms } from '../../core/tables/commonForms';
import { LeadStage } from '../../core/tables/leadStages';
import { nextStage } from '../../core/tables/lenderRoads';
import { lenderNamed } from '../../core/tables/lenders';
import { applicationMode } from '../../core/tables/products';

/** An application that is made in the app goes on with what its lender waits for. */
function onlineScreen({ lender_name, product_category_id, lender_form_page_status_flag }: LoanApplication) {
  const category = Number(product_category_id);
  const lender = lenderNamed(lender_name);
  if (lender.codeFromLeadPage?.includes(category)) return paths.lenderOtpVerification;
  const roads: Record<number, string | undefined> = {
    1: commonForms[category],
    // A lender without managers has its own form next: that opens among the lead's applications.
    3: nextStage(lender, category, 3) === 'newForm' ? paths.lenderSpecificInfo : paths.rmSelection,
    4: paths.lenderSpecificInfo,
  };
  return roads[Number(lender_form_page_status_flag)] ?? paths.lenderOtpVerification;
}

const isFilledInHere = (application: LoanApplication) =>
  applicationMode(application.app_off_status) === 'Online' && isToFillIn(application);

/** Where an application is moved on. `isStage`: on a page where it is filled in, one stage after the other. */
export function roadOf(application: LoanApplication, isEmbedded: boolean): { path: string; isStage?: true } {
  const { id } = applicationStage(application);
  if (id === LeadStage.DISBURSED || id === LeadStage.PARTIALDISBURSED) return { path: paths.disbursementDetails };
  if (isEmbedded) return { path: `${paths.updateLeadStage}?from=corvane` };
  return isFilledInHere(application)
    ? { path: onlineScreen(application), isStage: true }
    : { path: paths.updateLeadStage };
}

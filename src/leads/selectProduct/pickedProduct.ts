import { go, noteSubject, place } from '../../core/address';
import type { Picked } from '../../core/lead/pickedIn';
import { paths } from '../../core/paths';
import type { LeadFlowData } from '../../core/records/lead';
import type { ProductRow, PurposeRow } from '../../core/records/products';
import { patchLeadFlow } from '../../core/store/flows';
import { startLead } from '../../core/store/lead';
import { setPageState } from '../../core/store/pageState';
import type { AppDispatch, RootState } from '../../core/store/store';
import { offeredPolicies } from '../../core/tables/insurance';
import { LeadStage, LeadStageLabel } from '../../core/tables/leadStages';
import { isLoans, PRODUCT_FOR_SELF, ProductType, ProductTypeIds } from '../../core/tables/products';
import { textOf } from '../../core/text/words';

const ofModules: number[] = [ProductTypeIds.INSURANCE, ProductTypeIds.REAL_ESTATE];

/**
 * The insurance and real-estate backends go by who has signed in here. An outside system's lead is somebody else's: there it
 * would become the user's own.
 */
export const productsFor = ({ from }: LeadFlowData, products: readonly ProductRow[]) =>
  from === 'corvane' ? products.filter(({ id }) => !ofModules.includes(Number(id))) : products;

/** The purpose "Others" is told in the user's own words. */
export const isOthers = (purpose?: PurposeRow) => textOf(purpose?.name).trim().toLowerCase() === 'others';

/** A picked product that the app can start a lead for. */
export function readyToProceed({ product, category, purpose }: Picked, others = '') {
  if (!product || !category || !purpose || (isOthers(purpose) && !others.trim())) return undefined;
  const offered =
    isLoans(product.name) ||
    Number(product.id) === ProductTypeIds.REAL_ESTATE ||
    offeredPolicies.includes(Number(purpose.purpose_id));
  return offered ? { product, category, purpose, others } : undefined;
}

/** Each kind of product has its own road to a lead. */
export const startJourney =
  ({ product, category, purpose, others }: NonNullable<ReturnType<typeof readyToProceed>>) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const purposeId = Number(purpose.purpose_id);
    if (Number(product.id) === ProductTypeIds.INSURANCE)
      return go(paths.insuranceManagerSelection, { state: { managerProps: { insuranceTypeId: purposeId } } });

    if (Number(product.id) === ProductTypeIds.REAL_ESTATE) {
      const leadOwnerProps = { propertyPurposeId: purposeId, propertyTypeId: category.cat_id };
      dispatch(setPageState({ pageKey: 'RealEstateLeadOwnerSelection', data: { leadOwnerProps } }));
      return go(paths.realEstateLeadOwnerSelection);
    }

    const { leadId, from, utm } = getState().lead.leadFlowData ?? {};
    const ids = {
      product_id: Number(product.id),
      product_category_id: Number(category.cat_id),
      category_purpose_id: purposeId,
    };
    // A lead that was saved without a product gets one here; a customer's link and an alert bring what they know.
    const write = leadId || from || utm ? patchLeadFlow : startLead;
    dispatch(
      write({
        ...ids,
        selectedProductData: {
          ...ids,
          others,
          lead_status: leadId ? LeadStage.GENERATED : LeadStageLabel.GENERATION,
          selectedProductName: product.name,
        },
        category_name: category.name,
        productType: product.name,
        productFor: PRODUCT_FOR_SELF,
        scoreType: category.score_type,
        step: 'step1',
        leadCurrentStep: 'step1',
        isNewLead: true,
      }),
    );
    // Whoever steps back picks another product for the same lead.
    noteSubject(place.get(), String(getState().lead.turn));
    // The insurance backend has a product of its own, told by its id; any other one so named is worked in the CRM.
    go(product.name === ProductType.INSURANCE ? paths.insuranceLeadSteps : paths.loanLeadInfoSteps);
  };

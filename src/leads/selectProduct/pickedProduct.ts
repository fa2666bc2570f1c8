import { go } from '../../core/address';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import type { LeadFlowData } from '../../core/records/lead';
import type { CategoryRow, ProductRow, PurposeRow } from '../../core/records/products';
import { patchLeadFlow } from '../../core/store/flows';
import { startLead } from '../../core/store/lead';
import { setPageState } from '../../core/store/pageState';
import type { AppDispatch, RootState } from '../../core/store/store';
import { offeredPolicies } from '../../core/tables/insurance';
import { LeadStage, LeadStageLabel } from '../../core/tables/leadStages';
import { isLoans, PRODUCT_FOR_SELF, ProductType, ProductTypeIds } from '../../core/tables/products';
import { textOf } from '../../core/text/words';

export interface Picked {
  product?: ProductRow;
  category?: CategoryRow;
  purpose?: PurposeRow;
  others: string;
}

const same = (id: Id, picked: Id | undefined) => String(id) === String(picked);

/** What the lead's ticked ids stand for in the list as it is now. */
export function pickedIn(
  products: readonly ProductRow[],
  { productId, subProductId, purposeId, others }: LeadFlowData,
) {
  const product = products.find(({ id }) => same(id, productId));
  const category = product?.category?.find(({ cat_id }) => same(cat_id, subProductId));
  const purpose = category?.purpose?.find(({ purpose_id }) => same(purpose_id, purposeId));
  return { product, category, purpose, others: others ?? '' };
}

/** Such a purpose is told in the user's own words. */
export const isOthers = (purpose?: PurposeRow) => textOf(purpose?.name).trim().toLowerCase() === 'others';

/** A picked product that the app can start a lead for. */
export function readyToProceed({ product, category, purpose, others }: Picked) {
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
        headerTitle: 'Add Lead',
        needArrow: true,
        needCross: false,
        subHeaderStepsCounter: true,
        isNewLead: true,
      }),
    );
    // The insurance backend has a product of its own, told by its id; any other one so named is worked in the CRM.
    go(product.name === ProductType.INSURANCE ? paths.insuranceLeadSteps : paths.loanLeadInfoSteps);
  };

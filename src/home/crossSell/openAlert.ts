import { go } from '../../core/address';
import { paths } from '../../core/paths';
import type { CrossSellAlert } from '../../core/requests/crossSell';
import { setLeadCreationType, startLead } from '../../core/store/lead';
import type { Thunk } from '../../core/store/store';
import { categoryWith, PRODUCT_FOR_SELF, ProductTypeIds } from '../../core/tables/products';

/** Begins a lead of the alert's customer, and of what he may need. */
export const openAlert =
  ({ product_id, sub_product_id, purpose_id, mobile, utm }: CrossSellAlert): Thunk =>
  (dispatch, getState) => {
    if (Number(product_id) === ProductTypeIds.INSURANCE) {
      const managerProps = { insuranceTypeId: purpose_id, mobile, utm };
      return go(paths.insuranceManagerSelection, { replace: true, state: { managerProps } });
    }
    if (Number(product_id) !== ProductTypeIds.LOAN) return;
    // The lead's steps find the score type by themselves where the products have not been loaded yet.
    const category = categoryWith(sub_product_id, getState().users.productList);
    // The alert began the lead, not what the user did before.
    dispatch(setLeadCreationType({}));
    dispatch(
      startLead({
        product_id,
        product_category_id: sub_product_id,
        purpose_id,
        selectedProductData: { product_category_id: sub_product_id },
        scoreType: category?.score_type,
        mobile,
        utm,
        productFor: PRODUCT_FOR_SELF,
        productName: 'loan',
        step: 'step1',
        leadCurrentStep: 'step1',
      }),
    );
    go(paths.loanLeadInfoSteps, { replace: true });
  };

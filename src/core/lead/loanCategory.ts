import type { RootState } from '../store/store';

/** The `ProductCategory` of the lead being worked; NaN without one. What opened the lead may have named it elsewhere. */
export function loanCategory({ lead: { leadFlowData: lead = {}, selectedLender } }: RootState) {
  const named = lead.selectedProductData?.product_category_id || lead.product_category_id || lead.sub_product;
  return Number(named || selectedLender?.[0]?.product_category_id || Number.NaN);
}

/** The lead's `ProductCategory` as requests name it: as the record does, if that names it at all. */
export const sentCategory = (state: RootState) =>
  state.lead.leadFlowData?.product_category_id || loanCategory(state) || undefined;

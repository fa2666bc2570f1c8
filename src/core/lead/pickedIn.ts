/*
 * Looks up a lead's product, category and purpose level by level, each within the one found
 * before, so an unknown product leaves all three undefined.
 */
import type { Id } from '../records/common';
import type { LeadFlowData } from '../records/lead';
import type { CategoryRow, ProductRow, PurposeRow } from '../records/products';

export interface Picked {
  product?: ProductRow;
  category?: CategoryRow;
  purpose?: PurposeRow;
}

/**
 * Compared as text, since 2 and '2' are the same id; an undefined id matches nothing.
 */
const isSame = (id: Id, picked?: Id) => picked !== undefined && String(id) === String(picked);

/** What the lead's ids stand for in the catalogue as it is now. */
export function pickedIn(
  products: readonly ProductRow[],
  { productId, subProductId, purposeId }: Pick<LeadFlowData, 'productId' | 'subProductId' | 'purposeId'>,
): Picked {
  const product = products.find(({ id }) => isSame(id, productId));
  const category = product?.category?.find(({ cat_id }) => isSame(cat_id, subProductId));
  const purpose = category?.purpose?.find(({ purpose_id }) => isSame(purpose_id, purposeId));
  return { product, category, purpose };
}

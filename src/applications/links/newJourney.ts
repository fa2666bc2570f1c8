import { pickedIn } from '../../core/lead/pickedIn';
import { paths } from '../../core/paths';
import type { LeadFlowData } from '../../core/records/lead';
import { getProducts } from '../../core/requests/catalogue';
import { ProductType, ProductTypeIds, productsIn } from '../../core/tables/products';
import { type Found, ofCustomer } from './journey';
import { linkRequest } from './linkRequest';
import { type LinkParams, valueIn } from './serviceLink';

const firstStep = { step: 'step1', leadCurrentStep: 'step1' };

const productRoads: Record<string, { path: string; type: string } | undefined> = {
  [ProductTypeIds.LOAN]: { path: paths.loanLeadInfoSteps, type: ProductType.LOAN },
  [ProductTypeIds.INSURANCE]: { path: paths.insuranceManagerSelection, type: ProductType.INSURANCE },
};

/** A new lead for what the link names. What it leaves open, the customer chooses. */
export async function forProduct(params: LinkParams, token: string): Promise<Found> {
  const value = valueIn(params);
  const productId = value('product_id') ?? '';
  const ids = { ...idsIn(params), productId };
  const products = productsIn((await linkRequest(getProducts, '', token)).product_list);
  const { product, category, purpose } = pickedIn(products, ids);
  const road = purpose && productRoads[productId];
  return {
    path: road?.path ?? paths.selectLeadProduct,
    lead: {
      ...ofCustomer,
      ...firstStep,
      ...ids,
      product_id: productId,
      productName: product?.name,
      subProductName: category?.name,
      category_name: category?.name,
      scoreType: value('score_type') ?? category?.score_type,
      lead_consent_type: road?.type ?? '',
    },
  };
}

/** What the link tells of a new lead, whether it names a product or not. */
function idsIn(params: LinkParams): LeadFlowData {
  const value = valueIn(params);
  const [categoryId, purposeId] = ['product_category_id', 'category_purpose_id'].map(value);
  return {
    selectedProductData: { product_category_id: categoryId },
    subProductId: categoryId,
    product_category_id: categoryId,
    purposeId,
    category_purpose_id: purposeId,
    leadSource: value('source'),
    leadSubSource: value('sub_source'),
  };
}

/** How a lead came to be: by a check of the customer's own credit, or by a link. */
const creationTypes = { check: 2, link: 4 };

/** With a link that names neither a product nor a lead, the customer checks his credit or chooses what he wants. */
export function newLead(params: LinkParams): Found {
  const value = valueIn(params);
  const checks = value('check_score') === 'true';
  const scoreType = value('score_type');
  return {
    path: checks ? paths.addBureauScore : paths.selectLeadProduct,
    creationType: checks ? creationTypes.check : creationTypes.link,
    report: { scoreType, type: 'VERIFY_LEAD' },
    lead: { ...ofCustomer, ...firstStep, ...idsIn(params), scoreType, lead_consent_type: 'Lead' },
  };
}

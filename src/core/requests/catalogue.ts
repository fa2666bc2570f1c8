/*
 * Declares the read-only requests for what can be sold and by whom: products, their sub-products,
 * lenders and consultants, with the shapes of the replies. All of them use `apiGet`. Lender lists
 * need one more step after the request, since their keys vary: `lendersOf` turns a reply into one
 * `top` and one `others` list.
 */
import { apiGet } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import type { Id } from '../records/common';
import type { ProductRow } from '../records/products';

export const getProducts = createApiThunk<{ product_list: ProductRow[] }>(
  'api/product-list',
  apiGet,
  'lead/product_list',
);

export interface SubProduct {
  id: Id;
  category_name: string;
}

/**
 * Shared by the next two requests: they ask the same address and get the same reply, and differ
 * only in the name given first.
 */
const subProducts = 'lead/sub_products';
export const getSubProducts = createApiThunk<{ list: SubProduct[] }>('api/sub-products-list', apiGet, subProducts);
export const getFilterSubProducts = createApiThunk<{ list: SubProduct[] }>(
  'api/filter-data/subproducts',
  apiGet,
  subProducts,
);

/**
 * Every field is optional, and both the id and the name can come under more than one key, so a
 * reader must not count on a particular one.
 */
export interface CatalogueLender {
  id?: Id;
  lender_id?: Id;
  lender_prod_id?: Id;
  name?: string;
  bank_name?: string;
  icon?: string;
  status?: unknown;
}

/**
 * Holds both spellings of the two lists. `lendersOf` prefers the underscored key and falls back
 * only on null or undefined: with `top_lenders: []` and two entries in `topLenders`, `top` is
 * empty. With neither key it is an empty list too.
 */
interface Lenders {
  topLenders?: CatalogueLender[];
  normalLenders?: CatalogueLender[];
  top_lenders?: CatalogueLender[];
  normal_lenders?: CatalogueLender[];
}

/**
 * Pass the reply through `lendersOf` rather than reading its keys directly.
 */
export const getLenders = createApiThunk<Lenders>('api/get_lender_by_subproduct', apiGet, 'user/lenders_by_subprod');
/** The server writes the keys of `getLenders` in two ways. */
export const lendersOf = (reply: Lenders) => ({
  top: reply.top_lenders ?? reply.topLenders ?? [],
  others: reply.normal_lenders ?? reply.normalLenders ?? [],
});

/** A headline fact of a lender's product. */
export interface LenderFact {
  /** A code of `subProductFeatureIcon`. */
  icon_url?: Id;
  label?: string;
  content?: string;
  tag?: string;
  tag_colour?: string;
  /** 1 where it shows: for who looks up a lender's products, and for who looks up a product's lenders. */
  is_lender?: unknown;
  is_product?: unknown;
}

export interface LenderTool {
  tool_name?: string;
  tool_photo_url?: string;
  tool_url?: string;
}

/**
 * All three parts may be missing, so each has to be checked before it is shown.
 */
export interface LenderProduct {
  lender_content?: LenderFact[];
  lender_tool?: LenderTool[];
  /** Tabs of markup; the first with `status` 1 opens. */
  update_content?: { tabId: Id; title?: string; body?: string; status?: unknown }[];
}

export const getLenderProduct = createApiThunk<{ data: LenderProduct }>(
  'api/get_lenderdetails_by_subproduct',
  apiGet,
  'user/get_lender_details',
);

export interface LoanCategory {
  category_id: Id;
  category_name: string;
  lender_description?: string;
  icon?: string;
  content?: { id: Id; icon_url?: Id; label?: string; content?: string }[];
}

export const getLoanCategories = createApiThunk<{ data: LoanCategory[] }>(
  'api/get-lender-products',
  apiGet,
  'user/get_lender/',
);

export interface Consultant {
  id: Id;
  full_name: string;
  designation?: string;
  location?: string;
  mobile_number?: Id;
  email?: string;
}

export const getConsultants = createApiThunk<{ data: Consultant[] }>(
  'api/get-lender-consultations',
  apiGet,
  'user/consultant_list',
);
/**
 * The rows are objects with one `location` each, not plain strings; the designations below come
 * wrapped in the same way.
 */
export const getConsultantCities = createApiThunk<{ data: { location: string }[] }>(
  'api/get-cities',
  apiGet,
  'user/location/get_location',
);
export const getConsultantDesignations = createApiThunk<{ data: { designation: string }[] }>(
  'api/designations',
  apiGet,
  'user/designation/get_designation',
);

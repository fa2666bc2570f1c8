/*
 * Reads, compares and changes the commission percentages of partners. The reads give records keyed
 * by product name, in which a product holds its sub-products or its list of changes. The writes
 * declare no reply type, so a screen that needs the new figures has to read them again.
 */
import { apiGet, apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import type { Id, Option } from '../records/common';

export interface PayoutSubProduct {
  id: Id;
  category_name: string;
  icon?: string;
  percentage?: Id;
  /** The highest percentage that breaches nothing. */
  threshold?: Id;
  reporting_s_id?: Id;
  reporting_s_name?: string;
  reporting_name?: string;
  reporting_role?: string;
}

export interface ProductPayout {
  id?: Id;
  owner_id?: number;
  owner_name?: string;
  owner_role?: string;
  /** "fixed": one percentage for all sub-products. */
  commission_type?: string;
  message?: string;
  threshold_breached?: number;
  approved_by_name?: string;
  approver_role?: string;
  subproducts?: PayoutSubProduct[];
}

/** Entries by the product's name. */
type ByProduct<Entry> = Record<string, Entry>;

/**
 * Both reads below use this path; what the caller puts behind it decides which payout comes back.
 */
const productPayout = 'user/payout/product_payout_info/';
/** The partner's id, then "/0" for the proposed payout or "/1" for the managers'. */
export const getDmaPayout = createApiThunk<{ Data: ByProduct<ProductPayout> }>('api/dma_payout', apiGet, productPayout);
/**
 * Differs from `getDmaPayout` in its name alone, so the store can keep the two replies apart.
 */
export const getApprovedPayout = createApiThunk<{ Data: ByProduct<ProductPayout> }>(
  'api/payout-product-info',
  apiGet,
  productPayout,
);

export interface ManagerShare {
  reportingManagerName?: string;
  percentage?: Id;
}

/**
 * Either side may be missing, so a comparison must cope with a share that has no counterpart.
 */
export interface PayoutChange {
  name: string;
  icon?: string;
  current?: ManagerShare;
  proposed?: ManagerShare;
  proposed_pid?: Id;
}

export const comparePayouts = createApiThunk<{ data: ByProduct<PayoutChange[]> }>(
  'api/dma-analogy',
  apiGet,
  'user/payout/analogy/',
);

export const createPayout = createApiThunk('api/create-payout', apiPost, 'user/payout/create_payout/');
export const updatePayout = createApiThunk('api/update-payout', apiPost, 'user/payout/payout_update/');
/**
 * This path has no closing slash, unlike the two above, so an id can't simply be put behind it.
 */
export const finalizePayout = createApiThunk('api/finalize-payout', apiPost, 'user/payout/payout_finalize');

export const getOwners = createApiThunk<{ list: Option[] }>('api/manager-list', apiGet, 'user/owner_list');

import type { Id } from './common';

export interface PurposeRow {
  purpose_id: number;
  name: string;
}

export interface CategoryRow {
  cat_id: number;
  name: string;
  icon?: string;
  /** The credit bureau that is asked for a loan: "Cibil", "Equifax" or "Both". */
  score_type?: string;
  purpose?: PurposeRow[];
}

export interface ProductRow {
  id: number;
  name: string;
  icon?: string;
  /** The address of a picture behind the icon. */
  bg?: string;
  label?: string;
  category?: CategoryRow[];
}

/** Where the user is in the catalogue: from which side he came, and what he has picked on his way. */
export interface ProductFlowData {
  /** 1 for who looks up a product's lenders. */
  is_product?: 0 | 1;
  /** 1 for who looks up a lender's products. */
  is_lender?: 0 | 1;
  /** What the servers get for `is_lender`. */
  lender_show?: '0' | '1';
  /** "dashboard" for who looks up a lender's products. */
  from?: string;
  /** What the lenders are listed for. */
  title?: string;
  subProductId?: Id;
  searchTerm?: string;
  lenderId?: Id;
  lender_prod_id?: Id;
  bankTitle?: string;
  bankIcon?: string;
  /** What the lender's consultants are listed for. */
  loanTitle?: string;
}

export interface PurposeRow {
  purpose_id: number;
  name: string;
}

export interface CategoryRow {
  cat_id: number;
  name: string;
  icon?: string;
  /** Of loans, which credit bureau is asked: "Cibil", "Equifax" or "Both". */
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

import type { Values } from '../../core/base/values';
import type { FieldError } from '../../core/form/checkFields';
import type { Field } from '../../core/form/field';

/** What all lenders of one kind of loan want to know beside the lead itself: asked once, tab by tab. */
export interface CommonForm {
  path: string;
  title: string;
  personal: readonly Field[];
  /** The address fields depend on the stored record: what is known of the customer can't be changed. */
  address: (record: Values) => readonly Field[];
  lender: readonly Field[];
  /** Each tab's save names the application, too. */
  namesApplication?: true;
  /** Lenders that don't serve every pin code are asked for the customer's once more. */
  checksPincode?: true;
  /** Which wrong values a draft of the last tab leaves out; by default they all go, as they stand. */
  draftOmits?: (error: FieldError) => boolean;
}

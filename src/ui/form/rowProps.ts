import type { Field } from '../../core/form/field';
import type { Option } from '../../core/records/common';

/** What every kind of row gets. */
export interface RowProps {
  field: Field;
  /** Translated, like the error. */
  label: string;
  value: unknown;
  /** Gets the value, and the option where one was chosen. */
  onChange: (value: unknown, option?: Option) => void;
  onBlur: () => void;
  error?: string;
  readOnly: boolean;
}

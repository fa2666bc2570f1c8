/** One field of a form that the CRM describes. Lenders change theirs weekly, and any key may be missing or odd. */
export interface LenderFormField {
  /** Some names bring behaviour of their own: see `core/form/fromServer`. */
  name: string;
  /** "dropdownSelect", "document", "checkbox", "radio", "date"; all others are an input's own types. */
  type?: string;
  /** What the field is called. */
  placeholder?: string;
  value?: unknown;
  /** The field's place, where every field of the form has one. */
  seq?: number | string;
  /** To be read only, in the forms that heed it. */
  isDisabled?: boolean;

  is_required?: boolean;
  required_error_message?: string;
  match_regex?: string;
  regex_error_message?: string;
  /** The most characters. */
  max?: number;
  max_error_message?: string;
  /** The least amount. */
  min?: number;
  trim?: boolean;

  /** A sum in rupees. */
  is_comma_separated?: boolean;
  /** A number that may have a fraction. */
  exclude_number_validation?: boolean;
  /** "number": sent as one. */
  field_value?: string;

  /** Compared with another field, where `dependentLevel` is 0. */
  test?: boolean;
  dependentLevel?: number | string;
  dependentParent?: string;
  dependentParentLabel?: string;
  checkCondition?: string;

  /** The master list to choose from, or else the path that has the options. */
  key?: string | string[];
  other_api?: boolean;
  url?: string;
  /** The path that is told of each choice. What it answers is shown, by these keys. */
  on_change?: boolean;
  dropdown_change_api_call?: string;
  static_field?: boolean;
  static_keys?: string[];

  /** A box that makes one address the same as another. The fields go in pairs. */
  is_current_permanent_address?: boolean;
  current_address_fields?: string[];
  permanent_address_fields?: string[];

  /** Fields that are asked besides, for some answers to this one. */
  additional_fields?: LenderFormField[];

  radio_options?: { value: string; name?: string; label?: string }[];
  /** What is asked about each co-applicant, where this field asks for their number. */
  hidden?: { field?: LenderFormField[] }[];
}

/*
 * Maps the kind of a field to the component that draws it, so that a form written as data can be
 * drawn by looking up field.kind. The components share RowProps; the two small ones defined here
 * adapt kit parts to it.
 */
import type { ComponentType } from 'react';
import type { FieldKind } from '../../core/form/field';
import { TextArea } from '../kit/fields/TextArea';
import { ReadLine } from '../kit/page/ReadLine';
import { CheckboxRow, ChipsRow, ConsentsRow, ListRow, PickerRow, RadioRow, SelectRow } from './ChoiceRows';
import { ConsentRow } from './ConsentRow';
import { DocumentRow } from './DocumentRow';
import { FileRow } from './FileRow';
import { PincodeRow } from './PincodeRow';
import type { RowProps } from './rowProps';
import { SearchRow } from './SearchRow';
import { TypedRow } from './TypedRow';
import { useFormValue } from './useFormValue';

const TextAreaRow = ({ field, label, value, onChange, onBlur, error, readOnly }: RowProps) => (
  <TextArea
    name={field.name}
    label={label}
    maxLength={field.maxLength}
    value={String(value ?? '')}
    onChange={event => onChange(event.target.value)}
    onBlur={onBlur}
    errors={error}
    readOnly={readOnly}
  />
);

/**
 * Takes no value from its props but works it out from the form. compute should give a plain value:
 * an object made anew at each reading would count as a change each time.
 */
const ComputedRow = ({ field, label }: RowProps) => (
  <ReadLine label={`${label}:`}>{useFormValue(values => field.compute?.(values))}</ReadLine>
);

/**
 * The Record type demands an entry for each FieldKind, so a new kind won't compile without one.
 */
export const fieldRows: Record<FieldKind, ComponentType<RowProps>> = {
  text: TypedRow,
  textarea: TextAreaRow,
  email: TypedRow,
  password: TypedRow,
  number: TypedRow,
  decimal: TypedRow,
  amount: TypedRow,
  date: TypedRow,
  moment: TypedRow,
  time: TypedRow,
  select: SelectRow,
  picker: PickerRow,
  list: ListRow,
  search: SearchRow,
  radio: RadioRow,
  checkbox: CheckboxRow,
  consent: ConsentRow,
  consents: ConsentsRow,
  chips: ChipsRow,
  pincode: PincodeRow,
  document: DocumentRow,
  file: FileRow,
  computed: ComputedRow,
  hidden: () => null,
  // The fields inside a row have kinds of their own.
  rows: () => null,
};

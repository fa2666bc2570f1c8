import type { ComponentType } from 'react';
import type { FieldKind } from '../../core/form/field';
import { OtpBoxes } from '../kit/OtpBoxes';
import { CheckboxRow, ChipsRow, PickerRow, RadioRow, SelectRow } from './ChoiceRows';
import { DocumentRow } from './DocumentRow';
import { PincodeRow } from './PincodeRow';
import type { RowProps } from './rowProps';
import { TypedRow } from './TypedRow';

const OtpRow = ({ field, value, onChange, inputRef, error, readOnly }: RowProps) => (
  <OtpBoxes
    length={field.maxLength}
    value={value as string}
    onChange={onChange}
    ref={inputRef}
    errors={error}
    disabled={readOnly}
  />
);

export const fieldRows: Record<FieldKind, ComponentType<RowProps>> = {
  text: TypedRow,
  email: TypedRow,
  number: TypedRow,
  amount: TypedRow,
  date: TypedRow,
  select: SelectRow,
  picker: PickerRow,
  radio: RadioRow,
  checkbox: CheckboxRow,
  chips: ChipsRow,
  otp: OtpRow,
  pincode: PincodeRow,
  document: DocumentRow,
};

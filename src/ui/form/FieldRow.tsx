import { memo } from 'react';
import { useController, useFormContext } from 'react-hook-form';
import { findError } from '../../core/form/checkFields';
import type { Field } from '../../core/form/field';
import type { Values } from '../../core/form/rules';
import { useT } from '../../core/text/text';
import { fieldRows } from './fieldRows';
import { useFormValue } from './useFormValue';

/** One field of the form around it, drawn by the row of its kind. */
export const FieldRow = memo(function FieldRow({ field }: { field: Field }) {
  const t = useT();
  const { control } = useFormContext<Values>();
  const { field: bound, fieldState } = useController({ name: field.name, control });
  const readOnly = useFormValue(values =>
    typeof field.readOnly === 'function' ? field.readOnly(values) : Boolean(field.readOnly),
  );
  // From the values, not from the form library: what another field holds may have put it right, or wrong.
  const error = useFormValue(values => findError(field, values)?.message);
  const seen = fieldState.isTouched || fieldState.isDirty || fieldState.invalid;
  const Row = fieldRows[field.kind];
  return (
    <Row
      field={field}
      label={t(field.label)}
      value={bound.value}
      onChange={bound.onChange}
      onBlur={bound.onBlur}
      inputRef={bound.ref}
      error={seen && error ? t(error) : undefined}
      readOnly={readOnly}
    />
  );
});

import { memo } from 'react';
import { useController, useFormContext } from 'react-hook-form';
import { findError } from '../../core/form/checkFields';
import type { Field, Option } from '../../core/form/field';
import type { Values } from '../../core/form/rules';
import { useT } from '../../core/text/text';
import { fieldRows } from './fieldRows';
import { useFormValue } from './useFormValue';

const controls = 'input, select, textarea, button';

/** One field of the form around it, drawn by the row of its kind. */
export const FieldRow = memo(function FieldRow({ field }: { field: Field }) {
  const t = useT();
  const { control, getValues, setValue } = useFormContext<Values>();
  const { field: bound, fieldState } = useController({ name: field.name, control });
  const readOnly = useFormValue(values =>
    typeof field.readOnly === 'function' ? field.readOnly(values) : Boolean(field.readOnly),
  );
  // From the values, not from the form library: what another field holds may have put it right, or wrong.
  const error = useFormValue(values => findError(field, values)?.message);
  const seen = fieldState.isTouched || fieldState.isDirty || fieldState.invalid;
  const change = (value: unknown, option?: Option) => {
    bound.onChange(value);
    const brought = field.brings?.(value, getValues(), option) ?? {};
    for (const [name, other] of Object.entries(brought)) setValue(name, other, { shouldDirty: true });
  };
  const Row = fieldRows[field.kind];
  return (
    <div
      className="field-row"
      ref={row => bound.ref(row && { focus: () => row.querySelector<HTMLElement>(controls)?.focus() })}
    >
      <Row
        field={field}
        label={t(field.label)}
        value={bound.value}
        onChange={change}
        onBlur={bound.onBlur}
        error={seen && error ? t(error) : undefined}
        readOnly={readOnly}
      />
    </div>
  );
});

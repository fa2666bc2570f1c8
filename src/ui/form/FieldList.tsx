import { type Field, shownFields } from '../../core/form/field';
import { FieldRow } from './FieldRow';
import { useFormValue } from './useFormValue';
import './fields.css';

/** The fields that the values ask for, in their order, inside a form's provider. */
export function FieldList({ fields }: { fields: readonly Field[] }) {
  const shown = useFormValue(values =>
    shownFields(fields, values)
      .map(({ name }) => name)
      .join(),
  ).split(',');
  return (
    <div className="field-list">
      {fields
        .filter(({ name }) => shown.includes(name))
        .map(field => (
          <FieldRow key={field.name} field={field} />
        ))}
    </div>
  );
}

import type { ReactNode } from 'react';
import { type Field, shownFields } from '../../core/form/field';
import { FieldRow } from './FieldRow';
import { useFormValue } from './useFormValue';
import './fields.css';

interface FieldListProps {
  fields: readonly Field[];
  /** What stands below a field, by its name. */
  notes?: Record<string, ReactNode>;
}

/** The fields that the values ask for, in their order, inside a form's provider. */
export function FieldList({ fields, notes = {} }: FieldListProps) {
  const shown = useFormValue(values =>
    shownFields(fields, values)
      .map(({ name }) => name)
      .join(),
  ).split(',');
  return (
    <div className="field-list">
      {fields
        .filter(({ name }) => shown.includes(name))
        .map(field =>
          notes[field.name] ? (
            <div key={field.name}>
              <FieldRow field={field} />
              {notes[field.name]}
            </div>
          ) : (
            <FieldRow key={field.name} field={field} />
          ),
        )}
    </div>
  );
}

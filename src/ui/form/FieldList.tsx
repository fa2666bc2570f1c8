import type { ReactNode } from 'react';
import type { Field } from '../../core/form/field';
import { FieldRow } from './FieldRow';
import './fields.css';

interface FieldListProps {
  fields: readonly Field[];
  /** What stands below a field, by its name. */
  notes?: Record<string, ReactNode>;
}

/** The fields that the values ask for, in their order, inside a form's provider. */
export const FieldList = ({ fields, notes = {} }: FieldListProps) => (
  <div className="field-list">
    {fields.map(field => (
      // What is asked for may be called otherwise for other values.
      <FieldRow key={`${field.name} ${field.label}`} field={field} note={notes[field.name]} />
    ))}
  </div>
);

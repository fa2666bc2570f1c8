import { type ReactNode, startTransition, useEffect, useState } from 'react';
import type { Field } from '../../core/form/field';
import { FieldRow } from './FieldRow';
import './fields.css';

interface FieldListProps {
  fields: readonly Field[];
  /** What stands below a field, by its name. */
  notes?: Record<string, ReactNode>;
}

/** More fields than fit on a screen. */
const atFirst = 16;

/** The fields that the values ask for, in their order, inside a form's provider. Of a long form the beginning shows at once. */
export function FieldList({ fields, notes = {} }: FieldListProps) {
  const [whole, setWhole] = useState(fields.length <= atFirst);
  useEffect(() => startTransition(() => setWhole(true)), []);
  const areFiles = fields.length > 1 && fields.every(({ kind }) => kind === 'file');
  return (
    <div className={areFiles ? 'field-list files' : 'field-list'}>
      {(whole ? fields : fields.slice(0, atFirst)).map(field => (
        // A field may be called otherwise for other values.
        <FieldRow key={`${field.name} ${field.label}`} field={field} note={notes[field.name]} />
      ))}
    </div>
  );
}

import { useState } from 'react';
import { useT } from '../../core/text/text';
import { CheckboxField } from '../kit/fields/CheckboxField';
import { ConsentText } from '../parts/ConsentText';
import type { RowProps } from './rowProps';

/** The terms that the user agrees to: their first lines, and the rest when he asks for it. */
export function ConsentRow({ field, value, onChange, onBlur, error, readOnly }: RowProps) {
  const t = useT();
  const [whole, setWhole] = useState(false);
  return (
    <CheckboxField
      className="whole-row"
      band
      name={field.name}
      isChecked={value === true}
      onChange={event => onChange(event.target.checked)}
      onBlur={onBlur}
      errorText={error}
      disabled={readOnly}
    >
      <ConsentText isMoreContent={whole} />
      <button type="button" className="plain link" aria-expanded={whole} onClick={() => setWhole(!whole)}>
        {whole ? `- ${t('Less')}` : `+ ${t('More')}`}
      </button>
    </CheckboxField>
  );
}

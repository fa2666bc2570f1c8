import { type Field, getAt, startValues } from '../../core/form/field';
import { isOption } from '../../core/form/options';
import type { Values } from '../../core/form/rules';
import { dayInIndia, formatDate } from '../../core/text/dates';
import { formatIndianNumber } from '../../core/text/numbers';
import { useT } from '../../core/text/text';
import { ReadLine } from '../kit/page/ReadLine';
import { useOptions } from './useOptions';

function FieldValue({ field, values }: { field: Field; values: Values }) {
  const t = useT();
  const options = useOptions(field, values);
  const value = getAt(values, field.name);
  const chosen = options.filter(option => [value].flat().some(id => isOption(option, id)));

  const text = () => {
    if (field.compute) return field.compute(values);
    if (field.options) return chosen.map(option => t(option.value)).join(', ');
    if (field.kind === 'date') return value ? formatDate(dayInIndia(value as string), 'dd/mm/yyyy') : '';
    if (field.kind === 'amount') return value ? formatIndianNumber(Number(value)) : '';
    if (typeof value === 'boolean') return t(value ? 'Yes' : 'No');
    return String((value as { name?: string })?.name ?? (value || ''));
  };

  return <ReadLine label={t(field.label).replace(/ ?\*$/, '')}>{text()}</ReadLine>;
}

/** A record to be read: every field that a form has, also those that it would hide. */
export function FieldValues({ fields, record }: { fields: readonly Field[]; record: Values }) {
  const values = startValues(fields, record);
  return (
    <div className="field-list">
      {fields.map(field => (
        <FieldValue key={field.name} field={field} values={values} />
      ))}
    </div>
  );
}

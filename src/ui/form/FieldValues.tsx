import { getAt, isEmpty, type Values } from '../../core/base/values';
import { documentName } from '../../core/device/files';
import { type Field, type FieldKind, readAs, rowsOf, startValues } from '../../core/form/field';
import { isOption } from '../../core/form/options';
import { dayInIndia, formatDate } from '../../core/text/dates';
import { formatIndianNumber } from '../../core/text/numbers';
import { useT } from '../../core/text/text';
import { withoutStar } from '../../core/text/words';
import { ReadLine } from '../kit/page/ReadLine';
import { useOptions } from './useOptions';

/** How a kind's value reads, where that is not as it stands. */
const readers: Partial<Record<FieldKind, (value: string) => string | undefined>> = {
  date: value => formatDate(dayInIndia(value), 'dd/mm/yyyy'),
  moment: value => formatDate(value, 'dd/mm/yyyy hh:MM TT'),
  amount: value => formatIndianNumber(Number(value) || value),
  document: documentName,
  password: () => '••••••',
};

function FieldValue({ field, values }: { field: Field; values: Values }) {
  const t = useT();
  const options = useOptions(field, values);
  // The servers keep a number that nobody has told as 0.
  const given = [getAt(values, field.name)].flat().filter(one => !isEmpty(one) && one !== 0);

  const read = (value: unknown) => {
    if (typeof value === 'boolean') return t(value ? 'Yes' : 'No');
    if (typeof value === 'object') return (value as { name?: string }).name;
    return readers[readAs(field)]?.(String(value)) ?? String(value);
  };

  const text = () => {
    if (field.compute) return field.compute(values);
    if (!field.options) return given.map(read).join(', ');
    return options
      .filter(option => given.some(id => isOption(option, id)))
      .map(option => t(option.value))
      .join(', ');
  };

  return <ReadLine label={withoutStar(t(field.label))}>{text()}</ReadLine>;
}

/** A pin code's city and state, where they are no fields of their own. */
const withPlaces = (fields: readonly Field[]) =>
  fields.flatMap(field => {
    const places = { City: field.cityName, State: field.stateName };
    const missing = Object.entries(places).filter(([, name]) => name && !fields.some(other => other.name === name));
    return [field, ...missing.map(([label, name = '']): Field => ({ name, label, kind: 'hidden' }))];
  });

const ValueList = ({ fields, values }: { fields: readonly Field[]; values: Values }) => (
  <div className="field-list">
    {withPlaces(fields).map(field =>
      field.row ? (
        rowsOf(field, values).map((row, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place
          <section key={`${field.name}${at}`} className="whole-row">
            <ValueList fields={field.row ?? []} values={row} />
          </section>
        ))
      ) : (
        <FieldValue key={field.name} field={field} values={values} />
      ),
    )}
  </div>
);

/** A record to be read: every field that a form has, also those that it would hide. */
export const FieldValues = ({ fields, record }: { fields: readonly Field[]; record: Values }) => (
  <ValueList fields={fields} values={startValues(fields, record)} />
);

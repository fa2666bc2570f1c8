import type { Values } from '../../base/values';
import { askQuietly } from '../../http/ask';
import type { RequestOptions, RequestRow } from '../../http/createApiThunk';
import { url } from '../../http/url';
import type { Option } from '../../records/common';
import { getMasterList } from '../../requests/masters';
import { isSameName, textOf } from '../../text/words';
import type { Field } from '../field';
import { type More, textField } from './text';

export const choiceField = (name: string, label: string, options: Field['options'], more?: More) =>
  textField(name, label, { kind: 'select', options, ...more });

/** The options stand side by side, for a tap each. */
export const chipsField = (name: string, label: string, options: Field['options'], more?: More) =>
  textField(name, label, { kind: 'chips', options, ...more });

export const checkboxField = (name: string, label: string, more?: Partial<Field>): Field => ({
  name,
  label,
  kind: 'checkbox',
  ...more,
});

/** Options that are kept as the texts they show. */
export const texts = (...values: string[]): Option[] => values.map(value => ({ id: value, value }));

/** Options that are kept by their keys. JavaScript puts keys that are whole numbers first, in their own order. */
export const choices = (texts: Record<string, string>): Option[] =>
  Object.entries(texts).map(([id, value]) => ({ id, value }));

export const yesOrNo = choices({ yes: 'Yes', no: 'No' });

/** For a choice's `start`: some records write it otherwise than the option that it is. */
export const asOffered = (options: readonly Option[], stored: unknown) =>
  options.find(({ id }) => isSameName(id, stored))?.id ?? stored;

/** Servers list some options twice, or without a text. */
const distinct = (options: Option[]) => [
  ...new Map(
    options.filter(({ value }) => value !== undefined).map(option => [`${option.id} ${option.value}`, option]),
  ).values(),
];

/** The rows of a reply as options; `about` may make the request out of the values that they depend on. A row without a text is none. */
export const optionsOf =
  <Row extends object>(
    row: RequestRow<{ data: Row[] }>,
    about: RequestOptions | ((by: Values) => RequestOptions),
    id: keyof Row | ((found: Row) => unknown),
    value: keyof Row | ((found: Row) => unknown) = id,
  ) =>
  async (by: Values) => {
    const rows = (await askQuietly(row, typeof about === 'function' ? about(by) : about))?.data;
    // What is no list counts as a failure: the next tap on the field asks again.
    if (!Array.isArray(rows)) return undefined;
    const read = (found: Row, part: typeof id) => (typeof part === 'function' ? part(found) : found[part]);
    return distinct(
      rows.filter(Boolean).map(found => ({ ...found, id: read(found, id), value: read(found, value) }) as Option),
    );
  };

/** The CRM's lists, kept as the texts they show; the field's `list` gives the key. Each is fetched once, for all forms. */
export const masterTexts = optionsOf(
  getMasterList,
  ({ list }) => ({ param: url`${textOf(list)}`, loader: false }),
  'value',
);

/** One condition for many fields. */
export const shownWhen = (when: Field['when'], ...fields: Field[]): Field[] =>
  fields.map(field => ({ ...field, when }));

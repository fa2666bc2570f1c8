import type { Field, Options } from '../../core/form/field';
import { toLower } from '../../core/text/words';

/** Choices from a long list, whose ids the servers take as one text: "12,7". Stored ones show where the record has them. */
export const listFilter = (name: string, label: string, options: Options, more?: Partial<Field>): Field => ({
  name,
  kind: 'list',
  label,
  many: true,
  options,
  start: record =>
    String(record[name] ?? '')
      .split(',')
      .filter(Boolean),
  send: ids => toLower(String(ids)) ?? '',
  // What no server names is the app's own text.
  translatesOptions: Array.isArray(options) || undefined,
  ...more,
});

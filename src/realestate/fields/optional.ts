import { chipsField } from '../../core/form/blocks/choice';
import { type More, textField } from '../../core/form/blocks/text';
import { asNumber, emptyAsNull, type Field } from '../../core/form/field';

/** What no form shows, and each save sends: null where the server has nothing. */
export const unseen = (name: string): Field => ({ name, kind: 'hidden', label: '' });

/* Fields that may be left out. */

export const chips = (name: string, label: string, options: Field['options'], more?: More) =>
  chipsField(name, label, options, { optional: true, ...more });

export const number = (name: string, label: string, more?: More) =>
  textField(name, label, {
    kind: 'number',
    optional: true,
    send: typed => emptyAsNull(asNumber(typed)),
    ...more,
  });

import { getAt, isEmpty, type Values } from '../../base/values';
import { ask } from '../../http/ask';
import { showToast } from '../../page/toast';
import { checkPincode } from '../../requests/lookups';
import { Regex } from '../../tables/patterns';
import { isYes } from '../../text/numbers';
import { t } from '../../text/text';
import { isSameName } from '../../text/words';
import { type Field, ownNames } from '../field';
import { exactLength, matches, required } from '../rules';
import { checkboxField } from './choice';
import { type More, textField } from './text';

/** A pin code alone: `pincodeFields` have its state and city, too. */
export const pincodeField = (name: string, label: string, more?: More) =>
  textField(name, label, {
    kind: 'number',
    habits: ['digits'],
    maxLength: 6,
    formats: [matches(Regex.PINCODE, more?.wrong ?? 'Pincode should be 6 Digits')],
    ...more,
  });

/** For a pin code's `ask`: whether the CRM knows the code. One without places may be right all the same. */
export async function isKnownPincode(code: string) {
  const reply = await ask(checkPincode, { data: { pincode: code }, loader: false, refusals: true });
  if (reply?.status && !reply.list) showToast({ type: 'error', message: t('Please Check Pin Code No.') });
  else if (reply?.status && reply.message) showToast({ type: 'success', message: reply.message });
  return reply && (reply.status ? '' : (reply.message ?? ''));
}

/** A pin code with its state and city. */
export const pincodeFields = (name: string, label: string, more?: More): Field[] => {
  const { cityName = 'city', stateName = 'state' } = more ?? {};
  return [
    textField(name, label, {
      kind: 'pincode',
      missing: 'Pin Code Number is Required',
      formats: [exactLength(6, more?.wrong ?? 'Pin Code Should Be 6 Digits')],
      cityName,
      stateName,
      ...more,
    }),
    { name: stateName, kind: 'hidden', label: 'State', rules: [required('State is Required')] },
    { name: cityName, kind: 'hidden', label: 'City', rules: [required('City is Required')] },
  ];
};

interface Address {
  /** How many lines the address has, and what they are called in names and labels. */
  lines?: number;
  lineName?: string;
  lineLabel?: string;
  line?: More;
  pincode?: More;
}

/** `mailing_address_line_1` to `mailing_pincode`, "Mailing Address Line 1 *" to "Mailing Pincode *". */
export const addressFields = (key: string, label: string, more: Address = {}): Field[] => {
  const { lines = 2, lineName = 'address_line', lineLabel = 'Address Line' } = more;
  return [
    ...Array.from({ length: lines }, (_, at) =>
      textField(`${key}_${lineName}_${at + 1}`, `${label} ${lineLabel} ${at + 1} *`, more.line),
    ),
    pincodeField(`${key}_pincode`, `${label} Pincode *`, more.pincode),
  ];
};

/**
 * Two addresses, given as the names that belong together, and the box that makes the second the same as the first, also when that
 * one is changed later. They come back together: a copy of an address that was stored anew meanwhile would be the same as neither.
 */
export function twinAddresses(box: string, pairs: readonly (readonly [from: string, to: string])[]) {
  const [first, second] = [pairs.map(([from]) => from), pairs.map(([, to]) => to)];
  const isTicked = (values: Values) => getAt(values, box) === true;
  /** Ticked it copies, cleared it takes back. */
  const copy = (ticked: unknown, values: Values): Values =>
    Object.fromEntries(pairs.map(([from, to]) => [to, ticked ? getAt(values, from) : undefined]));
  /** A record may call two addresses the same that are not: then neither takes the other's place. */
  const differ = (stored: (name: string) => unknown, among = pairs) =>
    among.some(([from, to]) => !isEmpty(stored(to)) && !isSameName(stored(to), stored(from)));
  return {
    differ,
    isLocked: (name: string, values: Values) => second.includes(name) && isTicked(values),
    /** What a field of this name has to do with the others. */
    linked(name: string): Pick<Field, 'brings' | 'goesWith'> {
      const goesWith = [box, ...first, ...second];
      if (name === box) return { goesWith, brings: copy };
      if (first.includes(name))
        return { goesWith: first, brings: (_, values) => (isTicked(values) ? copy(true, values) : {}) };
      const twin = first[second.indexOf(name)];
      if (twin === undefined) return {};
      // An error opens what is locked, and a pin code may have several cities: whoever says something else there has two addresses.
      // What the first one lacks is still to come, as its city from the server.
      const isOther = (value: unknown, values: Values) => {
        const known = pairs.filter(([from]) => !isEmpty(getAt(values, from)));
        return !isSameName(value, getAt(values, twin)) || differ(other => getAt(values, other), known);
      };
      const brings: Field['brings'] = (value, values) =>
        isTicked(values) && isOther(value, values) ? { [box]: false } : {};
      return { goesWith, brings };
    },
  };
}

/** Two addresses, whose fields go in pairs, with the box between them. */
export function sameAddress(box: string, label: string, from: readonly Field[], to: readonly Field[]): Field[] {
  const first = from.flatMap(ownNames);
  const { differ, isLocked, linked } = twinAddresses(
    box,
    to.flatMap(ownNames).map((name, at) => [first[at] ?? '', name]),
  );
  const start = (record: Values) => isYes(getAt(record, box)) && !differ(name => getAt(record, name));
  return [
    ...from,
    checkboxField(box, label, { start }),
    ...to.map((field): Field => ({ ...field, readOnly: values => isLocked(field.name, values) })),
  ].map(field => ({ ...field, ...linked(field.name) }));
}

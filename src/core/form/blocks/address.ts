import { getAt, isEmpty, type Values } from '../../base/values';
import { ask } from '../../http/ask';
import { showToast } from '../../page/toast';
import { checkPincode } from '../../requests/lookups';
import { Regex } from '../../tables/patterns';
import { isYes } from '../../text/numbers';
import { t } from '../../text/text';
import { type Field, ownNames } from '../field';
import { isSame } from '../retype';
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
 * Two addresses, and between them the box that makes the second the same as the first, also when that one is changed later. The
 * fields go in pairs, and come back together: a copy of an address that was stored anew meanwhile would be the same as neither.
 */
export const sameAddress = (name: string, label: string, from: readonly Field[], to: readonly Field[]): Field[] => {
  const [first, second] = [from.flatMap(ownNames), to.flatMap(ownNames)];
  const goesWith = [name, ...first, ...second];
  const isTicked = (values: Values) => getAt(values, name) === true;
  /** A record may call two addresses the same that are not: then neither takes the other's place. */
  const areSame = (record: Values) =>
    isYes(getAt(record, name)) &&
    to.every((field, at) => {
      const stored = getAt(record, field.name);
      return field.kind === 'hidden' || isEmpty(stored) || isSame(stored, getAt(record, from[at]?.name ?? ''));
    });
  /** Ticked it copies, cleared it takes back. */
  const copy = (ticked: unknown, values: Values): Values =>
    Object.fromEntries(second.map((to, at) => [to, ticked ? getAt(values, first[at] ?? '') : undefined]));
  const follow: Field['brings'] = (_, values) => (isTicked(values) ? copy(true, values) : {});
  return [
    ...from.map(field => ({ ...field, goesWith: first, brings: follow })),
    checkboxField(name, label, { brings: copy, goesWith, start: areSame }),
    ...to.map(
      (field, at): Field => ({
        ...field,
        goesWith,
        readOnly: isTicked,
        // An error opens what is locked: whoever types something else there has two addresses.
        brings: (value, values) =>
          isTicked(values) && value !== getAt(values, from[at]?.name ?? '') ? { [name]: false } : {},
      }),
    ),
  ];
};

import { ask } from '../../http/ask';
import { showToast } from '../../page/toast';
import { checkPincode } from '../../requests/lookups';
import { Regex } from '../../tables/patterns';
import { t } from '../../text/text';
import { copy, type Field, ownNames } from '../field';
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

/** The fields that a `sameAddress` box copies: a later change goes on to the others. */
export const copied = (box: string, from: readonly Field[], to: readonly Field[]): Field[] =>
  from.map((field, at) => ({
    ...field,
    brings: (value, values) => (values[box] === true && to[at] ? { [to[at].name]: value } : {}),
  }));

/**
 * A box that makes the second address the same as the first, and locks it. The fields go in pairs, and come back together: a
 * copy of an address that was stored anew meanwhile would be the same as neither.
 */
export const sameAddress = (name: string, label: string, from: readonly Field[], to: readonly Field[]): Field[] => {
  const [first, second] = [from.flatMap(ownNames), to.flatMap(ownNames)];
  const goesWith = [name, ...first, ...second];
  return [
    checkboxField(name, label, { brings: copy(first, second), goesWith }),
    ...to.map(field => ({ ...field, goesWith, readOnly: (values: Record<string, unknown>) => values[name] === true })),
  ];
};

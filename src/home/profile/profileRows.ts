/*
 * Turns a profile into the label and value pairs that a `ReadCard` shows. `row` makes the pairs
 * for the basic, signatory and staff lists, while the professional ones come from `businessRows`,
 * which is handed the number format to use. A profile without `basicInfo` is read as an empty one.
 */
import { isFirm, isIndividual, isProprietorship } from '../../core/partner/isFirm';
import type { Profile } from '../../core/requests/verification';
import { formatCompactNumber } from '../../core/text/numbers';
import { textOf } from '../../core/text/words';
import type { ReadRow } from '../../ui/kit/page/ReadCard';
import { businessRows } from '../../ui/parts/partners/partnerRows';

const long = ['Email', 'Firm Name', 'Firm Email'];

/**
 * Wrapping and flattening lets one value and a list take the same path: 'a' stays 'a', and ['a',
 * 'b'] becomes 'a,b'.
 */
const row = (label: string, value: unknown): ReadRow => ({
  label,
  value: [value].flat().map(textOf).join(),
  below: long.includes(label),
});

/**
 * The order here is the order on the card. An entry without `of` is for everybody.
 */
const basics = [
  { key: 'Mobile', field: 'mobile', of: isIndividual },
  { key: 'Email', field: 'email', of: isIndividual },
  { key: 'Firm PAN', field: 'pan', of: isFirm },
  { key: 'Firm Name', field: 'name', of: isFirm },
  { key: 'Firm Email', field: 'email', of: isFirm },
  { key: 'Pin Code', field: 'pin' },
  { key: 'PAN', field: 'pan', of: isIndividual },
  { key: 'State', field: 'state' },
  { key: 'City', field: 'city' },
];

export function signatoryRows({ basicInfo = {} }: Profile) {
  const rows = [row('Mobile', basicInfo.mobile)];
  return isProprietorship(basicInfo) ? [...rows, row('Authorised Signatory PAN', basicInfo.pan)] : rows;
}

/**
 * A proprietor's PAN is left out because `signatoryRows` already shows it.
 */
export const basicRows = ({ basicInfo = {} }: Profile) =>
  basics
    .filter(({ of }) => !of || of(basicInfo))
    .filter(({ key }) => key !== 'Firm PAN' || !isProprietorship(basicInfo))
    .map(({ key, field }) => row(key, basicInfo[field]));

/**
 * `below` must follow the spread to override what `row` sets for 'Email': here it is true only if
 * there is an address.
 */
export const staffRows = ({ basicInfo = {} }: Profile) => [
  { ...row('Email', basicInfo.email), below: Boolean(basicInfo.email) },
  row('Role', basicInfo.role),
  row('Mobile', basicInfo.mobile),
  row('PAN', basicInfo.pan),
];

export const professionalRows = (profile: Profile) => businessRows(profile, formatCompactNumber);

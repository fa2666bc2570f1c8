import { isIndividual } from '../../../core/partner/isFirm';
import type { Profile } from '../../../core/requests/verification';
import { givenMobile } from '../../../core/text/mobile';
import { formatNumber } from '../../../core/text/numbers';
import { capitalizeFirst, textOf } from '../../../core/text/words';
import type { ReadRow } from '../../kit/page/ReadCard';

const long = ['Email', 'Nature of Business', 'Products', 'Current Business Address'];

const row = (label: string, value: unknown): ReadRow => ({
  label,
  value: [value].flat().map(textOf).join(', '),
  below: long.includes(label),
});

/** Who a partner is. A firm is known by who signs for it. */
export function identityRows({ basicInfo: known = {} }: Profile): ReadRow[] {
  const firmType = textOf(known.signaTary);
  return [
    row(isIndividual(known) ? 'DMA Name' : 'Applicant’s name', known.contact_person_name),
    ...(firmType ? [row('Firm Type', firmType)] : []),
    row('Mobile', known.mobile),
  ];
}

/** How else a partner is reached, and where he is. `otherMobile` is how the page calls his second number. */
export const reachRows = ({ basicInfo: known = {} }: Profile, otherMobile: string): ReadRow[] => [
  row(otherMobile, givenMobile(known.alternate_mobile)),
  row('Email', known.email),
  row('City', known.city),
  row('State', known.state),
  row('Pincode', known.pin),
];

/** Whom to speak to in a firm. */
export const contactPersonRows = ({ basicInfo: known = {} }: Profile): ReadRow[] => [
  row('Name', known.contact_person_name),
  row('Mobile', known.contact_person_mobile),
  row('Email', known.contact_person_email),
];

const grouped = (volume: string) => formatNumber(Number.parseInt(volume, 10));

/** What a partner does for a living. Those in finance tell of their volume, others of their trade. */
export function businessRows({ addressProof: work = {} }: Profile, showVolume = grouped): ReadRow[] {
  const business = textOf(work.CurrentBussines).toLowerCase();
  const inFinance = business === 'finance';
  const outside = business === 'non-finance';
  const association = textOf(work.DSAAssociation);
  const volume = textOf(work.Income) && `₹ ${showVolume(textOf(work.Income))}`;
  const rows: [when: boolean, label: string, value: unknown][] = [
    [true, 'Current Business', work.CurrentBussines],
    [inFinance, 'Associated with DSA', association === '1' ? 'Yes' : 'No'],
    [inFinance && association === '1', 'Products', work.Product],
    [inFinance && association === '1', 'Monthly Business Volume', volume],
    [(inFinance && association === '0') || outside, 'Nature of Business', work.BusinessNature],
    [outside, 'Profession', work.Profession],
  ];
  return rows.filter(([when]) => when).map(([, label, value]) => row(label, value));
}

/** All that a partner's KYC says of his work, with who knows him. `mobile` is how the page calls a number. */
export function professionalRows(profile: Profile, mobile = 'Mobile No.'): ReadRow[] {
  const { basicInfo = {}, addressProof: work = {} } = profile;
  const [business, ...more] = businessRows(profile);
  return [
    row('Registered As', capitalizeFirst(basicInfo.entityType)),
    ...(business ? [business] : []),
    row('Current Business Address', work.OfficeAddress),
    ...more,
    ...[1, 2].flatMap(at => [
      row(`Reference ${at} Name`, work[`ReferenceName${at}`]),
      row(`Reference ${at} ${mobile}`, givenMobile(work[`ReferenceMobile${at}`])),
    ]),
  ];
}

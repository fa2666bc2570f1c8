import type { Profile } from '../../core/requests/verification';
import { formatCompactNumber } from '../../core/text/numbers';
import { textOf } from '../../core/text/words';
import type { ReadRow } from '../../ui/kit/page/ReadCard';

const long = ['Nature of Business', 'Email', 'Firm Name', 'Firm Email', 'Products'];

const row = (label: string, value: unknown): ReadRow => ({
  label,
  value: [value].flat().map(textOf).join(),
  below: long.includes(label),
});

const basics = [
  { key: 'Mobile', field: 'mobile', of: 'individual' },
  { key: 'Email', field: 'email', of: 'individual' },
  { key: 'Firm PAN', field: 'pan', of: 'firm' },
  { key: 'Firm Name', field: 'name', of: 'firm' },
  { key: 'Firm Email', field: 'email', of: 'firm' },
  { key: 'Pin Code', field: 'pin', of: 'all' },
  { key: 'PAN', field: 'pan', of: 'individual' },
  { key: 'State', field: 'state', of: 'all' },
  { key: 'City', field: 'city', of: 'all' },
];

const isProprietorship = ({ basicInfo }: Profile) =>
  basicInfo?.entityType === 'firm' && basicInfo.signaTary === 'Proprietor';

export function signatoryRows(profile: Profile) {
  const { mobile, pan } = profile.basicInfo ?? {};
  const rows = [row('Mobile', mobile)];
  return isProprietorship(profile) ? [...rows, row('Authorised Signatory PAN', pan)] : rows;
}

export function basicRows(profile: Profile) {
  const { basicInfo = {} } = profile;
  return (
    basics
      .filter(({ of }) => of === 'all' || of === basicInfo.entityType)
      // A proprietor's firm has no PAN of its own.
      .filter(({ key }) => key !== 'Firm PAN' || !isProprietorship(profile))
      .map(({ key, field }) => row(key, basicInfo[field]))
  );
}

export const contactRows = ({ basicInfo = {} }: Profile) => [
  row('Name', basicInfo.contact_person_name),
  row('Mobile', basicInfo.contact_person_mobile),
  row('Email', basicInfo.contact_person_email),
];

export const staffRows = ({ basicInfo = {} }: Profile) => [
  { ...row('Email', basicInfo.email), below: Boolean(basicInfo.email) },
  row('Role', basicInfo.role),
  row('Mobile', basicInfo.mobile),
  row('PAN', basicInfo.pan),
];

export function professionalRows({ addressProof: work = {} }: Profile) {
  const business = String(work.CurrentBussines).toLowerCase();
  const inFinance = business === 'finance';
  const outside = business === 'non-finance';
  const association = String(work.DSAAssociation);
  const volume = work.Income && `₹ ${formatCompactNumber(String(work.Income))}`;
  const rows: [when: boolean, key: string, value: unknown][] = [
    [true, 'Current Business', work.CurrentBussines],
    [inFinance, 'Associated with DSA', association === '1' ? 'Yes' : 'No'],
    [inFinance && association === '1', 'Products', work.Product],
    [inFinance && association === '1', 'Monthly Business Volume', volume],
    [(inFinance && association === '0') || outside, 'Nature of Business', work.BusinessNature],
    [outside, 'Profession', work.Profession],
  ];
  return rows.filter(([when]) => when).map(([, key, value]) => row(key, value));
}

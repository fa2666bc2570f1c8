import type { Profile } from '../../core/requests/verification';
import { formatCompactNumber } from '../../core/text/numbers';
import { textOf } from '../../core/text/words';
import type { ReadRow } from '../../ui/kit/page/ReadCard';
import { businessRows } from '../../ui/parts/partners/partnerRows';

const long = ['Email', 'Firm Name', 'Firm Email'];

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

export const professionalRows = (profile: Profile) => businessRows(profile, formatCompactNumber);

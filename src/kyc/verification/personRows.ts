import type { VerificationRecord } from '../../core/requests/verification';
import { givenMobile } from '../../core/text/mobile';
import { textOf } from '../../core/text/words';
import type { ReadRow } from '../../ui/kit/page/ReadCard';

const row = (label: string, value: unknown): ReadRow => ({ label, value: textOf(value), below: label === 'Email' });

export const isFirm = ({ basicInfo }: VerificationRecord) => basicInfo?.entityType === 'firm';

export function personRows(record: VerificationRecord) {
  const { basicInfo: known = {} } = record;
  return [
    ...(isFirm(record) ? [row('Firm Name', known.name)] : []),
    ...(isFirm(record) && known.signaTary === 'Proprietor' ? [row('Authorised Signatory PAN', known.pan)] : []),
    row(known.entityType === 'individual' ? 'DMA Name' : 'Applicant’s name', known.contact_person_name),
    ...(known.signaTary ? [row('Firm Type', known.signaTary)] : []),
    row('Mobile', known.mobile),
    row('Alternate Mobile Number', givenMobile(known.alternate_mobile)),
    row('Email', known.email),
    row('City', known.city),
    row('State', known.state),
    row('Pincode', known.pin),
  ];
}

export const contactRows = ({ basicInfo: known = {} }: VerificationRecord) => [
  row('Name', known.contact_person_name),
  row('Mobile', known.contact_person_mobile),
  row('Email', known.contact_person_email),
];

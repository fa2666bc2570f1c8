import { useState } from 'react';
import type { VerificationRecord } from '../../core/requests/verification';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { ReadCard, type ReadRow } from '../../ui/kit/page/ReadCard';
import { approverRow, breachRow, ownerRow, PayoutTable } from '../../ui/parts/partners/PayoutTable';
import { professionalRows } from '../../ui/parts/partners/partnerRows';
import { CorrectionSheet } from './CorrectionSheet';
import { corrections } from './corrections';
import { EditLink, type SectionProps } from './DocumentSection';

const row = (label: string, value: unknown): ReadRow => ({ label, value: textOf(value), below: label === 'Email' });

const isFirm = ({ basicInfo }: VerificationRecord) => basicInfo?.entityType === 'firm';

export function personRows(record: VerificationRecord) {
  const { basicInfo: known = {} } = record;
  return [
    ...(isFirm(record) ? [row('Firm Name', known.name)] : []),
    ...(isFirm(record) && known.signaTary === 'Proprietor' ? [row('Authorised Signatory PAN', known.pan)] : []),
    row(known.entityType === 'individual' ? 'DMA Name' : 'Applicant’s name', known.contact_person_name),
    ...(known.signaTary ? [row('Firm Type', known.signaTary)] : []),
    row('Mobile', known.mobile),
    // The servers know a number that nobody gave as 0.
    row('Alternate Mobile Number', Number(known.alternate_mobile) ? known.alternate_mobile : ''),
    row('Email', known.email),
    row('City', known.city),
    row('State', known.state),
    row('Pincode', known.pin),
  ];
}

const contactRows = ({ basicInfo: known = {} }: VerificationRecord) => [
  row('Name', known.contact_person_name),
  row('Mobile', known.contact_person_mobile),
  row('Email', known.contact_person_email),
];

/** Who a partner is, what he does, and what he is to earn. */
export function UserDetails({ id, record, editable, load }: SectionProps) {
  const [correcting, setCorrecting] = useState<'basic' | 'professional'>();
  const title = isFirm(record) ? 'Authorised Signatory Info' : 'Basic Info';
  const close = () => setCorrecting(undefined);
  const edit = (what: typeof correcting) => editable && <EditLink onClick={() => setCorrecting(what)} />;
  const done = () => {
    close();
    load();
  };
  const sheet = { id, record, close, done };
  return (
    <div className="review-cards">
      <ReadCard title={title} rows={personRows(record)}>
        {edit('basic')}
      </ReadCard>
      {isFirm(record) && <ReadCard title="Contact Person Details" rows={contactRows(record)} />}
      <ReadCard title="Professional Info" rows={professionalRows(record, 'Mobile Number')}>
        {edit('professional')}
      </ReadCard>
      <Payout record={record} />
      <CorrectionSheet {...sheet} isOpen={correcting === 'basic'} correction={corrections.basic} title={title} />
      <CorrectionSheet {...sheet} isOpen={correcting === 'professional'} correction={corrections.professional} />
    </div>
  );
}

function Payout({ record: { payout = {} } }: { record: VerificationRecord }) {
  const t = useT();
  return (
    <div className="stack">
      <ReadCard
        title="Product & Payout Info"
        rows={[breachRow(payout.threshold_breached === 1), ownerRow(payout), approverRow(payout)]}
      />
      <h3>{t('Loan')}</h3>
      <PayoutTable payout={payout} />
    </div>
  );
}

/*
 * Shows a partner's personal, professional and payout details as cards and lets the first two be
 * corrected. A single state value says which correction is open, so the two sheets can't be open
 * together. Both end in the same `done`, which closes the sheet and has the record read again. The
 * payout can only be read here.
 */
import { useState } from 'react';
import { isFirm } from '../../core/partner/isFirm';
import type { VerificationRecord } from '../../core/requests/verification';
import { useT } from '../../core/text/text';
import { EditLink } from '../../ui/kit/page/EditLink';
import { ReadCard } from '../../ui/kit/page/ReadCard';
import { approverRow, breachRow, ownerRow, PayoutTable, percent } from '../../ui/parts/partners/PayoutTable';
import { contactPersonRows, professionalRows } from '../../ui/parts/partners/partnerRows';
import { CorrectionSheet } from './CorrectionSheet';
import { corrections } from './corrections';
import type { SectionProps } from './DocumentSection';
import { personRows } from './personRows';

/** Who a partner is, what he does, and what he is to earn. */
export function UserDetails({ id, record, editable, load }: SectionProps) {
  const [correcting, setCorrecting] = useState<'basic' | 'professional'>();
  // Decides the title of the first card and its sheet, and whether there is a contact person card.
  // `corrections.basic` picks its fields by the same test on the same `basicInfo`, so card and
  // form agree.
  const firm = isFirm(record.basicInfo);
  const title = firm ? 'Authorised Signatory Info' : 'Basic Info';
  const close = () => setCorrecting(undefined);
  // Gives `false` where nothing may be edited, which React renders as nothing.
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
      {firm && <ReadCard title="Contact Person Details" rows={contactPersonRows(record)} />}
      <ReadCard title="Professional Info" rows={professionalRows(record, 'Mobile Number')}>
        {edit('professional')}
      </ReadCard>
      <Payout record={record} />
      <CorrectionSheet {...sheet} isOpen={correcting === 'basic'} correction={corrections.basic} title={title} />
      <CorrectionSheet {...sheet} isOpen={correcting === 'professional'} correction={corrections.professional} />
    </div>
  );
}

/**
 * A record without a payout falls back to an empty object, so the card and the table are still
 * drawn.
 */
function Payout({ record: { payout = {} } }: { record: VerificationRecord }) {
  const t = useT();
  return (
    <div className="stack">
      <ReadCard
        title="Product & Payout Info"
        rows={[breachRow(payout.threshold_breached === 1), ownerRow(payout), approverRow(payout)]}
      />
      <h3>{t('Loan')}</h3>
      <PayoutTable payout={payout} share={({ percentage }) => percent(percentage, '%')} />
    </div>
  );
}

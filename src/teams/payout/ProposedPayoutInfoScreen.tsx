import { returnTo } from '../../core/address';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { getDmaPayout } from '../../core/requests/payouts';
import { textOf } from '../../core/text/words';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ReadCard } from '../../ui/kit/page/ReadCard';
import { breachRow, ownerRow, PayoutTable } from '../../ui/parts/partners/PayoutTable';
import { useReply } from '../../ui/screens/useReply';
import { ForPartner } from '../ForPartner';
import { isBreached } from './decision';
import { PayoutPage } from './PayoutPage';

/** What was proposed for a partner, to be read. */
export default function ProposedPayoutInfoScreen() {
  return <ForPartner>{dmaId => <ProposedPayout dmaId={dmaId} />}</ForPartner>;
}

function ProposedPayout({ dmaId }: { dmaId: Id }) {
  const answer = useReply(getDmaPayout, { param: url`${dmaId}/0` });
  return (
    <PayoutPage
      header={
        <PageHeader
          name="Proposed Products & Payout Info"
          backButton
          needArrow
          needArrowOnClick={() => returnTo(paths.dmaDetails)}
        />
      }
      answer={answer}
      read={({ Data }) => Data}
    >
      {payout => (
        <>
          <ReadCard rows={[breachRow(isBreached(payout)), ownerRow(payout)]} />
          <PayoutTable payout={payout} below={row => <small>{textOf(row.reporting_s_name)}</small>} />
        </>
      )}
    </PayoutPage>
  );
}

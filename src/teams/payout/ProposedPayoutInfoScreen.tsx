/*
 * Shows a proposed payout for reading only, with no footer and so no decision. `PayoutPage` picks
 * the product's entry from the reply's `Data`, and the card and the table are both drawn from it.
 * Whether the threshold is breached is worked out here from the sub-products' own shares and
 * thresholds, not read from a flag in the reply.
 */
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import { getDmaPayout } from '../../core/requests/payouts';
import { textOf } from '../../core/text/words';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ReadCard } from '../../ui/kit/page/ReadCard';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { breachRow, ownerRow, PayoutTable } from '../../ui/parts/partners/PayoutTable';
import { useReply } from '../../ui/screens/useReply';
import { isBreached } from './decision';
import { PayoutPage } from './PayoutPage';

/** What was proposed for a partner, to be read. */
export default function ProposedPayoutInfoScreen() {
  const dmaId = useDmaId();
  const answer = useReply(getDmaPayout, { param: url`${dmaId}/0` });
  return (
    <PayoutPage
      header={<PageHeader name="Proposed Products & Payout Info" back={paths.dmaDetails} />}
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

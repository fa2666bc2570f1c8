/*
 * Loads the approved payout of the partner in hand and draws it without any means to change it.
 * The reply's `Loan` entry is the only product passed to `PayoutPage`; where it is absent an empty
 * object stands in. From that entry come the card about breach, owner and approver, and the table,
 * whose percentages show only above zero.
 */
import { url } from '../../core/http/url';
import { getApprovedPayout, type PayoutSubProduct } from '../../core/requests/payouts';
import { textOf } from '../../core/text/words';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ReadCard } from '../../ui/kit/page/ReadCard';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { approverRow, breachRow, ownerRow, PayoutTable, percent } from '../../ui/parts/partners/PayoutTable';
import { useReply } from '../../ui/screens/useReply';
import { PayoutPage } from './PayoutPage';

/**
 * Empty parts are dropped before joining, so a name without a role reads "Neha" and not "Neha, ".
 */
const responsible = ({ reporting_name, reporting_role }: PayoutSubProduct) =>
  [reporting_name, reporting_role].map(textOf).filter(Boolean).join(', ');

/** What was approved for a partner, as central operations read it. */
export default function ApprovedDmaPayoutScreen() {
  const dmaId = useDmaId();
  const answer = useReply(getApprovedPayout, { param: url`${dmaId}/0` });
  return (
    <PayoutPage
      header={<PageHeader name="Products & Payout Info" back />}
      answer={answer}
      read={({ Data }) => ({ Loan: Data?.Loan ?? {} })}
    >
      {payout => (
        <>
          <ReadCard rows={[breachRow(payout.threshold_breached === 1), ownerRow(payout), approverRow(payout)]} />
          <PayoutTable
            payout={payout}
            below={row => <small>{responsible(row)}</small>}
            share={({ percentage }) => Number(percentage) > 0 && percent(percentage, '%')}
          />
        </>
      )}
    </PayoutPage>
  );
}

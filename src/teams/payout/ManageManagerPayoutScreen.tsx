/*
 * Loads an active partner's payout and passes the reply's `Data`, keyed by product, to
 * `PayoutPage`, which hands the chosen entry to the table. A sub-product without a manager's name
 * shows the payout's owner instead. Nothing is changed here: the button in the footer leads to the
 * screen for that, and appears only once there is an entry.
 */
import { go } from '../../core/address';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import { getDmaPayout } from '../../core/requests/payouts';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { PayoutTable } from '../../ui/parts/partners/PayoutTable';
import { useReply } from '../../ui/screens/useReply';
import { PayoutPage } from './PayoutPage';

/** Who looks after each sub-product of an active partner, and what he earns with it. */
export default function ManageManagerPayoutScreen() {
  const dmaId = useDmaId();
  // The proposal screens make the same request with 0 at the end: for partner 12 this one asks for
  // `12/1`.
  const answer = useReply(getDmaPayout, { param: url`${dmaId}/1` });
  return (
    <PayoutPage
      header={<PageHeader name="Manage Manager & Payout" back={paths.dmaDetails} />}
      answer={answer}
      read={({ Data }) => Data}
      footer={() => <CooldownButton title="Add/Update" noTimer onClick={() => go(paths.addUpdateManagerPayout)} />}
    >
      {payout => (
        <PayoutTable
          payout={payout}
          title="Payout %"
          below={row => <small>{textOf(row.reporting_s_name) || textOf(payout.owner_name)}</small>}
        />
      )}
    </PayoutPage>
  );
}

import { go, returnTo } from '../../core/address';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { getDmaPayout } from '../../core/requests/payouts';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { PayoutTable } from '../../ui/parts/partners/PayoutTable';
import { useReply } from '../../ui/screens/useReply';
import { ForPartner } from '../ForPartner';
import { PayoutPage } from './PayoutPage';

/** Who looks after each sub-product of an active partner, and what he earns with it. */
export default function ManageManagerPayoutScreen() {
  return <ForPartner>{dmaId => <ManagerPayout dmaId={dmaId} />}</ForPartner>;
}

function ManagerPayout({ dmaId }: { dmaId: Id }) {
  const answer = useReply(getDmaPayout, { param: url`${dmaId}/1` });
  return (
    <PayoutPage
      header={
        <PageHeader
          name="Manage Manager & Payout"
          backButton
          needArrow
          needArrowOnClick={() => returnTo(paths.dmaDetails)}
        />
      }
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

/*
 * Puts the current and the proposed share of each sub-product below one another and lets the user
 * decide on the proposal. One `answer` feeds both the table and `DecisionButtons`, which loads it
 * again before deciding and compares the newest reply with the one on display. The payout's id is
 * read from the first row; without rows it is undefined, and the deciding button stays disabled.
 */
import type { ReactNode } from 'react';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { comparePayouts, type ManagerShare, type PayoutChange } from '../../core/requests/payouts';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { Table } from '../../ui/kit/page/Table';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { percent, SubProduct } from '../../ui/parts/partners/PayoutTable';
import { useReply } from '../../ui/screens/useReply';
import { DecisionButtons } from './DecisionButtons';
import { PayoutPage } from './PayoutPage';
import './payout.css';

/** An active partner's payout, as it is and as it would be. */
export function PayoutChanges({ header }: { header: ReactNode }) {
  const dmaId = useDmaId();
  const answer = useReply(comparePayouts, { param: url`${dmaId}` });
  return (
    <PayoutPage
      header={header}
      answer={answer}
      read={({ data }) => data}
      footer={changes => (
        <DecisionButtons payoutId={rowsIn(changes)[0]?.proposed_pid} isBreached={false} answer={answer} />
      )}
    >
      {changes => (
        <Table
          columns={[
            { title: 'Sub Product', cell: ({ icon, name }: PayoutChange) => <SubProduct name={name} icon={icon} /> },
            {
              title: 'Proposed Payout',
              // Either side may be absent: a sub-product with a proposed share but no current one
              // gets a single line.
              cell: ({ current, proposed }) => (
                <>
                  <Managed share={current} title="Current Manager" />
                  <Managed share={proposed} title="Proposed Manager" />
                </>
              ),
            },
          ]}
          rows={rowsIn(changes)}
          keyOf={({ name }) => textOf(name)}
        />
      )}
    </PayoutPage>
  );
}

function Managed({ share, title }: { share?: ManagerShare; title: string }) {
  const t = useT();
  // Without this, reading the manager's name of an absent share would throw.
  if (!share) return null;
  return (
    <p className="managed">
      <span className="grow">
        {textOf(share.reportingManagerName)}
        <small>{t(title)}</small>
      </span>
      <b>{percent(share.percentage)}</b>
    </p>
  );
}

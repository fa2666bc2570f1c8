/*
 * Shows two totals from the credit report as rows, each of which opens a sheet with the accounts
 * behind it. The totals come ready from the parent in balances, while the accounts are requested
 * by each row for itself once its sheet is open. Each row keeps its own open state, so the two
 * sheets don't affect one another.
 */
import { useState } from 'react';
import { inShell } from '../../core/device/shell';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import type { Id } from '../../core/records/common';
import { reportPage } from '../../core/reports/analytics';
import { type Balances, getBureauAccounts } from '../../core/requests/bureau';
import { rupees } from '../../core/text/numbers';
import { useT } from '../../core/text/text';
import { textOf, toLower } from '../../core/text/words';
import { Icon } from '../../ui/kit/pictures/Icon';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';
import './BureauTotals.css';

/**
 * The keys loan and cc are also the first part of the request's path, so renaming one changes what
 * is asked for. The values of count and sum are keys of Balances and have to keep its spelling; as
 * const lets the compiler check that.
 */
const kinds = {
  loan: { title: 'Active EMI', count: 'totalAcitveloanAcounts', sum: 'loanBalance' },
  cc: { title: 'CC Outstanding', count: 'totalActiveccAccounts', sum: 'ccBalance' },
} as const;

interface TotalProps {
  kind: keyof typeof kinds;
  balances: Balances;
  leadId: Id;
}

/** What the customer owes by the credit report, and to whom. */
export function BureauTotals(about: Omit<TotalProps, 'kind'>) {
  const t = useT();
  return (
    <section className="bureau-totals">
      <h3>{t('Additional Info')}</h3>
      <ul className="card rows">
        <Total {...about} kind="loan" />
        <Total {...about} kind="cc" />
      </ul>
    </section>
  );
}

function Total({ kind, balances, leadId }: TotalProps) {
  const t = useT();
  const [open, setOpen] = useState(false);
  const { title, count, sum } = kinds[kind];
  // While the sheet is closed the second argument is false, which stands for no request. Once
  // open, a row of kind cc for lead 12 asks with cc/12.
  const accounts = useReply(getBureauAccounts, open && { param: url`${kind}/${leadId}`, loader: false });

  const show = () => {
    setOpen(true);
    // Of the two rows, the cards are the one whose opening is reported, each time it is tapped.
    if (kind === 'cc') reportPage('add_lead_journey_professional_info');
  };

  // The number in the row comes from the balances, the one in the sheet's title from the accounts
  // that have arrived. The title therefore says 0 until the reply is there. Where rupees gives an
  // empty text, ₹ 0 is shown instead.
  return (
    <li>
      <button type="button" className="plain row" aria-haspopup="dialog" onClick={show}>
        <span className="grow">
          {t(title)} ({textOf(balances[count] ?? 0)})
        </span>
        <b>{rupees(balances[sum]) || '₹ 0'}</b>
        <Icon name="next" size={20} />
      </button>
      <SheetModal
        isOpen={open}
        close={() => setOpen(false)}
        isList
        size={inShell() ? 0.5 : 1}
        title={`${t(title)} (${accounts.reply?.data?.length ?? 0})`}
      >
        <Awaited answer={accounts}>
          {({ data }) => (
            <ul className="rows bureau-accounts">
              {rowsIn(data).map(({ account, amount, status }, at) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: accounts have no ids
                <li key={at} className="row">
                  <span className="grow">
                    {t(account)}
                    <small className="muted">{t(toLower(status) === 'yes' ? 'Active' : 'Inactive')}</small>
                  </span>
                  <b>{rupees(amount) || '₹ 0'}</b>
                </li>
              ))}
            </ul>
          )}
        </Awaited>
      </SheetModal>
    </li>
  );
}

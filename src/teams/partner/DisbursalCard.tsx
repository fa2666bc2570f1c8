/*
 * Asks for the list of report periods and for the count of one period, and shows that count beside
 * a dropdown; choosing another period changes the state from which the count's address is built.
 */
import { useState } from 'react';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import type { Id } from '../../core/records/common';
import { getReportMonths } from '../../core/requests/masters';
import { getDisbursedCount } from '../../core/requests/teams';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { SelectDropdown } from '../../ui/kit/fields/SelectDropdown';
import { Skeleton } from '../../ui/kit/page/Skeleton';
import { useReply } from '../../ui/screens/useReply';

/** How many of a partner's leads were paid out, by the period that is chosen. */
export function DisbursalCard({ dmaId }: { dmaId: Id }) {
  const t = useT();
  // Starting at 1 lets the first count be asked for before the months are there. The dropdown has
  // no value until a month with that id is found, and ids are compared as text, so 1 matches '1'.
  const [month, choose] = useState<Id>(1);
  const months = rowsIn(useReply(getReportMonths, { loader: false, once: true }).reply?.data);
  const { reply, waiting } = useReply(getDisbursedCount, { param: url`${dmaId}/${month}`, loader: false });
  return (
    <section className="card row">
      <p className="grow partner-count">
        {reply ? <b>{textOf(reply.count)}</b> : waiting ? <Skeleton width={32} height={24} /> : <b>-</b>}
        {t('Total Disbursed Leads')}
      </p>
      <SelectDropdown
        className="partner-month"
        data={months}
        value={months.find(({ id }) => String(id) === String(month))?.id}
        setValue={choose}
      />
    </section>
  );
}

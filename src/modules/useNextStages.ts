import type { RequestRow } from '../core/http/createApiThunk';
import { rowsIn } from '../core/http/rowsIn';
import type { Id } from '../core/records/common';
import type { NextStageRow } from '../core/records/history';
import { textOf } from '../core/text/words';
import { useReply } from '../ui/screens/useReply';

interface AskedAbout {
  role: string;
  /** Unknown until the record has come. */
  current_status?: Id;
  entity: string;
}

/** Everything can be closed; what else can follow is the server's to say, once it is known where the record stands. */
export function useNextStages(
  row: RequestRow<{ data?: NextStageRow[] }>,
  about: AskedAbout,
  closed: number,
  isRecordAwaited: boolean,
) {
  const next = useReply(row, about.current_status !== undefined && { data: about, loader: false });
  const offered = rowsIn(next.reply?.data)
    .map(({ next_status_id, nextStatus }) => ({ value: Number(next_status_id), name: textOf(nextStatus) }))
    .filter(({ value, name }) => value && name);
  return {
    stages: [{ value: closed, name: 'Closed' }, ...offered],
    waiting: !next.reply && (isRecordAwaited || next.waiting),
  };
}

import { useRef, useState } from 'react';
import { useSignal } from '../../core/base/signal';
import type { Reply, RequestOptions, RequestRow } from '../../core/http/createApiThunk';
import { rowsIn } from '../../core/http/rowsIn';
import type { Id } from '../../core/records/common';
import { useAppDispatch } from '../../core/store/store';
import { useEnter } from '../screens/ScreenStack';
import { type Listed, nothingListed, pager } from './pager';

interface PagesOptions<Payload, Row> {
  /** Where the reply has its rows. */
  read: (reply: Reply<Payload>) => readonly Row[] | undefined;
  /** What tells two rows apart: one that is there already is not listed again. */
  keyOf: (row: Row) => Id;
  /** How many rows a full page has: a shorter one is the last. */
  size?: number;
  /**
   * A counter that others raise when they have changed something: only then does a list that is returned to load again.
   * Without it, it loads each time.
   */
  update?: number;
}

export interface Pages<Row> extends Omit<Listed<Row>, 'question'> {
  keyOf: (row: Row) => Id;
  /** The next page, if there is one. */
  more: () => void;
  /** The rows from the first to the last place are in sight: after a return they are asked for anew. */
  see?: (first: number, last: number) => void;
  /** Asks once more for the page that failed, or else quietly for what is there. */
  load: () => void;
  /** Begins again at the first page: the rows have been dealt with, and most won't come again. */
  restart: () => void;
}

/**
 * A list that comes page by page. `ask` gives the request for a page; when its first page would be asked for otherwise
 * (another search, filter or stage), the list begins anew. Without `ask` there is nothing to ask yet.
 */
export function usePages<Payload, Row>(
  row: RequestRow<Payload>,
  ask: ((page: number) => RequestOptions) | false,
  { read, keyOf, size = 10, update }: PagesOptions<Payload, Row>,
): Pages<Row> {
  const dispatch = useAppDispatch();
  const [{ list, start, more, see, again, refresh, restart }] = useState(() => pager(size, keyOf));
  const listed = useSignal(list);
  const seen = useRef(update);
  const question = ask && JSON.stringify(ask(1));

  useEnter(() => {
    if (!ask || !question) return;
    const isKnown = list.get().question === question;
    if (isKnown && update !== undefined && update === seen.current) return;
    seen.current = update;
    if (isKnown) return refresh();
    start(question, async page => {
      const reply = await dispatch(row({ loader: false, ...ask(page) })).unwrap();
      if (!reply?.status) return undefined;
      return rowsIn(read(reply));
    });
  }, `${update} ${question}`);

  return { ...(listed.question === question ? listed : nothingListed), keyOf, more, see, load: again, restart };
}

import { signal } from '../../core/base/signal';
import type { Id } from '../../core/records/common';

export interface Listed<Row> {
  /** What the list is of: rows of another question are not shown. */
  question?: string;
  rows: readonly Row[];
  /** A page is on its way at the end of the list. */
  waiting: boolean;
  /** That page did not come. */
  failed: boolean;
  ended: boolean;
}

/** Gives the rows of a page, counted from 1, or nothing when the request failed. */
export type AskPage<Row> = (page: number) => Promise<readonly Row[] | undefined>;

export const nothingListed = { rows: [], waiting: true, failed: false, ended: false };

/** Gathers the pages of one list. Whatever it asks last counts: replies to earlier questions are dropped. */
export function pager<Row>(size: number, keyOf: (row: Row) => Id) {
  const list = signal<Listed<Row>>(nothingListed);
  let ask: AskPage<Row>;
  let pages = 0;
  let turn = 0;
  let busy = false;

  async function load(first: number, last: number) {
    const mine = ++turn;
    busy = true;
    const asked = Array.from({ length: last - first + 1 }, (_, at) => ask(first + at));
    const found = await Promise.all(asked);
    if (mine !== turn) return;
    busy = false;
    const now = list.get();
    const came = found.filter(page => page !== undefined);
    // A reload that fails leaves what is there.
    if (came.length < found.length) return list.set({ ...now, waiting: false, failed: last > pages });
    const kept = first > 1 ? now.rows : [];
    // New records push older ones on to the next page: they are there already.
    const rows = [...new Map([...kept, ...came.flat()].map(row => [keyOf(row), row])).values()];
    // A server that ignores the page's number sends the same rows for ever.
    const ended = rows.length === kept.length || came.some(page => page.length < size);
    pages = last;
    list.set({ ...now, rows, ended, waiting: false, failed: false });
  }

  const loadNext = () => {
    list.set({ ...list.get(), waiting: true, failed: false });
    load(pages + 1, pages + 1);
  };

  const refresh = () => (pages ? load(1, pages) : loadNext());

  const begin = (question?: string) => {
    pages = 0;
    list.set({ ...nothingListed, question });
    load(1, 1);
  };

  return {
    list,
    start(question: string, askPage: AskPage<Row>) {
      ask = askPage;
      begin(question);
    },
    /** The same list from its beginning: nothing of what was there shows until that has come. */
    restart: () => begin(list.get().question),
    /** For a list that is scrolled to its end. */
    more() {
      const { ended, failed } = list.get();
      if (!busy && !ended && !failed) loadNext();
    },
    /** Quietly all that is there, for a list that is returned to. */
    refresh,
    /** What failed once more, or else quietly all that is there. */
    again: () => (list.get().failed ? loadNext() : refresh()),
  };
}

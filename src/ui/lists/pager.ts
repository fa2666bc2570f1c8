import { orNothing } from '../../core/base/orNothing';
import { signal } from '../../core/base/signal';
import type { Id } from '../../core/records/common';

export interface Listed<Row> {
  /** What the list is of: rows of another question are not shown. */
  question?: string;
  rows: readonly Row[];
  /** A page is on its way at the end of the list. */
  waiting: boolean;
  /** The next page did not come. */
  failed: boolean;
  ended: boolean;
}

/** Gives the rows of a page, counted from 1, or nothing when the request failed. */
type AskPage<Row> = (page: number) => Promise<readonly Row[] | undefined>;

export const nothingListed = { rows: [], waiting: true, failed: false, ended: false };

/**
 * Gathers the pages of one list. Replies to an earlier question or visit are dropped. Whoever comes back finds the rows that
 * were there; the first page and those that he sees are asked for anew.
 */
export function pager<Row>(size: number, keyOf: (row: Row) => Id) {
  const list = signal<Listed<Row>>(nothingListed);
  let ask: AskPage<Row>;
  /** The rows page by page: none is in two pages. */
  let pages: (readonly Row[])[] = [];
  /** The places of the pages that were asked for in this visit. */
  let asked = new Set<number>();

  function put(at: number, page: readonly Row[]) {
    const now = list.get();
    const keys = new Set(page.map(keyOf));
    // New records push older ones on to the next page: where a row came last is its place.
    const others = pages.map(rows => rows.filter(row => !keys.has(keyOf(row))));
    const isNext = at === pages.length;
    const isShort = page.length < size;
    // Of two rows in one reply the first counts.
    pages = [...others.slice(0, at), page.filter(row => keys.delete(keyOf(row)))];
    if (!isShort) pages.push(...others.slice(at + 1));
    const rows = pages.flat();
    // A server that ignores the page's number sends the same rows for ever.
    const ended = isShort || (isNext ? rows.length === now.rows.length : now.ended);
    list.set(isNext || isShort ? { ...now, rows, ended, waiting: false, failed: false } : { ...now, rows });
  }

  async function load(at: number) {
    if (asked.has(at)) return;
    const visit = asked.add(at);
    const page = await orNothing(ask(at + 1));
    if (visit !== asked || at > pages.length) return;
    if (page) return put(at, page);
    // A reload that fails leaves what is there.
    if (at < pages.length) return;
    asked.delete(at);
    list.set({ ...list.get(), waiting: false, failed: true });
  }

  const loadNext = () => {
    list.set({ ...list.get(), waiting: true, failed: false });
    load(pages.length);
  };

  const refresh = () => {
    asked = new Set();
    if (!pages.length) return loadNext();
    list.set({ ...list.get(), waiting: false, failed: false });
    load(0);
  };

  const begin = (question?: string) => {
    asked = new Set();
    pages = [];
    list.set({ ...nothingListed, question });
    load(0);
  };

  return {
    list,
    start(question: string, askPage: AskPage<Row>) {
      ask = askPage;
      begin(question);
    },
    /** Begins the same list anew: nothing of what was there shows until its first page has come. */
    restart: () => begin(list.get().question),
    /** For a list that is scrolled to its end. */
    more() {
      const { waiting, ended, failed } = list.get();
      if (!waiting && !ended && !failed) loadNext();
    },
    /** These rows are in sight: their pages are brought up to date, once in a visit. */
    see(first: number, last: number) {
      let end = 0;
      for (const [at, { length }] of pages.entries()) {
        if (end <= last && end + length > first) load(at);
        end += length;
      }
    },
    /** For a list that is returned to: asks quietly for what may have changed. */
    refresh,
    /** Asks once more for what failed, or else as on a return. */
    again: () => (list.get().failed ? loadNext() : refresh()),
  };
}

/*
 * Checks how `pager` merges, drops and re-reads pages when replies come late, short, repeated or
 * not at all. The tests take the recorded questions from a queue and answer them by hand, which
 * lets them choose the order of the replies. An undefined reply plays a page that failed.
 */
import { expect, test } from 'vitest';
import { pager } from './pager';

interface Row {
  id: number;
  name?: string;
}

/**
 * Both ends count: `rows(3, 5)` gives the ids 3, 4 and 5.
 */
const rows = (from: number, to: number, name?: string): Row[] =>
  Array.from({ length: to - from + 1 }, (_, at) => ({ id: from + at, name }));

/**
 * The timer fires after the promise callbacks already queued, so the list has taken in a reply
 * before the test looks at it.
 */
const settled = () => new Promise(done => setTimeout(done));

/** A list whose replies the test gives, in the order that it wants. */
function opened() {
  // Pages hold three rows here, so a reply with fewer is a short one.
  const { list, ...pages } = pager<Row>(3, row => row.id);
  const asked: { page: number; reply: (rows?: Row[]) => Promise<unknown> }[] = [];
  const ask = (page: number) =>
    new Promise<Row[] | undefined>(done => {
      const reply = (found?: Row[]) => {
        done(found);
        return settled();
      };
      asked.push({ page, reply });
    });
  // Asks for page 1 at once: every test that uses `opened` finds that question waiting.
  pages.start('first', ask);
  // Takes the oldest question out, so `asked` keeps only those that the test hasn't picked up yet.
  const next = () => asked.shift() as (typeof asked)[number];
  return { ...pages, ask, asked, next, shown: () => list.get().rows.map(({ id }) => id), state: () => list.get() };
}

test('later pages append, a short one ends the list, and what has moved on to the next page is not listed twice', async () => {
  const { next, more, asked, shown, state } = opened();
  more();
  expect(asked).toHaveLength(1);
  await next().reply(rows(1, 3));
  more();
  more();
  expect(asked.map(({ page }) => page)).toEqual([2]);
  // Row 3 comes twice. Only two rows are new, but the page is full, so the list goes on.
  await next().reply(rows(3, 5));
  expect(shown()).toEqual([1, 2, 3, 4, 5]);
  expect(state().ended).toBe(false);
  more();
  await next().reply([]);
  expect(state()).toMatchObject({ ended: true, waiting: false });
  more();
  expect(asked).toHaveLength(0);
});

test('a server that ignores the number of the page is asked twice, not for ever', async () => {
  const { next, more, shown, state } = opened();
  await next().reply(rows(1, 3));
  more();
  // A full page without a single new id ends the list.
  await next().reply(rows(1, 3));
  expect(shown()).toEqual([1, 2, 3]);
  expect(state().ended).toBe(true);
});

test('replies to an older question are dropped, also those that were asked for the end of the list', async () => {
  const { next, more, start, ask, shown } = opened();
  const slow = next();
  start('second', ask);
  await next().reply(rows(7, 9));
  await slow.reply(rows(1, 3));
  expect(shown()).toEqual([7, 8, 9]);
  more();
  const late = next();
  start('third', ask);
  // This answers page 2 of the second question, while the third has already emptied the list.
  await late.reply(rows(10, 12));
  expect(shown()).toEqual([]);
  await next().reply(rows(4, 5));
  expect(shown()).toEqual([4, 5]);
});

test('a page that failed waits for the user and leaves the rows', async () => {
  const { next, more, again, refresh, asked, shown, state } = opened();
  await next().reply(undefined);
  expect(state()).toMatchObject({ failed: true, waiting: false });
  more();
  expect(asked).toHaveLength(0);
  again();
  await next().reply(rows(1, 3));
  more();
  await next().reply(undefined);
  expect(shown()).toEqual([1, 2, 3]);
  again();
  expect(asked.map(({ page }) => page)).toEqual([2]);
  await next().reply(undefined);
  // Whoever comes back sees what has changed meanwhile, and the list goes on.
  refresh();
  await next().reply(rows(2, 4));
  expect(shown()).toEqual([2, 3, 4]);
  more();
  await next().reply(rows(5, 5));
  expect(shown()).toEqual([2, 3, 4, 5]);
});

test('a page that nobody can read has failed like one that never came', async () => {
  const { list, start } = pager<Row>(3, row => row.id);
  // Reading `rows` of undefined throws in the async function, so the promise rejects instead of
  // giving undefined.
  start('first', async () => (undefined as unknown as { rows: Row[] }).rows);
  await settled();
  expect(list.get()).toMatchObject({ failed: true, waiting: false });
});

test('whoever comes back sees the rows at once, and anew the first page and the one in sight', async () => {
  const { next, more, see, refresh, asked, shown, state } = opened();
  await next().reply(rows(1, 3));
  for (const first of [4, 7]) {
    more();
    await next().reply(rows(first, first + 2));
  }
  see(0, 8);
  expect(asked).toHaveLength(0);
  refresh();
  // Places count from zero: 7 and 8 lie on page 3, which is asked for once however often it is
  // seen.
  see(7, 8);
  see(7, 8);
  expect([shown(), asked.map(({ page }) => page)]).toEqual([
    [1, 2, 3, 4, 5, 6, 7, 8, 9],
    [1, 3],
  ]);
  // The eighth was worked on, and stands first by now.
  await next().reply([...rows(8, 8, 'new'), ...rows(1, 2)]);
  // Row 8 has left its old place on page 3. Row 3 was pushed off page 1 and stays away until page
  // 2 is read again.
  expect(shown()).toEqual([8, 1, 2, 4, 5, 6, 7, 9]);
  await next().reply(undefined);
  expect(state()).toMatchObject({ failed: false, waiting: false });
  expect(state().rows[0]).toEqual({ id: 8, name: 'new' });
  // Place 3 now holds row 4, on page 2; its new reply brings row 3 back and drops row 6.
  see(3, 3);
  await next().reply(rows(3, 5));
  expect(shown()).toEqual([8, 1, 2, 3, 4, 5, 7, 9]);
});

test('a list that has become shorter ends there, whatever else is on its way', async () => {
  const { next, more, refresh, asked, shown, state } = opened();
  await next().reply(rows(1, 3));
  more();
  await next().reply(rows(4, 6));
  refresh();
  more();
  // Two rows make page 1 the last: rows 4 to 6 go, and the reply for page 3 is ignored.
  await next().reply(rows(2, 3));
  await next().reply(rows(7, 9));
  more();
  expect(asked).toHaveLength(0);
  expect(shown()).toEqual([2, 3]);
  expect(state()).toMatchObject({ ended: true, waiting: false });
});

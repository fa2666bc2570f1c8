import { expect, test } from 'vitest';
import { pager } from './pager';

interface Row {
  id: number;
  name?: string;
}

const rows = (from: number, to: number, name?: string): Row[] =>
  Array.from({ length: to - from + 1 }, (_, at) => ({ id: from + at, name }));

const settled = () => new Promise(done => setTimeout(done));

/** A list whose replies the test gives, in the order that it wants. */
function opened() {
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
  pages.start('first', ask);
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

test('a reload asks for all pages that are there, and changes nothing until they have come', async () => {
  const { next, more, again, shown, state } = opened();
  await next().reply(rows(1, 3));
  more();
  await next().reply(rows(4, 6));
  again();
  const [first, second] = [next(), next()];
  await second.reply(rows(5, 6, 'new'));
  expect(shown()).toEqual([1, 2, 3, 4, 5, 6]);
  await first.reply(rows(2, 4, 'new'));
  expect(shown()).toEqual([2, 3, 4, 5, 6]);
  expect(state().rows.every(({ name }) => name === 'new')).toBe(true);
  again();
  next().reply(undefined);
  await next().reply(rows(5, 6));
  expect(state()).toMatchObject({ failed: false, waiting: false });
  expect(shown()).toEqual([2, 3, 4, 5, 6]);
});

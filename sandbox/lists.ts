/** Whether a text holds what was searched for. */
export const isFound = (text: string, query: URLSearchParams) =>
  text.toLowerCase().includes((query.get('searchItem') ?? '').toLowerCase());

/** One page of the rows whose text holds what was searched for. */
export function pageOf<Row>(rows: Row[], query: URLSearchParams, textOf: (row: Row) => string) {
  const page = Number(query.get('pageId') ?? 1);
  const size = Number(query.get('size') ?? 10);
  return rows.filter(row => isFound(textOf(row), query)).slice((page - 1) * size, page * size);
}

export const day = (date: string) => date.slice(0, 10);

/** For each name that a list's query may hold, whether a row is one of those that it asks for. */
export type Narrowing<Filters> = Record<Extract<Filters[keyof Filters], string>, (asked: string) => unknown>;

export const isAsked = (narrowing: Record<string, (asked: string) => unknown>, query: URLSearchParams) =>
  Object.entries(narrowing).every(([name, fits]) => {
    const asked = query.get(name);
    return !asked || fits(asked);
  });

/** Whether a value is one of the ids in a text such as "12,7". */
export const among = (value: unknown) => (asked: string) => asked.split(',').includes(String(value));

/** Whether a date is one of the days that are asked for. */
export const during = (date: string) => ({
  fromDate: (from: string) => day(date) >= day(from),
  toDate: (to: string) => day(date) <= day(to),
});

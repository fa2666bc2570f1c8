/** Whether a text holds what was searched for. */
export const isFound = (text: string, query: URLSearchParams) =>
  text.toLowerCase().includes((query.get('searchItem') ?? '').toLowerCase());

/** One page of a list, of those whose text holds what was searched for. */
export function pageOf<Row>(rows: Row[], query: URLSearchParams, textOf: (row: Row) => string) {
  const page = Number(query.get('pageId') ?? 1);
  const size = Number(query.get('size') ?? 10);
  return rows.filter(row => isFound(textOf(row), query)).slice((page - 1) * size, page * size);
}

export const day = (date: string) => date.slice(0, 10);

/** Whether it happened on one of the days that are asked for. */
export function isInRange(date: string, query: URLSearchParams) {
  const [from, to] = [query.get('fromDate'), query.get('toDate')];
  return (!from || day(date) >= day(from)) && (!to || day(date) <= day(to));
}

/** The ids in a text such as "12,7"; without any, everything fits. */
export const fits = (asked: string | null, value: unknown) => !asked || asked.split(',').includes(String(value));

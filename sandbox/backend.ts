import type { HttpRequest } from '../src/core/http/client';
import type { World } from './world';

/** What a backend gets to see of a request. */
export interface Call {
  world: World;
  /** What follows the row's own path, without the query: "/17" or "17". */
  tail: string;
  query: URLSearchParams;
  // Bodies are as free as the app makes them; each answer reads what it needs.
  // biome-ignore lint/suspicious/noExplicitAny: see above
  body: any;
  /** The user of the bearer token. */
  user: World['people'][number];
  headers: Record<string, string | undefined>;
}

/** An answer with another HTTP status than 200. */
export class Refusal {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {}
}

export interface Row {
  method: HttpRequest['method'];
  path: string;
  answer: (call: Call) => unknown;
  /** Needs no bearer token. */
  open?: boolean;
}

/** Answers a request of the app's catalogue. */
export const on = (
  { method, path }: Pick<Row, 'method' | 'path'>,
  answer: Row['answer'],
  options?: Pick<Row, 'open'>,
): Row => ({ method, path: path.replace(/^\/|\?.*/g, ''), answer, ...options });

export const ok = (payload: object = {}) => ({ status: true, status_code: 200, ...payload });

export const refuse = (message: string, payload: object = {}) => ({
  status: false,
  status_code: 400,
  message,
  ...payload,
});

/** The row with the longest path that the request begins with. */
export const findRow = (rows: Row[], method: string, path: string) =>
  rows
    .filter(row => row.method === method && path.startsWith(row.path))
    .sort((a, b) => b.path.length - a.path.length)[0];

import { whileHere } from '../address';
import { store } from '../store/store';
import type { Reply, RequestOptions, RequestRow } from './createApiThunk';

interface AskOptions extends RequestOptions {
  /** A refusal is an answer, too: the screen has words or a road of its own for it. */
  refusals?: true;
}

/**
 * Asks a row of the catalogue at a tap, and gives its reply when it worked, wherever the user has gone meanwhile: what the
 * servers have changed is changed. Only `thenHere` may lead him on. Nothing for a failure or a refusal, whose words he has
 * seen.
 */
export async function ask<Payload>(
  row: RequestRow<Payload>,
  { refusals, ...options }: AskOptions = {},
): Promise<Reply<Payload> | undefined> {
  const reply = await store.dispatch(row({ tapped: true, ...options })).unwrap();
  return reply?.status || refusals ? reply : undefined;
}

/** Asks as `ask` does, for an answer that leads on or belongs on this page: gives nothing once the user has left it. */
export const askHere: typeof ask = (row, options) => whileHere(ask(row, options));

/** Asks as `ask` does, where nobody has tapped for it: whoever misses the answer says so himself. */
export const askQuietly: typeof ask = (row, options) => ask(row, { ...options, tapped: undefined });

import { whileHere } from '../address';
import { store } from '../store/store';
import type { Reply, RequestOptions, RequestRow } from './createApiThunk';

interface AskOptions extends RequestOptions {
  /** The reply is wanted wherever the user has gone meanwhile, as after a save. */
  anywhere?: true;
  /** A refusal is an answer, too: the screen has words or a road of its own for it. */
  refusals?: true;
}

/**
 * Asks a row of the catalogue at a tap, and gives its reply when it worked. Nothing for a failure or a refusal, whose words
 * the user has seen, nor when he has left the page that asked.
 */
export async function ask<Payload>(
  row: RequestRow<Payload>,
  { anywhere, refusals, ...options }: AskOptions = {},
): Promise<Reply<Payload> | undefined> {
  const asked = store.dispatch(row(options)).unwrap();
  const reply = await (anywhere ? asked : whileHere(asked));
  return reply?.status || refusals ? reply : undefined;
}

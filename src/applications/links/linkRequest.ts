import { HttpFailure, mishaps, SharedHttpClient } from '../../core/http/client';
import type { Reply, RequestRow } from '../../core/http/createApiThunk';
import { joinUrl } from '../../core/http/url';
import { settings } from '../../core/settings';
import { textOf } from '../../core/text/words';

/** A failure that another attempt would not change. */
export const refusal = (message = mishaps.closedLink) => new HttpFailure(message, 400);

/** Asks past the loader, the toasts and the end of a session: the page says itself what went wrong. */
export async function linkRequest<Payload>(
  { method, path }: RequestRow<Payload>,
  param: string,
  token?: string,
  data?: object,
) {
  const headers = token ? { Authorization: `Bearer ${token}` } : undefined;
  const address = joinUrl(settings.API_ENDPOINT, path, param);
  const { body } = await SharedHttpClient.send({ method, url: address, headers, data, readsRefusals: true });
  const reply = body as Reply<Payload> | undefined;
  if (!reply?.status) throw refusal(textOf(reply?.message) || undefined);
  return reply;
}

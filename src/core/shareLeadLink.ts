import { shareContent } from './device/share';
import { decodeSafely } from './http/url';
import { getLeadFlowUrl, registerSharedLink } from './requests/links';
import { store } from './store/store';
import { base64Decode, base64Encode } from './text/base64';

/** The link's `d` is a query in Base64: gives the link with more in it, and the new `d`. */
export function extendLeadLink(link: string, more: string) {
  const [, before = '', old = '', after = ''] = /^(.*?[?&]d=)([^&#]*)(.*)$/.exec(link) ?? [];
  const d = base64Encode(base64Decode(decodeSafely(old)) + more);
  return { d, link: `${before}${encodeURIComponent(d)}${after}` };
}

/** Shares the customers' link with the user's own marks in it. The server has to know each link; `about` tells it more. */
export async function shareLeadLink(more: string, about: object = {}) {
  const reply = await store.dispatch(getLeadFlowUrl()).unwrap();
  if (!reply?.status) return;
  const { d, link } = extendLeadLink(reply.url, more);
  store.dispatch(registerSharedLink({ data: { ...about, d }, loader: false }));
  await shareContent({ url: link });
}

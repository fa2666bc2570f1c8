import { shareContent } from '../device/share';
import { ask, askHere } from '../http/ask';
import { decodeSafely } from '../http/url';
import { showToast } from '../page/toast';
import type { Id } from '../records/common';
import { getLeadFlowUrl, registerSharedLink } from '../requests/links';
import { base64Decode, base64Encode } from '../text/base64';
import { t } from '../text/text';
import { textOf } from '../text/words';

/** A link's `d` is a query in Base64: gives the link with more in it, and the new `d`. Nothing for a link without `d`. */
function extendLeadLink(link: string, more: string) {
  const [, before, old = '', after] = /^(.*?[?&]d=)([^&#]*)(.*)$/.exec(link) ?? [];
  const query = base64Decode(decodeSafely(old));
  if (!before || query === undefined) return undefined;
  const d = base64Encode(query + more);
  return { d, link: `${before}${encodeURIComponent(d)}${after}` };
}

const extendedLink = async (more: string) => extendLeadLink(textOf((await ask(getLeadFlowUrl))?.url), more);

/** Shares the customers' link, to which `more` adds what they are to do there. */
export const shareCustomerLink = async (more: string) => shareContent({ url: (await extendedLink(more))?.link });

/** The customers' link with the user's own marks in it. The server has to know each link; `about` tells it more. */
export async function ownLeadLink(more: string, about: object = {}) {
  const extended = await extendedLink(more);
  if (!extended) return undefined;
  ask(registerSharedLink, { data: { ...about, d: extended.d }, loader: false });
  return extended.link;
}

export const shareLeadLink = async (more: string, about?: object) =>
  shareContent({ url: await ownLeadLink(more, about) });

/** The link by which a customer goes on with their own lead. Offered over another lead, it would reach another customer. */
export async function shareLead(leadId: Id) {
  const reply = await askHere(getLeadFlowUrl, { refusals: true });
  const [page] = textOf(reply?.status && reply.url).split('?');
  if (page) return shareContent({ url: `${page}?d=${base64Encode(`lead_id=${leadId}`)}` });
  // The user has heard of a failure, and of a refusal with words of its own.
  if (reply && !reply.message)
    showToast({ type: 'error', message: t('There is no link to share. Please try again.'), isDismiss: true });
}

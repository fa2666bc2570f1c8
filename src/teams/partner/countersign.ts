import { go } from '../../core/address';
import { openEsignPage } from '../../core/device/browser';
import { askHere } from '../../core/http/ask';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { checkEsign, startManagerEsign } from '../../core/requests/agreement';

export async function confirmCountersigned(dma_id: Id) {
  if (await askHere(checkEsign, { data: { dma_id } })) go(paths.dashboard, { replace: true });
}

/** A manager signs a partner's agreement on the service's own page, which leads back to the partner. */
export async function countersign(dma_id: Id) {
  const reply = await askHere(startManagerEsign, { data: { dma_id } });
  if (reply && (await openEsignPage(reply.redirectionUrl, { closingEnds: false }))) await confirmCountersigned(dma_id);
}

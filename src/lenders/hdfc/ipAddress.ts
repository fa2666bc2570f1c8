import { getPublicIp } from '../../core/device/network';
import { mishaps } from '../../core/http/client';
import { showToast } from '../../core/page/toast';
import { t } from '../../core/text/text';

/** The bank takes no consent without the address it came from. Where that can't be found out, the customer may try again. */
export async function findIpAddress() {
  const address = await getPublicIp().catch(() => undefined);
  if (!address) showToast({ type: 'error', message: t(mishaps.noConnection) });
  return address;
}

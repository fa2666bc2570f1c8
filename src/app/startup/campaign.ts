/*
 * Recognises the campaign that brought a user and records it in the store and through a request.
 * In the phone's shell the install referrer is read once; in a browser the opening query is read
 * first and then the query of each new address. Both ways end in the same save, which ignores a
 * missing campaign.
 */
import { place } from '../../core/address';
import { installReferrer } from '../../core/device/installReferrer';
import { getPublicIp } from '../../core/device/network';
import { randomId6 } from '../../core/device/random';
import { inShell } from '../../core/device/shell';
import type { UtmParams } from '../../core/records/user';
import { saveUtmData } from '../../core/requests/session';
import { store } from '../../core/store/store';
import { setUtmParams } from '../../core/store/users';

type Campaign = Omit<UtmParams, 'ip_address' | 'u_id'>;

/** A page address needs to name its source only. */
export function campaignOfAddress(search: string): Campaign | undefined {
  const query = new URLSearchParams(search);
  const utm_source = query.get('utm_source');
  // An empty `utm_source=` counts as none, just as a missing one does.
  if (!utm_source) return undefined;
  return {
    utm_source,
    utm_medium: query.get('utm_medium'),
    utm_campaign: query.get('utm_campaign'),
    utm_term: query.get('utm_term'),
    utm_content: query.get('utm_content'),
    type: 'web',
  };
}

/** The store's referrer must name source, medium and campaign: without an advertisement it names less. */
export function campaignOfReferrer(referrerUrl = ''): Campaign | undefined {
  const query = new URLSearchParams(referrerUrl);
  const [utm_source, utm_medium, utm_campaign] = ['utm_source', 'utm_medium', 'utm_campaign'].map(key =>
    query.get(key),
  );
  if (!utm_source || !utm_medium || !utm_campaign) return undefined;
  return { utm_source, utm_medium, utm_campaign, type: 'android' };
}

async function save(campaign?: Campaign) {
  if (!campaign) return;
  // The id is drawn anew for each save, so two saves of one campaign differ in it.
  const data = { ...campaign, ip_address: await getPublicIp(), u_id: randomId6() };
  store.dispatch(setUtmParams(data));
  store.dispatch(saveUtmData({ data }));
}

export async function captureCampaign(opened: string) {
  if (inShell()) return save(campaignOfReferrer((await installReferrer()).referrerUrl));
  let source: string | undefined;
  const capture = async (search: string) => {
    const campaign = campaignOfAddress(search);
    // Only the source is compared: moving from `?utm_source=mail` to the same source with another
    // medium saves nothing. An address without a source resets the memory, so `mail` after it is
    // saved again.
    const isNew = campaign?.utm_source !== source;
    // Set before the save is awaited, so that an address change in the meantime is compared with
    // this source and not with the one before.
    source = campaign?.utm_source;
    if (isNew) await save(campaign);
  };
  // Subscribed before the first capture is awaited, or an address change during that save would go
  // unnoticed.
  place.subscribe(() => void capture(place.get().search).catch(() => {}));
  await capture(opened);
}

import { place } from '../../core/address';
import { loadScript } from '../../core/base/loadScript';
import { cutAddress } from '../../core/reports/cutAddress';
import { tellWebAnalytics } from '../../core/reports/webAnalytics';
import { settings } from '../../core/settings';

const { ANALYTICS_SCRIPT_URL: script, ANALYTICS_MEASUREMENT_ID: id } = settings;

/** The client would read the page's address itself, with the tokens that customers' links carry. */
const tellPlace = () => tellWebAnalytics('set', { page_location: cutAddress(location.href), page_referrer: '' });

export function startWebAnalytics() {
  if (!script || !id) return undefined;
  tellPlace();
  place.subscribe(tellPlace);
  tellWebAnalytics('js', new Date());
  tellWebAnalytics('config', id);
  return loadScript(`${script}?id=${id}`);
}

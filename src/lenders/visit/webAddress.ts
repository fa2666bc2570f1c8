import { ask } from '../../core/http/ask';
import { isOpenable } from '../../core/http/url';
import { paths } from '../../core/paths';
import { getLeadFlowUrl } from '../../core/requests/links';
import { settings } from '../../core/settings';
import { textOf } from '../../core/text/words';

/** What the user's own link leads to, the same web app for everybody. */
let known = '';

/** The form's web address as far as it is known by now: by the end of a request for it, another application may be in hand. */
export function knownWebAddress(search = '') {
  const own = new URL(settings.BASE_URL || '/', location.origin).href;
  return new URL(paths.lenderSpecificFormRouter + search, known && isOpenable(known) ? new URL(known, own) : own).href;
}

/** The form's address on the web: whoever signs or pays for it on the lender's pages comes back there, on whichever device. */
export async function webAddress(search = '', loader?: false) {
  known ||= textOf((await ask(getLeadFlowUrl, { loader }))?.url);
  return knownWebAddress(search);
}

import { decodeSafely } from '../../core/http/url';
import { settings } from '../../core/settings';

/** Browsers encode these signs of a link. Whatever else is encoded in a link was so before. */
const asGiven = (part: string) => part.replace(/%(22|27|3C|3E)/gi, decodeURIComponent);

const hosts = settings.PIRAMAL_HOSTS.split(/[\s,]+/).filter(Boolean);

/** Anybody can make up a link: it may lead only to the lender, over a secure line, or to this app's own server. */
function isLenders(address: string) {
  try {
    const { protocol, hostname, origin } = new URL(address);
    const isLender = protocol === 'https:' && hosts.some(host => `.${hostname}`.endsWith(`.${host}`));
    return isLender || origin === location.origin;
  } catch {
    return false;
  }
}

/**
 * What a link hands over, and to whom; see `piramalJourney`. Its parts are told by their places between question marks,
 * and the last one has such a mark of its own.
 */
export function readHandOver(token = '', search = '') {
  const [authorization = '', leadId = '', clientId = '', target = '', redirect = '', ...query] = search
    .slice(1)
    .split('?')
    .map(asGiven);
  if (!isLenders(target)) return undefined;
  return {
    target,
    fields: {
      token: decodeSafely(token),
      authorization: `Bearer ${authorization.replace(/^.*?%20/, '')}`,
      clientId,
      redirectUrl: `${redirect}?${query.join('?')}${leadId}`,
    },
  };
}

import { paths } from '../paths';

/** Where the fixed part of an address ends and its ids and tokens begin. */
const fixedStarts = Object.values(paths).flatMap(path => /^(.*?\/):/.exec(path)?.[1] ?? []);

function cutPath(path: string) {
  // The app's own scripts: failure reports find a line by their names.
  if (path.startsWith('/assets/')) return path;
  const start = fixedStarts.find(fixed => path.startsWith(fixed));
  if (start) return `${start}…`;
  const segments = path.split('/');
  const secret = segments.findIndex(segment => !/^[a-z_-]*$/i.test(segment));
  return secret < 0 ? path : [...segments.slice(0, secret), '…'].join('/');
}

/**
 * An address as reports may name it. Ids, tokens and mobile numbers stand behind the words of a path or in the query;
 * of the latter only the campaign stays.
 */
export function cutAddress(address: string) {
  const [, site = '', path = '', query = ''] = /^(\w+:\/\/[^/?#]*)?([^?#]*)\??([^#]*)/.exec(address) ?? [];
  const campaign = query.split('&').filter(part => part.startsWith('utm_'));
  return site + cutPath(path) + (campaign.length ? `?${campaign.join('&')}` : '');
}

/*
 * Compares an address with a route's pattern segment by segment and gathers the parameters on the
 * way.
 */
import { decodeSafely } from '../../core/http/url';

export interface Pattern {
  path: string;
  exact?: boolean;
  below?: string;
}

export type Params = Record<string, string>;

/**
 * Splitting comes before decoding, so an encoded slash stays inside its segment; empty pieces go,
 * so a trailing slash makes no difference.
 */
const segments = (path: string) => path.split('/').filter(Boolean).map(decodeSafely);

/** The parameters of an address that the pattern covers, else nothing. */
export function match({ path, exact, below }: Pattern, address: string): Params | undefined {
  // Asked first, since `exact` would refuse the extra segments.
  if (below && address.startsWith(`${below}/`)) return {};
  const wanted = segments(path);
  const given = segments(address);
  if (given.length < wanted.length || (exact && given.length > wanted.length)) return undefined;
  const params: Params = {};
  for (const [at, name] of wanted.entries()) {
    const value = given[at] ?? '';
    if (name.startsWith(':')) params[name.slice(1)] = value;
    else if (name !== value) return undefined;
  }
  return params;
}

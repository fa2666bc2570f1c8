import { formDataToObject } from '../../core/http/formDataToObject';
import { decodeSafely } from '../../core/http/url';
import { base64Decode } from '../../core/text/base64';

/** A link's values by name; a name that comes twice has a list. Partners' and campaigns' links bring names of their own. */
export type LinkParams = Record<string, string | string[]>;

export interface ServiceLink {
  /** The link's `d`, as the server gets it back. */
  d: string;
  params: LinkParams;
  agentId?: string;
}

/** Names that always have a list for the server, also of one value. */
const lists = ['reporting_manager', 'campaign_city'];

function readParams(text = ''): LinkParams {
  const params = formDataToObject<string>(new URLSearchParams(text));
  const listed = lists.filter(name => Object.hasOwn(params, name)).map(name => [name, [params[name]].flat()]);
  return { ...params, ...Object.fromEntries(listed) };
}

/** Gives a name's first value, where a link has several. An empty one counts as none. */
export const valueIn = (params: LinkParams) => (name: string) => [params[name]].flat()[0] || undefined;

/** Reads a link's own text, which is in Base64. A text that can't be read says nothing. */
export function readLink(search: string): ServiceLink {
  const query = new URLSearchParams(search);
  const agentId = query.get('agent_id') ?? undefined;
  const given = query.get('d');
  // The server knows a link without `d` by this word.
  if (given === null) return { d: 'null', params: {}, agentId };
  // An address turns a plus into a blank.
  const d = decodeSafely(given).replaceAll(' ', '+');
  const text = base64Decode(d);
  if (text === undefined) console.error('Base64 decoding failed');
  return { d: text === undefined ? '' : btoa(atob(d)), params: readParams(text), agentId };
}

/** What is wrong with the id of the agent who shared the link. A link may do without one. */
export function agentProblem(agentId?: string) {
  if (agentId === undefined) return undefined;
  if (!agentId) return 'Agent ID is required but missing in the URL.';
  if (!/^[a-z\d]+$/i.test(agentId)) return 'Invalid Agent ID. It must be a non-empty alphanumeric value.';
  return agentId.length > 15 ? 'Invalid Agent ID. It must be at most 15 characters long.' : undefined;
}

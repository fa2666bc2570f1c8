import { url } from '../http/url';
import { paths } from '../paths';
import type { RootState } from '../store/store';

/** The page of the lead being worked. The address keeps the id and the token of a lead that an outside system's link opened. */
export function leadDetailsPath({ lead, users }: RootState) {
  const { from, leadId } = lead.leadFlowData ?? {};
  return from === 'corvane'
    ? paths.leadDetails + url`/${leadId}/${lead.linkToken ?? users.user_details?.access_token}`
    : paths.leadDetails;
}

/**
 * The outside system's link behind the address of an embedded lead, where the app has another lead or another user in hand:
 * only by the link does the app take up the embedded lead.
 */
export function linkBehind(path: string, state: RootState) {
  const [id, token] = path.slice(paths.leadDetails.length + 1).split('/');
  if (!token || !path.startsWith(`${paths.leadDetails}/`) || path === leadDetailsPath(state)) return undefined;
  return paths.externalLeadEntry.replace(/:.*/, `${id}/${token}`);
}

/** Whether the lead is all that there is: in an outside system's frame, where nobody has signed in. */
export const inFrame = ({ lead }: RootState) => lead.leadFlowData?.from === 'corvane' && !lead.linkToken;

/** Where the screens of a lead's journey are left for. An embedded lead is all that there is in its frame. */
export const leadExitPath = (state: RootState, elsewhere: string = paths.leads) =>
  state.lead.leadFlowData?.from === 'corvane' ? leadDetailsPath(state) : elsewhere;

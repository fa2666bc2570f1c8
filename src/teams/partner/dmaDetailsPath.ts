import { url } from '../../core/http/url';
import { inFrame } from '../../core/lead/leadDetailsPath';
import { paths } from '../../core/paths';
import type { RootState } from '../../core/store/store';

/** The page of the partner in hand. In an outside system's frame it keeps the link's form: its id and token. */
export function dmaDetailsPath(state: RootState) {
  const { lead, users } = state;
  return inFrame(state)
    ? paths.dmaDetails + url`/${lead.leadFlowData?.leadId}/${users.user_details?.access_token}`
    : paths.dmaDetails;
}

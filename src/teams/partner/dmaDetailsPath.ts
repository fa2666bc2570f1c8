import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { RootState } from '../../core/store/store';

/** The page of the partner in hand. In an outside system's frame it keeps the link's form: its id and token. */
export function dmaDetailsPath({ lead, users }: RootState) {
  const { from, leadId } = lead.leadFlowData ?? {};
  return from === 'corvane' ? paths.dmaDetails + url`/${leadId}/${users.user_details?.access_token}` : paths.dmaDetails;
}

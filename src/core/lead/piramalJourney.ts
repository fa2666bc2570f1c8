import type { PiramalHandOver } from '../requests/lenders/piramal';
import { settings } from '../settings';

/**
 * The address by which the lender's own pages take the application on: a page of this app, which reads the parts by their
 * places.
 */
export function piramalJourney(reply: PiramalHandOver) {
  const { token, auth_token, leadId, client_id, base_url, redirect_url } = reply;
  const page = `${settings.BASE_URL.replace(/\/$/, '')}/PiramalJourneyForm/${token}`;
  return [page, auth_token, leadId, client_id, base_url, redirect_url].join('?');
}

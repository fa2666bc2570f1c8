import { go } from '../../core/address';
import { isTokenExpired } from '../../core/http/isTokenExpired';
import { paths } from '../../core/paths';
import type { CustomerJourney } from '../../core/records/application';
import type { Id } from '../../core/records/common';
import { openLead, setCustomerJourney } from '../../core/store/lead';
import { store } from '../../core/store/store';
import { base64Decode } from '../../core/text/base64';

interface LinkParams {
  leadId?: Id;
  leadAppId?: Id;
  lenderId?: Id;
}

function read(params: string): CustomerJourney {
  try {
    // An address turns a plus into a blank.
    const { leadId, leadAppId, lenderId }: LinkParams = JSON.parse(base64Decode(params.replaceAll(' ', '+')) ?? '');
    return { lead_id: leadId, lead_application_id: leadAppId, lender_id: lenderId };
  } catch {
    return {};
  }
}

export const hasLink = (search: string) => ['params', 'tkn'].every(key => new URLSearchParams(search).has(key));

/** Takes a link out of the address, where its token would stay for others to see, and keeps it for the way back. */
export function takeLink(search: string) {
  if (!hasLink(search)) return;
  const { params = '', tkn, ...others } = Object.fromEntries(new URLSearchParams(search));
  const journey = read(params);
  // Who came by a service link before is still a customer.
  const { from, via, leadId: known } = store.getState().lead.leadFlowData ?? {};
  const leadId = journey.lead_id ?? '';
  // The lead in hand stays open: a step back leads to its page.
  if (String(known) !== String(leadId)) store.dispatch(openLead({ from, via, leadId }));
  store.dispatch(setCustomerJourney({ ...journey, access_token: tkn }));
  const rest = new URLSearchParams(others).toString();
  go(paths.customerLenderFormLink + (rest && `?${rest}`), { replace: true });
}

export const isOver = ({ lead_id, access_token }: CustomerJourney) => !lead_id || isTokenExpired(access_token);

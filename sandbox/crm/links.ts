/*
 * Makes links for customers and exchanges them for an access token. The query of a link names an
 * agent or a lead, from which the exchange works out whose token to give.
 */
import { exchangeCustomerLink, getLeadFlowUrl, registerSharedLink } from '../../src/core/requests/links';
import { ok, on, refuse } from '../backend';
import { serviceLink } from '../demo/messages';
import { tokenFor } from '../tokens';

const customerLink = (host = '', query: string) => `http://${host}${serviceLink(query)}`;

export const answers = [
  on(getLeadFlowUrl, ({ user, headers }) => ok({ url: customerLink(headers.host, `agent_id=${user.id}`) })),
  on(registerSharedLink, ({ world, user, headers, body }) => {
    // The query of the link arrives in Base64.
    const link = customerLink(headers.host, atob(body.d));
    world.messages.unshift({ to: `Customers of ${user.name}`, text: 'Apply with my link:', link });
    return ok();
  }),
  // The visitor of a link works in the name of whoever shared it.
  on(
    exchangeCustomerLink,
    ({ world, body }) => {
      // The text "null" means that there is no query. It has to be caught first, because it is
      // valid Base64 and would decode to nonsense.
      const query = new URLSearchParams(body.d === 'null' ? '' : atob(body.d));
      const leadId = query.get('lead_id');
      const lead = world.leads.find(({ id }) => id === Number(leadId));
      if (query.has('closed') || (leadId && !lead)) return refuse('This link has expired.');
      // The lead's owner goes before agent_id; a missing, zero or unreadable agent_id leads to
      // user 101.
      const owner = lead?.owner ?? (Number(query.get('agent_id')) || 101);
      return ok({ access_token: tokenFor(owner, 'access', 1), insuranceId: owner });
    },
    { open: true },
  ),
];

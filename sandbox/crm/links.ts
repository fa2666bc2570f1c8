import { getLeadFlowUrl, registerSharedLink } from '../../src/core/requests/links';
import { ok, on } from '../backend';

const customerLink = (host = '', query: string) =>
  `http://${host}/customer-service/?d=${encodeURIComponent(btoa(query))}`;

export const answers = [
  on(getLeadFlowUrl, ({ user, headers }) => ok({ url: customerLink(headers.host, `agent_id=${user.id}`) })),
  on(registerSharedLink, ({ world, user, headers, body }) => {
    const link = customerLink(headers.host, atob(body.d));
    world.messages.unshift({ to: `Customers of ${user.name}`, text: 'Apply with my link:', link });
    return ok();
  }),
];

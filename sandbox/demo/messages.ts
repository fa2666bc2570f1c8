import { base64Encode } from '../../src/core/text/base64';
import { tokenFor } from '../tokens';
import type { Application } from './applications';
import type { Lead } from './leads';

export interface Message {
  to: string;
  text: string;
  link?: string;
}

/** What a customer goes on with at his lender: he is let through until the link runs out. */
export function customerLink({ id, lead_id, lender_id }: Application, owner: number, days = 30) {
  const params = base64Encode(JSON.stringify({ leadId: lead_id, leadAppId: id, lenderId: lender_id }));
  return `/lead-lender-customer-specific-form-steps?params=${params}&tkn=${tokenFor(owner, 'access', days)}`;
}

/** One that still counts, and one that has run out. */
export function messages(applications: Application[], leads: Lead[]): Message[] {
  const application = applications.find(({ lender_id, status }) => lender_id === 503 && !status);
  const lead = leads.find(({ id }) => id === application?.lead_id);
  if (!application || !lead) return [];
  const to = `${lead.details.first_name} ${lead.details.last_name}`;
  return [
    { to, text: 'Please complete your application with HDFC Bank:', link: customerLink(application, lead.owner) },
    { to, text: 'The same, a month ago:', link: customerLink(application, lead.owner, -1) },
  ];
}

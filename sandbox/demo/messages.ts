import { ProductTypeIds } from '../../src/core/tables/products';
import { base64Encode } from '../../src/core/text/base64';
import { tokenFor } from '../tokens';
import type { Application } from './applications';
import type { Lead } from './leads';
import type { Revocation } from './revocations';

export interface Message {
  to: string;
  text: string;
  link?: string;
}

/** The link by which a customer goes on at his lender: he is let through until it runs out. */
export function customerLink({ id, lead_id, lender_id }: Application, owner: number, days = 30) {
  const params = base64Encode(JSON.stringify({ leadId: lead_id, leadAppId: id, lenderId: lender_id }));
  return `/lead-lender-customer-specific-form-steps?params=${params}&tkn=${tokenFor(owner, 'access', days)}`;
}

/** The link by which customers and partners to be come in. */
export const serviceLink = (query: string) => `/customer-service/?d=${encodeURIComponent(btoa(query))}`;

/** The link by which a customer confirms that his consent is revoked. */
export const revokeLink = ({ id, mobile }: Revocation) => `/revoke/${id}/${mobile}`;

const serviceLinks: [text: string, query: string][] = [
  ['Apply for a personal loan', 'agent_id=101&product_id=1&product_category_id=1&category_purpose_id=1'],
  ['Insure your life', 'agent_id=101&product_id=2&product_category_id=21&category_purpose_id=48'],
  ['Choose what you need', 'agent_id=101'],
  ['Check your credit score', 'agent_id=101&check_score=true&score_type=Equifax'],
  ['Become our partner', 'campaign_type=DMA&reporting_manager=201&campaign_city=Pune'],
  ['A link that has run out', 'agent_id=101&closed=1'],
];

/** What people have got by SMS or mail: most of the links still count, some have run out. */
export function messages(applications: Application[], leads: Lead[], revocations: Revocation[]): Message[] {
  const application = applications.find(({ lender_id, status }) => lender_id === 503 && !status);
  const lead = leads.find(({ id }) => id === application?.lead_id);
  if (!application || !lead) return [];
  const to = `${lead.details.first_name} ${lead.details.last_name}`;
  return [
    { to, text: 'Please complete your application with HDFC Bank:', link: customerLink(application, lead.owner) },
    { to, text: 'The same, a month ago:', link: customerLink(application, lead.owner, -1) },
    { to, text: 'Go on with your loan:', link: serviceLink(`lead_id=${lead.id}`) },
    ...serviceLinks.map(([text, query]) => ({ to: 'Anybody', text: `${text}:`, link: serviceLink(query) })),
    ...revocations.map(revocation => ({
      to: revocation.mobile,
      text: `Please confirm that your bureau consent is revoked (tracking id ${revocation.trackingId}):`,
      link: revokeLink(revocation),
    })),
    // Only the outside lead system still leads to insurance leads.
    ...leads
      .filter(({ product_id }) => product_id === ProductTypeIds.INSURANCE)
      .map(({ id, owner, mobile_no }) => ({
        to: mobile_no,
        text: 'An older insurance lead, as its partner opens it:',
        link: `/corvane_service/${id}/${tokenFor(owner)}`,
      })),
  ];
}

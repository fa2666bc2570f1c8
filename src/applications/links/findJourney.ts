/*
 * Trades a service link for a token and builds the journey that the entry screen begins with. The
 * exchange comes first because its token authorizes the later requests; then the link's values
 * choose between a new lead for a product, an existing lead and a new lead without a product.
 */
import { exchangeCustomerLink } from '../../core/requests/links';
import { base64Encode } from '../../core/text/base64';
import type { Journey } from './journey';
import { linkRequest, refusal } from './linkRequest';
import { forProduct, newLead } from './newJourney';
import { resumed } from './resumedJourney';
import { type ServiceLink, valueIn } from './serviceLink';

/** Exchanges the link for a token, and finds out with what the customer goes on. Throws what he is to read instead. */
export async function findJourney({ d, params, agentId }: ServiceLink): Promise<Journey> {
  const data = { d, agent_id: base64Encode(agentId ?? '0') };
  const given = await linkRequest(exchangeCustomerLink, '', undefined, data);
  const token = given.access_token;
  if (!token) throw refusal();
  const value = valueIn(params);
  const leadId = value('lead_id');
  const { leadId: ownLead, insuranceId } = given;
  // The product is looked at first: a link with both product_id and lead_id gets a new lead under
  // the id from the exchange, and its lead_id goes unused.
  if (value('product_id')) {
    const found = await forProduct(params, token);
    return { ...found, token, lead: { ...found.lead, agent_id: agentId, leadId: ownLead, insuranceId } };
  }
  if (leadId) {
    const found = await resumed(leadId, params, token);
    return { ...found, token, lead: { ...found.lead, insuranceId } };
  }
  const found = newLead(params);
  return { ...found, token, lead: { ...found.lead, leadId: ownLead, insuranceId } };
}

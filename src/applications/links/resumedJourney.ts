/*
 * Turns a lead that already exists into a journey for its customer. The lead's record and its
 * customer are read with the link's token, the record decides the next step, and the result is
 * laid out in the shape that the entry screen puts into the store. A refused request throws out of
 * here, up to that screen.
 */
import { url } from '../../core/http/url';
import { nextOf, takenUp } from '../../core/lead/resume';
import { productOf } from '../../core/lead/toReport';
import { getLeadCustomer, getLeadDetails } from '../../core/requests/leads';
import { normalizeLeadStage } from '../../core/tables/leadStages';
import { textOf } from '../../core/text/words';
import { type Found, ofCustomer } from './journey';
import { linkRequest, refusal } from './linkRequest';
import { type LinkParams, valueIn } from './serviceLink';

/** A lead that stands somewhere on its way: the customer goes on with it there. */
export async function resumed(leadId: string, params: LinkParams, token: string): Promise<Found> {
  const { leads: record } = await linkRequest(getLeadDetails, url`${leadId}`, token);
  const { data: customer } = await linkRequest(getLeadCustomer, url`/${leadId}`, token);
  const value = valueIn(params);
  // An empty scope_type in the record counts as missing too, and the link's score_type is used.
  const scoreType = record?.scope_type || value('score_type');
  const next = record && nextOf({ ...record, scope_type: scoreType }, 'customer');
  if (!next)
    throw refusal('There is nothing left to fill in here. For questions, please reach out to the Pelto support team.');

  const { label } = normalizeLeadStage(textOf(record.lead_status));
  const mobile_no = customer?.mobile_no;
  const product = productOf(record);
  // The order of the spreads matters: ofCustomer comes last of the three, so its from and via
  // replace those with which the record was saved.
  return {
    path: next.path,
    known: leadId,
    report: { lead_type: 'Lead', lead_id: leadId, lead_status: label, mobile_no },
    lead: {
      ...record,
      ...takenUp(record, next.step),
      ...ofCustomer,
      leadId: record.id ?? leadId,
      leadMobile: mobile_no,
      mobile_no,
      product_category_id: value('product_category_id') ?? product.product_category_id,
      category_purpose_id: value('category_purpose_id') ?? product.category_purpose_id,
      scoreType,
      updateLeadProcess: 1,
    },
  };
}

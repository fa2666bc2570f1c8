/*
 * Asks on one page for the texts, choices and papers that the lender wants for a loan against
 * property. `load` gets the list of items from the CRM, `itemFields` makes fields of it, and
 * `filledItems` turns the values into the lender's record, for which it needs that same list.
 * Drafts go out in the same shape, marked by `continue_later`.
 */
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { getLenderFormFields } from '../../core/requests/lenderForms';
import { ProductCategory } from '../../core/tables/products';
import { base64Decode } from '../../core/text/base64';
import { textOf } from '../../core/text/words';
import { applicationId, fieldStep, type LenderForm } from '../lenderForm';
import { type ClixItem, code, filledItems, isWhole, itemFields } from './items';

interface Found {
  items?: readonly ClixItem[];
}

/** The lender's answer comes as a text within the reply. What can't be read names no application. */
export function numberIn(data: unknown) {
  // The text {"application_id": 77} gives 77 as a text. The text null parses to null, which `?.`
  // lets pass as no number, while a plain word makes the parsing throw.
  try {
    return textOf((typeof data === 'string' ? JSON.parse(data) : data)?.application_id);
  } catch {
    return '';
  }
}

const documents = fieldStep<Found>({
  code,
  load: async about => {
    const lead_application_id = applicationId(about);
    const data = { lender_name: code, lender_id: about.application.lender_id, lead_application_id };
    const reply = await ask(getLenderFormFields, { param: url`${lead_application_id}`, data });
    // Empty entries go first, because `isWhole` reads the key of each item.
    const items = rowsIn(reply?.data as ClixItem[] | undefined).filter(Boolean);
    return isWhole(items) ? { items } : undefined;
  },
  fields: ({ found }) => itemFields(found.items ?? []),
  sends: (about, values, isDraft) => ({
    lead_application_id: applicationId(about),
    lead_spf_detail_id: undefined,
    product_category_id: ProductCategory.LOAN_AGAINST_PROPERTY,
    isNewLead: true,
    continue_later: isDraft,
    lender_spf_details: filledItems(about.found.items ?? [], values),
  }),
  ends: ({ data, stepDescription }) => ({ number: numberIn(data), markup: base64Decode(stepDescription ?? '') }),
  // The client tells the refusal, and the user goes on from there.
  refusal: () => undefined,
});

const clix: LenderForm = { title: 'Clix Specific Form', steps: [documents] };

export default clix;

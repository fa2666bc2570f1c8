/*
 * Prepares the first step of a lead: it gathers what the server holds, builds the mobile and
 * manager fields from that, and makes the body that saves the lead. `findKnown` comes first, and
 * its result goes to `newLeadFields`. Until then the fields can be built without it, but the
 * manager is not yet required. `newLeadBody` works from the store and the filled form alone.
 */
import type { Values } from '../../core/base/values';
import { mobileField } from '../../core/form/blocks/mobile';
import type { Field } from '../../core/form/field';
import { required } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { productOf } from '../../core/lead/toReport';
import type { Id, Option } from '../../core/records/common';
import type { LeadFlowData } from '../../core/records/lead';
import type { UserDetails } from '../../core/records/user';
import { getLeadCustomer, getLeadDetails, getProductManagers } from '../../core/requests/leads';
import type { RootState } from '../../core/store/store';
import { LeadStage } from '../../core/tables/leadStages';
import { Role } from '../../core/tables/roles';

/**
 * Takes the place of a reply that was not requested. It is an object and so counts as present,
 * which lets `findKnown` tell a question left out from one that failed.
 */
const notAsked = { data: undefined, leads: undefined };

/** What the server knows before anything is typed. */
export interface Known {
  managers: readonly Option[];
  /** The number and the manager of a lead that exists already. */
  mobile?: Id;
  /**
   * Undefined when the lead's details name no manager id.
   */
  manager?: Option;
}

/** Nothing while a reply is missing: the lead would go to the usual manager, past the one whom the user would choose. */
export async function findKnown(lead: LeadFlowData): Promise<Known | undefined> {
  const { leadId, from } = lead;
  const about = { param: url`${leadId}`, loader: false } as const;
  // The managers are asked for by sub-product, so this replaces the lead's id in `param` while
  // `loader: false` is kept.
  const subProduct = url`?subproductid=${productOf(lead).product_category_id}`;
  // The requests run side by side. A lead without an id asks only for managers, and a customer is
  // not asked about managers at all.
  const [offered, details, customer] = await Promise.all([
    from === 'customer' ? notAsked : ask(getProductManagers, { ...about, param: subProduct }),
    leadId ? ask(getLeadDetails, about) : notAsked,
    leadId ? ask(getLeadCustomer, about) : notAsked,
  ]);
  // One failed request discards the other replies too.
  if (!offered || !details || !customer) return undefined;
  // `leads` is undefined when nothing was asked, hence the empty object. A manager without a name
  // gets empty text, as an option needs a value.
  const { pelto_lead_manager: id, pelto_manager_name: value = '' } = details.leads ?? {};
  return { managers: rowsIn(offered.data), mobile: customer.data?.mobile_no, manager: id ? { id, value } : undefined };
}

const customerField = ({ leadId, from, leadMobile, mobile }: LeadFlowData, known?: Known) =>
  mobileField('mobile', 'Customer Mobile No. *', {
    // The server's number wins over the ones kept in the store.
    start: () => known?.mobile ?? leadMobile ?? mobile,
    // The number of an existing lead is fixed, except when the customer himself is filling in the
    // form.
    readOnly: () => Boolean(leadId) && from !== 'customer',
  });

/** Who gets the lead. A DMA's helpers have no choice, and a DMA has one only where there are several. */
function managerField(lead: LeadFlowData, user: UserDetails, known?: Known): Field {
  const { managers = [], manager } = known ?? {};
  const isDma = user.roleType?.[0] === Role.DMA;
  const isHelper = user.roleType?.[0] === Role.DMAUL;
  // An existing lead keeps its manager once it is past `RAW`.
  const settled = Boolean(lead.leadId) && lead.leadStatus !== LeadStage.RAW;
  // For a DMA only the number of managers counts, not the stage: with one he is locked to it, with
  // three he may choose. A locked field carries no rule, since the user could not satisfy it.
  const locked = isDma ? managers.length === 1 : isHelper || settled;
  const only = (isDma || isHelper) && managers.length === 1 ? managers[0]?.id : undefined;
  const usual = isHelper ? user.lead_default_manager_id : undefined;
  // Compared as text, so 12 and '12' are the same manager. One who is not in the list is put in
  // front of it, so that the picker can show him.
  const isListed = managers.some(({ id }) => String(id) === String(manager?.id));
  return {
    name: 'pelto_lead_manager',
    kind: 'picker',
    label: user.entityType === 'BTM' ? 'Select Vantisel Lead Owner *' : 'Select Vantisel Manager *',
    people: true,
    listTitle: 'Vantisel Manager',
    searchHint: 'Search Pelto Manager by “Name”',
    options: manager && !isListed ? [manager, ...managers] : managers,
    // The lead's own manager comes first, then a sole one on offer, then a helper's default.
    start: () => manager?.id ?? only ?? usual,
    rules: locked || !known ? [] : [required('Please choose Pelto lead manager')],
    // Hidden from customers, and from a DMA with no managers; `newLeadBody` then falls back on the
    // user's default manager.
    when: () => lead.from !== 'customer' && (!isDma || managers.length > 0),
    readOnly: locked,
  };
}

export const newLeadFields = (lead: LeadFlowData, user: UserDetails, known?: Known) => [
  customerField(lead, known),
  managerField(lead, user, known),
];

/**
 * '12' becomes 12, while empty text, null or 0 becomes undefined rather than 0.
 */
const numbers = (ids: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(ids).map(([key, id]) => [key, id ? Number(id) : undefined]));

/** What creates the lead, or gives an existing one its product and manager. */
export function newLeadBody({ lead: { leadFlowData: lead = {}, leadcreatedthrough }, users }: RootState, form: Values) {
  const { id, lead_default_manager_id } = users.user_details ?? {};
  // Later keys win: the numeric ids replace those of the selected product, even where an id is
  // undefined. An empty choice of manager falls back on the user's default, and an unknown origin
  // is sent as '4'.
  return {
    ...lead.selectedProductData,
    ...numbers(productOf(lead)),
    // A cross-sell alert names its product by ids alone.
    ...(lead.utm && !lead.leadId ? { selectedProductName: 'loan' } : undefined),
    utm: lead.utm,
    mobile_no: String(form.mobile),
    pelto_lead_manager: form.pelto_lead_manager || lead_default_manager_id,
    lead_type: 'Lead',
    loginUserId: id,
    lead_generated_through: String(leadcreatedthrough?.leadCreationtype ?? 4),
  };
}

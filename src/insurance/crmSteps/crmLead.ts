import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { saveLifeAssured, updateInsuranceLead, updateLifeAssured } from '../../core/requests/leads';
import { store } from '../../core/store/store';
import { ProductType } from '../../core/tables/products';

/** What each step's save says of the lead in hand. */
export function idsOfLead() {
  const { leadFlowData: { leadId, productType } = {} } = store.getState().lead;
  return { leadId, product: productType || ProductType.INSURANCE };
}

/** The CRM knows the proposer as the lead's own customer. */
export function saveProposer(data: object) {
  const { leadId, product } = idsOfLead();
  const loginUserId = store.getState().users.user_details?.id;
  return ask(updateInsuranceLead, { param: url`${leadId}`, data: { ...data, product, loginUserId } });
}

export const saveAssured = (data: object) => ask(saveLifeAssured, { data: { ...data, ...idsOfLead() } });

/** What the life assured lives on completes the record that `saveAssured` began. */
export function completeAssured(data: object) {
  const lead = idsOfLead();
  return ask(updateLifeAssured, { param: url`/${lead.leadId}`, data: { ...data, ...lead } });
}

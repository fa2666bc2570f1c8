/*
 * Fills the store with the application, the lender's form and the lead before a customer's form is
 * shown. Four reads run one after another, each only if the one before brought something, and the
 * store is written after the last, so a failed read leaves no half-filled lead from here.
 */
import { askHere } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { resumeLenderForm } from '../../core/lead/resumeLenderForm';
import type { CustomerJourney } from '../../core/records/application';
import { getApplications } from '../../core/requests/applications';
import { getLeadCustomer, getLeadDetails } from '../../core/requests/leads';
import { patchLeadFlow } from '../../core/store/flows';
import { setLenderSpecificDetails, setSelectedLender } from '../../core/store/lead';
import { store } from '../../core/store/store';

/** Reads what the lender's form goes by. Nothing as long as a part of it is missing: the form would write over that. */
export async function openJourney({ access_token, ...ids }: CustomerJourney) {
  const { lead_id, lead_application_id, lender_id } = ids;
  const applications = await askHere(getApplications, { param: url`/${lead_id}` });
  // The token was split off from ids in the parameters, so only the three ids go on to
  // resumeLenderForm.
  const form = applications && (await resumeLenderForm(ids));
  const details =
    form && (await askHere(getLeadDetails, { param: url`${lead_id}?lead_application_id=${lead_application_id}` }));
  const customer = details && (await askHere(getLeadCustomer, { param: url`${lead_id}` }));
  if (!customer) return undefined;

  const { email, mobile_no } = customer.data ?? {};
  const { product_category_id } = details.leads ?? {};
  // A lead may have been with this lender before.
  const linked = rowsIn(applications.data).find(({ id }) => String(id) === String(lead_application_id));
  // When the lead's list lacks this application, a bare one made of the link's ids takes its
  // place, so a lender is selected either way.
  store.dispatch(setSelectedLender([linked ?? { id: lead_application_id, lead_id, lender_id }]));
  store.dispatch(setLenderSpecificDetails(form));
  // The link's lead id comes after the spread and wins over a leadId in the record.
  store.dispatch(
    patchLeadFlow({
      ...details.leads,
      leadId: lead_id,
      selectedProductData: { product_category_id },
      leadEmail: email,
      leadMobile: mobile_no,
      mobile_no,
    }),
  );
  return true;
}

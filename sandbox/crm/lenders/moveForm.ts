import type { Call } from '../../backend';
import { formOf } from '../lenderForms';

/** What a lender has checked belongs to the saved form, which goes on with the step that the request names, if any. */
export function moveForm({ world, body }: Call, checked: object = {}) {
  // Some lenders' requests don't name the application.
  if (!body.lead_application_id) return undefined;
  const key = String(body.lead_application_id);
  const form = formOf(world, key);
  const lender_spf_details = { ...form?.lender_spf_details, ...checked };
  world.lenderForms.set(key, { ...form, step: body.step ?? form?.step, lender_spf_details });
  return lender_spf_details;
}

import { LeadStage } from '../../../src/core/tables/leadStages';
import type { Call } from '../../backend';
import { begunForms } from '../../demo/hdfc';
import { applicationWith, moveApplication } from '../../trade';

/** What a lender's form has saved. */
export const formOf = ({ lenderForms }: Call['world'], applicationId: unknown) =>
  lenderForms.get(String(applicationId)) ?? begunForms[String(applicationId)];

export const nextFormId = ({ lenderForms }: Call['world']) => 31001 + lenderForms.size;

/** What a lender's form has saved, for lenders whose requests name the form alone. */
export const formById = ({ world, body }: Call) =>
  [...world.lenderForms.values()].find(({ id }) => String(id) === String(body.lead_spf_detail_id));

/** The application is with its lender from now on, under this number. */
export function handIn(call: Call, applicationId: unknown, number: string) {
  const application = applicationWith(call, applicationId);
  if (!application) return;
  Object.assign(application, { bank_app_no: number, lender_form_page_status_flag: 5 });
  moveApplication(call, application, LeadStage.LOGIN);
}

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

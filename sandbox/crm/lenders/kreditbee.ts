/*
 * Takes KreditBee's consents as the final act: it finds the saved form by its id and hands the
 * application in under the number stored there.
 */
import { submitKreditbeeConsents } from '../../../src/core/requests/lenders/kreditbee';
import { ok, on, refuse } from '../../backend';
import { handIn } from './savedForms';

export const answers = [
  on(submitKreditbeeConsents, call => {
    const forms = [...call.world.lenderForms];
    const [applicationId, form] = forms.find(([, { id }]) => id === call.body.lead_spf_detail_id) ?? [];
    if (!form) return refuse('There is no such application');
    const pelto_id = String(form.lender_lead_id);
    handIn(call, applicationId, pelto_id);
    return ok({ data: { pelto_id } });
  }),
];

import { submitKreditbeeConsents } from '../../src/core/requests/lenders/kreditbee';
import { getPiramalToken } from '../../src/core/requests/lenders/piramal';
import { ok, on, refuse } from '../backend';
import { handIn } from './lenderForms';

/** What single lenders ask and answer. */
export const answers = [
  on(submitKreditbeeConsents, call => {
    const forms = [...call.world.lenderForms];
    const [applicationId, form] = forms.find(([, { id }]) => id === call.body.lead_spf_detail_id) ?? [];
    if (!form) return refuse('There is no such application');
    const pelto_id = String(form.lender_lead_id);
    handIn(call, applicationId, pelto_id);
    return ok({ data: { pelto_id } });
  }),
  on(getPiramalToken, ({ headers, tail }) =>
    ok({
      code: 'SUCCESS',
      token: 'partner-token',
      auth_token: 'Bearer lender-token',
      leadId: tail.replace('/', ''),
      client_id: 'partner',
      base_url: `http://${headers.host}/sandbox/pages/piramal-journey`,
      redirect_url: `http://${headers.host}/lender-specific-info?application=`,
    }),
  ),
];

import { getPiramalToken } from '../../src/core/requests/lenders/piramal';
import { fetchPnbApplicationDetails } from '../../src/core/requests/lenders/pnbHousing';
import { ok, on } from '../backend';

/** What single lenders ask and answer. */
export const answers = [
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
  on(fetchPnbApplicationDetails, ({ world, tail }) => {
    const form = world.lenderForms.get(tail);
    return ok({ data: form && { ...form.lender_spf_details, step: form.step } });
  }),
];

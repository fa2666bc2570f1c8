/*
 * Answers requests that belong to single lenders: KreditBee consents, which hand in a saved
 * application, and Piramal's token and employer search. The consents look up the form in the
 * shared `world.lenderForms`, so a form must have been saved first.
 */
import { submitKreditbeeConsents } from '../../src/core/requests/lenders/kreditbee';
import { getPiramalToken, searchPiramalEmployers } from '../../src/core/requests/lenders/piramal';
import { ok, on, refuse } from '../backend';
import { piramalHandOver } from '../demo/piramal';
import { handIn } from './lenderForms';
import { companiesLike } from './lookups';

/** What single lenders ask and answer. */
export const answers = [
  on(submitKreditbeeConsents, call => {
    const forms = [...call.world.lenderForms];
    // The request knows the form's id, not the map's key, so the entries are searched; the empty
    // array leaves both names undefined when none matches.
    const [applicationId, form] = forms.find(([, { id }]) => id === call.body.lead_spf_detail_id) ?? [];
    if (!form) return refuse('There is no such application');
    const pelto_id = String(form.lender_lead_id);
    handIn(call, applicationId, pelto_id);
    return ok({ data: { pelto_id } });
  }),
  on(getPiramalToken, ({ headers, tail }) =>
    ok({ code: 'SUCCESS', ...piramalHandOver(headers.host, tail.replace('/', '')) }),
  ),
  on(searchPiramalEmployers, ({ tail }) => {
    const [, text = ''] = tail.split('/');
    const found = companiesLike(new URLSearchParams({ searchItem: decodeURIComponent(text) }));
    return ok({ employer_list: found.map(({ name }, at) => ({ id: 800 + at, companyName: name })) });
  }),
];

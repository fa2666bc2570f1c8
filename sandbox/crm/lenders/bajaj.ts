/*
 * Plays Bajaj's chain of requests from access token to final application, mostly with fixed
 * replies. Values from one reply are meant to come back in the next request, and only the
 * finalizing call changes state, by handing the application in.
 */
import {
  createBajajLoanApplication,
  createBajajProspect,
  fetchBajajAccessToken,
  fetchBajajConstitutions,
  fetchBajajSalesUsers,
  finalizeBajajApplication,
  uploadBajajDocument,
} from '../../../src/core/requests/lenders/bajaj';
import { ok, on } from '../../backend';
import { rms } from '../../demo/managers';
import { handIn } from './savedForms';

const constitutions = ['Proprietorship', 'Partnership', 'Private Limited'];

export const answers = [
  on(fetchBajajAccessToken, () => ok({ data: { access_token: 'lender-token' }, lead_lender_specific_id: 31001 })),
  on(fetchBajajConstitutions, () => ok({ data: constitutions.map(value => ({ value })) })),
  on(createBajajProspect, ({ body }) =>
    ok({ data: { Success: Boolean(body.token), ProspectId: 'P77', OfferId: 'O77', ProductName: body.Product__c } }),
  ),
  on(fetchBajajSalesUsers, ({ body }) => {
    const users = rms.map(({ emp_id, rm_name }) => ({ Id: emp_id, OwnerId: `OW-${emp_id}`, Name: rm_name }));
    // The sales users are sent as JSON text inside the reply, and the offer id gains a suffix: O77
    // returns as O77-1, so the caller must go on with the new one.
    return ok({ data: { SalesUser: JSON.stringify(users), OfferId: `${body.offerId}-1`, productName: body.product } });
  }),
  on(createBajajLoanApplication, () => ok({ data: { Success: true, loanApplicationID: 'LA77' } })),
  on(uploadBajajDocument, ({ query }) =>
    ok({ data: { success: true, loanApplicationNumber: `LAN-${query.get('id')}` } }),
  ),
  on(finalizeBajajApplication, call => {
    // The number grows along the chain: lanNo LAN-LA77 gives BAJ-LAN-LA77.
    const ApplicationID = `BAJ-${call.body.lanNo}`;
    handIn(call, call.body.lead_application_id, ApplicationID);
    return ok({ data: [{ Success: true, ApplicationID }] });
  }),
];

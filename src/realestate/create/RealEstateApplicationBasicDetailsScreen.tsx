/*
 * Creates a lead from two halves: what was chosen earlier, held in `newLead`, and the customer
 * typed here. The created lead becomes the application in hand before the OTP page opens, because
 * that page reads it from there. Only then is `newLead` ended.
 */
import { go, thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import { cameByLink } from '../../core/lead/customerPage';
import { paths } from '../../core/paths';
import type { RealEstateLeadReply } from '../../core/records/realEstate';
import { findRealEstatePlaces } from '../../core/requests/modules/lookups';
import { generateRealEstateLead } from '../../core/requests/modules/realEstate';
import { patchLeadFlow } from '../../core/store/flows';
import { store } from '../../core/store/store';
import { tellOfLead } from '../../modules/outcome';
import { PostOffices } from '../../modules/PostOffices';
import { useRecord } from '../../modules/record';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { ExitHeader } from '../../ui/parts/ExitHeader';
import { newCustomer } from '../fields/basicDetails';
import { toLeads } from '../handOver';
import { applicationInHand, newLead } from '../inHand';
import { leadIn } from '../lead';
import { newLeadBody } from './newLeadBody';

const notes = { pincode: <PostOffices row={findRealEstatePlaces} /> };

/** Who the customer is. From here on the servers know the lead. */
export default function RealEstateApplicationBasicDetailsScreen() {
  const lead = useRecord(newLead);
  // Whoever steps back to correct the lead finds its customer as he left him.
  const form = useKeptForm(newLead.formOf('customer'), newCustomer);

  const create = async (values: Values) => {
    // The request is started but not awaited, so that `thenHere` can tell whether the user is
    // still on this page when the answer comes.
    const creating = ask(generateRealEstateLead, { data: newLeadBody(lead, values) }).then(reply => reply?.data);
    const goOn = (created: RealEstateLeadReply) => {
      applicationInHand.set(leadIn(created));
      // A customer who came by a link has no list of leads, so the application's id is noted in
      // his lead flow, apart from the record, which is in memory alone and lost on a reload.
      if (cameByLink(store.getState()))
        store.dispatch(patchLeadFlow({ realEstateApplicationId: created.applicationMaster?.applicationId }));
      // This form is replaced in the history: stepping back from the OTP page doesn't lead to a
      // form whose lead exists already.
      go(paths.realEstateOtp, { replace: true });
    };
    // Without a created lead the step counts as failed and `newLead` stays, so the user can try
    // again with what he has typed.
    if (!(await thenHere(creating, goOn, tellOfLead(goOn)))) return false;
    // Nobody creates the lead once more.
    newLead.end(lead);
    return true;
  };

  return (
    <StepFrame
      form={form}
      fields={newCustomer}
      notes={notes}
      header={<ExitHeader name="Application Basic Details" back={() => toLeads()} />}
      proceed={create}
      proceedTitle="Create Lead"
      checksOnProceed
    />
  );
}

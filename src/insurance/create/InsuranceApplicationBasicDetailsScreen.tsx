/*
 * Asks whom the policy is for and has the servers create the lead. What
 * `InsuranceManagerSelectionScreen` put into `newLead` is sent together with the answers given
 * here. The application that comes back becomes the one in hand before its page opens, and the
 * draft is ended after that.
 */
import { go, thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import { textField } from '../../core/form/blocks/text';
import { insuranceFields } from '../../core/form/moduleFields';
import { ask } from '../../core/http/ask';
import { cameByLink } from '../../core/lead/customerPage';
import { paths } from '../../core/paths';
import type { InsuranceApplication } from '../../core/records/insurance';
import { generateInsuranceLead } from '../../core/requests/modules/insurance';
import { patchLeadFlow } from '../../core/store/flows';
import { store } from '../../core/store/store';
import { insurancePurpose } from '../../core/tables/insurance';
import { tellOfLead } from '../../modules/outcome';
import { policyHolderField } from '../../modules/personFields';
import { useRecord } from '../../modules/record';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { ExitHeader } from '../../ui/parts/ExitHeader';
import { applicationInHand } from '../applicationInHand';
import { newLead } from '../newLead';

const loanNumber = textField('loanApplicationNumber', 'Loan Application Number', { optional: true });

/**
 * Both lists are built once, outside the component, so `asked` stays the same object from one
 * render to the next.
 */
const fieldsForSelf = insuranceFields([loanNumber]);
const fields = insuranceFields([loanNumber, policyHolderField()]);

/** Whom the policy is for. From here on the servers know the lead. */
export default function InsuranceApplicationBasicDetailsScreen() {
  const lead = useRecord(newLead);
  // For a purpose that allows only oneself the holder is not asked: `policyProposedFor` was
  // already set when the lead began.
  const asked = insurancePurpose(lead.insuranceTypeId)?.onlyForSelf ? fieldsForSelf : fields;
  // Whoever steps back to correct the lead finds this form as he left it.
  const form = useKeptForm(newLead.formOf('policy'), asked);

  const create = async (values: Values) => {
    // The answers are spread last, so they win over fields of the same name in the draft.
    const creating = ask(generateInsuranceLead, { data: { ...lead, ...values } }).then(reply => reply?.data);
    const goOn = (created: InsuranceApplication) => {
      applicationInHand.set(created);
      // The id is read back from `applicationInHand`, which therefore has to be set first. In the
      // lead flow `WithApplication` finds it for fetching the application again.
      if (cameByLink(store.getState()))
        store.dispatch(patchLeadFlow({ insuranceApplicationId: applicationInHand.id() }));
      go(paths.ifaApplication, { replace: true });
    };
    // On failure the draft is kept, so the form can be sent once more.
    if (!(await thenHere(creating, goOn, tellOfLead(goOn)))) return false;
    // Nobody creates the lead once more.
    newLead.end(lead);
    return true;
  };

  return (
    <StepFrame
      form={form}
      fields={asked}
      header={<ExitHeader name="Application Basic Details" back={() => go(paths.leads)} />}
      proceed={create}
      checksOnProceed
    />
  );
}

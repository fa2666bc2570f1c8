import { go, thenHere } from '../core/address';
import type { Values } from '../core/base/values';
import { mobileField } from '../core/form/blocks/mobile';
import type { Field } from '../core/form/field';
import { ask } from '../core/http/ask';
import { paths } from '../core/paths';
import type { SelectedProductData } from '../core/records/lead';
import { addLead, getManagers } from '../core/requests/leads';
import { startLead } from '../core/store/lead';
import { useAppDispatch, useAppSelector } from '../core/store/store';
import { ofLead } from '../core/store/typedText';
import { StepFrame } from '../ui/form/StepFrame';
import { useKeptForm } from '../ui/form/useFieldForm';
import { PageHeader } from '../ui/kit/page/PageHeader';

const fields: readonly Field[] = [
  mobileField('mobile', 'Customer Mobile No.'),
  {
    name: 'manager',
    kind: 'picker',
    label: 'Vantisel Manager',
    people: true,
    searchHint: 'Search Pelto Manager by “Name”',
    options: async () => (await ask(getManagers))?.data,
  },
];

/** What the steps around this form bring, where it is one of them. */
interface Host {
  selectProductData: SelectedProductData;
  setLeadID: (id: number) => void;
  setLeadMobile: (mobile: string) => void;
  setCurrentStep: (step: string) => void;
}

/** Opened by its address, the form has no steps to go on with: its user goes back to the leads. */
export default function AddInviteLeadScreen(host: Partial<Host>) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(state => state.users.user_details);
  const form = useKeptForm(ofLead('invite'), fields);

  // The manager is shown to be chosen, and no part of what creates the lead.
  const invite = async ({ mobile }: Values) => {
    const data = { mobile_no: Number(mobile), ...host.selectProductData, loginUserId: user?.id };
    const adding = ask(addLead, { data }).then(reply => reply?.newLoanApplication?.id);
    const invited = (id: number) => {
      if (!host.setCurrentStep) {
        dispatch(startLead());
        return go(paths.leads, { replace: true });
      }
      host.setLeadID?.(id);
      host.setLeadMobile?.(mobile as string);
      host.setCurrentStep('step2');
    };
    return Boolean(await thenHere(adding, invited));
  };

  return (
    <StepFrame
      form={form}
      fields={fields}
      header={<PageHeader name="Add Lead Details" back={() => go(paths.selectLeadProduct)} />}
      proceed={invite}
      proceedTitle="Invite Lead to Join"
    />
  );
}

/*
 * Shows the form for the customer whose credit is to be checked and hands the values to
 * `beginCheck`. The form is kept under a key for the lead and may start from a lead that the
 * previous page passed along.
 */
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import type { LeadListItem } from '../../core/requests/leads';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { ofLead } from '../../core/store/typedText';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { useGiven } from '../../ui/screens/ScreenStack';
import { beginCheck } from './bureauCheck';
import { customerFields } from './customer';

/** Whose credit is to be checked, with the customer's consent. */
export default function AddBureauScoreScreen() {
  // Used as the React key: a changed `turn` unmounts the old form and mounts a new one, local
  // state included.
  const turn = useAppSelector(state => state.lead.turn);
  // The next customer begins with an empty form.
  return <CustomerForm key={turn} />;
}

function CustomerForm() {
  const dispatch = useAppDispatch();
  // For `customer` the header gets false and so no way back. Otherwise back leads to the lead list
  // if a listed lead was given, else to the credit score page.
  const from = useAppSelector(state => state.lead.leadFlowData?.from);
  // Optional: without it the form has no given values and `beginCheck` gets an undefined id.
  const { preData: listed } = useGiven<{ preData?: LeadListItem }>();
  const form = useKeptForm(ofLead('creditCheck'), customerFields, listed);
  return (
    <StepFrame
      header={
        <PageHeader
          name="Check Credit Score"
          back={from !== 'customer' && (() => go(listed ? paths.leadList : paths.checkCreditScore))}
        />
      }
      form={form}
      fields={customerFields}
      proceed={values => dispatch(beginCheck(values, listed?.id))}
    />
  );
}

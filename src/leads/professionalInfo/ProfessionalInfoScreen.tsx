/*
 * Frames the form for work and income with a header whose buttons depend on who is filling it in;
 * the form itself reads the lead from the store.
 */
import { go } from '../../core/address';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { useAppSelector } from '../../core/store/store';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { HandOnButtons } from '../../ui/parts/leads/HandOnButtons';
import { useUnsettled } from '../../ui/parts/leads/useUnsettled';
import { ProfessionalForm } from './ProfessionalForm';

/** Asks for the customer's work and income, between the credit report and the lenders. */
export default function ProfessionalInfoScreen() {
  const { from, via } = useAppSelector(state => state.lead.leadFlowData) ?? {};
  const exit = useAppSelector(leadExitPath);
  useUnsettled();
  // Customers get neither a way back nor the hand-on buttons. Someone who came by way of share can
  // go back, but not hand on.
  const ofCustomer = from === 'customer';

  return (
    <div className="page">
      <PageHeader
        name="Professional Info"
        back={!ofCustomer && (() => go(exit, { replace: true }))}
        endItem={!ofCustomer && via !== 'share' && <HandOnButtons title="Select Manager" />}
      />
      <ProfessionalForm />
    </div>
  );
}

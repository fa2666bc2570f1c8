/*
 * Loads what is stored of a lead's common fields and shows them in the form for its kind of loan.
 * The address picks the form and the store names the lead; the tabs get the record once the answer
 * is there.
 */
import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { getCommonFields } from '../../core/requests/lenderForms';
import { useAppSelector } from '../../core/store/store';
import { FormWaiting } from '../../ui/form/FormWaiting';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Awaited } from '../../ui/screens/Awaited';
import { useHere } from '../../ui/screens/ScreenStack';
import { useAnswer } from '../../ui/screens/useReply';
import { businessLoan } from './businessLoan';
import { CommonFormTabs } from './CommonFormTabs';
import { homeLoan } from './homeLoan';
import { personalLoan } from './personalLoan';
import { propertyLoan } from './propertyLoan';

export const forms = [personalLoan, businessLoan, homeLoan, propertyLoan];

/** A lead of which nothing is stored yet is refused: then the form begins empty. */
async function findStored(leadId: string): Promise<Values | undefined> {
  const reply = await ask(getCommonFields, { param: `/${leadId}`, refusals: true });
  // No reply at all stays undefined, apart from a reply without a status, which becomes an empty
  // record below.
  if (!reply) return undefined;
  const stored = (reply.status && reply.data) || {};
  // The reply carries this flag beside its data, so it is copied into the record. The outer one
  // wins when it is truthy; otherwise the stored one stands.
  return {
    ...stored,
    current_permanent_add_same: reply.current_permanent_add_same || stored.current_permanent_add_same,
  };
}

/** What all lenders want to know: one form for each kind of loan, at an address of its own. */
export default function CommonFieldsScreen() {
  const { path } = useHere().place;
  const leadId = url`${useAppSelector(state => state.lead.leadFlowData?.leadId)}`;
  const answer = useAnswer(leadId, () => findStored(leadId));
  // The first form whose path begins the address is taken, so the order of `forms` would matter if
  // one path began with another. An address that fits none gets the personal loan.
  const form = forms.find(known => path.startsWith(known.path)) ?? personalLoan;
  return (
    <div className="page">
      <PageHeader name={form.title} close />
      <Awaited answer={answer} waiting={<FormWaiting />}>
        {record => <CommonFormTabs form={form} record={record} />}
      </Awaited>
    </div>
  );
}

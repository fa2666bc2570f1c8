/*
 * Offers a button that mails the lead in hand to its lender, with everything it sends read from
 * the store. For a lead that `isAgainstSecurities` turns down, no button is drawn.
 */
import { ask } from '../../../core/http/ask';
import { isAgainstSecurities } from '../../../core/lead/toReport';
import { emailLeadToLender } from '../../../core/requests/applications';
import { useAppSelector } from '../../../core/store/store';
import { CooldownButton } from '../../kit/buttons/CooldownButton';

/** Lenders of loans against securities take a lead by mail, too. */
export function EmailToLender() {
  const { leadFlowData: lead = {}, selectedLender } = useAppSelector(state => state.lead);
  // Of several selected lenders the first is named; with none selected, `lendername` is undefined.
  const data = { leadId: lead.leadId, lendername: selectedLender?.[0]?.lender_name };
  return (
    isAgainstSecurities(lead) && (
      <CooldownButton fill="outline" title="Email To Lender" onClick={() => ask(emailLeadToLender, { data })} />
    )
  );
}

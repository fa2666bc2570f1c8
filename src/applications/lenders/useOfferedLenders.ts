import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { isAgainstSecurities } from '../../core/lead/toReport';
import type { OfferedLender } from '../../core/records/application';
import { getOfferedLasLenders, getOfferedLenders, getOtherLenders } from '../../core/requests/applications';
import { useAppSelector } from '../../core/store/store';
import { useAnswer } from '../../ui/screens/useReply';

/** Of all lenders, the way by which the lead gets them. */
const sources = {
  /** Those that it hasn't got yet. */
  others: async (leadId: string) => {
    const reply = await ask(getOtherLenders, { param: `/${leadId}?searchItem=`, loader: false, anywhere: true });
    return reply && (reply.lenderDataAdd ?? []);
  },
  las: async (leadId: string) => {
    const reply = await ask(getOfferedLasLenders, { param: `/${leadId}`, loader: false, anywhere: true });
    return reply && (reply.extractedData ?? []);
  },
  usual: async (leadId: string) => {
    const reply = await ask(getOfferedLenders, { param: `/${leadId}?searchItem=`, loader: false, anywhere: true });
    return reply && (reply.extractedData ?? []);
  },
};

export function useOfferedLenders() {
  const { leadFlowData: lead = {}, added_lead, addMoreLenders } = useAppSelector(state => state.lead);
  // One that was just created has no record of its own yet.
  const leadId = lead.leadId ?? added_lead?.newLoanApplication?.id;
  const isAdding = Boolean(addMoreLenders || lead.isLenderSelected);
  const usual = isAgainstSecurities(lead) ? 'las' : 'usual';
  const source = isAdding ? 'others' : usual;
  const answer = useAnswer(leadId !== undefined && `${source} ${leadId}`, async () => {
    const found: OfferedLender[] | undefined = await sources[source](url`${leadId}`);
    return found && Array.isArray(found) ? found.filter(({ id }) => id !== undefined) : found && [];
  });
  return { leadId, isAdding, answer };
}

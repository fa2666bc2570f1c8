import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { isAgainstSecurities } from '../../core/lead/toReport';
import { getOfferedLasLenders, getOfferedLenders, getOtherLenders } from '../../core/requests/applications';
import { useAppSelector } from '../../core/store/store';
import { useAnswer } from '../../ui/screens/useReply';

/** Where a lead's lenders to choose from are listed. `others`: those that it hasn't got yet. */
const sources = {
  others: { row: getOtherLenders, query: '?searchItem=' },
  las: { row: getOfferedLasLenders, query: '' },
  usual: { row: getOfferedLenders, query: '?searchItem=' },
};

export function useOfferedLenders() {
  const { leadFlowData: lead = {}, added_lead, addMoreLenders } = useAppSelector(state => state.lead);
  // A lead that was just created has no record of its own yet.
  const leadId = lead.leadId ?? added_lead?.newLoanApplication?.id;
  const isAdding = Boolean(addMoreLenders || lead.isLenderSelected);
  const usual = isAgainstSecurities(lead) ? 'las' : 'usual';
  const source = isAdding ? 'others' : usual;
  const answer = useAnswer(leadId !== undefined && `${source} ${leadId}`, async () => {
    const { row, query } = sources[source];
    const reply = await ask(row, { param: url`/${leadId}` + query, loader: false });
    return reply && rowsIn(reply.extractedData ?? reply.lenderDataAdd).filter(({ id }) => id !== undefined);
  });
  return { leadId, isAdding, answer };
}

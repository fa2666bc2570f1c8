/*
 * Asks what is to secure the loan and, once the form is submitted, opens an upload sheet over it.
 * The chosen holdings travel through the store: choose writes them into the lead's flow data, and
 * HoldingsSheet reads them there to decide which files to ask for. When the sheet reports that it
 * is done, finish marks the portfolio as ready and moves on to lender selection.
 */
import { useState } from 'react';
import { go, thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { paths } from '../../core/paths';
import { markPortfolioReady } from '../../core/requests/applications';
import { patchLeadFlow } from '../../core/store/flows';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { StepFrame } from '../../ui/form/StepFrame';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { ExitHeader } from '../../ui/parts/ExitHeader';
import { useUnsettled } from '../../ui/parts/leads/useUnsettled';
import { useLeave } from '../../ui/screens/ScreenStack';
import { HoldingsSheet } from './HoldingsSheet';
import { choices } from './holdings';

/** What a loan is to be secured by; its lenders depend on it. */
export default function CustodianSelectionScreen() {
  const dispatch = useAppDispatch();
  const leadId = useAppSelector(state => state.lead.leadFlowData?.leadId);
  const form = useFieldForm(choices);
  useUnsettled();
  const [uploading, setUploading] = useState(false);
  // A customer's holdings are stated anew each time.
  useLeave(() => form.put(Object.fromEntries(choices.map(({ name }) => [name, undefined]))));

  // The chips give several values, and String joins them with commas: stocks and mf become
  // "stocks,mf", the form that sheetFields splits again.
  const choose = ({ currentHoldings }: Values) => {
    dispatch(patchLeadFlow({ currentHoldings: String(currentHoldings) }));
    setUploading(true);
  };

  const finish = async () => {
    const marking = ask(markPortfolioReady, { param: url`/${leadId}` });
    // The sheet closes only on a truthy result; otherwise it stays open with its files, and Submit
    // can be pressed again.
    if (await thenHere(marking, () => go(paths.lenderSelection))) setUploading(false);
  };

  return (
    <>
      <StepFrame
        form={form}
        fields={choices}
        header={
          <ExitHeader name="Custodian Selection" back={() => go(leadExitPath(store.getState(), paths.dashboard))} />
        }
        proceed={choose}
        proceedTitle="Submit"
        checksOnProceed
      />
      <HoldingsSheet isOpen={uploading} close={() => setUploading(false)} done={finish} />
    </>
  );
}

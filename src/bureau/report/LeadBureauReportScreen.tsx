/*
 * Takes a lead from its bureau reports to the application or to a manager. Reports are fetched
 * through the store, which notes the lead's stage along the way, and the footer offers what fits
 * the outcome. Going on first finds out whether the user has to choose who continues; if so, a
 * sheet and then a confirmation lead to the same final request. One state holds the open question,
 * so no two are open at once.
 */
import { useState } from 'react';
import { go, whileHere } from '../../core/address';
import { downloadReport } from '../../core/lead/downloadReport';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { reportPage } from '../../core/reports/analytics';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { bureausOf } from '../../core/tables/bureau';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { IconButton } from '../../ui/kit/buttons/IconButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ConfirmDialogContent } from '../../ui/kit/sheets/ConfirmDialogContent';
import { DialogPopUp } from '../../ui/kit/sheets/DialogPopUp';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';
import { useWide } from '../../ui/kit/useWide';
import { AssigneeSheet } from '../../ui/parts/leads/AssigneeSheet';
import { useEnter } from '../../ui/screens/ScreenStack';
import { usePageReport } from '../../ui/screens/usePageReport';
import { AllocateOrFulfilDialogContent } from './AllocateOrFulfilDialogContent';
import { BureauReportPanel } from './BureauReportPanel';
import { ExitQuestion } from './ExitQuestion';
import { fetchLeadReport, mayHandOn, process, reportRecord } from './leadReport';
import { useBureauReports } from './useBureauReports';

type Question = 'exit' | 'assignee' | 'whoGoesOn' | 'allocation';

/** The step of a loan lead between the customer's consent and the application. */
export default function LeadBureauReportScreen() {
  const dispatch = useAppDispatch();
  const exit = useAppSelector(leadExitPath);
  const wide = useWide();
  const { leadId, from, scoreType } = useAppSelector(state => state.lead.leadFlowData) ?? {};
  // The record counts only when it is about the lead in hand. Without one this is false, and
  // neither the assignee button nor the way on without a report is offered.
  const isLead = useAppSelector(state => reportRecord(state)?.lead_type === 'Lead');
  const [question, ask] = useState<Question>();
  const close = () => ask(undefined);
  // What moves off the screen may tell so when the next question is there already.
  const overlay = (name: Question) => ({
    isOpen: question === name,
    // Choosing to allocate sets 'allocation' while the sheet is still closing. If the sheet then
    // reports its close, its name is 'whoGoesOn', the two differ, and the confirmation stays open.
    close: () => ask(now => (now === name ? undefined : now)),
  });
  // The request goes through a thunk that returns the reply for the tab and also records in the
  // store where the lead stands.
  const reports = useBureauReports(bureausOf(scoreType), bureau => dispatch(fetchLeadReport(bureau)));
  const { bureau, shown } = reports;
  const ofCustomer = from === 'customer';
  // The hook loads nothing by itself. The bureau is passed along because each tab has a report of
  // its own.
  useEnter(() => void reports.load(), bureau);
  usePageReport('Equifax_page');

  // Going on oneself closes the question before the request. An allocation keeps its confirmation
  // open until the request has succeeded, so after a failure the user can confirm again.
  const goOn = async (isSelf: boolean) => {
    if (isSelf) close();
    if (await dispatch(process(isSelf))) close();
  };

  // The store is read at the click, not at the last render. Only a plain false goes straight on:
  // an undefined answer neither opens the question nor moves the lead.
  const initiate = async () => {
    const asks = await whileHere(mayHandOn(store.getState()));
    if (asks) ask('whoGoesOn');
    else if (asks === false) await goOn(true);
  };

  // `initiate` ends as soon as the question is opened, so the event is reported then too, not only
  // once the lead has gone on.
  const withoutReport = async () => {
    await initiate();
    if (bureau === 'Equifax' && !wide) reportPage('proceed_without_bureau');
  };

  const buttons = () => {
    if (shown.report)
      return (
        <>
          <CooldownButton
            fill="outline"
            title="Download Report"
            disabled={bureau === 'CIBIL'}
            onClick={() => leadId && downloadReport(leadId, `${bureau}_report`)}
          />
          <CooldownButton title="Initiate Loan Application" onClick={initiate} />
        </>
      );
    // While Equifax's report is awaited there is no button, so the lead can't go on without a
    // report that may be about to arrive. Waiting for CIBIL doesn't hold the user up.
    if (shown.waiting && bureau === 'Equifax') return null;
    if (isLead) return <CooldownButton title="Proceed Without Bureau" onClick={withoutReport} />;
    return <CooldownButton title="Okay" onClick={() => go(exit, { replace: true })} />;
  };

  return (
    <Page
      className="ground stacked bureau-page"
      header={
        <PageHeader
          name="Credit Score"
          close={!ofCustomer && (() => ask('exit'))}
          endItem={
            !ofCustomer &&
            isLead && <IconButton title="Select Assignee" icon="assign" onClick={() => ask('assignee')} />
          }
        />
      }
      footer={buttons()}
    >
      <BureauReportPanel reports={reports} leadId={leadId} />
      <ExitQuestion
        isOpen={question === 'exit'}
        close={close}
        leave={() => go(exit)}
        message="You can continue later from where you left off."
        label="Continue Later"
      />
      <AssigneeSheet isOpen={question === 'assignee'} eventType="Lead" id={leadId} close={close} />
      <SheetModal
        {...overlay('whoGoesOn')}
        label="Do you want to allocate this lead to Pelto Manager or fulfill loan application journey?"
        size={0.3}
      >
        <AllocateOrFulfilDialogContent origin={from} onAllocate={() => ask('allocation')} onFulfil={() => goOn(true)} />
      </SheetModal>
      <DialogPopUp {...overlay('allocation')}>
        <ConfirmDialogContent
          title="Are You Sure You Want to Allocate Lead to PeltoManager?"
          message="By doing this you will not be able to take any action on this lead anymore"
          buttons={[
            { label: 'Cancel', onClick: close },
            { label: 'Confirm', onClick: () => goOn(false) },
          ]}
        />
      </DialogPopUp>
    </Page>
  );
}

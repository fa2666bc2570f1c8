/*
 * Shows the applications chosen for a lead, where lenders can still be removed or more added
 * before Proceed settles the list. The rows come from the server through `answer`, while the store
 * keeps its own lender lists, so a removal has to update both. Requests that change the lenders
 * run inside `whileUnsettled`, and what follows them is a callback of `thenHere`. `proceed` sends
 * the rows once more, moves on to the lender details and then marks the lead as being in
 * fulfilment.
 */
import { useState } from 'react';
import { go, thenHere } from '../../core/address';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { paths } from '../../core/paths';
import type { LoanApplication, OfferedLender } from '../../core/records/application';
import { addLenders, getApplications, removeLender } from '../../core/requests/applications';
import { patchLeadFlow } from '../../core/store/flows';
import { setActiveLender, setAddMoreLenders, setLenderListData } from '../../core/store/lead';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { LeadStage } from '../../core/tables/leadStages';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { CountFoot } from '../../ui/kit/page/CountFoot';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { NoteCard } from '../../ui/kit/page/NoteCard';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Icon } from '../../ui/kit/pictures/Icon';
import { ConfirmDialogContent } from '../../ui/kit/sheets/ConfirmDialogContent';
import { DialogPopUp } from '../../ui/kit/sheets/DialogPopUp';
import { ChosenLender, ChosenLenders } from '../../ui/parts/ChosenLender';
import { HandOnButtons } from '../../ui/parts/leads/HandOnButtons';
import { useUnsettled, whileUnsettled } from '../../ui/parts/leads/useUnsettled';
import { ContinueLaterDialog } from '../../ui/parts/steps/ContinueLaterDialog';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';

/** The last look at the lead's lenders: from Proceed on nobody can add or remove one. */
export default function SelectedLendersScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const { leadId, from = '', via } = useAppSelector(state => state.lead.leadFlowData) ?? {};
  const answer = useReply(getApplications, leadId !== undefined && { param: url`/${leadId}` });
  useUnsettled();
  // Holds the application whose removal awaits confirmation; the dialog is open as long as there
  // is one.
  const [removing, setRemoving] = useState<LoanApplication>();
  const [leaving, setLeaving] = useState(false);
  const applications = rowsIn(answer.reply?.data);

  const remove = async () => {
    const { lender_id: id, lender_name: name } = removing ?? {};
    // Closes the dialog before the request is made. The id and name have already been taken out,
    // so the removal does not depend on this state any more.
    setRemoving(undefined);
    // Compares as text, because an id may be a number in one list and a text in the other: 12 and
    // '12' are the same lender. A list that is undefined counts as empty.
    const others = (lenders: readonly OfferedLender[] = []) =>
      lenders.filter(lender => String(lender.id) !== String(id));
    // Names the lender by `lender_id`, not by the application's own id.
    const removal = () => ask(removeLender, { param: url`/${leadId}`, data: { lenders: [{ id, name }] } });
    await thenHere(whileUnsettled(leadId, removal), () => {
      // Read from the store only now, after the wait, so that changes made meanwhile are not
      // overwritten with older lists.
      const { lead } = store.getState();
      dispatch(setLenderListData(others(lead.lenderListData)));
      // Without this the removed lender would still be ticked in the store, where the lender
      // selection reads its ticks.
      dispatch(setActiveLender(others(lead.activeLender)));
      // The rows on view come from the reply, so the removed one goes only when the list is loaded
      // again.
      answer.load();
    });
  };

  // Empties the ticks, so the lender selection starts with none, and turns on the adding mode,
  // which is turned off again on the way back through its `toSelected`.
  const addMore = () => {
    go(paths.lenderSelection);
    dispatch(setActiveLender([]));
    dispatch(setAddMoreLenders(true));
  };

  const proceed = async () => {
    // Noted before the request for the comparison at the end. If the turn is 4 now and 5 when the
    // reply is in, the lead's status is not patched, as the patch would land on the lead then in
    // the store.
    const { turn } = store.getState().lead;
    // Sends the rows as this screen last rendered them. That is why the footer offers a reload in
    // place of Proceed while the answer is outdated.
    const settling = () => ask(addLenders, { param: url`/${leadId}/false`, data: { lenders: applications } });
    const settled = await thenHere(whileUnsettled(leadId, settling), () => {
      // Takes this screen's place in the history, so a step back does not return to a list that is
      // already settled.
      go(paths.lenderSpecificInfo, { replace: true });
      dispatch(setAddMoreLenders(false));
      dispatch(setActiveLender([]));
    });
    // By now another lead may be in hand.
    if (settled && store.getState().lead.turn === turn) dispatch(patchLeadFlow({ leadStatus: LeadStage.FULFILLMENT }));
  };

  // Leaves the applications and the ticks as they are and turns the adding mode on, whereas
  // `proceed` turns it off.
  const leave = () => {
    go(leadExitPath(store.getState()));
    setLeaving(false);
    dispatch(setAddMoreLenders(true));
  };

  // A lead without a `from` counts as an empty text, which is not in the list, so it may be handed
  // on unless it came by a share.
  const mayHandOn = via !== 'share' && !['corvane', 'customer'].includes(from);

  return (
    <Page
      className="ground"
      header={
        <PageHeader
          name="Selected Lenders"
          close={() => (from === 'customer' ? go(paths.lenderSelection) : setLeaving(true))}
          endItem={mayHandOn && <HandOnButtons />}
        />
      }
      footer={
        // Proceed would settle on lenders that were removed since, and without those that were added.
        answer.outdated ? (
          <CooldownButton title="Try again" noTimer onClick={answer.load} />
        ) : (
          <CountFoot count={applications.length} label="Selected" onClick={proceed} />
        )
      }
    >
      <div className="stack">
        <button type="button" className="plain link row" onClick={addMore}>
          <Icon name="plus" size={20} />
          {t('Add More Lenders')}
        </button>
        <Awaited answer={answer}>
          {() =>
            applications.length ? (
              <ChosenLenders subject={applications}>
                {applications.map(application => (
                  <ChosenLender
                    key={application.id}
                    name={application.lender_name}
                    status={application.app_off_status}
                    remove={() => setRemoving(application)}
                  />
                ))}
              </ChosenLenders>
            ) : (
              <NoDataFound />
            )
          }
        </Awaited>
        <NoteCard content="By clicking on Proceed you will not be able to add or remove lenders" />
      </div>
      <DialogPopUp isOpen={Boolean(removing)} close={() => setRemoving(undefined)}>
        <ConfirmDialogContent
          title={`${t('Are You Sure You Want to Remove Lender')}?`}
          buttons={[
            { label: 'Cancel', onClick: () => setRemoving(undefined) },
            { label: 'Remove', onClick: remove },
          ]}
        />
      </DialogPopUp>
      <ContinueLaterDialog isOpen={leaving} close={() => setLeaving(false)} leave={leave} />
    </Page>
  );
}

/*
 * Shows one lead's applications, lets the user open them, filter them by kind or tick several to
 * close together. The lead in the store decides how: its status yields `worked`, which settles the
 * query, the heading, the tools and which cards can be opened. The reply flows through `all` into
 * `shown`, and the footer, the tools and the selection depend on `shown`, not on the full reply.
 * Opening runs `openStage` and keeps its objection for the pop-up, while closing puts the ticked
 * records into the store for the screen that updates their stage.
 */
import { useState } from 'react';
import { go } from '../../core/address';
import { openInAppBrowser } from '../../core/device/browser';
import { askHere } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { applicationStage, isToFillIn } from '../../core/lead/currentStage';
import { leadDetailsPath, leadExitPath } from '../../core/lead/leadDetailsPath';
import { piramalJourney } from '../../core/lead/piramalJourney';
import { paths } from '../../core/paths';
import type { LoanApplication } from '../../core/records/application';
import { getApplications } from '../../core/requests/applications';
import { getPiramalToken } from '../../core/requests/lenders/piramal';
import { patchLeadFlow } from '../../core/store/flows';
import { setMarkAsClose, setSelectedLender } from '../../core/store/lead';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { LeadStage } from '../../core/tables/leadStages';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { CountFoot } from '../../ui/kit/page/CountFoot';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ConfirmDialogContent } from '../../ui/kit/sheets/ConfirmDialogContent';
import { DialogPopUp } from '../../ui/kit/sheets/DialogPopUp';
import { useSelection } from '../../ui/lists/Selection';
import { ChosenLenders } from '../../ui/parts/ChosenLender';
import { HandOnButtons } from '../../ui/parts/leads/HandOnButtons';
import { ContinueLaterDialog } from '../../ui/parts/steps/ContinueLaterDialog';
import { Awaited } from '../../ui/screens/Awaited';
import { useLeave } from '../../ui/screens/ScreenStack';
import { useReply } from '../../ui/screens/useReply';
import { ApplicationCard, isFinal } from './ApplicationCard';
import { everyKind, HubTools, isOfKind } from './HubTools';
import { isOpenable, openStage } from './openStage';

/** The applications of a lead that was opened from one of these lists are looked up, not filled in. */
const lookedUp: string[] = [LeadStage.LOGIN, LeadStage.SANCTIONED, LeadStage.ACTION_PENDING, LeadStage.DISBURSED];

const idOf = ({ id }: LoanApplication) => id;

/** The lead's applications. Each opens what it waits for, and every stage leads back here. */
export default function LenderSpecificInfoScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const lead = useAppSelector(state => state.lead.leadFlowData) ?? {};
  const { leadId, lead_app_id, leadStatus = '', from = '', via, toFillIn } = lead;
  // `toFillIn` outranks the list the lead was opened from. With `toFillIn` set and a `leadStatus`
  // of LOGIN, `worked` is FULFILLMENT, so the lead is not looked up and the query says close=1;
  // without it the same lead is looked up with close=0.
  const worked = toFillIn ? LeadStage.FULFILLMENT : leadStatus;
  const isLookedUp = lookedUp.includes(worked);
  // Only ACTION_PENDING is passed on to the query; under every other status the parameter is sent
  // empty.
  const stage = worked === LeadStage.ACTION_PENDING ? worked : '';
  // While there is no `leadId` the second argument is plain `false`, so no address is built from a
  // missing id.
  const answer = useReply(
    getApplications,
    leadId !== undefined && {
      param: url`/${leadId}?close=${isLookedUp ? 0 : 1}&lead_app_id=${lead_app_id}&status=${stage}`,
    },
  );
  const [kind, setKind] = useState(everyKind);
  const [choosing, setChoosing] = useState(false);
  const [leaving, setLeaving] = useState(false);
  const [objection, setObjection] = useState<string>();

  const all = rowsIn(answer.reply?.data);
  const shown = all.filter(application => isOfKind(kind, application));
  // Outside choosing mode the selection works on an empty list. Within it, final applications are
  // left out, so they are not among the rows it is given.
  const selection = useSelection(choosing ? shown.filter(application => !isFinal(application)) : [], idOf);
  const ofCustomer = from === 'customer';
  // Judged after the filter, so it can change with the kind. If the offline applications hold none
  // to fill in, choosing that kind takes away the bulk button and brings up the ways out, even
  // when an online one is still open.
  const mayUpdate = shown.some(isToFillIn);

  // Starting and cancelling both clear first, so ticks from an earlier round are not carried into
  // the next.
  const choose = (next: boolean) => {
    selection.clear();
    setChoosing(next);
  };
  // Each visit begins with all applications.
  useLeave(() => {
    choose(false);
    setKind(everyKind);
  });

  // `openStage` gives undefined where nothing can be opened, an empty text where nothing objects,
  // and otherwise the reason. Only the last opens the pop-up, since it tests the text for being
  // non-empty.
  const open = async (application: LoanApplication) => setObjection(await dispatch(openStage(application)));

  const goOnAtLender = async () => {
    // The number comes from the reply as a whole, not from a row, so every card's `goOnAtLender`
    // asks with the same one. Any code but SUCCESS opens no browser.
    const reply = await askHere(getPiramalToken, { param: url`/${answer.reply?.bank_app_no}` });
    if (reply?.code === 'SUCCESS') openInAppBrowser(piramalJourney(reply));
  };

  const close = () => {
    // Turns ticked ids back into whole records. It searches `shown`, so a row hidden by the filter
    // cannot slip in, and a record without an id is passed over because the type allows one.
    const chosen = shown.filter(({ id }) => id !== undefined && selection.chosen.includes(id));
    go(paths.updateLeadStage);
    // A lead in PROCESSING goes on as SELECTION; other statuses stay. A single chosen application
    // hands over its own stage id, but two or more may stand at different stages, so the text is
    // empty then.
    dispatch(
      patchLeadFlow({
        leadStatus: leadStatus === LeadStage.PROCESSING ? LeadStage.SELECTION : leadStatus,
        applicationStatus: chosen[0] && chosen.length === 1 ? applicationStage(chosen[0]).id : '',
      }),
    );
    dispatch(setSelectedLender(chosen));
    dispatch(setMarkAsClose(true));
  };

  const leave = () => {
    // The exit path is worked out before the patch below, from the status the lead still has.
    go(leadExitPath(store.getState()));
    setLeaving(false);
    // The test reads `lead_status` and the patch writes `leadStatus`: two separate fields of the
    // lead.
    if (textOf(lead.lead_status) === LeadStage.PROCESSING)
      dispatch(patchLeadFlow({ leadStatus: LeadStage.FULFILLMENT }));
  };

  return (
    <Page
      className="ground"
      header={
        <PageHeader
          name={isLookedUp ? 'Applications' : 'Selected Lender'}
          close={!ofCustomer && (() => setLeaving(true))}
          endItem={
            <>
              {choosing && (
                <button type="button" className="plain link" onClick={() => choose(false)}>
                  {t('Cancel')}
                </button>
              )}
              <HandOnButtons mayAssign={!choosing && !ofCustomer && from !== 'corvane'} mayShare={via !== 'share'} />
            </>
          }
        />
      }
      footer={
        choosing ? (
          <CountFoot count={selection.chosen.length} label="Selected" title="Mark as Closed" onClick={close} />
        ) : (
          !ofCustomer && shown.length > 0 && !mayUpdate && <WaysOut isEmbedded={from === 'corvane'} />
        )
      }
    >
      {!isLookedUp && <h2>{t('Add lender specific info for selected lenders')}</h2>}
      {!isLookedUp && !ofCustomer && (
        <HubTools
          kind={kind}
          show={next => {
            // Drops the ticks made under the former kind before the rows change. Choosing mode
            // itself stays on.
            selection.clear();
            setKind(next);
          }}
          selection={choosing ? selection : undefined}
          choose={mayUpdate ? () => choose(true) : undefined}
        />
      )}
      <Awaited answer={answer}>
        {() =>
          shown.length ? (
            <ChosenLenders subject={shown}>
              {shown.map(application => (
                <ApplicationCard
                  key={application.id}
                  application={application}
                  isLookedUp={isLookedUp}
                  selection={choosing ? selection : undefined}
                  open={isOpenable(application, worked) ? () => open(application) : undefined}
                  goOnAtLender={goOnAtLender}
                />
              ))}
            </ChosenLenders>
          ) : (
            <NoDataFound />
          )
        }
      </Awaited>
      <ObjectionPopUp
        objection={objection}
        close={() => {
          // Clearing the text is what closes the pop-up; the applications are then loaded again.
          setObjection(undefined);
          answer.load();
        }}
      />
      <ContinueLaterDialog isOpen={leaving} close={() => setLeaving(false)} leave={leave} />
    </Page>
  );
}

/** Each application is with its lender: there is nothing left to do here. */
const WaysOut = ({ isEmbedded }: { isEmbedded: boolean }) => (
  <>
    <CooldownButton
      fill="outline"
      title="Go to Details"
      noTimer
      onClick={() => go(leadDetailsPath(store.getState()))}
    />
    {!isEmbedded && <CooldownButton title="Go to Lead Dashboard" noTimer onClick={() => go(paths.leads)} />}
  </>
);

/**
 * Has no open flag of its own: undefined and an empty text both keep it shut. The button and the
 * dialog's own closing run the same `close`.
 */
const ObjectionPopUp = ({ objection, close }: { objection?: string; close: () => void }) => (
  <DialogPopUp isOpen={Boolean(objection)} close={close}>
    <ConfirmDialogContent message={objection} buttons={[{ label: 'Continue', onClick: close }]} />
  </DialogPopUp>
);

/*
 * Sends a closing or a call back for the selected applications or, when there are none, for the
 * selected leads. The store's isClosedStage decides which of the two it is, and with it the
 * fields, the request and what changes afterwards. A call back for leads first asks for the
 * present stage, since the one in the store may be outdated.
 */
import { go, returnTo, thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { currentStage } from '../../core/lead/currentStage';
import { leadDetailsPath } from '../../core/lead/leadDetailsPath';
import { applicationStageNow, stageNow, tellMovedOn } from '../../core/lead/stageNow';
import { paths } from '../../core/paths';
import type { LeadFlowData } from '../../core/records/lead';
import { updateLeadStatus } from '../../core/requests/activities';
import { recordCallBack } from '../../core/requests/applications';
import { moveApplications, patchLeadFlow } from '../../core/store/flows';
import { setMarkAsClose } from '../../core/store/lead';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { ofLead } from '../../core/store/typedText';
import { LeadStage } from '../../core/tables/leadStages';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { CurrentStage } from '../../ui/parts/leads/CurrentStage';
import { callBackFields, closingFields, toLeads, toLenders } from './closing';

/** Closes applications or whole leads, or notes when their customer wants to be called. */
export default function CloseAndDispositionScreen() {
  const dispatch = useAppDispatch();
  const lead = useAppSelector(state => state.lead.leadFlowData) ?? {};
  const applications = useAppSelector(state => state.lead.selectedLender) ?? [];
  const closes = lead.isClosedStage === LeadStage.CLOSED;
  const fields = closes ? closingFields : callBackFields;
  // The ids become part of the kept form's name, so each selection and purpose has its own:
  // closing applications 7 and 9 gives 'closing 7,9'.
  const about = applications.length ? applications.map(({ id }) => id) : lead.getLeadAllSelectedIds;
  const form = useKeptForm(ofLead(`${closes ? 'closing' : 'call back'} ${about}`), fields);

  const update = async (values: Values) => {
    // Selected applications go first and use one request for closing and call back alike; the path
    // takes the lead of the first one.
    const saving = applications.length
      ? ask(recordCallBack, {
          param: url`${applications[0]?.lead_id}`,
          data: toLenders(values, applications, lead, closes),
        })
      : closes
        ? ask(updateLeadStatus, { data: toLeads(values, lead, true) })
        : noteCallBack(values, lead);
    const leave = () => {
      // Whoever goes back finds no form that would be sent once more.
      const returned = returnTo(nextPath(applications.length > 0));
      dispatch(setMarkAsClose(false));
      // The lead's page shows the closed applications.
      if (closes && applications.length)
        dispatch(patchLeadFlow({ showDisbursed: true, applicationStatus: LeadStage.APPLICATION_CLOSED }));
      return returned;
    };
    const saved = Boolean(await thenHere<unknown>(saving, leave));
    // The applications move to the closed stage only after a truthy answer; after a failed save
    // they stay where they were.
    if (saved && closes) dispatch(moveApplications(applications, LeadStage.APPLICATION_CLOSED));
    return saved;
  };

  const back = () => {
    // Leaving comes before the reset: an empty isClosedStage makes closes false, which would turn
    // a closing form still on show into a call back form.
    go(paths.updateLeadStage, { replace: true });
    dispatch(patchLeadFlow({ isClosedStage: '' }));
  };

  return (
    <StepFrame
      form={form}
      fields={fields}
      header={<PageHeader back={back} />}
      intro={<CurrentStage stage={currentStage(lead, applications)} />}
      proceed={update}
      proceedTitle="Update"
    />
  );
}

/**
 * Leads and applications have separate closed stages, and the stage looked up below may be of
 * either kind.
 */
const closed: unknown[] = [LeadStage.CLOSED, LeadStage.APPLICATION_CLOSED];

/** A lead, or its application that was ticked, stays where it stands by now. One that is closed wants no call back any more. */
async function noteCallBack(values: Values, lead: LeadFlowData) {
  const [leadId] = [lead.getLeadAllSelectedIds].flat();
  // With nothing ticked the lead's own stage is asked for, with one application ticked that
  // application's, and with two or more nothing is asked and stage is ''.
  const [application, ...others] = lead.appsToUpdate ?? [];
  const asking = () => (application === undefined ? stageNow(leadId) : applicationStageNow(leadId, application));
  // Several stay at the stage of their list.
  const stage = others.length ? '' : await asking();
  if (closed.includes(stage)) tellMovedOn();
  // An undefined stage means that none was found out. Returning undefined makes update report the
  // form as not saved.
  if (stage === undefined || closed.includes(stage)) return undefined;
  // The empty stage of several applications adds nothing here, so the lead keeps its lead_status
  // and isBulk. A stage that was found replaces both.
  const now = { ...lead, ...(stage && { isBulk: false, lead_status: stage }) };
  return ask(updateLeadStatus, { data: toLeads(values, now, false) });
}

function nextPath(withApplications: boolean) {
  // The state is read at the time of leaving, not taken from the render, and before update patches
  // the lead.
  const state = store.getState();
  const { leadStatus, fromLeadPage, from } = state.lead.leadFlowData ?? {};
  if (!withApplications) return from === 'corvane' ? leadDetailsPath(state) : paths.leads;
  // Both conditions must hold for the lead's page: a lead at the selection stage goes to the
  // lenders' screen even if it was opened from its own page.
  return leadStatus !== LeadStage.SELECTION && fromLeadPage ? leadDetailsPath(state) : paths.lenderSpecificInfo;
}

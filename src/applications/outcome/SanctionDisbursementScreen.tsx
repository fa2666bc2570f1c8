/*
 * Records a login, a sanction or a payment for the application selected first. The stage in the
 * lead's flow picks the outcome, and the outcome picks the fields, the request and the stage that
 * follows. The form waits for getApplication, because that record fills the fields and decides
 * which of them are locked. On Update the request goes out with `leave` as the way off the page,
 * and the store moves the application once the result is truthy.
 */
import { useMemo } from 'react';
import { go, nearestBehind, returnTo, thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { leadDetailsPath } from '../../core/lead/leadDetailsPath';
import { paths } from '../../core/paths';
import type { LoanApplication } from '../../core/records/application';
import { getApplication, recordLogin, recordSanction } from '../../core/requests/applications';
import { moveApplications, patchLeadFlow } from '../../core/store/flows';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { ofLead } from '../../core/store/typedText';
import { LeadStage, type StageCode } from '../../core/tables/leadStages';
import { DisbursalType } from '../../core/tables/products';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { FormWaiting } from '../../ui/form/FormWaiting';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Awaited } from '../../ui/screens/Awaited';
import { useGiven } from '../../ui/screens/ScreenStack';
import { useAfter } from '../../ui/screens/useAfter';
import { useReply } from '../../ui/screens/useReply';
import { type Outcome, outcomeFields, outcomeOf } from './outcomeFields';
import { type PaymentsSeen, recordPayment } from './recordPayment';

/** What the lender's part of the journey came to: the login, the sanction, or money paid out. */
export default function SanctionDisbursementScreen() {
  const dispatch = useAppDispatch();
  const application = useAppSelector(state => state.lead.selectedLender?.[0]) ?? {};
  const stage = useAppSelector(state => state.lead.leadFlowData?.applicationStatus);
  const answer = useReply(getApplication, { param: url`/${application.id}` });
  const outcome = outcomeOf(stage);

  // The page that opened the form takes its place: next time the form begins anew.
  const back = () => {
    // backUpdateStatus is read before the address changes, so nothing that happens to the flow on
    // the way can alter the status that is put back.
    const lead = store.getState().lead.leadFlowData ?? {};
    const opener = nearestBehind(paths.updateLeadStage, paths.disbursementDetails, paths.bankVisitSite);
    go(opener ?? paths.updateLeadStage, { replace: true });
    dispatch(patchLeadFlow({ applicationStatus: lead.backUpdateStatus }));
  };

  // The key mounts a new form when the stage turns to another outcome, so the state of a
  // sanction's form doesn't carry over into a payment's.
  return (
    <div className="page">
      <PageHeader back={back} />
      <Awaited answer={answer} waiting={<FormWaiting />}>
        {({ data = {} }) => <OutcomeForm key={outcome} outcome={outcome} application={application} record={data} />}
      </Awaited>
    </div>
  );
}

const stages = {
  login: LeadStage.LOGIN,
  sanction: LeadStage.SANCTIONED,
  disbursal: LeadStage.DISBURSED,
};

/**
 * The radio starts at PARTIAL, so a payment gives PARTIALDISBURSED until the user picks Final. A
 * login or a sanction takes its stage straight from `stages`.
 */
const stageAfter = (outcome: Outcome, { disbursalType }: Values) =>
  outcome === 'disbursal' && disbursalType === DisbursalType.PARTIAL ? LeadStage.PARTIALDISBURSED : stages[outcome];

interface OutcomeFormProps {
  outcome: Outcome;
  application: LoanApplication;
  /**
   * What getApplication knows of the application, or an empty object when its reply has no data;
   * then no field is locked.
   */
  record: Values;
}

function OutcomeForm({ outcome, application, record }: OutcomeFormProps) {
  const t = useT();
  const dispatch = useAppDispatch();
  // Stays undefined when the opening page handed over no count. recordPayment then takes 0, and an
  // earlier payment of the same amount stops the first attempt.
  const { seen } = useGiven<PaymentsSeen>();
  // outcomeFields builds a new array on each call; the memo gives useKeptForm the same one until
  // outcome or record changes.
  const fields = useMemo(() => outcomeFields(outcome, record), [outcome, record]);
  // Outcome and application are both part of the name, as in `sanction 31`, so values typed for
  // one don't turn up in another.
  const form = useKeptForm(ofLead(`${outcome} ${application.id}`), fields, record);
  // Once the record holds the number its field is read-only, so there is nothing to focus.
  useAfter(500, () => form.focus('bank_app_no'), !record.bank_app_no);

  const update = async (values: Values) => {
    const { lender_id, lead_id } = application;
    const param = url`${lead_id}`;
    // These are functions so that one request goes out: as bare calls all three would be sent at
    // once. The sanction's form has no `lan` field, so the record's own is passed along.
    const saves = {
      login: () => ask(recordLogin, { param, data: { lender_id, bank_app_no: values.bank_app_no } }),
      sanction: () => ask(recordSanction, { param, data: { ...values, lan: record.lan, lender_id } }),
      disbursal: () => recordPayment(application, { ...values, lender_id }, seen),
    };
    // The reply is wanted wherever the user has gone: what is recorded must not come back as if it were still to be sent.
    const stage = stageAfter(outcome, values);
    // recordPayment gives a boolean and the other two a reply, so all are reduced to truth. A
    // false, as after the toast that a payment may be saved already, moves nothing in the store.
    const saved = Boolean(await thenHere<unknown>(saves[outcome](), () => leave(stage)));
    // The application comes from the props, not from the selection, which may have changed by the
    // time the reply is here.
    if (saved) dispatch(moveApplications([application], stage));
    return saved;
  };

  const leave = async (applicationStatus: StageCode) => {
    const state = store.getState();
    // Taken from the state before the way back, so the choices below rest on the flow as it was
    // when the form was sent.
    const { leadStatus, lead_status, fromLeadPage } = state.lead.leadFlowData ?? {};
    // A login returns to lenderSpecificInfo if the lead was at SELECTION; a sanction or payment
    // does so unless fromLeadPage is set. Otherwise the lead's own page is next, and it needs the
    // patch below.
    const toHub = outcome === 'login' ? leadStatus === LeadStage.SELECTION : !fromLeadPage;
    // Whoever goes back finds no page that would move the application once more.
    await returnTo(toHub ? paths.lenderSpecificInfo : leadDetailsPath(state));
    // The lead's page would look for the application at the stage that it has just left.
    if (!toHub) dispatch(patchLeadFlow({ showDisbursed: true, applicationStatus }));
    // A login takes a lead from PROCESSING on to FULFILLMENT; at another stage leadStatus is left
    // alone. The test reads lead_status, while the patch writes leadStatus.
    if (outcome === 'login' && textOf(lead_status) === LeadStage.PROCESSING)
      dispatch(patchLeadFlow({ leadStatus: LeadStage.FULFILLMENT }));
  };

  return (
    <StepFrame
      form={form}
      fields={fields}
      intro={<p>{t('Please provide the following details in order to update lead status')}</p>}
      proceed={update}
      proceedTitle="Update"
    />
  );
}

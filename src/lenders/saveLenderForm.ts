import { signal } from '../core/base/signal';
import type { Values } from '../core/base/values';
import { ask } from '../core/http/ask';
import type { Reply } from '../core/http/createApiThunk';
import type { ApplicationResult, LenderSpecificDetails, LoanApplication } from '../core/records/application';
import type { Id } from '../core/records/common';
import { saveLenderSpecificDetails } from '../core/requests/lenderForms';
import { patchLenderDetails } from '../core/store/flows';
import { store } from '../core/store/store';
import { forgetTyped, formOf, ofLead } from '../core/store/typedText';
import { aboutNow, type FieldStep, type Known } from './lenderForm';

interface Save extends Pick<FieldStep, 'code' | 'next' | 'keeps'> {
  /** The step's values, laid over what is saved already. */
  values: Values;
  /** The form stays where it is, and the lender hears nothing yet. */
  isDraft?: boolean;
  /** What is sent beside the usual keys, or in their place. */
  more?: Values;
}

/**
 * The applications whose forms are being saved. Each save has the whole record: what is changed in a form that was opened again
 * meanwhile would be taken back by the reply.
 */
export const beingSaved = signal<readonly unknown[]>([]);

/**
 * Saves a step, and keeps what it has saved for the steps to come. Gives a refusal, too, and nothing when no reply came. Who
 * has left the form meanwhile, or opened another one, finds nothing of it there.
 */
export async function saveLenderForm({ code, next, keeps, values, isDraft = false, more }: Save) {
  const { application, lead, form, saved } = aboutNow();
  const data = {
    lead_id: lead.leadId,
    lender_id: application.lender_id,
    lead_application_id: application.id,
    lender_name: code ?? application.lender_name,
    step: (!isDraft && next) || form.step,
    isNewLead: !isDraft && !next,
    lender_spf_details: { ...saved, ...values },
    lead_spf_detail_id: form.lead_spf_detail_id || undefined,
    ...more,
  };
  beingSaved.set([...beingSaved.get(), application.id]);
  const reply = await ask(saveLenderSpecificDetails, { data, refusals: true });
  beingSaved.set(beingSaved.get().toSpliced(beingSaved.get().indexOf(application.id), 1));
  if (reply?.status) {
    const { lead_spf_detail_id, id, customerID } = reply.data ?? {};
    patchLenderForm(application, {
      lender_spf_details: data.lender_spf_details,
      lead_spf_detail_id: lead_spf_detail_id || id || form.lead_spf_detail_id,
      lender_lead_id: customerID || form.lender_lead_id,
      ...keeps?.(reply, data.lender_spf_details),
    });
  }
  return reply;
}

/** The form is over: its end is shown in its place, also after a reload. A mere text says why it goes no further. */
export function endLenderForm(application: LoanApplication, result: ApplicationResult | string) {
  patchLenderForm(application, { result });
  // The lender has it all: nobody comes back to it.
  if (typeof result !== 'string') forgetTyped(pageForm(application.id, ''));
}

/** What the typed text of a form's page is kept under. */
export const pageForm = (application: Id | undefined, page: string) =>
  application ? formOf(`application ${application}`, page) : ofLead(`application ${page}`);

/** A refusal with a reason ends the form, too, and the reason takes its place. */
export function endByRefusal(application: LoanApplication, reply?: Reply<unknown>) {
  if (reply && !reply.status && reply.message) endLenderForm(application, reply.message);
}

export const openLenderStep = (application: LoanApplication, step: string) => patchLenderForm(application, { step });

/** What a lender has answered moves its form on wherever the user is by now, unless it has moved on without that. */
export function moveLenderForm({ application, form }: Known, patch: LenderSpecificDetails) {
  if (aboutNow().form.step === form.step) patchLenderForm(application, patch);
}

/** Adds to the record of an application's form, as long as that form is open. */
export function patchLenderForm({ id: lead_application_id }: LoanApplication, patch: LenderSpecificDetails) {
  if (store.getState().lead.lenderSpecificDetails?.step)
    store.dispatch(patchLenderDetails({ lead_application_id, ...patch }));
}

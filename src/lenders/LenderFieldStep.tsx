/*
 * Runs a step of a lender's form that is described as data. `AfterLoad` fetches what the step
 * needs, `FieldPage` settles its fields and starting values, and `LenderPage` draws them and calls
 * back to save. After a save that was taken, the form ends or moves to the next step; a refusal
 * either ends it with a message or leaves the user on the page.
 */
import { useMemo } from 'react';
import { place } from '../core/address';
import { isEmpty, type Values } from '../core/base/values';
import { openInAppBrowser } from '../core/device/browser';
import type { Reply } from '../core/http/createApiThunk';
import type { LenderFormField } from '../core/records/lenderFormField';
import type { SaveReply } from '../core/requests/lenderForms';
import { useAppSelector } from '../core/store/store';
import { useT } from '../core/text/text';
import { textOf } from '../core/text/words';
import { useChoiceDetails } from '../ui/form/ChoiceDetails';
import { NoteCard } from '../ui/kit/page/NoteCard';
import { useAnswer } from '../ui/screens/useReply';
import { AfterLoad } from './AfterLoad';
import { LenderPage } from './LenderPage';
import { type AnyStep, aboutNow } from './lenderForm';
import { endLenderForm, openLenderStep, saveLenderForm } from './saveLenderForm';

interface LenderFieldStepProps {
  /** "step1" and so on. */
  name: string;
  step: AnyStep;
}

/** A step that has fields alone. */
export const LenderFieldStep = ({ name, step }: LenderFieldStepProps) => (
  <AfterLoad name={name} load={step.load}>
    {found => <FieldPage name={name} step={step} found={found} />}
  </AfterLoad>
);

/**
 * A constant, so that a step without choice details passes the same list on each render.
 */
const none: readonly LenderFormField[] = [];

/** A refusal with an `error` takes the step's place, in the lender's words; of others the client's toast tells. */
const usualRefusal = ({ error, message }: Reply<SaveReply>) =>
  error && (textOf(error.errorDesc) || textOf(error.message) || message);

function FieldPage({ name, step, found }: LenderFieldStepProps & { found: Values }) {
  const t = useT();
  const { code, next, keeps, sends, handsOver, answersByCode, refusal = usualRefusal } = step;

  // The fields as the page opened: its own saves change the record, and would make others of it.
  const { fields, record } = useMemo(() => {
    const about = aboutNow(found);
    const saved = Object.entries(about.saved).filter(([, value]) => !isEmpty(value));
    return {
      fields: typeof step.fields === 'function' ? step.fields(about) : step.fields,
      record: { ...found, ...Object.fromEntries(saved) },
    };
  }, [step, found]);

  // The suffix keeps this answer apart from the one that `AfterLoad` asks for under the bare step
  // name. Hints come after the page is shown, and `LenderPage` puts them only into fields that are
  // still empty.
  const { reply: hints } = useAnswer(step.fills ? `${name} hints` : false, async () => step.fills?.(aboutNow()));

  const leadId = useAppSelector(state => state.lead.leadFlowData?.leadId);
  // A step with `tellsChoices` must have a `load` that brings `questions`; the cast doesn't check
  // it.
  const notes = useChoiceDetails(fields, step.tellsChoices ? (found.questions as LenderFormField[]) : none, leadId);

  const save = async (values: Values, isDraft: boolean) => {
    // Place and application are noted before the wait, so that what follows concerns the form that
    // was saved, even if the user has moved on meanwhile.
    const asked = place.get();
    const about = aboutNow(found);
    const { application, saved } = about;
    const more = sends?.(about, values, isDraft);
    const saving =
      handsOver && !isDraft ? handsOver(about, values) : saveLenderForm({ code, next, keeps, values, isDraft, more });
    // No reply at all counts as a refusal. The usual one finds no `error` in it, so the form
    // doesn't end and the page stays.
    const reply = (await saving) ?? { status: false };
    const isTaken = answersByCode ? reply.code === 'SUCCESS' : Boolean(reply.status);
    const page = isTaken && step.opens?.(reply, isDraft);
    // Elsewhere the user may have another customer in hand.
    if (page && place.get() === asked) openInAppBrowser(page);
    // A draft stops here: it neither ends the form nor opens the next step.
    if (isDraft) return isTaken;
    // What `ends` gives goes before `next`, and it sees the record with the new values merged in.
    // If it gives nothing, the next step opens, and a step without one ends the form with the
    // number from the reply.
    const end = isTaken ? await step.ends?.(reply, { ...about, saved: { ...saved, ...values } }) : refusal(reply);
    if (end) endLenderForm(application, end);
    else if (isTaken && next) openLenderStep(application, next);
    else if (isTaken) endLenderForm(application, { number: reply.data?.pelto_id });
    // The empty list says that the save went through but none of the values count as saved.
    return isTaken && step.isHeldBack ? [] : isTaken;
  };

  return (
    <LenderPage
      name={name}
      fields={fields}
      record={record}
      hints={hints}
      notes={notes}
      save={save}
      draft={step.draft}
      leave={step.leave}
      intro={
        <>
          {step.heading && <h2>{t(step.heading)}</h2>}
          {step.note && <NoteCard header="Note" content={step.note} />}
        </>
      }
      proceedTitle={step.proceedTitle}
      checksOnProceed={step.checksOnProceed}
    />
  );
}

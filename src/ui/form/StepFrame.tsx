import { type ReactNode, useState } from 'react';
import { thenHere } from '../../core/address';
import { useSignal } from '../../core/base/signal';
import { getAt, type Values } from '../../core/base/values';
import { hasNoBlockingErrors } from '../../core/form/checkFields';
import type { Field } from '../../core/form/field';
import { showToast } from '../../core/page/toast';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../kit/buttons/CooldownButton';
import { ContinueLaterDialog } from '../parts/steps/ContinueLaterDialog';
import { FieldList } from './FieldList';
import { FormPage } from './FormPage';
import { type FieldForm, namesIn } from './fieldForm';
import { useFormValue } from './useFormValue';

/** Whether a form was saved, or the names of the fields that were. */
export type Saved = boolean | readonly string[];

interface StepFrameProps {
  form: FieldForm;
  fields: readonly Field[];
  header?: ReactNode;
  /** What stands above and below the fields. */
  intro?: ReactNode;
  children?: ReactNode;
  /** Takes the place of the plain list, for a step that says something between its fields. */
  body?: ReactNode;
  /** What stands below a field, by its name. */
  notes?: Record<string, ReactNode>;
  /** Gives true when it has saved the values: what the servers hold from then on shows, too, in a form that stays. */
  proceed: (values: Values) => unknown;
  /** The title may go by what is filled in. */
  proceedTitle?: string | ((values: Values) => string);
  /** In place of Proceed, for a page that others follow: right or wrong, what is there is handed over. */
  goOn?: (values: Values) => unknown;
  /** Proceed may be tapped at any time, and shows what is wrong. */
  checksOnProceed?: boolean;
  /** Hears what is wrong when Proceed is tapped while it is grey. */
  onRefused?: (wrong: readonly string[]) => void;
  /**
   * Saves what is there; missing values pass, format errors don't. Gives whether it was saved: only then does the frame
   * leave, so that a refused or failed save loses nothing.
   */
  saveForLater?: (values: Values) => Promise<Saved>;
  leave?: () => void;
  /** Leaving is a question first, where the step is part of a longer form. */
  asksBeforeLeaving?: boolean;
  /** Hears that the question before leaving comes up. */
  onAsk?: () => void;
  /** Further buttons, before the frame's own. */
  buttons?: ReactNode;
}

interface ProceedButtonProps extends Pick<StepFrameProps, 'form' | 'checksOnProceed' | 'onRefused'> {
  title: string | ((values: Values) => string);
}

/** Grey until the form is right: then a tap shows what is wrong. */
export function ProceedButton({ form, title, checksOnProceed, onRefused }: ProceedButtonProps) {
  const busy = useSignal(form.busy);
  const ready = useFormValue(() => !Object.keys(form.errors()).length);
  const shown = useFormValue(values => (typeof title === 'function' ? title(values) : title));
  const refuse = () => {
    const wrong = namesIn(form.errors());
    form.show(wrong);
    onRefused?.(wrong);
  };
  return (
    <CooldownButton
      type="submit"
      expand="block"
      title={shown}
      disabled={checksOnProceed ? busy : !ready}
      onRefused={refuse}
    />
  );
}

/** One step of a longer form: its fields, Proceed and Continue Later. */
export function StepFrame(props: StepFrameProps) {
  const { form, fields, proceed, goOn, saveForLater, leave, proceedTitle = 'Proceed' } = props;
  const t = useT();
  const [asking, setAsking] = useState(false);

  const save = async () => {
    setAsking(false);
    if (saveForLater) await thenHere(form.save(saveForLater), () => leave?.());
  };

  const continueLater = () => {
    const errors = form.errors();
    if (!hasNoBlockingErrors(errors)) {
      showToast({ type: 'error', message: t('Please fix above errors') });
      form.show(namesIn(errors).filter(name => !hasNoBlockingErrors({ at: getAt(errors, name) })));
    } else if (props.asksBeforeLeaving) {
      props.onAsk?.();
      setAsking(true);
    } else save();
  };

  const buttons = (
    <>
      {props.buttons}
      {saveForLater && <CooldownButton fill="outline" title="Continue Later" onClick={continueLater} />}
      {goOn ? (
        <CooldownButton type="submit" expand="block" title="Save & Continue" noTimer />
      ) : (
        <ProceedButton
          form={form}
          title={proceedTitle}
          checksOnProceed={props.checksOnProceed}
          onRefused={props.onRefused}
        />
      )}
    </>
  );

  return (
    <FormPage
      form={form}
      header={props.header}
      submit={() => (goOn ? form.save(goOn) : form.submit(proceed))}
      buttons={buttons}
    >
      {props.intro}
      {props.body ?? <FieldList fields={fields} notes={props.notes} />}
      {props.children}
      <ContinueLaterDialog isOpen={asking} close={() => setAsking(false)} leave={save} />
    </FormPage>
  );
}

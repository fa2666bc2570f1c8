import { type ReactNode, useState } from 'react';
import { FormProvider, useFormContext, useFormState } from 'react-hook-form';
import { checkFields, hasNoBlockingErrors } from '../../core/form/checkFields';
import { type Field, getAt, sentValues } from '../../core/form/field';
import type { Values } from '../../core/form/rules';
import { useT } from '../../core/text/text';
import { showToast } from '../../core/toast';
import { CooldownButton } from '../kit/CooldownButton';
import { Page } from '../kit/Page';
import { ContinueLaterDialog } from '../parts/ContinueLaterDialog';
import { FieldList } from './FieldList';
import type { FieldForm } from './useFieldForm';
import { useFormValue } from './useFormValue';
import './StepFrame.css';

interface StepFrameProps {
  form: FieldForm;
  fields: readonly Field[];
  header?: ReactNode;
  /** Above and below the fields. */
  intro?: ReactNode;
  children?: ReactNode;
  /** Takes the place of the plain list, for a step that says something between its fields. */
  body?: ReactNode;
  /** What stands below a field, by its name. */
  notes?: Record<string, ReactNode>;
  proceed: (values: Values) => unknown;
  proceedTitle?: string;
  /** Proceed may be tapped at any time, and shows what is wrong. */
  checksOnProceed?: boolean;
  /**
   * Saves what is there; missing values pass, format errors don't. Gives whether it was saved: only then does the frame
   * leave, so that a refused or failed save loses nothing.
   */
  saveForLater?: (values: Values) => Promise<boolean>;
  leave?: () => void;
  /** Leaving is a question first, where the step is part of a longer form. */
  asksBeforeLeaving?: boolean;
  /** Further buttons, before the frame's own. */
  buttons?: ReactNode;
  /** What a save ended with: it takes the place of the form. */
  result?: ReactNode;
}

interface ProceedButtonProps extends Pick<StepFrameProps, 'fields' | 'checksOnProceed'> {
  title: string;
}

/** Reads the values themselves: the form library's own verdict can be late by one key. */
function ProceedButton({ fields, title, checksOnProceed }: ProceedButtonProps) {
  const t = useT();
  const { trigger } = useFormContext<Values>();
  const { isSubmitting } = useFormState<Values>();
  const ready = useFormValue(values => !Object.keys(checkFields(fields, values)).length);
  return (
    <CooldownButton
      type="submit"
      expand="block"
      title={t(title)}
      disabled={checksOnProceed ? isSubmitting : !ready}
      // On a slow network the button is free again before the answer is here.
      onClick={event => isSubmitting && event.preventDefault()}
      onRefused={() => trigger(undefined, { shouldFocus: true })}
    />
  );
}

/** One step of a longer form: its fields, Proceed and Continue Later. */
export function StepFrame(props: StepFrameProps) {
  const { form, fields, proceed, saveForLater, leave, proceedTitle = 'Proceed' } = props;
  const t = useT();
  const [asking, setAsking] = useState(false);

  const save = async () => {
    setAsking(false);
    if (await saveForLater?.(sentValues(fields, form.getValues()))) leave?.();
  };

  const continueLater = () => {
    const errors = checkFields(fields, form.getValues());
    const wrong = fields.map(({ name }) => name).filter(name => !hasNoBlockingErrors({ at: getAt(errors, name) }));
    if (wrong.length) {
      showToast({ type: 'error', message: t('Please fix above errors') });
      form.trigger(wrong, { shouldFocus: true });
    } else if (props.asksBeforeLeaving) setAsking(true);
    else save();
  };

  return (
    <Page header={props.header}>
      {props.result ?? (
        <FormProvider {...form}>
          <form className="step-frame" noValidate onSubmit={form.handleSubmit(proceed)}>
            {props.intro}
            {props.body ?? <FieldList fields={fields} notes={props.notes} />}
            {props.children}
            <div className="step-frame-buttons">
              {props.buttons}
              {saveForLater && <CooldownButton fill="outline" title={t('Continue Later')} onClick={continueLater} />}
              <ProceedButton fields={fields} title={proceedTitle} checksOnProceed={props.checksOnProceed} />
            </div>
          </form>
        </FormProvider>
      )}
      <ContinueLaterDialog isOpen={asking} close={() => setAsking(false)} leave={save} />
    </Page>
  );
}

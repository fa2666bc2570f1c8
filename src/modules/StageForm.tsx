import type { ReactNode } from 'react';
import type { Values } from '../core/base/values';
import type { Field } from '../core/form/field';
import type { FormName } from '../core/store/typedText';
import { FieldList } from '../ui/form/FieldList';
import { ProceedButton } from '../ui/form/StepFrame';
import { useKeptForm } from '../ui/form/useFieldForm';
import { FormContext } from '../ui/form/useFormValue';

interface StageFormProps {
  /** With a name, what was typed is there again. */
  name?: FormName;
  /** What the chosen stage asks for. */
  fields: readonly Field[];
  /** What the record has of that already. */
  record?: Values;
  /** Stands between the fields and the buttons. */
  children?: ReactNode;
  /** Buttons before the one that updates. */
  buttons?: ReactNode;
  /** What the button that updates says. */
  title?: string;
  /** Gives whether it worked. Without it nothing can be updated. */
  update?: (values: Values) => Promise<boolean>;
}

/** Below the stages: what the move to one of them takes. */
export function StageForm({ name, fields, record, children, buttons, title = 'Update', update }: StageFormProps) {
  const form = useKeptForm(name, fields, record);
  return (
    <FormContext value={form}>
      <form
        className="stack"
        noValidate
        onSubmit={event => {
          event.preventDefault();
          if (update) form.submit(update);
        }}
      >
        <FieldList fields={fields} />
        {children}
        {(buttons || update) && (
          <div className="button-row">
            {buttons}
            {update && <ProceedButton form={form} title={title} checksOnProceed />}
          </div>
        )}
      </form>
    </FormContext>
  );
}

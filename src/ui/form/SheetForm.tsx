import type { FormEvent, ReactNode } from 'react';
import type { Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { CooldownButton } from '../kit/buttons/CooldownButton';
import { FieldError } from '../kit/fields/FieldError';
import { FieldList } from './FieldList';
import { type FieldForm, namesIn } from './fieldForm';
import { FormContext, useFormValue } from './useFormValue';
import './SheetForm.css';

interface SheetFormProps {
  form: FieldForm;
  fields: readonly Field[];
  /** The first field is the question that the sheet is there for. */
  asks?: boolean;
  /** What stands below a field, by its name. */
  notes?: Record<string, ReactNode>;
  /** Gives true when it has saved the values. */
  submit: (sent: Values) => unknown;
  /** Whether these values can be sent at all, beside what their fields say of them. */
  isComplete?: (values: Values) => boolean;
  /** Why the values can't be saved, whatever they are. */
  obstacle?: string;
  /** Brings a second button. */
  cancel?: () => void;
  /** What the button that saves says. */
  title?: string;
  /** Inside the form: what follows from its values. */
  children?: ReactNode;
}

/** A few questions about a partner, inside a sheet. */
export function SheetForm({ form, fields, asks, notes, submit, cancel, ...rest }: SheetFormProps) {
  const { isComplete, obstacle, title, children } = rest;

  const send = (event: FormEvent) => {
    event.preventDefault();
    form.submit(submit);
  };

  return (
    <FormContext value={form}>
      <form className={asks ? 'stack sheet-question' : 'stack'} noValidate onSubmit={send}>
        <FieldList fields={fields} notes={notes} />
        {children}
        <FieldError>{obstacle}</FieldError>
        <div className="button-row">
          {cancel && <CooldownButton fill="outline" title="Cancel" onClick={cancel} noTimer />}
          <SubmitButton form={form} title={title} isComplete={obstacle ? () => false : isComplete} />
        </div>
      </form>
    </FormContext>
  );
}

function SubmitButton({
  form,
  title = 'Submit',
  isComplete = () => true,
}: Pick<SheetFormProps, 'form' | 'title' | 'isComplete'>) {
  const ready = useFormValue(values => !Object.keys(form.errors()).length && isComplete(values));
  return (
    <CooldownButton type="submit" title={title} disabled={!ready} onRefused={() => form.show(namesIn(form.errors()))} />
  );
}

import type { FormEvent, ReactNode } from 'react';
import { Page } from '../kit/page/Page';
import type { FieldForm } from './fieldForm';
import { FormContext } from './useFormValue';
import './StepFrame.css';

interface FormPageProps {
  form: FieldForm;
  header?: ReactNode;
  submit: () => void;
  /** In reach while the fields scroll behind them. */
  buttons?: ReactNode;
  children: ReactNode;
}

/** A page that is a form. */
export function FormPage({ form, header, submit, buttons, children }: FormPageProps) {
  const send = (event: FormEvent) => {
    event.preventDefault();
    submit();
  };
  return (
    <Page header={header}>
      <FormContext value={form}>
        <form className="step-frame" noValidate onSubmit={send}>
          {children}
          {buttons && <div className="step-frame-buttons">{buttons}</div>}
        </form>
      </FormContext>
    </Page>
  );
}

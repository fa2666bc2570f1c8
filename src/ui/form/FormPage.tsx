import { type FormEvent, type ReactNode, useState } from 'react';
import { useSignal } from '../../core/base/signal';
import { BusyLoader } from '../kit/page/Busy';
import { Page } from '../kit/page/Page';
import type { FieldForm } from './fieldForm';
import { FormContext } from './useFormValue';
import './StepFrame.css';

interface FormPageProps {
  form: FieldForm;
  header?: ReactNode;
  submit: () => void;
  /** Buttons that stay in reach while the fields scroll behind them. */
  buttons?: ReactNode;
  children: ReactNode;
}

/** Who comes back while his save is under way waits for its end: nothing can be saved before. */
export function SaveUnderWay({ isBusy }: { isBusy: boolean }) {
  const [isBack] = useState(isBusy);
  return isBack && isBusy && <BusyLoader />;
}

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
      <SaveUnderWay isBusy={useSignal(form.busy)} />
    </Page>
  );
}

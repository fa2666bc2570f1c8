import { type ReactNode, useMemo, useState } from 'react';
import { go, thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { leaveRegistration } from '../../core/partner/leaveRegistration';
import { paths } from '../../core/paths';
import { registerDma } from '../../core/requests/registration';
import { patchRegistration } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { ofPartner } from '../../core/store/typedText';
import { dmaInHand, setNeedFooter } from '../../core/store/users';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { RejectReviseDmaForm } from '../../ui/parts/partners/RejectReviseDmaForm';
import { RegistrationPage } from './RegistrationPage';
import { knownRegistration, toSend, useSavedRegistration } from './savedRegistration';
import { useEmailCheck } from './useEmailCheck';
import './RegistrationStep.css';

export interface RegistrationStepProps {
  header?: ReactNode;
  intro: ReactNode;
  fields: readonly Field[];
  /** The address to verify: its field, the flag of a saved registration, and its kind in the servers' words. */
  email: { name: string; verified: string; type: string };
  /** How far a partner has come whose registration is saved here. */
  status: string;
  /** A firm's details are saved before its contact person is asked for; all else is sent with the terms. */
  next: 'contactPerson' | 'termsConditions';
}

/** One page of a registration, for partners who register themselves and for managers who add one. */
export const RegistrationStep = (props: RegistrationStepProps) => (
  <RegistrationPage>
    <Step {...props} />
  </RegistrationPage>
);

function Step({ header, intro, fields, email, status, next }: RegistrationStepProps) {
  const dispatch = useAppDispatch();
  const id = useAppSelector(state => dmaInHand(state.users));
  const adding = useAppSelector(state => Boolean(state.users.dmaFlow?.dmaId));
  const saved = useSavedRegistration();
  const [rejecting, setRejecting] = useState(false);

  const owner = { id, pan: knownRegistration(saved).pan, type: email.type };
  const verified = saved?.[email.verified] ? saved[email.name] : undefined;
  const check = useEmailCheck({ fields, name: email.name, owner, verified });
  // What is typed here is in the form already: only the saved registration fills it once more.
  const record = useMemo(() => knownRegistration(saved), [saved]);
  const form = useKeptForm(ofPartner(email.type), check.fields, record);

  const save = async (values: Values) => {
    // Where the saved registration could not be loaded, an empty field must not empty it.
    const typed = saved ? values : toSend(values);
    const data = { ...knownRegistration(saved), ...typed, dmaId: undefined, continueLater: true, status };
    return Boolean(await ask(registerDma, { param: url`/${id}`, data }));
  };

  const proceed = async (values: Values) => {
    const isFirm = next === 'contactPerson';
    const typed = { ...toSend(values, saved), ...(isFirm && { isEmailVerified: true }) };
    dispatch(patchRegistration({ ...knownRegistration(saved), ...typed }));
    const goOn = () => {
      dispatch(setNeedFooter(!isFirm));
      go(paths[next]);
    };
    return thenHere(isFirm ? save(values) : Promise.resolve(true), goOn);
  };

  return (
    <>
      <StepFrame
        form={form}
        fields={check.fields}
        header={header ?? <PageHeader back />}
        intro={intro}
        notes={check.notes}
        proceed={proceed}
        saveForLater={adding ? save : undefined}
        leave={() => leaveRegistration(id)}
        buttons={adding && <CooldownButton fill="outline" title="Reject" onClick={() => setRejecting(true)} noTimer />}
      />
      {check.sheet}
      <RejectReviseDmaForm isOpen={rejecting} close={() => setRejecting(false)} />
    </>
  );
}

import { type ReactNode, useMemo, useState } from 'react';
import { go } from '../../core/address';
import type { Field } from '../../core/form/field';
import type { Values } from '../../core/form/rules';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import { registerDma } from '../../core/requests/registration';
import { dmaInHand, endRegistration, patchRegistration, registrationInHand } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { needFooter, type RegisterUser } from '../../core/store/users';
import { useT } from '../../core/text/text';
import { StepFrame } from '../../ui/form/StepFrame';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { CooldownButton } from '../../ui/kit/CooldownButton';
import { PageHeader } from '../../ui/kit/PageHeader';
import { RejectReviseDmaForm } from '../../ui/parts/RejectReviseDmaForm';
import { useEnter } from '../../ui/screens/ScreenStack';
import { filled, getSavedRegistration } from './savedRegistration';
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
export function RegistrationStep(props: RegistrationStepProps) {
  const id = useAppSelector(state => dmaInHand(state.users));
  // Another partner gets a page on which nothing was typed.
  return <Step key={id} id={id} {...props} />;
}

function Step({ id, header, intro, fields, email, status, next }: RegistrationStepProps & { id?: number | string }) {
  const t = useT();
  const dispatch = useAppDispatch();
  const adding = useAppSelector(state => Boolean(state.users.dmaFlow?.dmaId));
  const about = useAppSelector(state => state.users.dmaAbout);
  const typed = useAppSelector(state => registrationInHand(state.users));
  const [saved, setSaved] = useState<RegisterUser>();
  const [rejecting, setRejecting] = useState(false);

  const record: RegisterUser = useMemo(() => {
    const known = adding ? filled({ pan: about?.pan, entityType: about?.RegisteredAs }) : {};
    // Forms of individuals and firms share names: what was saved for the one says nothing in the other.
    const isOther = typed?.entityType && saved?.entityType && typed.entityType !== saved.entityType;
    return { ...known, ...(!isOther && saved), ...typed };
  }, [adding, about, saved, typed]);

  const form = useFieldForm(fields, record);
  const owner = { id, pan: record.pan, type: email.type };
  const check = useEmailCheck({ form, fields, name: email.name, owner });

  useEnter(async () => {
    const found = await getSavedRegistration();
    if (!found) return;
    setSaved(found);
    if (found[email.verified]) check.accept(String(found[email.name]));
  });

  const save = async (values: Values) => {
    const data = { ...record, ...values, dmaId: undefined, continueLater: true, status };
    const reply = await dispatch(registerDma({ param: url`/${id}`, data })).unwrap();
    return Boolean(reply?.status);
  };

  const proceed = async (values: Values) => {
    const isFirm = next === 'contactPerson';
    dispatch(patchRegistration({ ...record, ...values, ...(isFirm && { isEmailVerified: true }) }));
    if (isFirm && !(await save(values))) return;
    dispatch(needFooter(true));
    go(paths[next]);
  };

  const leave = () => {
    dispatch(endRegistration());
    go(paths.teams, { replace: true, state: { direction: 'root' } });
  };

  return (
    <>
      <StepFrame
        form={form}
        fields={check.fields}
        header={header ?? <PageHeader backButton needArrow />}
        intro={intro}
        notes={check.notes}
        mayProceed={check.isVerified}
        proceed={proceed}
        saveForLater={adding ? save : undefined}
        leave={leave}
        buttons={
          adding && <CooldownButton fill="outline" title={t('Reject')} onClick={() => setRejecting(true)} noTimer />
        }
      />
      {check.sheet}
      <RejectReviseDmaForm isOpen={rejecting} handleClose={() => setRejecting(false)} />
    </>
  );
}

import { useMemo, useRef, useState } from 'react';
import type { Field } from '../../core/form/field';
import type { Values } from '../../core/form/rules';
import { sendEmailOtp } from '../../core/requests/registration';
import { patchRegistration } from '../../core/store/flows';
import { useAppDispatch } from '../../core/store/store';
import { needFooter } from '../../core/store/users';
import { useT } from '../../core/text/text';
import type { FieldForm } from '../../ui/form/useFieldForm';
import { useFormValue } from '../../ui/form/useFormValue';
import { Icon } from '../../ui/kit/Icon';
import { EmailOtpSheet } from '../../ui/parts/EmailOtpSheet';
import { useEnter } from '../../ui/screens/ScreenStack';
import { filled } from './savedRegistration';

interface EmailCheck {
  form: FieldForm;
  fields: readonly Field[];
  /** The field that holds the address. */
  name: string;
  owner: { id?: number | string; pan?: string; type: string };
}

const addressIn = (values: Values, name: string) => String(values[name] ?? '').trim();

/** Has the address of a form's e-mail field verified. What counts is the address: another one needs another code. */
export function useEmailCheck({ form, fields, name, owner }: EmailCheck) {
  const dispatch = useAppDispatch();
  const [verified, setVerified] = useState<readonly string[]>([]);
  const [sentTo, setSentTo] = useState('');
  const [locked, setLocked] = useState(true);
  const opened = useRef(false);

  // Whoever comes back may have come to correct it.
  useEnter(() => {
    setLocked(!opened.current);
    opened.current = true;
  });

  const isVerified = (values: Values) => verified.includes(addressIn(values, name));
  const accept = (address: string) => setVerified(known => [...known, address]);

  const send = async () => {
    const email = addressIn(form.getValues(), name);
    if (!email) return form.trigger(name, { shouldFocus: true });
    // A phone may end the app while the user looks for the code in his mail.
    dispatch(patchRegistration(filled(form.getValues())));
    // The terms wait until this page is complete again.
    dispatch(needFooter(false));
    const reply = await dispatch(sendEmailOtp({ data: { ...owner, email } })).unwrap();
    if (reply?.status_code === 200) setSentTo(email);
  };

  const checkedFields = useMemo(() => {
    const readOnly = (values: Values) => locked && verified.includes(addressIn(values, name));
    return fields.map(field => (field.name === name ? { ...field, readOnly } : field));
  }, [fields, name, locked, verified]);

  return {
    fields: checkedFields,
    isVerified,
    accept,
    notes: { [name]: <VerificationNote isVerified={isVerified} send={send} /> },
    sheet: (
      <EmailOtpSheet
        isOpen={Boolean(sentTo)}
        handleClose={() => setSentTo('')}
        email={sentTo}
        owner={owner}
        onVerified={() => {
          accept(sentTo);
          setLocked(true);
          setSentTo('');
        }}
      />
    ),
  };
}

function VerificationNote({ isVerified, send }: { isVerified: (values: Values) => boolean; send: () => void }) {
  const t = useT();
  if (useFormValue(isVerified))
    return (
      <p className="email-check verified">
        <Icon name="verified" size={20} />
        {t('Email Verified Successfully.')}
      </p>
    );
  return (
    <p className="email-check">
      <Icon name="alert" size={20} />
      <button type="button" className="plain link" onClick={send}>
        {t('Verify your email address')}
      </button>
    </p>
  );
}

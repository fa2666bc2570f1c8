/*
 * Adds proof of ownership to one e-mail field of a form. The hook keeps a list of verified
 * addresses and returns three things that work together: the fields with an extra rule, a note for
 * below the field, and a sheet that takes the code. The note asks for a code and reports the
 * address it went to, that address opens the sheet, and a confirmed code puts the address on the
 * list. The rule, the field's read-only state and the note then all follow from that same list.
 */
import { useMemo, useRef, useState } from 'react';
import { rulesOf } from '../../core/form/checkFields';
import type { Field } from '../../core/form/field';
import type { Rule } from '../../core/form/rules';
import { askHere } from '../../core/http/ask';
import type { Id } from '../../core/records/common';
import { sendEmailOtp } from '../../core/requests/registration';
import { Regex } from '../../core/tables/patterns';
import { useT } from '../../core/text/text';
import { useFormPart, useFormValue } from '../../ui/form/useFormValue';
import { Icon } from '../../ui/kit/pictures/Icon';
import { EmailOtpSheet } from '../../ui/parts/otp/EmailOtpSheet';
import { useEnter } from '../../ui/screens/ScreenStack';

interface EmailCheck {
  fields: readonly Field[];
  /** The field that holds the address. */
  name: string;
  /**
   * Goes whole into the request for a code, beside the address, and to the sheet that takes the
   * code.
   */
  owner: { id?: Id; pan?: string; type: string };
  /** The address that was verified in an earlier sitting. */
  verified?: unknown;
}

/**
 * Addresses are compared in this form throughout, so spaces around one make no difference, and a
 * missing value becomes an empty string. Upper and lower case still count as different.
 */
const trimmed = (address: unknown) => String(address ?? '').trim();

/** Has the address of a form's e-mail field verified. What counts is the address: another one needs another code. */
export function useEmailCheck({ fields, name, owner, verified: known }: EmailCheck) {
  const [accepted, setAccepted] = useState<readonly string[]>([]);
  // The earlier address is joined in here, not copied into the state, so one that arrives after
  // the first render still counts.
  const verified = useMemo(() => (known ? [...accepted, trimmed(known)] : accepted), [accepted, known]);
  const [sentTo, setSentTo] = useState('');
  const [locked, setLocked] = useState(true);
  const opened = useRef(false);

  // Whoever comes back may have come to correct his address.
  useEnter(() => {
    // On the first entry `opened` is still false, so the lock stays on; on a later one it is taken
    // off and even a verified address can be edited. It is a ref because changing it needs no new
    // render.
    setLocked(!opened.current);
    opened.current = true;
  });

  const checkedFields = useMemo(() => {
    const isVerified = (address: unknown) => verified.includes(trimmed(address));
    // The note below the field says what is missing. A draft may lack the check, but not have a malformed address.
    const toVerify: Rule = {
      kind: 'required',
      message: '',
      // Passes for a verified address and also for one that fails the pattern, so a malformed
      // address is left to the field's own rules. A well-formed address that is not on the list
      // fails.
      ok: address => isVerified(address) || !Regex.EMAIL.test(trimmed(address)),
    };
    const withCheck = (field: Field): Field => ({
      ...field,
      // Takes both the lock and a verified address: a field with any other address stays open for
      // typing.
      readOnly: values => locked && isVerified(values[name]),
      rules: values => [...rulesOf(field, values), toVerify],
    });
    // Matches by name and passes the other fields through as the same objects. If no field is
    // called `name`, nothing is checked.
    return fields.map(field => (field.name === name ? withCheck(field) : field));
  }, [fields, name, locked, verified]);

  return {
    fields: checkedFields,
    notes: { [name]: <VerificationNote name={name} verified={verified} owner={owner} onSent={setSentTo} /> },
    sheet: (
      <EmailOtpSheet
        isOpen={Boolean(sentTo)}
        close={() => setSentTo('')}
        email={sentTo}
        owner={owner}
        onVerified={() => {
          // Accepts the address the code was sent to, not what the field holds by now. Emptying
          // `sentTo` closes the sheet, since `isOpen` is derived from it.
          setAccepted([...accepted, sentTo]);
          setLocked(true);
          setSentTo('');
        }}
      />
    ),
  };
}

interface VerificationNoteProps extends Pick<EmailCheck, 'name' | 'owner'> {
  verified: readonly string[];
  onSent: (address: string) => void;
}

function VerificationNote({ name, owner, verified, onSent }: VerificationNoteProps) {
  const t = useT();
  const { form, get } = useFormPart();

  // Reads the address at the moment of the click. An empty one sends no request and has the form
  // show the field instead; the sheet opens only after a reply with `status_code` 200, so a
  // refusal leaves the page as it is.
  const send = async () => {
    const email = trimmed(get()[name]);
    if (!email) return form.show([name]);
    const reply = await askHere(sendEmailOtp, { data: { ...owner, email }, refusals: true });
    if (reply?.status_code === 200) onSent(email);
  };

  // Looks up the current value on the list, so typing another address brings back the link, and
  // returning to a verified one shows the confirmation again without a new code.
  if (useFormValue(values => verified.includes(trimmed(values[name]))))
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

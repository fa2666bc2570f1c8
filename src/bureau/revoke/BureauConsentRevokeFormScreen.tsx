/*
 * Sends a request to revoke a consent and shows how it went. A refusal takes the form's place as a
 * message; a success empties the form and moves to the success page with the tracking id, or tells
 * it in a toast.
 */
import { useState } from 'react';
import { go, place } from '../../core/address';
import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import { mishaps } from '../../core/http/client';
import { showToast } from '../../core/page/toast';
import { paths } from '../../core/paths';
import { raiseConsentRevokeRequest } from '../../core/requests/consentRevoke';
import { formOf } from '../../core/store/typedText';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { RevokeMessagePanel } from './RevokeMessagePanel';
import { requestBody, requestFields } from './revokeFields';

/** A partner asks for a customer's consent to be revoked. The customer then gets a link to confirm it. */
export default function BureauConsentRevokeFormScreen() {
  const t = useT();
  const form = useKeptForm(formOf('no record', 'consentRevoke'), requestFields);
  const [refusal, setRefusal] = useState('');

  const raise = async (values: Values) => {
    // Noted before the request, since only the comparison afterwards tells whether the user has
    // stayed.
    const page = place.get();
    const reply = await ask(raiseConsentRevokeRequest, { data: requestBody(values), refusals: true });
    // Without a reply the form stays as it was filled in, ready to be sent again.
    if (!reply) return;
    // A refusal without words of its own gets the general one, since an empty text would leave the
    // form in place as if nothing had happened.
    if (!reply.status) return setRefusal(textOf(reply.message) || mishaps.refused);
    const message = `${t('Your request to revoke Bureau consent initiated successfully.')}\n${t('Tracking ID:')} ${textOf(reply.data?.trackingId)}`;
    form.restart();
    if (place.get() === page) go(paths.revokeSuccess, { state: { redirectToDashboard: true, message } });
    // The tracking id is told only once: also to who has left meanwhile.
    else showToast({ type: 'success', message, autoClose: false, isDismiss: true });
    return [];
  };

  // Clears the refusal and the kept form before going home, so neither is met again on the next
  // visit.
  const leave = () => {
    setRefusal('');
    form.restart();
    go(paths.home);
  };

  if (refusal) return <RevokeMessagePanel message={refusal} showRedirectButton onOkClick={leave} />;
  return (
    <StepFrame
      header={<PageHeader name="Bureau Consent Revoke Form" back />}
      form={form}
      fields={requestFields}
      proceed={raise}
    />
  );
}

/*
 * Checks the link whose id stands in the address, then shows the reason for a refusal, a waiting
 * form, or the request filled in for the customer to confirm. Nothing is submitted from here: on
 * proceeding, the id and the form's values travel to the OTP screen as navigation state, and that
 * screen does the revoking.
 */
import { useMemo } from 'react';
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import type { ConsentGiver } from '../../core/requests/consentRevoke';
import { FormWaiting } from '../../ui/form/FormWaiting';
import { StepFrame } from '../../ui/form/StepFrame';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Awaited } from '../../ui/screens/Awaited';
import { useHere } from '../../ui/screens/ScreenStack';
import { RevokeMessagePanel } from './RevokeMessagePanel';
import { formRecord, revokeFields } from './revokeFields';
import { useRevokeLink } from './useRevokeLink';

/** A customer revokes a consent, by the link that he was sent. */
export default function RevokeConsentFormScreen() {
  const { id } = useHere().params;
  const { answer, refusal } = useRevokeLink(id);
  // Has to come before the form, because a refused link also yields a reply, one that need not
  // hold a customer's data.
  if (refusal) return <RevokeMessagePanel message={refusal} />;
  return (
    <Awaited answer={answer} waiting={<FormWaiting />}>
      {({ data }) => <RequestToConfirm id={id} giver={data} />}
    </Awaited>
  );
}

function RequestToConfirm({ id, giver }: { id?: string; giver?: ConsentGiver }) {
  // Builds a new object per call, so the memo keeps the record the same until the giver changes.
  const record = useMemo(() => formRecord(giver), [giver]);
  const form = useFieldForm(revokeFields, record);
  return (
    <StepFrame
      header={<PageHeader name="Revoke Consent Form" />}
      form={form}
      fields={revokeFields}
      proceed={data => go(paths.revokeOtpVerification, { state: { id, data } })}
    />
  );
}

/*
 * Takes one mobile number, sends it as an invitation and shows the success page, which leads on to
 * the teams page.
 */
import { thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import { mobileField } from '../../core/form/blocks/mobile';
import { ask } from '../../core/http/ask';
import { paths } from '../../core/paths';
import { inviteDma } from '../../core/requests/invitations';
import { StepFrame } from '../../ui/form/StepFrame';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { invitationSent } from './invitationSent';

const fields = [mobileField('mobile', 'Mobile No .*')];

/**
 * `invitationSent` runs as the callback of `thenHere`, so the success message isn't stored before
 * the request has been answered. The number is sent as a number, '9876543210' as 9876543210, and
 * the outcome is reduced to true or false for `StepFrame`.
 */
const invite = async ({ mobile }: Values) =>
  Boolean(await thenHere(ask(inviteDma, { data: { mobile: Number(mobile) } }), () => invitationSent(paths.teams)));

/** Sends somebody the link by which he registers himself. */
export default function InviteDmaScreen() {
  const form = useFieldForm(fields);
  return (
    <StepFrame
      form={form}
      fields={fields}
      header={<PageHeader name="Invite DMA" back />}
      proceed={invite}
      proceedTitle="Send Invite Link"
    />
  );
}

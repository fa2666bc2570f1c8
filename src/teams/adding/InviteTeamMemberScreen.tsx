/*
 * Collects the name, PAN, mobile number, email and pin code of a new team member and sends them as
 * an invitation. The field blocks check and convert the values, so `invite` can pass them on
 * whole. The message in the reply then decides the next page: somebody known already leads back to
 * the teams page, anybody else through the success page to the invitees.
 */
import { returnTo, thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import { pincodeFields } from '../../core/form/blocks/address';
import { mobileField } from '../../core/form/blocks/mobile';
import { aadhaarNameFields, emailField, panField } from '../../core/form/blocks/person';
import type { More } from '../../core/form/blocks/text';
import { asNumber } from '../../core/form/field';
import { ask } from '../../core/http/ask';
import { paths } from '../../core/paths';
import { inviteTeamMember } from '../../core/requests/invitations';
import { ofPartner } from '../../core/store/typedText';
import { textOf } from '../../core/text/words';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { memberInvited } from './invitationSent';

/** Two names in one field are told to the user, not made one. */
const name = (more: More): More => ({ habits: ['capitalizeWord'], ...more });

/**
 * The mobile field has its own `send: asNumber`, because `invite` sends the values as they come;
 * the other invitation pages convert the number by hand.
 */
const fields = [
  ...aadhaarNameFields({
    first: name({ missing: 'First Name is Required.' }),
    middle: name({ wrong: 'Please Enter Valid Middle Name' }),
    last: name({ missing: 'Last Name is Required.' }),
  }),
  panField('pan', 'Pan *'),
  mobileField('mobile', 'Mobile Number *', { send: asNumber }),
  emailField('email', 'Email *', { missing: 'Email is Required.', wrong: 'Please Enter Valid Email.' }),
  ...pincodeFields('pincode', 'Pincode *'),
];

/**
 * Matches anywhere in the message and in either case: 'User already exists.' counts as known. A
 * missing message goes through `textOf` first, so the test has a text to work on.
 */
const isKnown = (message: unknown) => /user already exists|existing pelto employee/i.test(textOf(message));

/**
 * The reply is boiled down to one value, either 'known' or its `status`. The message is looked at
 * first, so a reply that says 'User already exists' gives 'known' whatever its status is.
 */
async function invite(values: Values) {
  // The reply's message has told of somebody who is known already.
  const invited = ask(inviteTeamMember, { data: values, refusals: true }).then(reply =>
    isKnown(reply?.message) ? 'known' : reply?.status,
  );
  // 'known' is a truthy text, so it reaches the callback just as a good status does, but goes back
  // without a success page and without touching the partner flow in the store.
  return Boolean(await thenHere(invited, how => (how === 'known' ? returnTo(paths.teams) : memberInvited())));
}

/** A partner invites somebody to work for him. */
export default function InviteTeamMemberScreen() {
  // Kept under one fixed name, as there is no record yet to tell one new member from another.
  const form = useKeptForm(ofPartner('teamMember'), fields);
  return (
    <StepFrame
      form={form}
      fields={fields}
      header={<PageHeader name="Invite Team Member" back />}
      proceed={invite}
      proceedTitle="Invite"
    />
  );
}

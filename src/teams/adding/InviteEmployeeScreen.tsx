/*
 * Looks an employee up by PAN, puts the record into the store and opens the invitation form on it.
 * The form page has no other source for the record, so storing it has to come before the move.
 */
import { go } from '../../core/address';
import type { Values } from '../../core/base/values';
import { panField } from '../../core/form/blocks/person';
import { askHere } from '../../core/http/ask';
import { paths } from '../../core/paths';
import { checkValidPan, employeePan } from '../../core/requests/registration';
import { store } from '../../core/store/store';
import { setEmployee } from '../../core/store/users';
import { StepFrame } from '../../ui/form/StepFrame';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { PageHeader } from '../../ui/kit/page/PageHeader';

const fields = [
  panField('pan', 'PAN *', {
    missing: 'Pan Number is Required.',
    wrong: 'Please enter valid PAN number.',
    scan: 'pan',
  }),
];

async function findEmployee({ pan }: Values) {
  const found = await askHere(checkValidPan, { param: employeePan(String(pan)) });
  // Only the first record of the answer is used. A failed request, an answer without `data` and an
  // empty list all give undefined here, and the user stays on this page.
  const employee = found?.data?.[0];
  if (!employee) return;
  // `InviteEmployeeFormScreen` reads `empFlow` as soon as it is drawn; if the move came first, it
  // would find no employee or the one from an earlier search.
  store.dispatch(setEmployee(employee));
  go(paths.inviteEmployeeForm, { replace: true });
}

/** Finds one of the firm's own people by PAN, so that little is left to be typed. */
export default function InviteEmployeeScreen() {
  const form = useFieldForm(fields);
  return (
    <StepFrame form={form} fields={fields} header={<PageHeader name="Invite Employee" back />} proceed={findEmployee} />
  );
}

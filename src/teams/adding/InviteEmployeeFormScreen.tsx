/*
 * Shows the record found by the PAN search as a form and sends it back as an invitation. The
 * record comes from `empFlow` in the store, where the search page puts it; it decides which fields
 * can be edited and is merged with the typed values when sent. After success the user is led
 * through the success page to the invitees.
 */
import { useEffect, useState } from 'react';
import { thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import { paths } from '../../core/paths';
import { inviteEmployee } from '../../core/requests/invitations';
import { useAppSelector } from '../../core/store/store';
import { ofPartner } from '../../core/store/typedText';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { InHand } from '../../ui/screens/InHand';
import { employeeFields, invitation } from './employeeFields';
import { memberInvited } from './invitationSent';

/** Invites one of the firm's own people, as their records know him. */
export default function InviteEmployeeFormScreen() {
  const employee = useAppSelector(state => state.users.empFlow);
  // The whole record as text serves as the id, so two different records can't count as the same
  // one. Without a record the id is undefined and no form is drawn.
  return (
    <InHand id={employee && JSON.stringify(employee)} exit={paths.inviteEmployee}>
      {employee && <EmployeeForm employee={employee} />}
    </InHand>
  );
}

function EmployeeForm({ employee }: { employee: Values }) {
  // Built once per mount. A new array on each render would run the effect below again and again,
  // as `fields` is one of its dependencies.
  const [fields] = useState(() => employeeFields(employee));
  // The record is part of the key, so what was typed for one employee doesn't turn up in the form
  // of another.
  const form = useKeptForm(ofPartner(`employee ${JSON.stringify(employee)}`), fields, employee);

  // What the record lacks is told at once.
  useEffect(() => {
    for (const { name } of fields) form.leave(name);
  }, [form, fields]);

  const invite = async (values: Values) =>
    Boolean(
      await thenHere(ask(inviteEmployee, { data: invitation(employee, values) }), () =>
        memberInvited({ isPelto: true }),
      ),
    );

  return <StepFrame form={form} fields={fields} header={<PageHeader back />} proceed={invite} proceedTitle="Invite" />;
}

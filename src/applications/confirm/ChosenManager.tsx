import type { Field } from '../../core/form/field';
import { chosenOption } from '../../core/form/options';
import { textOf } from '../../core/text/words';
import { useFormValue } from '../../ui/form/useFormValue';
import { employeeId, type Manager } from './saveManager';

/** How to reach the chosen manager, as far as the lender says. Stands below his field, and is not translated. */
export function ChosenManager({ field }: { field: Field }) {
  const chosen: Manager | undefined = useFormValue(values => chosenOption(field, values));
  if (!chosen) return null;
  const { mobile, branch, email } = chosen;
  const lines = { 'Employee Id': employeeId(chosen), Mobile: mobile, Branch: branch, Email: email };
  return (
    <div className="small muted">
      {Object.entries(lines).map(([label, value]) => textOf(value) && <div key={label}>{`${label}: ${value}`}</div>)}
    </div>
  );
}

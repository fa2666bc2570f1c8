import { textOf } from '../../core/text/words';
import type { Manager } from './saveManager';

/** How to reach him, as far as the lender says. Not translated. */
export function ManagerLines({ manager }: { manager: Manager }) {
  const lines = {
    'Employee Id': manager.id,
    Mobile: manager.mobile,
    Branch: manager.branch,
    Email: manager.email,
  };
  return (
    <div className="small muted">
      {Object.entries(lines).map(([label, value]) => textOf(value) && <div key={label}>{`${label}: ${value}`}</div>)}
    </div>
  );
}

import { useT } from '../../../core/text/text';
import './FieldError.css';

/** An error stands in the gap below its field, so that the fields after it stay where they are. */
export function FieldError({ id, children }: { id?: string; children?: string }) {
  const t = useT();
  if (!children) return null;
  return (
    <p id={id} className="field-error">
      {t(children)}
    </p>
  );
}

import './FieldError.css';

/** Stands in the gap below its field, so that the fields after it stay where they are. */
export const FieldError = ({ id, children }: { id?: string; children?: string }) =>
  children ? (
    <p id={id} className="field-error">
      {children}
    </p>
  ) : null;

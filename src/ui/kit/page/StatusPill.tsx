import { useT } from '../../../core/text/text';
import { Icon } from '../pictures/Icon';
import './StatusPill.css';

interface StatusPillProps {
  /** What the pill says. Without a text it is not there. */
  children?: string;
  /** The tone of a score's band. Stages have no colours of their own. */
  tone?: 'danger' | 'warning' | 'success' | 'muted';
  /** The stage can be changed here. */
  onChange?: () => void;
  /** The stage could be changed, but not any more. */
  closed?: boolean;
}

/** Where somebody or something stands. */
export function StatusPill({ children, tone = undefined, onChange, closed = false }: StatusPillProps) {
  const t = useT();
  if (!children) return null;
  if (!onChange) return <span className={`status-pill ${tone ?? ''}`}>{t(children)}</span>;
  return (
    <button type="button" className="status-pill" disabled={closed} onClick={onChange}>
      {t(children)}
      {!closed && <Icon name="pencil" size={16} />}
    </button>
  );
}

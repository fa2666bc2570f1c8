import { useT } from '../../../core/text/text';
import { CooldownButton } from '../buttons/CooldownButton';
import './CountFoot.css';

interface CountFootProps {
  count: number;
  /** What follows the count. */
  label?: string;
  /** The one next step. */
  title?: string;
  /** The step can be taken with nothing chosen, too. */
  mayBeNone?: boolean;
  onClick: () => void;
}

/** For the foot of a page where several things are chosen: how many there are, and what happens to them. */
export function CountFoot({ count, label = 'selected', title = 'Proceed', mayBeNone, onClick }: CountFootProps) {
  const t = useT();
  return (
    <>
      <p className="count-foot" role="status">
        <b>{count}</b> {t(label)}
      </p>
      <CooldownButton title={title} disabled={!count && !mayBeNone} onClick={onClick} />
    </>
  );
}

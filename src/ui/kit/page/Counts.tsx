import { useT } from '../../../core/text/text';
import { Skeleton } from './Skeleton';
import './Counts.css';

interface Known {
  /** The reply is on its way: no number is shown, least of all a 0. */
  waiting?: boolean;
  /** The reply did not come. */
  failed?: boolean;
}

/** Servers send counts as numbers, as texts, or not at all. */
const asCount = (value: unknown) => Number.parseInt(String(value), 10) || 0;

function Count({ value, waiting, failed }: Known & { value: unknown }) {
  if (waiting) return <Skeleton width={32} height={24} />;
  return failed ? '-' : asCount(value);
}

interface CountTilesProps extends Known {
  counts: readonly (readonly [label: string, count: unknown])[];
}

/** A few numbers to be read, side by side. */
export function CountTiles({ counts, ...known }: CountTilesProps) {
  const t = useT();
  return (
    <dl className="count-tiles">
      {counts.map(([label, value]) => (
        <div key={label}>
          <dt>{t(label)}</dt>
          <dd>
            <Count value={value} {...known} />
          </dd>
        </div>
      ))}
    </dl>
  );
}

interface CountCardProps extends Known {
  label: string;
  count: unknown;
  onClick: () => void;
}

/** The way to a list, with how many wait in it. Stands among its like in `count-cards`. */
export function CountCard({ label, count, onClick, ...known }: CountCardProps) {
  const t = useT();
  return (
    <button type="button" className={asCount(count) ? 'count-card' : 'count-card none'} onClick={onClick}>
      <b>
        <Count value={count} {...known} />
      </b>
      {t(label)}
    </button>
  );
}

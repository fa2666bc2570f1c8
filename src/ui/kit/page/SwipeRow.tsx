import { type MouseEvent, type PointerEvent, type ReactNode, useState } from 'react';
import { useT } from '../../../core/text/text';
import { Icon } from '../pictures/Icon';
import './SwipeRow.css';

interface SwipeRowProps {
  /** What the button below the row does, for screen readers. */
  title: string;
  onDelete: () => void;
  children: ReactNode;
}

/** How far the row moves, and from which distance on it stays there. */
const width = 72;
const far = 32;

/** A row of a list. Moved to either side it bares the button that deletes it; keys reach that button, too. */
export function SwipeRow({ title, onDelete, children }: SwipeRowProps) {
  const t = useT();
  /** Where the finger would be if the row stood in its place. */
  const [origin, setOrigin] = useState<number>();
  const [moved, setMoved] = useState(0);

  const move = ({ clientX, currentTarget, pointerId }: PointerEvent) => {
    if (origin === undefined) return;
    const distance = clientX - origin;
    if (!moved && Math.abs(distance) < 8) return;
    // From here on the finger belongs to the row: what it ends on is not tapped.
    currentTarget.setPointerCapture(pointerId);
    setMoved(Math.max(-width, Math.min(width, distance)));
  };

  const end = () => {
    setOrigin(undefined);
    setMoved(Math.abs(moved) > far ? Math.sign(moved) * width : 0);
  };

  /** A tap on a row that was moved puts it back. */
  const putBack = (event: MouseEvent) => {
    if (!moved || event.target === event.currentTarget) return;
    event.stopPropagation();
    setMoved(0);
  };

  return (
    <div className="swipe-row">
      <button
        type="button"
        className={moved > 0 ? 'start' : undefined}
        aria-label={t(title)}
        onFocus={() => setMoved(moved || -width)}
        onBlur={() => setMoved(0)}
        onClick={onDelete}
      >
        <Icon name="bin" />
      </button>
      <div
        className={origin === undefined ? undefined : 'held'}
        style={{ translate: moved ? `${moved}px` : undefined }}
        onPointerDown={({ clientX }) => setOrigin(clientX - moved)}
        onPointerMove={move}
        onPointerUp={end}
        onPointerCancel={end}
        onClickCapture={putBack}
      >
        {children}
      </div>
    </div>
  );
}

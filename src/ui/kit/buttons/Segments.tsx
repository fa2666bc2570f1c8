import { useEffect, useRef } from 'react';
import { useT } from '../../../core/text/text';
import './Segments.css';

interface Segment<Name> {
  name: Name;
  title: string;
  /** How much waits behind the segment. */
  count?: number;
  disabled?: boolean;
}

interface SegmentsProps<Name> {
  segments: readonly Segment<Name>[];
  chosen: Name;
  onChange: (name: Name) => void;
}

/** Two or more views of one thing. */
export function Segments<Name extends string | number>({ segments, chosen, onChange }: SegmentsProps<Name>) {
  const t = useT();
  const row = useRef<HTMLDivElement>(null);
  const told = useRef(chosen);
  // A button of the form has led on to its next part: the user goes on from there.
  useEffect(() => {
    if (told.current === chosen) return;
    told.current = chosen;
    const isLedOn = document.activeElement?.matches('body, [type="submit"]');
    if (isLedOn) row.current?.querySelector<HTMLElement>('[aria-pressed="true"]')?.focus({ preventScroll: true });
  }, [chosen]);
  return (
    <div className="segments" ref={row}>
      {segments.map(({ name, title, count, disabled }) => (
        <button
          key={name}
          type="button"
          aria-pressed={name === chosen}
          disabled={disabled}
          onClick={() => onChange(name)}
        >
          {t(title)}
          {count !== undefined && ` (${count})`}
        </button>
      ))}
    </div>
  );
}

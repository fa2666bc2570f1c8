import type { ReactNode } from 'react';
import { useT } from '../../../core/text/text';
import './Segments.css';

interface Segment<Name> {
  name: Name;
  title: string;
  /** How much waits there. */
  count?: number;
  disabled?: boolean;
}

interface SegmentsProps<Name> {
  segments: readonly Segment<Name>[];
  chosen: Name;
  onChange: (name: Name) => void;
  /** Further buttons at the end. */
  children?: ReactNode;
}

/** Two or more views of one thing. */
export function Segments<Name extends string | number>({ segments, chosen, onChange, children }: SegmentsProps<Name>) {
  const t = useT();
  return (
    <div className="segments">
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
      {children}
    </div>
  );
}

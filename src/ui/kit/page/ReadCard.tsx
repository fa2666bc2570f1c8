import type { ReactNode } from 'react';
import { useT } from '../../../core/text/text';
import { ReadLine } from './ReadLine';

export interface ReadRow {
  label: string;
  value?: ReactNode;
  /** The value is too long for the end of its line. */
  below?: boolean;
}

interface ReadCardProps {
  title?: string;
  rows: readonly ReadRow[];
  /** What stands beside the title. */
  children?: ReactNode;
}

/** What is known of somebody, line by line. */
export function ReadCard({ title, rows, children }: ReadCardProps) {
  const t = useT();
  return (
    <section className="card stack">
      {title && <h3>{t(title)}</h3>}
      {children}
      {rows.map(({ label, value, below }) => (
        <ReadLine key={label} label={label} below={below}>
          {value}
        </ReadLine>
      ))}
    </section>
  );
}

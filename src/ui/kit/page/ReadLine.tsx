import type { ReactNode } from 'react';
import { useT } from '../../../core/text/text';
import './ReadLine.css';

interface ReadLineProps {
  label: string;
  /** The value stands under its label: it is too long for the end of the line. */
  below?: boolean;
  children?: ReactNode;
}

/** Something known, to be read. Inside `aria-busy` it is still on its way. */
export function ReadLine({ label, below, children }: ReadLineProps) {
  const t = useT();
  return (
    <div className={below ? 'read-line below' : 'read-line'}>
      <span>{t(label)}</span>
      <b>{typeof children === 'string' ? t.answer(children) || '-' : children || '-'}</b>
    </div>
  );
}

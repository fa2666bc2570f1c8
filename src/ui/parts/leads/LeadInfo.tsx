import type { ReactNode } from 'react';
import { useT } from '../../../core/text/text';
import { textOf } from '../../../core/text/words';
import { ReadLine } from '../../kit/page/ReadLine';
import './LeadInfo.css';

interface LeadInfoProps {
  title?: string;
  /** The facts in their order; one without a label is left out. */
  rows: readonly (readonly [label: string | false, value: unknown])[];
  /** Not all facts are here yet. */
  waiting?: boolean;
  seeProfile: () => void;
  /** What else there is to see. */
  children?: ReactNode;
}

/** Where a lead or a partner comes from, and the way to all that is known of them. */
export function LeadInfo({ title = 'Lead Info', rows, waiting, seeProfile, children }: LeadInfoProps) {
  const t = useT();
  return (
    <section className="card lead-info" aria-busy={waiting}>
      <h3>{t(title)}</h3>
      {rows.map(
        ([label, value]) =>
          label && (
            <ReadLine key={label} label={label}>
              {textOf(value)}
            </ReadLine>
          ),
      )}
      <button type="button" className="plain link" onClick={seeProfile}>
        {t('See Profile for More Details')}
      </button>
      {children}
    </section>
  );
}

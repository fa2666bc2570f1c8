import { useT } from '../../../core/text/text';
import { textOf } from '../../../core/text/words';
import { ReadLine } from '../../kit/page/ReadLine';
import './LeadInfo.css';

interface LeadInfoProps {
  /** In their order; one without a label is left out. */
  rows: readonly (readonly [label: string | false, value: unknown])[];
  /** Not all of them are here yet. */
  waiting?: boolean;
  seeProfile: () => void;
}

/** Where a lead comes from, and the way to all that is known of the customer. */
export function LeadInfo({ rows, waiting, seeProfile }: LeadInfoProps) {
  const t = useT();
  return (
    <section className="card lead-info" aria-busy={waiting}>
      <h3>{t('Lead Info')}</h3>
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
    </section>
  );
}

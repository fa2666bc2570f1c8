import type { ReactNode } from 'react';
import { useT } from '../../../core/text/text';
import { Animation } from '../../kit/pictures/Animation';
import { PoweredByCibil } from './PoweredByCibil';
import './CibilQuestion.css';

/** The Equifax report is open; a CIBIL report takes the customer's consent as well. `children`: the buttons, where they fit. */
export function CibilQuestion({ children }: { children?: ReactNode }) {
  const t = useT();
  return (
    <div className="cibil-question">
      <Animation name="speedometer" size={112} />
      <h2>{t('Are you sure you want to generate CIBIL Report?')}</h2>
      <PoweredByCibil />
      {children && <div className="row">{children}</div>}
    </div>
  );
}

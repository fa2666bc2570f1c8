import { useT } from '../../../core/text/text';
import './PoweredByCibil.css';

/** Stands wherever a CIBIL report is asked for. */
export function PoweredByCibil() {
  const t = useT();
  return (
    <p className="powered-by-cibil">
      {t('Powered by')} <b>CIBIL</b>
    </p>
  );
}

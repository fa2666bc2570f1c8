import { useT } from '../core/text/text';
import './DoNotRefreshBanner.css';

export function DoNotRefreshBanner() {
  const t = useT();
  return (
    <p className="do-not-refresh">
      <b>{t('Warning')}</b>
      {t(': Do not refresh the page or use the browser  back button, as you may lose your progress.')}
    </p>
  );
}

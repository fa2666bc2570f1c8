import { useT } from '../../core/text/text';

/** In the place of what could not be loaded. */
export function TryAgain({ load }: { load: () => void }) {
  const t = useT();
  return (
    <div className="not-fetched" role="alert">
      <p>{t('This page could not be loaded. Please check your connection.')}</p>
      <button type="button" className="button solid" onClick={load}>
        {t('Try again')}
      </button>
    </div>
  );
}

import { goBack } from '../../core/address';
import { useT } from '../../core/text/text';

interface TryAgainProps {
  load: () => void;
  message?: string;
  /** What the button says. */
  title?: string;
  /** The button stands in the place of a whole screen, whose header would have led back. */
  isScreen?: boolean;
}

/** In the place of what could not be loaded. */
export function TryAgain({ load, message, title = 'Try again', isScreen }: TryAgainProps) {
  const t = useT();
  return (
    <div className="not-fetched" role="alert">
      <p>{t(message ?? 'This page could not be loaded.')}</p>
      <button type="button" className="button solid" onClick={load}>
        {t(title)}
      </button>
      {isScreen && (
        <button type="button" className="button clear" onClick={goBack}>
          {t('Back')}
        </button>
      )}
    </div>
  );
}

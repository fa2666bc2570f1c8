import { useT } from '../../core/text/text';
import { Markup } from '../kit/page/Markup';
import './ConsentText.css';

/** What the user agrees to. Its first lines show until `isMoreContent`; the screen offers "More" and "Less". */
export function ConsentText({ isMoreContent = false }: { isMoreContent?: boolean }) {
  const t = useT();
  return (
    <div className={isMoreContent ? 'consent-text' : 'consent-text short'}>
      <Markup text={t('tnc')} />
    </div>
  );
}

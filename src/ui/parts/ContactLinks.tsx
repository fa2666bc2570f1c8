/*
 * Draws two icon links for one number, which goes into the `tel:` address as it stands, while
 * `whatsAppLink` builds the chat's address. The icons bring no text, so each link is named by its
 * `aria-label`.
 */
import { whatsAppLink } from '../../core/text/mobile';
import { useT } from '../../core/text/text';
import { Icon } from '../kit/pictures/Icon';
import '../kit/buttons/IconButton.css';

/** A call, or a chat in a window of its own. */
export function ContactLinks({ mobile = '' }: { mobile?: string | number }) {
  const t = useT();
  return (
    <>
      <a className="icon-button" href={`tel:${mobile}`} aria-label={t('Call')}>
        <Icon name="phone" />
      </a>
      <a className="icon-button" href={whatsAppLink(mobile)} target="_blank" rel="noopener" aria-label="WhatsApp">
        <Icon name="whatsApp" />
      </a>
    </>
  );
}

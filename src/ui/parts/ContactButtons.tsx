import type { ReactNode } from 'react';
import { url } from '../../core/http/url';
import type { Id } from '../../core/records/common';
import { whatsAppLink } from '../../core/text/mobile';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { Icon } from '../kit/pictures/Icon';
import '../kit/buttons/button.css';
import './ContactButtons.css';

interface ContactButtonsProps {
  mobile?: Id;
  /** What the first button says: the number, where there is room for it. */
  label?: string;
  /** Takes the place of the phone's own call. */
  call?: () => void;
  /** Further buttons. */
  children?: ReactNode;
}

/** The ways to a customer: a call, and a chat in a window of its own. Without a number there are none. */
export function ContactButtons({ mobile, label = 'Call', call, children }: ContactButtonsProps) {
  const t = useT();
  const known = textOf(mobile);
  const content = (
    <>
      <Icon name="phone" size={20} /> {t(label)}
    </>
  );
  return (
    <div className="contact-buttons">
      {known && (
        <>
          {call ? (
            <button type="button" className="button outline" onClick={call}>
              {content}
            </button>
          ) : (
            <a className="button outline" href={url`tel:+91${known}`}>
              {content}
            </a>
          )}
          <a className="button outline" href={whatsAppLink(known)} target="_blank" rel="noopener noreferrer">
            <Icon name="whatsApp" size={20} /> WhatsApp
          </a>
        </>
      )}
      {children}
    </div>
  );
}

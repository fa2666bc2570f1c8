import { useState } from 'react';
import { go } from '../../core/address';
import { cameByLink } from '../../core/lead/customerPage';
import { paths } from '../../core/paths';
import { store } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { Animation } from '../kit/pictures/Animation';
import { useEnter, useHere } from '../screens/ScreenStack';
import { useAfter } from '../screens/useAfter';
import { useSpokenHeading } from '../screens/useSpoken';
import './SuccessPage.css';

interface SuccessPageProps {
  animation?: 'sent' | 'tick';
  message?: string;
  /** Hears that the picture is complete. */
  onEnd?: () => void;
  /** Leads on, when there was time to read. Without it the page stays. */
  next?: () => void;
}

/** Says that something is done, and goes on by itself. Nobody comes back to it. */
export function SuccessPage({ animation = 'tick', message, onEnd, next }: SuccessPageProps) {
  const t = useT();
  const revisited = useHere().place.how === 'pop';
  const heading = useSpokenHeading();
  const [played, setPlayed] = useState(false);

  useEnter(() => {
    if (revisited) go(cameByLink(store.getState()) ? paths.home : paths.login, { replace: true });
  });
  useAfter(500, () => next?.(), played && Boolean(next));

  if (revisited) return null;
  return (
    <main className="success-page">
      <div className="success-page-card">
        <Animation
          name={animation}
          size={72}
          onEnd={() => {
            setPlayed(true);
            onEnd?.();
          }}
        />
        <h1 ref={heading}>{t(message)}</h1>
      </div>
    </main>
  );
}

import { useEffect, useEffectEvent, useState } from 'react';
import { useT } from '../../core/text/text';
import { useShown } from '../screens/ScreenStack';

interface RedirectNoteProps {
  seconds?: number;
  leave: () => void;
}

/** Leads on by itself after a while. It waits for a user who is on another screen meanwhile. */
export function RedirectNote({ seconds = 10, leave }: RedirectNoteProps) {
  const t = useT();
  const [left, setLeft] = useState(seconds);
  const shown = useShown();

  const count = useEffectEvent(() => (left > 1 ? setLeft(left - 1) : leave()));
  useEffect(() => {
    if (!shown) return;
    const timer = setInterval(() => count(), 1000);
    return () => clearInterval(timer);
  }, [shown]);

  return (
    <p className="muted">
      {t('It will be auto redirected in')} {left} {t('seconds')}
    </p>
  );
}

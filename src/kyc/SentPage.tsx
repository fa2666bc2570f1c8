/*
 * Plays an animation over the given lines, then returns to the team list without any action by the
 * user.
 */
import { useState } from 'react';
import { returnTo } from '../core/address';
import { paths } from '../core/paths';
import { useT } from '../core/text/text';
import { Page } from '../ui/kit/page/Page';
import { Animation } from '../ui/kit/pictures/Animation';
import { useAfter } from '../ui/screens/useAfter';
import './agreement/agreement.css';

/** Somebody else goes on with this partner, who stands in another list by now. */
export function SentPage({ lines }: { lines: readonly string[] }) {
  const t = useT();
  const [played, setPlayed] = useState(false);
  // `played` turns true only when the animation ends, so the wait before leaving depends on onEnd
  // being called.
  useAfter(500, () => returnTo(paths.teamList), played);

  // Each line serves as its own key, so the lines must differ from one another.
  return (
    <Page className="sent-page">
      <div className="agreement-state narrow">
        <Animation name="sent" size={102} onEnd={() => setPlayed(true)} />
        <h2>
          {lines.map(line => (
            <span key={line}>{t(line)}</span>
          ))}
        </h2>
      </div>
    </Page>
  );
}

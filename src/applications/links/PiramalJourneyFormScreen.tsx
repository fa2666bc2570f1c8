import { useEffect, useRef } from 'react';
import { noteSubject } from '../../core/address';
import { mishaps } from '../../core/http/client';
import { CenteredMessage } from '../../ui/kit/page/CenteredMessage';
import { useHere } from '../../ui/screens/ScreenStack';
import { readHandOver } from './handOver';

/** Where this page was opened: in a browser that refuses a new tab, it takes the app's place. */
type Opened = 'over the app' | 'in a tab';

/** Hands the browser over to the lender's own pages, which are entered by a form that brings its tokens. */
export default function PiramalJourneyFormScreen() {
  const { params, place } = useHere();
  const form = useRef<HTMLFormElement>(null);

  useEffect(() => {
    const [known] = (place.subjects ?? []) as Opened[];
    // Who steps back from the lender's pages comes through here, on his way to the app.
    if (known === 'over the app') return history.back();
    const opened: Opened = known ?? (history.length > 1 ? 'over the app' : 'in a tab');
    noteSubject(place, opened);
    if (opened === 'over the app') addEventListener('pageshow', ({ persisted }) => persisted && history.back());
    form.current?.submit();
  }, [place]);

  const handOver = readHandOver(params.res, place.search);
  if (!handOver) return <CenteredMessage message={mishaps.closedLink} />;
  return (
    <form ref={form} method="post" action={handOver.target} hidden>
      {Object.entries(handOver.fields).map(([name, value]) => (
        <input key={name} type="hidden" name={name} value={value} />
      ))}
    </form>
  );
}

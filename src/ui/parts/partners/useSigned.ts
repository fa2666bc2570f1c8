import { useEffect, useEffectEvent } from 'react';
import { useHere } from '../../screens/ScreenStack';

/** The signing service took the app's place, and has led back to the page that it was called from: an agreement is signed. */
export function useSigned(confirm: () => void) {
  const { search } = useHere().place;
  const signed = useEffectEvent(confirm);
  useEffect(() => {
    if (search.includes('status=success')) signed();
  }, [search]);
}

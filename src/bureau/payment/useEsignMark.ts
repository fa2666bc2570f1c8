import { useEffect, useState } from 'react';
import { markEsign } from '../../core/partner/signAgreement';
import { store } from '../../core/store/store';
import { useHere, useShown } from '../../ui/screens/ScreenStack';

const digio = 'digio';

/**
 * Whether the page was opened to pay an e-sign. The mark in the session lasts as long as the page is shown, or a customer's
 * report would be paid as one. The way to the signing service and back ends the page, not its visit: then it stays. Where
 * the user never came back from there, it tells nothing of a page that the app itself opens later.
 */
export function useEsignMark() {
  const shown = useShown();
  const { state, how } = useHere().place;
  const [isEsign] = useState(() => {
    const isMarked = store.getState().users.user_details?.paymentType === digio;
    return state === digio || (isMarked && how === 'pop');
  });
  useEffect(() => {
    if (!shown) return;
    markEsign(isEsign ? digio : undefined);
    return () => markEsign();
  }, [isEsign, shown]);
  return isEsign;
}

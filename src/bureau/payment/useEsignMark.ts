import { useEffect, useState } from 'react';
import { markEsign } from '../../core/partner/signAgreement';
import { store } from '../../core/store/store';
import { useShown } from '../../ui/screens/ScreenStack';

const digio = 'digio';

/**
 * Whether the page was opened to pay an e-sign. The mark in the session lasts as long as the page is shown, or a customer's
 * report would be paid as one. The way to the signing service and back ends the page, not its visit: then it stays.
 */
export function useEsignMark() {
  const shown = useShown();
  const [isEsign] = useState(() => store.getState().users.user_details?.paymentType === digio);
  useEffect(() => {
    if (!isEsign || !shown) return;
    markEsign(digio);
    return () => markEsign();
  }, [isEsign, shown]);
  return isEsign;
}

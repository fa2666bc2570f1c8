import { useEffect, useState } from 'react';
import { store } from '../../core/store/store';
import { setUserDetails } from '../../core/store/users';
import { useShown } from '../../ui/screens/ScreenStack';

const digio = 'digio';

const userIn = () => store.getState().users.user_details;

const mark = (paymentType?: string) => void store.dispatch(setUserDetails({ ...userIn(), paymentType }));

/**
 * Whether the page was opened to pay an e-sign. The mark in the session lasts as long as the page is shown, or a customer's
 * report would be paid as one. The way to the signing service and back ends the page, not its visit: then it stays.
 */
export function useEsignMark() {
  const shown = useShown();
  const [isEsign] = useState(() => userIn()?.paymentType === digio);
  useEffect(() => {
    if (!isEsign || !shown) return;
    mark(digio);
    return () => mark();
  }, [isEsign, shown]);
  return isEsign;
}

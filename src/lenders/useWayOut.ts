/*
 * Decides where the user goes after a form, by whether other applications of the lead still wait.
 * On the customer's page it forgets the device instead.
 */
import { place, returnTo } from '../core/address';
import { rowsIn } from '../core/http/rowsIn';
import { url } from '../core/http/url';
import { onCustomerPage } from '../core/lead/customerPage';
import { leadExitPath } from '../core/lead/leadDetailsPath';
import { paths } from '../core/paths';
import { getApplications } from '../core/requests/applications';
import { forgetDevice } from '../core/session';
import { store, useAppSelector } from '../core/store/store';
import { useReply } from '../ui/screens/useReply';

/** Where a finished form leads: back to the lead's other applications, as long as one of them waits. */
export function useWayOut() {
  const { leadFlowData, lenderListData } = useAppSelector(state => state.lead);
  const { reply, waiting, needed } = useReply(getApplications, {
    param: url`/${leadFlowData?.leadId}`,
    loader: false,
    once: true,
  });
  const isOnly = lenderListData?.length === 1;

  const leave = async () => {
    if (onCustomerPage()) return forgetDevice();
    const asked = place.get();
    // A sole application needs no waiting for the list.
    const applications = waiting && !isOnly ? await needed() : reply;
    // The user may have moved on during the wait; then he isn't pulled away.
    if (place.get() !== asked) return;
    // An empty or missing list counts as done, since every is true for no rows.
    const isDone = isOnly || rowsIn(applications?.data).every(({ lender_int_comp }) => lender_int_comp);
    returnTo(isDone ? leadExitPath(store.getState()) : paths.lenderSpecificInfo);
  };
  return { waiting, leave };
}

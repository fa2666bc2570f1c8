import { cameByLink } from '../core/lead/customerPage';
import { showToast } from '../core/page/toast';
import { store } from '../core/store/store';
import { t } from '../core/text/text';

/** What a server says of what it has changed. */
export interface Outcome {
  message?: string;
}

/** For who has left the page that would have shown it. */
export const tellOutcome = ({ message }: Outcome) =>
  showToast({ type: 'success', message: t(message ?? ''), isDismiss: true });

/** The same for the form of a new lead. A customer goes on with it wherever he is: he has no list in which he would find it. */
export const tellOfLead =
  <Lead>(goOn: (created: Lead) => unknown) =>
  (created: Lead) =>
    cameByLink(store.getState()) ? goOn(created) : tellOutcome({ message: 'Lead created successfully' });

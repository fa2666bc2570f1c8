import { showToast } from '../core/page/toast';
import { t } from '../core/text/text';

/** What a server says of what it has changed. */
export interface Outcome {
  message?: string;
}

/** For who has left the page that would have shown it. */
export const tellOutcome = ({ message }: Outcome) =>
  showToast({ type: 'success', message: t(message ?? ''), isDismiss: true });

/** The same for the form of a new lead. */
export const tellOfLead = () => tellOutcome({ message: 'Lead created successfully' });

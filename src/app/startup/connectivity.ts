import { closeToast, showToast, toasts } from '../../core/page/toast';
import { t } from '../../core/text/text';

const toastId = 10;

function show(type: 'success' | 'error', message: string) {
  // The last message stays until it is tapped, and would hold back the news.
  const last = toasts.get().find(toast => toast.toastId === toastId);
  if (last) closeToast(last);
  showToast({ type, message: t(message), autoClose: false, toastId });
}

export function showConnectivity() {
  addEventListener('online', () => show('success', 'Internet Available'));
  addEventListener('offline', () => show('error', 'Internet Not Available'));
}

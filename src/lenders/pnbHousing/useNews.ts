import { useEffect } from 'react';
import { closeToast, showToast, toasts } from '../../core/page/toast';
import { t } from '../../core/text/text';

/** An id of its own keeps the news apart from the usual messages, which come and go meanwhile. */
const toastId = 3;

/** Good news that stays until the user has seen it, or goes on. */
export function useNews(message: string | false) {
  useEffect(() => {
    if (!message) return;
    showToast({ type: 'success', message: t(message), autoClose: false, toastId });
    return () => {
      for (const toast of toasts.get()) if (toast.toastId === toastId) closeToast(toast);
    };
  }, [message]);
}

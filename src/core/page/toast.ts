import { signal } from '../base/signal';

export interface Toast {
  type: 'success' | 'error' | 'info';
  message: string;
  toastId: number;
  autoClose: boolean;
}

export const toasts = signal<readonly Toast[]>([]);

interface ToastOptions {
  type: Toast['type'];
  message: string;
  /** False keeps the toast until it is tapped. */
  autoClose?: boolean;
  /** Removes the toasts on screen first. */
  isDismiss?: boolean;
  /** While a toast with this id is on screen, another one is not shown, unless it tells of the first failure. */
  toastId?: number;
}

export function showToast({ type, message, autoClose = true, isDismiss = false, toastId = 1 }: ToastOptions) {
  if (!message) return;
  const shown = isDismiss ? [] : toasts.get();
  const last = shown.find(toast => toast.toastId === toastId);
  // After a save that went well, the next request may fail at once.
  if (last && (last.type === 'error' || type !== 'error')) return;
  toasts.set([...shown.filter(toast => toast !== last), { type, message, toastId, autoClose }]);
}

export const closeToast = (toast: Toast) => toasts.set(toasts.get().filter(shown => shown !== toast));

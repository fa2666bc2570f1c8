import { signal } from './signal';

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
  /** False keeps it until it is tapped. */
  autoClose?: boolean;
  /** Removes what is on screen first. */
  isDismiss?: boolean;
  /** While a toast with this id is on screen, another one is not shown. */
  toastId?: number;
}

export function showToast({ type, message, autoClose = true, isDismiss = false, toastId = 1 }: ToastOptions) {
  const shown = isDismiss ? [] : toasts.get();
  if (shown.some(toast => toast.toastId === toastId)) return;
  toasts.set([...shown, { type, message, toastId, autoClose }]);
}

export const closeToast = (toast: Toast) => toasts.set(toasts.get().filter(shown => shown !== toast));

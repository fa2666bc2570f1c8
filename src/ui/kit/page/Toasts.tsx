import { useEffect, useState } from 'react';
import { useSignal } from '../../../core/base/signal';
import { closeToast, type Toast, toasts } from '../../../core/page/toast';
import './Toasts.css';

function ToastMessage({ toast }: { toast: Toast }) {
  const [held, setHeld] = useState(false);
  useEffect(() => {
    if (!toast.autoClose || held) return;
    const timer = setTimeout(() => closeToast(toast), 3000);
    return () => clearTimeout(timer);
  }, [toast, held]);
  return (
    <div role={toast.type === 'error' ? 'alert' : 'status'}>
      <button
        type="button"
        className={`toast-msg toast-${toast.type} ${toast.autoClose ? '' : 'lasting'}`}
        onClick={() => closeToast(toast)}
        onPointerEnter={() => setHeld(true)}
        onPointerLeave={() => setHeld(false)}
      >
        {toast.message}
      </button>
    </div>
  );
}

/** Further toasts wait for their turn. */
export const Toasts = ({ limit }: { limit: number }) => (
  <div className="toasts" aria-live="polite">
    {useSignal(toasts)
      .slice(0, limit)
      .map(toast => (
        <ToastMessage key={toast.toastId} toast={toast} />
      ))}
  </div>
);

import { type PointerEvent, useEffect, useState } from 'react';
import { useSignal } from '../../../core/base/signal';
import { closeToast, type Toast, toasts } from '../../../core/page/toast';
import './Toasts.css';

/** How far a toast is dragged until it goes. */
const far = 48;

/** A mouse moves a little with many a click. */
const near = 5;

function ToastMessage({ toast }: { toast: Toast }) {
  const [held, setHeld] = useState(false);
  /** Where the pointer has taken hold of it. */
  const [origin, setOrigin] = useState<number>();
  const [moved, setMoved] = useState(0);
  useEffect(() => {
    if (!toast.autoClose || held) return;
    const timer = setTimeout(() => closeToast(toast), 3000);
    return () => clearTimeout(timer);
  }, [toast, held]);

  const drag = ({ clientX, buttons }: PointerEvent) => {
    if (origin === undefined || buttons !== 1) return;
    setMoved(clientX - origin);
    if (Math.abs(clientX - origin) > far) closeToast(toast);
  };

  const release = () => {
    setHeld(false);
    setOrigin(undefined);
    setMoved(0);
  };

  return (
    <div role={toast.type === 'error' ? 'alert' : 'status'}>
      <button
        type="button"
        className={`toast-msg toast-${toast.type} ${toast.autoClose ? '' : 'lasting'}`}
        style={{ translate: moved ? `${moved}px` : undefined }}
        // The end of a drag that was given up is no tap.
        onClick={() => (Math.abs(moved) > near ? setMoved(0) : closeToast(toast))}
        onPointerEnter={() => setHeld(true)}
        onPointerDown={({ clientX }) => setOrigin(clientX)}
        onPointerMove={drag}
        onPointerLeave={release}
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

import { type MouseEvent, type ReactNode, useEffect, useState } from 'react';
import { go } from '../../../core/address';
import { isCovered } from '../../../core/page/busy';
import { useT } from '../../../core/text/text';
import './button.css';

interface CooldownButtonProps {
  title?: ReactNode;
  /** Takes the place of the title. */
  children?: ReactNode;
  onClick?: (event: MouseEvent<HTMLElement>) => void;
  disabled?: boolean;
  /** Hears a tap on the disabled button, to say why. */
  onRefused?: () => void;
  /** No lock after a tap: for chips, tabs and links that are tapped repeatedly. */
  noTimer?: boolean;
  type?: 'button' | 'submit';
  expand?: 'block';
  fill?: 'solid' | 'outline' | 'clear';
  routerLink?: string;
  'aria-describedby'?: string;
  className?: string;
}

const lockSeconds = 5;

/** After a tap the button locks itself for five seconds, so that a double tap sends nothing twice. */
export function CooldownButton(props: CooldownButtonProps) {
  const { title, children, onClick, disabled = false, noTimer = false, type = 'button', routerLink } = props;
  const { expand, fill = 'solid', className } = props;
  const t = useT();
  const [left, setLeft] = useState(0);
  const [wasDisabled, setWasDisabled] = useState(disabled);

  // The caller's lock counts at once, both ways: a countdown ends with it.
  if (wasDisabled !== disabled) {
    setWasDisabled(disabled);
    setLeft(0);
  }

  useEffect(() => {
    if (!left) return;
    const timer = setTimeout(() => setLeft(left - 1), 1000);
    return () => clearTimeout(timer);
  }, [left]);

  const locked = disabled || left > 0;

  const tap = (event: MouseEvent<HTMLElement>) => {
    // The loader keeps taps away, but not the keyboard's Enter, which would submit a form once more.
    if (locked || isCovered()) {
      event.preventDefault();
      event.stopPropagation();
      if (disabled) props.onRefused?.();
      return;
    }
    onClick?.(event);
    if (routerLink) go(routerLink);
    if (!noTimer) setLeft(lockSeconds);
  };

  // Not `disabled`: that would take the focus away, and stop the very tap that submits a form.
  return (
    <button
      type={type}
      className={['button', fill, expand, className].filter(Boolean).join(' ')}
      aria-disabled={locked}
      aria-describedby={props['aria-describedby']}
      onClick={tap}
    >
      {children ?? (typeof title === 'string' ? t(title) : title)}
      {left > 0 && <span className="seconds"> ({left}s)</span>}
    </button>
  );
}

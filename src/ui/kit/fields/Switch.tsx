/*
 * Draws a checkbox that is announced as a switch. The caller owns the state: a tap hands the
 * wanted value to `onChange`, and the box follows `checked`.
 */
import type { ChangeEvent } from 'react';
import { useT } from '../../../core/text/text';
import { useHeld } from './useHeld';
import './Switch.css';

interface SwitchProps {
  label: string;
  hint?: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
}

/** A setting that is on or off, over the whole width of its page. */
export function Switch({ label, hint, checked, onChange }: SwitchProps) {
  const t = useT();
  // When the caller leaves `checked` as it was, the redraw puts the box back.
  const change = useHeld((event: ChangeEvent<HTMLInputElement>) => onChange(event.target.checked));
  return (
    <label className="switch">
      <span className="grow">
        <b>{t(label)}</b>
        {hint && <small className="muted">{t(hint)}</small>}
      </span>
      <input type="checkbox" role="switch" checked={checked} aria-checked={checked} onChange={change} />
    </label>
  );
}

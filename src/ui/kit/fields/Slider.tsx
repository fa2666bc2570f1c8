import type { ChangeEvent } from 'react';
import { useT } from '../../../core/text/text';
import { useHeld } from './useHeld';
import './Slider.css';

interface SliderProps {
  label: string;
  value: number;
  min: number;
  max: number;
  step: number;
  /** How a value reads. */
  say?: (value: number) => string;
  onChange: (value: number) => void;
}

/** Chooses a number between two others, both of which can be reached, also where the last step is a shorter one. */
export function Slider({ label, value, min, max, step, say = String, onChange }: SliderProps) {
  const t = useT();
  const slide = useHeld((event: ChangeEvent<HTMLInputElement>) =>
    onChange(Math.min(max, min + Number(event.target.value) * step)),
  );
  return (
    <div className="range">
      <input
        type="range"
        aria-label={t(label)}
        aria-valuetext={say(value)}
        min={0}
        max={Math.ceil((max - min) / step)}
        value={Math.ceil((value - min) / step)}
        onChange={slide}
      />
      <div className="range-ends">
        <span>{say(min)}</span>
        <span>{say(max)}</span>
      </div>
    </div>
  );
}

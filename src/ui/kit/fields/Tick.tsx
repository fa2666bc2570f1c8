import type { ComponentProps } from 'react';
import { useHeld } from './useHeld';

/** A bare tick box, for a card that draws all else. */
export const Tick = ({ onChange, ...input }: ComponentProps<'input'>) => (
  <input {...input} type="checkbox" onChange={useHeld(onChange)} />
);

import { Fragment, type ReactNode } from 'react';
import type { Id } from '../../core/records/common';
import { useExitWithout } from './useExitWithout';

interface InHandProps {
  /** Of the record that the screen is about. */
  id?: Id;
  /** Where to go when there is none, as after a reload. */
  exit: string;
  children: ReactNode;
}

/** Around a screen that is about one record: another one starts it over, and without any there is nothing to show. */
export function InHand({ id, exit, children }: InHandProps) {
  useExitWithout(id !== undefined, exit);
  return id !== undefined && <Fragment key={id}>{children}</Fragment>;
}

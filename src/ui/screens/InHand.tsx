import { createContext, type ReactNode, useContext, useLayoutEffect, useMemo } from 'react';
import { giveWayTo, noteSubject } from '../../core/address';
import type { Id } from '../../core/records/common';
import { useEnter, useHere, useShown } from './ScreenStack';

interface InHandProps {
  /** The id of the record that the screen is about. */
  id?: Id;
  /** Where to go without a record, as after a reload, or with another one than before. */
  exit: string;
  children: ReactNode;
}

/** How many `InHand` lie around a part of the page. */
const DepthContext = createContext(0);

/**
 * Around a screen that is about one record: another one starts it over, and without any there is nothing to show. Whoever
 * steps back to it with another one in hand is led on: he would take that for the one that he had left here.
 */
export function InHand({ id, exit, children }: InHandProps) {
  const { place } = useHere();
  const shown = useShown();
  const depth = useContext(DepthContext);
  const subject = id === undefined ? '' : String(id);
  // Asked once a visit: a screen that opens or creates another record itself goes on with that.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const isOthers = useMemo(() => place.how === 'pop' && (place.subjects?.[depth] ?? subject) !== subject, [place]);
  const isHere = subject !== '' && !isOthers;

  useLayoutEffect(() => {
    if (shown && isHere) noteSubject(place, subject, depth);
  }, [shown, isHere, place, subject, depth]);
  useEnter(() => {
    if (!isHere) giveWayTo(exit);
  }, subject);

  return (
    isHere && (
      <DepthContext key={subject} value={depth + 1}>
        {children}
      </DepthContext>
    )
  );
}

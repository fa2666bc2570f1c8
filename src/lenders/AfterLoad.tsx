import type { ReactNode } from 'react';
import { FormWaiting } from '../ui/form/FormWaiting';
import { Awaited } from '../ui/screens/Awaited';
import { useAnswer } from '../ui/screens/useReply';
import { aboutNow, type FieldStep } from './lenderForm';

interface AfterLoadProps<Found> extends Pick<FieldStep<Found>, 'load'> {
  /** The name of the step that loads. */
  name: string;
  children: (found: Found) => ReactNode;
}

/** A step's page, shown once what its fields need to know is here. */
export function AfterLoad<Found>({ name, load, children }: AfterLoadProps<Found>) {
  const answer = useAnswer<Found>(load ? name : false, async () => load?.(aboutNow()));
  if (!load) return children(nothing as Found);
  return (
    <Awaited answer={answer} waiting={<FormWaiting />}>
      {children}
    </Awaited>
  );
}

/** Stays the same object: a page takes another one for news. */
const nothing = {};

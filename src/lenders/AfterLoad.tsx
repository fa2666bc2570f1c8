import type { ReactNode } from 'react';
import type { Values } from '../core/form/rules';
import { FormWaiting } from '../ui/form/FormWaiting';
import { Awaited } from '../ui/screens/Awaited';
import { useAnswer } from '../ui/screens/useReply';
import { type AnyStep, aboutNow } from './lenderForm';

const nothing: Values = {};

interface AfterLoadProps extends Pick<AnyStep, 'load'> {
  /** The step's. */
  name: string;
  children: (found: Values) => ReactNode;
}

/** A step's page, once that is here which its fields need to know. */
export function AfterLoad({ name, load, children }: AfterLoadProps) {
  const answer = useAnswer<Values>(load ? name : false, async () => load?.(aboutNow()));
  if (!load) return children(nothing);
  return (
    <Awaited answer={answer} waiting={<FormWaiting />}>
      {children}
    </Awaited>
  );
}

import type { ReactNode } from 'react';
import { Skeleton } from '../kit/page/Skeleton';
import { TryAgain } from './TryAgain';
import type { Answer } from './useReply';

interface AwaitedProps<Found> {
  answer: Pick<Answer<Found>, 'reply' | 'failed'> & { load: () => void };
  /** What stands there until the reply has come. */
  waiting?: ReactNode;
  children: (reply: Found) => ReactNode;
}

/** What needs its reply before it can be shown, such as a form over a stored record. */
export function Awaited<Found>({ answer, waiting = <Skeleton height={200} />, children }: AwaitedProps<Found>) {
  if (answer.reply) return children(answer.reply);
  return answer.failed ? <TryAgain load={answer.load} /> : waiting;
}

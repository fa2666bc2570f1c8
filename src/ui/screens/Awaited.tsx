import type { ReactNode } from 'react';
import type { Reply } from '../../core/http/createApiThunk';
import { Skeleton } from '../kit/page/Skeleton';
import { TryAgain } from './TryAgain';
import type { Answer } from './useReply';

interface AwaitedProps<Payload> {
  answer: Answer<Payload>;
  /** What stands in its place until then. */
  waiting?: ReactNode;
  children: (reply: Reply<Payload>) => ReactNode;
}

/** What needs its reply before it can be shown, such as a form over a stored record. */
export function Awaited<Payload>({ answer, waiting = <Skeleton height={200} />, children }: AwaitedProps<Payload>) {
  if (answer.reply) return children(answer.reply);
  return answer.failed ? <TryAgain load={answer.load} /> : waiting;
}

import { useState } from 'react';
import type { Reply, RequestOptions, RequestRow } from '../../core/http/createApiThunk';
import { useAppDispatch } from '../../core/store/store';
import { useLatest } from '../kit/useLatest';
import { useEnter } from './ScreenStack';

export interface Answer<Payload> {
  /** The last good one to this question: a reload that fails leaves it. */
  reply?: Reply<Payload>;
  waiting: boolean;
  /** Nothing has come: nothing may be saved over what was never read. */
  failed: boolean;
  load: () => void;
}

interface Asked<Payload> {
  question?: string;
  reply?: Reply<Payload>;
  waiting: boolean;
}

/**
 * What a screen shows: asked for when it is entered, when it is returned to, and when the question changes. A reply to an
 * older question is dropped. Without options there is nothing to ask yet.
 */
export function useReply<Payload>(row: RequestRow<Payload>, options: RequestOptions | false = {}): Answer<Payload> {
  const dispatch = useAppDispatch();
  const latest = useLatest();
  const question = JSON.stringify(options);
  const [asked, setAsked] = useState<Asked<Payload>>({ waiting: true });
  const isAnswered = asked.question === question;

  const load = () => {
    if (!options) return;
    setAsked(last => (last.question === question ? { ...last, waiting: true } : { question, waiting: true }));
    latest(dispatch(row(options)).unwrap(), found =>
      setAsked(last => ({ question, reply: found?.status ? found : last.reply, waiting: false })),
    );
  };
  useEnter(load, question);

  const reply = isAnswered ? asked.reply : undefined;
  const waiting = !isAnswered || asked.waiting;
  return { reply, waiting, failed: !waiting && !reply, load };
}

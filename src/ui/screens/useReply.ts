import { useRef, useState } from 'react';
import { orNothing } from '../../core/base/orNothing';
import type { Reply, RequestOptions, RequestRow } from '../../core/http/createApiThunk';
import { useAppDispatch } from '../../core/store/store';
import { useLatest } from '../kit/useLatest';
import { useEnter } from './ScreenStack';

export interface Answer<Found> {
  /** The last good reply to this question: a reload that fails leaves it. */
  reply?: Found;
  waiting: boolean;
  /** Nothing has come: nothing may be saved over what was never read. */
  failed: boolean;
  /** The last load failed: what is here may have changed since. */
  outdated: boolean;
  load: () => Promise<Found | undefined>;
  /** The reply, for a tap that can't do without it: what is here or on its way, else what another attempt brings. */
  needed: () => Promise<Found | undefined>;
  /** Puts what a save answers in the reply's place. */
  put: (reply: Found) => void;
}

interface Asked<Found> {
  question?: string;
  reply?: Found;
  waiting: boolean;
  outdated?: boolean;
}

interface AnswerOptions {
  /** For what hardly ever changes: once it is here, coming back asks no more. */
  once?: true;
}

/**
 * What a screen shows: asked for when it is entered, when it is returned to, and when the question changes. An answer to an
 * older question is dropped. Without a question there is nothing to ask yet.
 */
export function useAnswer<Found>(
  question: string | false,
  find: () => Promise<Found | undefined>,
  { once }: AnswerOptions = {},
): Answer<Found> {
  const latest = useLatest();
  const underWay = useRef<Promise<Found | undefined>>(undefined);
  const [asked, setAsked] = useState<Asked<Found>>({ waiting: true });
  const current = asked.question === question ? asked : undefined;
  const reply = current?.reply;
  const waiting = question !== false && (current?.waiting ?? true);

  const take = (found?: Found) =>
    setAsked(last => ({ question: String(question), reply: found ?? last.reply, waiting: false, outdated: !found }));

  const load = async () => {
    if (question === false) return undefined;
    setAsked(last => (last.question === question ? { ...last, waiting: true } : { question, waiting: true }));
    const found = orNothing(find());
    underWay.current = found;
    latest(found, take);
    return found;
  };
  useEnter(() => {
    if (!once || !reply) load();
  }, String(question));

  return {
    reply,
    waiting,
    failed: question !== false && !waiting && !reply,
    outdated: Boolean(reply && current?.outdated),
    load,
    needed: async () => reply ?? (waiting ? underWay.current : load()),
    put: found => void latest(Promise.resolve(found), take),
  };
}

/** The answer to a row of the catalogue: `useReply(getLead, leadId !== undefined && { param: leadId })`. */
export function useReply<Payload>(row: RequestRow<Payload>, options: (RequestOptions & AnswerOptions) | false = {}) {
  const dispatch = useAppDispatch();
  const { once, ...asked } = options || {};
  return useAnswer<Reply<Payload>>(
    options && JSON.stringify([asked.param, asked.data]),
    async () => {
      const reply = await dispatch(row(asked)).unwrap();
      return reply?.status ? reply : undefined;
    },
    { once },
  );
}

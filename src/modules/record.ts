import { type Signal, signal, useSignal } from '../core/base/signal';
import type { ModuleAuth } from '../core/http/moduleAuth';
import type { Id } from '../core/records/common';
import { formOf } from '../core/store/typedText';

/** The session of the backend that a record comes from. */
export type ModuleSession = Pick<Signal<ModuleAuth>, 'get' | 'subscribe'>;

/**
 * The application being worked, whole, as its backend gave it last. There is one at a time: another takes the place of all
 * that was known of the last. It is kept in memory alone, so that nothing of a customer outlives the session or the page.
 */
export function recordInHand<Content extends object>(
  /** Tells the record's forms from others'. */
  kind: string,
  idOf: (content: Content) => Id | undefined,
  session: ModuleSession,
) {
  const record = signal<Content | undefined>(undefined);
  session.subscribe(() => {
    if (!session.get().token) record.set(undefined);
  });

  const idOfContent = (content?: Content) => {
    const id = content && idOf(content);
    return id === undefined ? undefined : String(id);
  };
  const idInHand = () => idOfContent(record.get());

  return {
    ...record,
    /** The record's id; none without a record. */
    id: idInHand,
    /** The name of a form about the record. */
    formOf: (form: string) => formOf(`${kind} ${idInHand()}`, form),
    idOf: idOfContent,
    /** Ends a record that is done with. Another one that is in hand by now stays. */
    end(content: Content) {
      if (idInHand() === idOfContent(content)) record.set(undefined);
    },
    /** Changes the record of this id. What comes after another one was opened changes nothing. */
    patch(id: Id | undefined, change: (known: Content) => Content) {
      const known = record.get();
      if (known && idInHand() === String(id)) record.set(change(known));
    },
  };
}

export type RecordInHand<Content extends object> = ReturnType<typeof recordInHand<Content>>;

/** The record in hand, for what is shown within `WithRecord`: there is one. */
export const useRecord = <Content extends object>(record: RecordInHand<Content>) => useSignal(record) as Content;

import { orNothing } from '../base/orNothing';
import { signal } from '../base/signal';

/** Goes up with each answer: who shows one is then drawn again. */
export const answered = signal(0);

/** An empty list for now: the next row that shows asks again. */
export const noneYet: readonly never[] = [];

const failed = Symbol('failed');

/** The answers, by question and by what it was about; a promise as long as one is awaited. */
let answers = new WeakMap<object, Map<string, unknown>>();

/** The next user may get other answers. */
export function forgetAnswers() {
  answers = new WeakMap();
}

/**
 * Asks once for all rows, rules and saves, and ends when the answer is here. A question that failed is asked again by the next
 * row that shows.
 */
export async function askOnce<Answer>(question: () => Promise<Answer | undefined>, about: string, owner: object) {
  const known = answers.get(owner) ?? new Map<string, unknown>();
  answers.set(owner, known);
  const last = known.get(about);
  if (last instanceof Promise) return last as Promise<void>;
  if (known.has(about) && last !== failed && last !== noneYet) return;
  const asking = orNothing(question()).then(answer => {
    known.set(about, answer === undefined ? failed : answer);
    answered.set(answered.get() + 1);
  });
  known.set(about, asking);
  // Nobody is told of the last failure any more.
  if (last === failed) answered.set(answered.get() + 1);
  return asking;
}

function find(owner: object, about: string) {
  const answer = answers.get(owner)?.get(about);
  return answer instanceof Promise ? undefined : answer;
}

export function answerOf<Answer>(owner: object, about: string) {
  const answer = find(owner, about);
  return answer === failed ? undefined : (answer as Answer | undefined);
}

export const hasFailed = (owner: object, about: string) => find(owner, about) === failed;

/** What a server has refused may be right when it is typed once more: it is asked again. */
export function forgetRefusal(owner: object, about: string) {
  if (find(owner, about)) answers.get(owner)?.delete(about);
}

import { orNothing } from '../base/orNothing';
import { signal } from '../base/signal';

/** Raised with each answer. */
export const answered = signal(0);

/** An empty list for now: the next row that shows asks again. */
export const noneYet: readonly never[] = [];

const failed = Symbol('failed');

/** By the question and what it was about. Without a value the answer is still awaited. */
let answers = new WeakMap<object, Map<string, unknown>>();

/** The next user may get others. */
export function forgetAnswers() {
  answers = new WeakMap();
}

/** Asks once for all rows, rules and saves. A question that failed is asked again by the next row that shows. */
export async function askOnce<Answer>(question: () => Promise<Answer | undefined>, about: string, owner: object) {
  const known = answers.get(owner) ?? new Map<string, unknown>();
  answers.set(owner, known);
  const last = known.get(about);
  if (known.has(about) && last !== failed && last !== noneYet) return;
  known.set(about, undefined);
  // Nobody is told of the last failure any more.
  if (last === failed) answered.set(answered.get() + 1);
  const answer = await orNothing(question());
  known.set(about, answer === undefined ? failed : answer);
  answered.set(answered.get() + 1);
}

const find = (owner: object, about: string) => answers.get(owner)?.get(about);

export function answerOf<Answer>(owner: object, about: string) {
  const answer = find(owner, about);
  return answer === failed ? undefined : (answer as Answer | undefined);
}

export const hasFailed = (owner: object, about: string) => find(owner, about) === failed;

/** What a server has refused may be right when it is typed once more: it is asked again. */
export function forgetRefusal(owner: object, about: string) {
  if (find(owner, about)) answers.get(owner)?.delete(about);
}

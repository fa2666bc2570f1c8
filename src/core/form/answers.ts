import { signal } from '../base/signal';

/** Raised with each answer. */
export const answered = signal(0);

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
  if (known.has(about)) return;
  known.set(about, undefined);
  const answer = await question();
  if (answer === undefined) known.delete(about);
  else known.set(about, answer);
  answered.set(answered.get() + 1);
}

export const answerOf = <Answer>(owner: object, about: string) => answers.get(owner)?.get(about) as Answer | undefined;

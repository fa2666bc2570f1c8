import { roomForMobile } from '../text/mobile';
import { applyHabits, type Habit } from './habits';

export interface Typing {
  habits?: readonly Habit[];
  maxLength?: number;
}

/**
 * What a field keeps when the text that it showed has become `typed`. There is never more than fits: a key in a full field
 * goes, not the last digit, which would make somebody else's number. A whole number pasted beside another takes its place.
 */
export function takeTyped({ habits = [], maxLength }: Typing, shown: string, typed: string, caret = typed.length) {
  const isMobile = habits.includes('mobile');
  const most = isMobile ? 10 : (maxLength ?? Number.POSITIVE_INFINITY);
  const clean = (text: string) => applyHabits(habits, text);
  const excess = (text: string) => clean(text).length - (isMobile ? roomForMobile(clean(text)) : most);
  if (excess(typed) <= 0) {
    // A point typed into the middle of an amount is a slip, not the end of its rupees.
    const isPoint = typed[caret - 1] === '.' && typed.slice(0, caret - 1) + typed.slice(caret) === shown;
    return isPoint && clean(typed).length < clean(shown).length ? clean(shown) : clean(typed);
  }

  const rest = typed.slice(caret);
  const after = shown.endsWith(rest) ? rest : '';
  const old = shown.slice(0, shown.length - after.length);
  let from = 0;
  while (from < old.length && old[from] === typed[from]) from++;
  const before = typed.slice(0, from);
  let added = typed.slice(from, typed.length - after.length);
  if (clean(added).length === most) return clean(added);
  while (added && excess(before + added + after) > 0) added = added.slice(0, -excess(before + added + after));
  return clean(before + added + after);
}

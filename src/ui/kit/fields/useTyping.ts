import { type SyntheticEvent, useState } from 'react';
import { applyHabits, type Habit } from '../../../core/form/habits';
import { type Typing, takeTyped } from '../../../core/form/typing';
import { useHeld } from './useHeld';

interface TypingProps extends Typing {
  value: string;
  onText?: (text: string) => void;
}

interface Draft {
  text: string;
  /** The text before a keyboard began to compose a word. */
  before?: string;
}

type InputEvent = SyntheticEvent<HTMLInputElement>;

/** A point and its paise stay in sight while they are typed: without them the next digit would make ten times the sum. */
const endsInPaise = (shown: string, typed: string) => typed.length === shown.length + 1 && /\d\.\d*$/.test(typed);

const capitals = (habits: readonly Habit[]) => {
  if (habits.includes('capitals')) return { autoCapitalize: 'characters' };
  return habits.some(habit => habit.startsWith('capitalize')) ? { autoCapitalize: 'words' } : {};
};

/**
 * Cleans what is typed into an input. Keyboards that suggest words send a text again and again as it grows, and double it
 * when it is changed meanwhile: it stands there as typed until they are done, and only the caller hears it clean.
 */
export function useTyping({ value, habits = [], maxLength, onText }: TypingProps) {
  const [draft, setDraft] = useState<Draft>();
  const composed = draft?.before !== undefined;
  // Whatever else changes the value meanwhile has the word.
  const holds = draft && (composed || applyHabits(habits, draft.text) === applyHabits(habits, value));
  const shown = holds ? draft.text : value;

  const take = useHeld(({ currentTarget: input }: InputEvent) => {
    const { value: typed, selectionStart } = input;
    if (composed) setDraft({ ...draft, text: typed });
    else setDraft(habits.includes('whole') && endsInPaise(shown, typed) ? { text: typed } : undefined);
    onText?.(takeTyped({ habits, maxLength }, draft?.before ?? shown, typed, selectionStart ?? undefined));
  });

  /** Ends the draft: the word is done, or the field left. */
  const settle = ({ currentTarget: input }: InputEvent) => {
    if (!draft) return;
    setDraft(undefined);
    keepCaret(input);
  };

  return {
    settle,
    input: {
      value: shown,
      ...capitals(habits),
      // Names and numbers are no words of a dictionary.
      autoCorrect: habits.length ? 'off' : undefined,
      onChange: (event: InputEvent) => {
        take(event);
        // The caret is set behind all that draws the field anew.
        keepCaret(event.currentTarget);
      },
      onCompositionStart: () => setDraft({ text: shown, before: shown }),
      onCompositionEnd: settle,
    },
  };
}

/** Cleaning a text (digits only, grouping) would throw the caret to its end. */
function keepCaret(input: HTMLInputElement) {
  const { value: typed, selectionStart: caret } = input;
  if (caret === null) return;
  queueMicrotask(() => {
    const { value } = input;
    if (value === typed || document.activeElement !== input) return;
    const stays = value.startsWith(typed.slice(0, caret));
    const place = stays ? caret : Math.max(0, value.length - (typed.length - caret));
    input.setSelectionRange(place, place);
  });
}

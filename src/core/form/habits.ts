import { digitsOfMobile } from '../text/mobile';

/** What an input does to typed and pasted text: the stored value is what the last habit gives. */
const habits = {
  digits: (text: string) => text.replace(/\D/g, ''),
  mobile: digitsOfMobile,
  decimal: (text: string) => text.replace(/[^\d.]/g, '').replace(/(\..*)\./g, '$1'),
  capitals: (text: string) => text.toUpperCase(),
  noBlanks: (text: string) => text.replace(/\s/g, ''),
};

export type Habit = keyof typeof habits;

export const applyHabits = (names: readonly Habit[] = [], text: string) =>
  names.reduce((cleaned, name) => habits[name](cleaned), text);

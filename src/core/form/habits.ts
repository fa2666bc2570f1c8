/** What an input does to typed and pasted text: the stored value is what the last habit gives. */
const habits = {
  digits: (text: string) => text.replace(/\D/g, ''),
  /** Ten digits; of a pasted "+91 98765 43210" the country code goes first. */
  mobile(text: string) {
    const digits = text.replace(/\D/g, '');
    return (digits.length > 10 ? digits.replace(/^(91|0)/, '') : digits).slice(0, 10);
  },
  decimal: (text: string) => text.replace(/[^\d.]/g, '').replace(/(\..*)\./g, '$1'),
  capitals: (text: string) => text.toUpperCase(),
  noBlanks: (text: string) => text.replace(/\s/g, ''),
};

export type Habit = keyof typeof habits;

export const applyHabits = (names: readonly Habit[] = [], text: string) =>
  names.reduce((cleaned, name) => habits[name](cleaned), text);

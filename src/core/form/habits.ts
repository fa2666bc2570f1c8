import { digitsOfMobile } from '../text/mobile';
import { latinDigits } from '../text/numbers';
import { capitalizeFirst, capitalizeWord } from '../text/words';

/** What an input does to typed and pasted text: the stored value is what the last habit gives. */
const habits = {
  digits: (text: string) => latinDigits(text).replace(/\D/g, ''),
  /** Digits behind the point go: "45,000.00" is not 45 lakh. */
  whole: (text: string) =>
    latinDigits(text)
      .replace(/(\d)\.\d*\D*$/, '$1')
      .replace(/\D/g, ''),
  mobile: (text: string) => digitsOfMobile(latinDigits(text)),
  decimal: (text: string) =>
    latinDigits(text)
      .replace(/[^\d.]/g, '')
      .replace(/(\..*)\./g, '$1'),
  capitals: (text: string) => text.toUpperCase(),
  smallLetters: (text: string) => text.toLowerCase(),
  emailSigns: (text: string) => text.replace(/[^\w@.-]/g, ''),
  noBlanks: (text: string) => text.replace(/\s/g, ''),
  letters: (text: string) => text.replace(/[^a-z]/gi, ''),
  lettersAndDigits: (text: string) => latinDigits(text).replace(/[^a-z\d]/gi, ''),
  /** Letters, and single blanks between them. */
  fullName: (text: string) => text.replace(/[^a-z\s]/gi, '').replace(/(\s)\s+/g, '$1'),
  capitalizeWord,
  capitalizeFirst: (text: string) => capitalizeFirst(text),
};

export type Habit = keyof typeof habits;

export const applyHabits = (names: readonly Habit[] = [], text: string) =>
  names.reduce((cleaned, name) => habits[name](cleaned), text);

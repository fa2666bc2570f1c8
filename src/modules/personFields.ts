import { type More, textField } from '../core/form/blocks/text';
import { matches, maxLength } from '../core/form/rules';
import { Regex } from '../core/tables/patterns';

/** One of a person's names; `called` is what its errors call it. */
export const nameField = (name: string, label: string, called: string, more?: More) =>
  textField(name, label, {
    missing: `${called} is Required.`,
    formats: [
      maxLength(100, `${called} should not be more than 100`),
      matches(Regex.ALLOWONLYCHAR, more?.wrong ?? 'Please Enter Valid Input.'),
    ],
    ...more,
  });

export const mobileField = (name: string, label: string, wrong: string, more?: More) =>
  textField(name, label, {
    kind: 'number',
    optional: true,
    formats: [matches(Regex.INDIAN_MOBILE_NUMBERS, wrong)],
    habits: ['mobile'],
    ...more,
  });

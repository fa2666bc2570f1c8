/*
 * Makes the personal fields that several common forms share: choices from server lists, the
 * family's names and the office email. Two answers steer other fields: the marital status decides
 * whether the spouse's names are shown, and the office email question decides whether the address
 * is asked for. The forms pass in what differs between them, such as messages and typing habits.
 */
import { isEmpty, type Values } from '../../core/base/values';
import { choiceField, optionsOf, shownWhen, texts } from '../../core/form/blocks/choice';
import { emailField } from '../../core/form/blocks/person';
import { type More, textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import type { Habit } from '../../core/form/habits';
import { matches, maxLength } from '../../core/form/rules';
import type { RequestRow } from '../../core/http/createApiThunk';
import { getMaritalStatuses, type MasterOption } from '../../core/requests/masters';
import { Regex } from '../../core/tables/patterns';
import { toUpper } from '../../core/text/words';

/** A choice from a list of the servers, which keep the chosen text. */
export const listedField = (name: string, label: string, row: RequestRow<{ data: MasterOption[] }>, missing: string) =>
  choiceField(name, label, optionsOf(row, {}, 'value'), { keepsText: true, missing });

/**
 * `label` stands at the field and `known` in its messages. `more` is spread last, so a caller can
 * replace each of the settings above it.
 */
const relative = (name: string, label: string, known: string, more?: More) =>
  textField(name, `${label} *`, {
    missing: `${known} is Required`,
    formats: [
      maxLength(100, `${known} should not be more than 100`),
      matches(Regex.ALLOWONLYCHAR, 'Please Enter Valid Input'),
    ],
    emptied: 'wrong',
    habits: ['capitalizeFirst'],
    ...more,
  });

/**
 * Works on the text of the choice, which `listedField` keeps in place of an id. Upper-casing makes
 * "Married" and "married" alike; an empty status counts as not married.
 */
const isMarried = ({ marital_status }: Values) => toUpper(marital_status) === 'MARRIED';

/**
 * `missing` is the message for the marital status alone; the names make their own from `known`.
 */
export const familyFields = (missing: string): Field[] => [
  {
    ...listedField('marital_status', 'Marital Status *', getMaritalStatuses, missing),
    // Any status but married empties both spouse names, so that names typed earlier don't stay
    // behind in the hidden fields. For married the empty object leaves them as they are.
    brings: (_, values) => (isMarried(values) ? {} : { spouse_first_name: undefined, spouse_last_name: undefined }),
  },
  relative('father_first_name', 'Father First Name', "Father's First Name"),
  relative('father_last_name', 'Father Last Name', "Father's Last Name"),
  relative('mother_first_name', 'Mother First Name', "Mother's Name"),
  relative('mother_last_name', 'Mother Last Name', "Mother's Last Name"),
  ...shownWhen(
    isMarried,
    relative('spouse_first_name', 'Spouse First Name', "Spouse's First Name", { sentHidden: true }),
    relative('spouse_last_name', 'Spouse Last Name', "Spouse's Last Name", { sentHidden: true }),
  ),
];

/** The office email is asked for anew each time, whatever was answered before. */
export const officeEmailFields = (habits: readonly Habit[]): Field[] => [
  choiceField('is_office_email', 'Do you have an office email?', texts('Yes.', 'No.'), {
    kind: 'radio',
    missing: 'Office email is Required',
    // Ignores the stored record, so the question opens unanswered.
    start: () => undefined,
    // "Yes." is sent as true and "No." as false, while no answer stays undefined and so does not
    // pass for a no. The full stop is part of the compared text: changing the choices means
    // changing it here and in `when` below.
    send: answer => (isEmpty(answer) ? undefined : answer === 'Yes.'),
  }),
  emailField('office_email', 'Office Email Address *', {
    missing: 'Office email is required.',
    wrong: 'Please Enter Valid Office Email',
    emptied: 'wrong',
    habits,
    // Looks at the answer as the form holds it, the text, and not at the boolean that `send` makes
    // of it.
    when: ({ is_office_email }) => is_office_email === 'Yes.',
    sentHidden: true,
  }),
];

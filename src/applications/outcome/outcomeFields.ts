/*
 * Decides which fields the form for a login, a sanction or a payment shows, how they are judged
 * and in what shape they are sent. outcomeOf turns a stage into an outcome; outcomeFields puts the
 * shared fields first, adds the outcome's own and locks what the record knows already. The lists
 * are built once and shared, so a locked field is a copy and the original keeps its rules.
 */
import { isEmpty, type Values } from '../../core/base/values';
import { asNumber, type Field } from '../../core/form/field';
import { atLeast, check, matches, maxLength, required } from '../../core/form/rules';
import { LeadStage } from '../../core/tables/leadStages';
import { Regex } from '../../core/tables/patterns';
import { DisbursalType } from '../../core/tables/products';
import { toUpper } from '../../core/text/words';

/** What is recorded of an application that is with its lender. */
export type Outcome = 'login' | 'sanction' | 'disbursal';

const outcomes: Record<string, Outcome | undefined> = {
  [LeadStage.SANCTIONED]: 'sanction',
  [LeadStage.DISBURSED]: 'disbursal',
  [LeadStage.PARTIALDISBURSED]: 'disbursal',
};

/**
 * A stage that isn't listed, or none at all, counts as a login: '50' gives login, '51' sanction,
 * '52' and '54' disbursal.
 */
export const outcomeOf = (stage = ''): Outcome => outcomes[stage] ?? 'login';

/**
 * Emptiness is tested first, because Number('') is 0 and would pass as a number.
 */
const isNumber = (value: unknown) => !isEmpty(value) && Number.isFinite(Number(value));

/** `called` is what the amount's errors call it. */
const amountField = (name: string, label: string, called: string, { missing = '', wrong = '' } = {}): Field => ({
  name,
  label,
  kind: 'amount',
  maxLength: 15,
  send: asNumber,
  rules: [
    check(isNumber, wrong || `${called} should be number`),
    atLeast(1, `${called} must be greater than or equal to 1!`),
    required(missing || `${called} is Required`),
  ],
});

/**
 * Without `missing` the default in amountField applies, and the message is built from the name:
 * 'Sanction Amount is Required'.
 */
const sanctionAmount = (missing?: string) =>
  amountField('sanction_amount', 'Sanctioned Amount', 'Sanction Amount', { missing });

/** A number of the lender's: letters and digits, in capitals. */
const numberField = (name: string, label: string, rules: Field['rules']): Field => ({
  name,
  label,
  kind: 'text',
  look: 'uppercase',
  trim: true,
  send: toUpper,
  rules,
});

const lettersAndDigits = matches(Regex.ACCOUNTNO, 'Please Enter Valid Input.');

const isFinal = ({ disbursalType }: Values) => disbursalType === DisbursalType.FULL;

/**
 * The first rule that fails gives the message: an empty LAN is 'LAN No is Required.' for a partial
 * payment, 'Please Enter Valid Input.' for a final one.
 */
const lanRules = (values: Values) => {
  // The array must be new on each call, since reverse() turns it round in place; a shared one
  // would change its order from one check to the next.
  const order = [required('LAN No is Required.'), lettersAndDigits];
  return [
    ...(isFinal(values) ? order.reverse() : order),
    maxLength(30, 'Invalid LAN no, enter the value less than 30 characters.'),
  ];
};

/**
 * The pattern holds the year to four digits, and the Date then refuses parts out of range, such as
 * month 13.
 */
const isDate = (value: unknown) =>
  /^\d{4}-\d\d-\d\d$/.test(String(value)) && !Number.isNaN(new Date(String(value)).getTime());

const disbursal: Field[] = [
  numberField('lan', 'LAN', lanRules),
  {
    name: 'disbursalType',
    kind: 'radio',
    label: 'Is this your final or partial disbursement?',
    options: [
      { id: DisbursalType.PARTIAL, value: 'Partial' },
      { id: DisbursalType.FULL, value: 'Final' },
    ],
    start: () => DisbursalType.PARTIAL,
    brings: () => ({ disbursement_amount: undefined, disbursement_date: undefined }),
  },
  amountField('disbursement_amount', 'Disbursement Amount', 'Disbursement Amount'),
  {
    name: 'disbursement_date',
    kind: 'date',
    label: 'Disbursement Date',
    // A function, because the message depends on whether the payment is partial or final at that
    // moment.
    rules: values => [
      check(isDate, 'Please enter a valid date'),
      required(isFinal(values) ? 'Disbursement Date is Required ' : 'Disbursement Date required '),
    ],
  },
];

/**
 * A payment asks for the sanctioned amount too. That field isn't in `known`, so it stays open and
 * judged even when the record has a value.
 */
const more: Record<Outcome, Field[]> = {
  login: [],
  sanction: [sanctionAmount()],
  disbursal: [sanctionAmount('Sanction Amount is required'), ...disbursal],
};

const first: Field[] = [
  {
    name: 'lender_name',
    kind: 'text',
    label: 'Lender',
    look: 'uppercase',
    rules: [required('Lender Name is Required.')],
  },
  amountField('loan_amount', 'Loan Amount', 'Loan Amount', {
    missing: 'Loan amount is Required',
    wrong: 'Loan should be number',
  }),
  numberField('bank_app_no', 'Bank App. No.', [
    required('Bank App. No. is Required.'),
    lettersAndDigits,
    maxLength(30, 'Invalid Bank Application Number, enter the value less than 30 characters.'),
  ]),
];

/**
 * A field in this list is locked if the record's value is truthy: with a bank_app_no of '' it
 * stays open and keeps its rules. Adding a name here takes away that field's rules as well as its
 * editing.
 */
const known = ['lender_name', 'loan_amount', 'bank_app_no', 'lan'];

/** What the server knows already is not typed again, nor judged: nobody could mend it here. */
export const outcomeFields = (outcome: Outcome, record: Values): Field[] =>
  [...first, ...more[outcome]].map(field =>
    known.includes(field.name) && record[field.name] ? { ...field, readOnly: true, rules: [] } : field,
  );

import { copy, type Field } from '../../core/form/field';
import { mobileRules } from '../../core/form/mobileRules';
import { birthDate, emailField } from '../../core/form/personFields';
import { atLeast, check, exactLength, ifFilled, matches, maxLength, required } from '../../core/form/rules';
import type { Option } from '../../core/records/common';
import { Regex } from '../../core/tables/patterns';

const choices = (...values: string[]): Option[] => values.map(value => ({ id: value, value }));

const needed = (label: string) => required(`${label} is Required`);

const text = (name: string, label: string, more: Partial<Field> = {}): Field => ({
  name,
  kind: 'text',
  label: `${label} *`,
  trim: true,
  rules: [maxLength(100, `${label} should not be more than 100`), needed(label)],
  ...more,
});

const optional = (name: string, label: string): Field => text(name, label, { label, rules: [] });

const amount = (name: string, label: string, least = 1): Field => ({
  name,
  kind: 'amount',
  label: `${label} *`,
  rules: [needed(label), atLeast(least, `${label} should be at least ${least}`)],
});

const choice = (name: string, label: string, options: Field['options'], more: Partial<Field> = {}): Field => ({
  name,
  kind: 'select',
  label: `${label} *`,
  options,
  rules: [needed(label)],
  ...more,
});

const mobile = (name: string, label: string): Field => ({
  name,
  kind: 'number',
  label: `${label} *`,
  habits: ['mobile'],
  rules: mobileRules,
});

const pincode = (name: string, label: string): Field => ({
  name,
  kind: 'pincode',
  label: `${label} *`,
  cityName: `${name}_city`,
  stateName: `${name}_state`,
  rules: [needed(label), exactLength(6, 'Pin Code Should Be 6 Digits')],
});

const address = (key: string, label: string): Field[] => [
  text(`${key}_line1`, `${label} Address 1`),
  text(`${key}_line2`, `${label} Address 2`),
  optional(`${key}_landmark`, `${label} Landmark`),
  pincode(`${key}_pincode`, `${label} Pincode`),
  choice(`${key}_owned`, `${label} Ownership`, choices('Owned', 'Rented', 'Family')),
];

const addressKeys = (of: string) =>
  ['line1', 'line2', 'landmark', 'pincode', 'pincode_city', 'pincode_state', 'owned'].map(part => `${of}_${part}`);

const panPattern = "PAN no. should be in alphanumeric format 'ABCDE1234A' only";

const person = (key: string, who: string, when?: Field['when']): Field[] =>
  [
    text(`${key}.first_name`, `${who} First Name`),
    optional(`${key}.middle_name`, `${who} Middle Name`),
    text(`${key}.last_name`, `${who} Last Name`),
    text(`${key}.pan`, `${who} PAN`, {
      habits: ['capitals', 'noBlanks'],
      maxLength: 10,
      rules: [needed('PAN No.'), matches(Regex.PAN, panPattern)],
    }),
    { ...birthDate(`${who} Date of Birth *`, 'DOB is Required.'), name: `${key}.dob`, start: undefined },
    mobile(`${key}.mobile`, `${who} Mobile`),
    emailField(`${key}.email`, `${who} Email *`, 'Email is Required', 'Please Enter Valid Email'),
    choice(`${key}.gender`, `${who} Gender`, choices('Female', 'Male', 'Other'), { kind: 'chips' }),
    choice(`${key}.marital`, `${who} Marital Status`, choices('Single', 'Married')),
    optional(`${key}.father`, `${who} Father's Name`),
  ].map(field => ({ ...field, when }));

const isSame: Field['when'] = values => values.same === true;
const salaried: Field['when'] = values => values.occupation === 'Salaried';
const selfEmployed: Field['when'] = values => values.occupation === 'Self-employed';
const shownWhen = (when: Field['when'], ...fields: Field[]) => fields.map(field => ({ ...field, when }));

/** A made-up loan of two steps: what a whole lender looks like when it is written as data. */
export const sampleLoan: { title: string; fields: Field[] }[] = [
  {
    title: 'Documents',
    fields: [
      { name: 'salary_slip', kind: 'document', label: 'Latest Salary Slip *', rules: [needed('Salary Slip')] },
      { name: 'statements', kind: 'document', label: 'Bank Statement', many: true },
      pincode('office_pincode', 'Office Pincode'),
      { name: 'consent', kind: 'consent', label: 'Consent' },
      { name: 'code', kind: 'otp', label: 'OTP', maxLength: 4, rules: [exactLength(4, 'Please Enter Valid OTP')] },
    ],
  },
  {
    title: 'Applicant',
    fields: [
      ...person('applicant', 'Applicant'),
      ...address('current', 'Current'),
      {
        name: 'same',
        kind: 'checkbox',
        label: 'Permanent address is the same',
        brings: copy(addressKeys('current'), addressKeys('permanent')),
      },
      ...address('permanent', 'Permanent').map(field => ({ ...field, readOnly: isSame })),
      choice('occupation', 'Occupation', choices('Salaried', 'Self-employed'), { kind: 'radio' }),
      ...shownWhen(
        salaried,
        text('employer', 'Employer'),
        amount('salary', 'Net Monthly Salary', 15000),
        {
          ...amount('emi', 'Monthly EMI'),
          rules: [check((emi, { salary }) => Number(emi) < Number(salary), 'EMI should be less than the salary')],
        },
        choice('paid_by', 'Salary Mode', choices('Bank', 'Cheque', 'Cash')),
      ),
      ...shownWhen(selfEmployed, text('business', 'Business'), amount('turnover', 'Annual Turnover', 100000), {
        ...optional('gst', 'GST No.'),
        rules: [ifFilled(matches(Regex.GST, 'Please Enter Valid GST No.'))],
      }),
      optional('office_line1', 'Office Address 1'),
      optional('office_line2', 'Office Address 2'),
      amount('loan', 'Loan Amount', 50000),
      choice('tenure', 'Tenure', choices('12 months', '24 months', '36 months', '60 months')),
      choice('purpose', 'Purpose', choices('Wedding', 'Travel', 'Medical', 'Education', 'Home'), { kind: 'picker' }),
      choice('uses', 'Insurance Wanted', choices('Life', 'Health', 'Vehicle'), { kind: 'chips', many: true }),
      { name: 'co', kind: 'checkbox', label: 'Do you want to add co-applicant?' },
      ...person('second', 'Co-applicant', values => values.co === true),
      text('bank', 'Bank'),
      text('account', 'Account No.', { habits: ['digits'] }),
      text('ifsc', 'IFSC', { habits: ['capitals'], maxLength: 11 }),
      ...['first', 'second'].flatMap(at => [
        text(`reference.${at}`, `${at} Reference`),
        mobile(`ref_${at}`, `${at} Mobile`),
      ]),
      ...['other_loans', 'cards', 'rent', 'school_fees', 'other_income'].map(name =>
        amount(name, name.replace('_', ' '), 0),
      ),
    ],
  },
];

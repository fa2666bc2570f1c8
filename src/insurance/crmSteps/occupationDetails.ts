/*
 * Describes the questions on work, health and existing policies, and maps the answers to the names
 * that the servers use. The proposer gives one sum assured, while the life assured fills in a card
 * for each policy. A card is checked as a whole while typing, and when the body is built the cards
 * without a full set of values drop out.
 */
import { isEmpty, type Values } from '../../core/base/values';
import { choiceField, yesOrNo } from '../../core/form/blocks/choice';
import { amountField, companyField } from '../../core/form/blocks/income';
import { type More, textField } from '../../core/form/blocks/text';
import { asNumber, type Field } from '../../core/form/field';
import { matches, maxLength, type Rule, required } from '../../core/form/rules';
import { getOccupations, getPolicyStatuses } from '../../core/requests/masters';
import { Regex } from '../../core/tables/patterns';
import type { Section } from '../../ui/form/FieldSections';
import { letters, listed } from './aboutPerson';

/**
 * `send` turns the typed text into a number, and the policy filter relies on that: the text "0"
 * would count as a value there, the number 0 does not. `more` comes last, so a caller can replace
 * either setting.
 */
const sumField = (name: string, label: string, more?: More) =>
  amountField(name, label, {
    formats: [matches(Regex.ALLOWNUMBERS, 'Amount should be number')],
    send: asNumber,
    ...more,
  });

const optional = { optional: true };
const optionalName = { optional: true, formats: [letters] };

const occupation = choiceField('profession_type', 'Occupation Type', listed(getOccupations), {
  missing: 'Profession is Required',
});

/**
 * `formats` applies to the job description alone: the proposer's has no rule on its characters,
 * the life assured's must pass `letters`.
 */
const work = (formats: readonly Rule[]): Section => ({
  fields: [
    occupation,
    companyField('company_name', 'Company Name', { missing: 'Company Name is Required' }),
    textField('job_description', 'Job Description', { missing: 'Job Description is Required', formats }),
    sumField('income', 'Annual Income(in rupees)', { missing: 'Annual Income is Required.' }),
    textField('Total_experience', 'Total Work Experience(in years)', {
      kind: 'number',
      missing: 'Total Work Experience is Required',
      formats: [maxLength(2, 'Total Work Experience Should Be 2 Digits')],
    }),
  ],
});

const health: Section = {
  title: 'Health Details',
  fields: [
    { name: 'health', kind: 'radio', label: 'Are you of Good Health?', options: yesOrNo },
    textField('health_condition', 'Explain your health condition', {
      optional: true,
      // Must compare with the same `no` that `yesOrNo` offers; before an answer is given the
      // explanation stays hidden.
      when: answers => answers.health === 'no',
    }),
  ],
};

/**
 * Each field is optional by itself, so that an untouched card passes. The names also serve
 * `isBegun` and are sent as they stand inside each policy.
 */
const policy = [
  textField('existing_policy_number', 'Exsiting Policy Number', optional),
  textField('insurer_name', 'Insurer Name', optionalName),
  textField('plan_name', 'Plan Name', optionalName),
  sumField('sum_assured', 'Sum Assured', optional),
  choiceField('policy_state', 'Policy Status', listed(getPolicyStatuses), { optional: true, clearable: true }),
  textField('issued_date', 'Issued Date', { optional: true, kind: 'date' }),
];

const isBegun = (values: Values) => policy.some(({ name }) => !isEmpty(values[name]));

/** A policy is told whole or not at all. */
const wholeOrNone = ({ rules = [], ...field }: Field): Field => ({
  ...field,
  // The rules become a function of the card's values, so they follow what is typed. With a policy
  // number and no plan name the plan name is required; once the number is emptied too, it no
  // longer is. The cast expects the field to come with a list of rules, not with a function.
  rules: values => [...(isBegun(values) ? [required('Field is Required')] : []), ...(rules as readonly Rule[])],
});

export const proposerWork: Section[] = [
  work([]),
  { title: 'Existing Policy Details', fields: [sumField('sum_assured', 'Sum Assured', optional)] },
  health,
];

/**
 * Cards keep their numbers in the body. If the first has a sum of 0 and the second is full, just
 * `policy_2` is sent, and an emptied card is left out in the same way.
 */
export const assuredWork: Section[] = [
  work([letters]),
  {
    title: 'Proposer/ Owner Existing Policy Details',
    fields: [
      {
        name: 'policies',
        kind: 'rows',
        label: 'Policy',
        addTitle: 'Add more policy',
        row: policy.map(wholeOrNone),
        most: 5,
      },
    ],
  },
  health,
];

/**
 * Good health is sent as `yes`; otherwise the explanation itself is sent in its place. A `no` with
 * "asthma" gives "asthma", and no explanation gives an empty text.
 */
const workBody = (values: Values) => ({
  occupation_type: values.profession_type,
  company_name: values.company_name,
  job_description: values.job_description,
  annual_income: values.income,
  total_work_exp: values.Total_experience,
  health_details: values.health === 'yes' ? 'yes' : (values.health_condition ?? ''),
});

/**
 * The one sum is sent twice, by itself and as the only content of `policy_1`.
 */
export const proposerBody = ({ sum_assured, ...values }: Values) => ({
  ...workBody(values),
  sum_assured,
  existing_policy_data: { policy_1: { sum_assured } },
});

/** Each policy by the place of its card. A policy over nothing is none. */
export const assuredBody = (values: Values) => ({
  ...workBody(values),
  existing_policy_data: Object.fromEntries(
    (values.policies as Values[]).flatMap((one, at) =>
      Object.values(one).every(Boolean) ? [[`policy_${at + 1}`, one]] : [],
    ),
  ),
});

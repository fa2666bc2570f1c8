/*
 * Checks how described questions become form fields, and how filled fields become the body that is
 * saved. Most tests go the whole way through the app's own form functions, from professionalFields
 * to findError, checkFields or sentValues, so they also hold the rules that live in those modules.
 * Single questions are written out here, while tests of how questions act on each other take the
 * full demo set. One test replaces fetch, and the stub is removed after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { questionsFor } from '../../../sandbox/demo/professional';
import type { Values } from '../../core/base/values';
import { answered } from '../../core/form/answers';
import { checkFields, findError } from '../../core/form/checkFields';
import { type Field, sentValues, shownFields, startValues } from '../../core/form/field';
import { askOptions, knownOptions, optionsKey } from '../../core/form/options';
import type { ProfessionalField } from '../../core/records/lead';
import { professionalBody, professionalFields } from './professionalFields';

/**
 * The star belongs to the label alone: the messages below say It and not It*.
 */
const must = { is_required: true, placeholder: 'It*' };

/**
 * Gives the message for one answer, or undefined where it is accepted. The value is spread last,
 * so it wins over one of the same name in others. With one question, no others_key and no place
 * needed exactly one field comes back, which is what the cast relies on.
 */
const says = (question: ProfessionalField, value: unknown, others: Values = {}) => {
  const [field] = professionalFields([question], false) as [Field];
  return findError(field, { ...others, [question.name]: value })?.message;
};

// Each case is an answer, the expected message and, where the rule compares, the other answers. A
// net profit of 500 beside a turnover of 500 passes and 501 doesn't, but without a turnover there
// is nothing to compare and 501 passes. An untouched answer and an emptied one may get different
// messages, so both are tried.
test.each<[question: ProfessionalField, cases: [value: unknown, says: string | undefined, others?: Values][]]>([
  [
    { name: 'net_monthly_income', type: 'text', ...must },
    [
      [undefined, 'It is a required field'],
      ['', 'This field required only numbers'],
      ['0', 'It should be greater than zero'],
      ['85000', undefined],
    ],
  ],
  [
    { name: 'net_profit', type: 'text', ...must },
    [
      ['', 'It is a required field'],
      ['500', undefined, { annual_turnover: '500' }],
      ['501', 'It should not be more than Annual Turnover', { annual_turnover: '500' }],
      ['501', undefined],
    ],
  ],
  [
    { name: 'total_work_experience', type: 'number', ...must },
    [
      ['1000', 'It max of 3 digits'],
      [
        '11',
        'It should not be less than Work experience in current company',
        { work_experience_in_current_company: 12 },
      ],
    ],
  ],
  [
    { name: 'work_experience_in_current_company', type: 'number', ...must },
    [['13', 'It should not be more than Total work experience', { total_work_experience: '12' }]],
  ],
  [
    { name: 'company_pincode', type: 'number', is_pincode: true, ...must },
    [
      [undefined, 'It is a required field'],
      ['4110', 'Pin Code should be exactly 6 digits'],
    ],
  ],
  [{ name: 'property_pincode', type: 'number', is_pincode: true, ...must }, [[undefined, undefined]]],
  [{ name: 'in_business_since', type: 'number', match_regex: '^\\d{1,3}$', ...must }, [['1234', 'It max of 3 digits']]],
  [{ name: 'udyam', type: 'text', match_regex: '^U\\d+$', ...must }, [['x', 'It should be a valid format']]],
  [
    { name: 'udyam', type: 'text', match_regex: '^U\\d+$', placeholder: 'It' },
    [
      ['x', 'It should be a valid format'],
      ['', undefined],
    ],
  ],
  // A pattern that can't be read holds nobody back.
  [{ name: 'udyam', type: 'text', match_regex: '(', ...must }, [['x', undefined]]],
])('$name', (question, cases) => {
  for (const [value, message, others] of cases) expect(says(question, value, others)).toBe(message);
});

/**
 * The names of the fields that are to be seen with these answers, in the order of the form.
 */
const shown = (fields: readonly Field[], values: Values) => shownFields(fields, values).map(({ name }) => name);

test('a choice hides questions, asks for its own words, and offers another list', () => {
  const fields = professionalFields(questionsFor(), false);
  const salaried = shown(fields, { employment_type: 'SALARIED', industry: 'Others' });
  expect(salaried).toContain('net_monthly_income');
  expect(salaried).toContain('other_industry');
  expect(salaried).not.toContain('annual_turnover');
  expect(shown(fields, { employment_type: 'Self Employed' })).not.toContain('net_monthly_income');

  // With no choice made the question offers its own list; Self Employed brings a rule that swaps
  // in another. The key shows which list would be requested, without requesting it.
  const type = fields.find(({ name }) => name === 'company_type') as Field;
  const lists = [{}, { employment_type: 'Self Employed' }].map(values => optionsKey(type, values));
  expect(lists).toEqual(['{"list":"EMPLOYER_TYPE"}', '{"list":"FIRM_TYPE"}']);

  const own = fields.find(({ name }) => name === 'other_industry') as Field;
  // findError looks at the one field alone, so the industry needn't be chosen first. R2D2 fails
  // for its digits.
  const words = [undefined, 'R2D2', 'Film'].map(text => findError(own, { other_industry: text })?.message);
  expect(words).toEqual(['Other industry is a required field', 'Please Enter Valid Format', undefined]);
});

// A replaced fetch would otherwise stay in place for the tests after it.
afterEach(() => vi.unstubAllGlobals());

test('a saved choice stands until its list says that there is no such option; then it is asked for again', async () => {
  const question = { name: 'salary_mode', type: 'dropdownSelect', api_param: 'MODES', ...must };
  const fields = professionalFields([question], false);
  const [field] = fields as [Field];
  const values = startValues(fields, { salary_mode: 'Cheque' });
  const body = () => professionalBody([question], sentValues(fields, values));
  // As long as the list has not come, the saved text serves as its own single option, and so the
  // form is valid.
  expect(knownOptions(field, values)).toEqual([{ id: 'Cheque', value: 'Cheque' }]);
  expect(checkFields(fields, values)).toEqual({});
  expect(body()).toEqual({ salary_mode: 'Cheque' });

  // The list that arrives has no Cheque in it, which turns the saved choice into an unanswered
  // question.
  vi.stubGlobal('fetch', async () => Response.json({ status: true, data: [{ id: 4, value: 'Bank Transfer' }] }));
  // The subscription is made before the options are asked for, so the answer can't arrive
  // unnoticed.
  const come = new Promise<void>(tell => answered.subscribe(tell));
  askOptions(field, optionsKey(field, values));
  await come;
  expect(findError(field, values)?.message).toBe('It is a required field');
  // Nobody has taken it back who saves for later, or isn't asked for it.
  expect(body()).toEqual({ salary_mode: 'Cheque' });
  // An option of the list is recognised by its text, not by its id 4.
  expect(findError(field, { salary_mode: 'Bank Transfer' })).toBeUndefined();
});

test('answers are saved by their names: amounts as numbers, and no place that only a pin code brought', () => {
  const fields = professionalFields(questionsFor(), true);
  const values = {
    employment_type: 'Self Employed',
    annual_turnover: '150000',
    gst_number: '27AAPFU0939F1ZV',
    company_pincode: '411001',
    company_city: 'Pune',
    company_state: 'Maharashtra',
    net_monthly_income: '1',
  };
  // The turnover arrives as a number and the pin code stays text. The income was filled in, but
  // its question is hidden for the self-employed, so it is left out. The net profit is shown and
  // unanswered, and is sent empty.
  const body = professionalBody(questionsFor(), sentValues(fields, values));
  expect(body).toMatchObject({ annual_turnover: 150000, company_pincode: '411001', net_profit: '' });
  for (const name of ['company_city', 'company_state', 'net_monthly_income']) expect(body).not.toHaveProperty(name);
});

test('where it is asked for, the employer’s pin code must have been found', () => {
  const pin = { name: 'company_pincode', type: 'number', is_pincode: true, state: 'company_state', ...must };
  // Choosing none here hides the pin code, and the place that hangs on it must stop being required
  // as well.
  const owner = { name: 'work', type: 'dropdownSelect', hidden: [{ value: 'none', field: 'company_pincode' }] };
  const wrong = (values: Values, needsPlace = true) =>
    Object.keys(checkFields(professionalFields([owner, pin], needsPlace), { company_pincode: '999999', ...values }));
  // The complaint stands under the state, not the pin code: 999999 is well formed, but no place
  // has come with it.
  expect(wrong({})).toEqual(['company_state']);
  expect(wrong({ company_state: 'Goa' })).toEqual([]);
  // The rule says none and the answer None: capitals make no difference.
  expect(wrong({ work: 'None' })).toEqual([]);
  expect(wrong({}, false)).toEqual([]);
  // Left empty, an optional pin code doesn't ask for its place even where places are needed.
  const optional = professionalFields([{ ...pin, is_required: false }], true);
  expect(checkFields(optional, { company_pincode: '' })).toEqual({});
});

/*
 * Asks what a person earns, with questions that depend on how they earn it. Ticking
 * `is_income_earner` opens the choice of a segment, whose name is copied into the hidden
 * `profile_segment_type_name`. Each group below tests that name through `earnsBy`, so a segment
 * shows the groups that list it. A change of the checkbox or the segment empties all groups at
 * once by way of `bySegment`.
 */
import type { Values } from '../../core/base/values';
import { checkboxField, choiceField, shownWhen } from '../../core/form/blocks/choice';
import { lenderDocument } from '../../core/form/blocks/document';
import { amountField, wholeRupees } from '../../core/form/blocks/income';
import { textField } from '../../core/form/blocks/text';
import { emptied, type Field } from '../../core/form/field';
import { check } from '../../core/form/rules';
import { isTicked, lenderList, spanField } from '../lenderLists';

const documents = (name: string, label: string) => lenderDocument('dmi_hl_lap', name, label, { many: true });
/**
 * The list of formats is empty, so these amounts are not given the `wholeRupees` rules that the
 * salary amounts have.
 */
const income = (name: string, label: string) => amountField(name, label, { formats: [] });

/** Whether somebody earns by one of these segments. Their names are spelt as the lender's list has them. */
const earnsBy =
  (...names: string[]) =>
  (values: Values) =>
    values.is_income_earner === true && names.includes(String(values.profile_segment_type_name));

/** From this salary on the lender wants the employer's certificate. */
const largeSalary = 25_000;
/**
 * The highest monthly salary for the segment "Cash Salary"; 20,000 itself still passes. The
 * message below spells the number out, so change both together.
 */
const mostCash = 20_000;

const DmiAssessedIncomeFields = shownWhen(
  earnsBy('Assessed Income'),
  income('monthly_assessed_income', 'Monthly Assessed Income *'),
);

const DmiItrIncomeFields = shownWhen(earnsBy('Regular ITR'), income('itr_last_year_income', 'ITR Last Year Income *'));

/**
 * Shown for either of the two segments, beneath the question that belongs to just one of them.
 * With "Regular ITR", last year's income comes first and this year's follows.
 */
const DmiBusinessIncomeFields = shownWhen(
  earnsBy('Assessed Income', 'Regular ITR'),
  income('itr_current_year_income', 'ITR Current Year Income *'),
  spanField('business_vintage', 'Business Vintage (In Years) *', 'Please enter a valid number'),
  choiceField(
    'business_vintage_proof_type_id',
    'Business Vintage Proof Type *',
    lenderList('DMIHLLAP_BUSINESS_VINTAGE_PROOF_TYPE'),
  ),
  documents('business_vintage_proof_doc', 'Business Vintage Proof *'),
  documents('bank_statement_12_months_doc', '12 Months Bank Statement *'),
  documents('last_2_years_itr_doc', 'Last 2 Years ITR *'),
);

/**
 * The cash limit is tested only for "Cash Salary"; a bank salary of 50,000 passes it. The
 * deduction has to stay strictly below the gross income: with 18,000 gross, 17,999 passes and
 * 18,000 doesn't. An empty gross income counts as 0, so even a deduction of 0 is refused until it
 * is filled in.
 */
const DmiSalaryIncomeFields = shownWhen(
  earnsBy('Cash Salary', 'Bank Salary'),
  amountField('monthly_gross_income', 'Monthly Gross Income *', {
    formats: [
      ...wholeRupees('Monthly Gross Income'),
      check(
        (gross, values) => !earnsBy('Cash Salary')(values) || Number(gross) <= mostCash,
        'Monthly Gross Income should be less than or equal to 20,000',
      ),
    ],
  }),
  amountField('monthly_deduction', 'Monthly Deduction Amount *', {
    formats: [
      ...wholeRupees('Monthly Deduction Amount'),
      check(
        (deduction, { monthly_gross_income }) => Number(deduction) < Number(monthly_gross_income || 0),
        'Monthly Deduction Amount should be less than Monthly Gross Income',
      ),
    ],
  }),
  textField('total_experience', 'Total Experience (In Year) *', { kind: 'decimal' }),
  textField('retirement_age', 'Retirement Age *', { kind: 'number' }),
  documents('latest_salary_slip_doc', 'Latest Salary Slip *'),
  documents('bank_statement_6_months_doc', '6 Months Bank Statement *'),
);

/**
 * A bank salary of 25,000 asks for the form, one of 24,999 doesn't. While the income is missing
 * the comparison is with NaN, which is false, and the field stays hidden.
 */
const DmiForm16Fields = shownWhen(
  values => earnsBy('Bank Salary')(values) && Number(values.monthly_gross_income) >= largeSalary,
  documents('form_16_doc', 'Form 16 *'),
);

/**
 * Serves both to lay out the page and to empty it. A new group for a segment has to be added here,
 * or its answers would neither be shown nor cleared.
 */
const bySegment = [
  ...DmiAssessedIncomeFields,
  ...DmiItrIncomeFields,
  ...DmiBusinessIncomeFields,
  ...DmiSalaryIncomeFields,
  ...DmiForm16Fields,
];

/** What the applicant earns, and each co-applicant. */
export const DmiIncomeFields: Field[] = [
  checkboxField('is_income_earner', 'Is Income Earner?', {
    // Runs for ticking and unticking alike. With the name empty, `earnsBy` fails for every
    // segment, and so all the groups are hidden until a segment is chosen anew.
    brings: () => ({ profile_segment_type_id: undefined, profile_segment_type_name: '', ...emptied(bySegment) }),
  }),
  ...shownWhen(
    isTicked('is_income_earner'),
    choiceField('profile_segment_type_id', 'Profile Segment Type *', lenderList('DMIHLLAP_SEGMENT_TYPE'), {
      // Another segment asks other questions, which begin anew.
      brings: (_, __, segment) => ({ profile_segment_type_name: segment?.value ?? '', ...emptied(bySegment) }),
      // The other fields go by the segment's name, and a page that was saved without it has none of them.
      start: ({ profile_segment_type_id: id, profile_segment_type_name: name }) => (name ? id : undefined),
    }),
  ),
  { name: 'profile_segment_type_name', kind: 'hidden', label: '' },
  ...bySegment,
];

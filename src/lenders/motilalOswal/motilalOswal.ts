/*
 * Sets up one step per product category for this lender, with the same fields apart from an
 * Aadhaar number for loans against property. Two chains of choices run through them: purpose
 * narrows type and both narrow scheme, while a branch narrows its managers and the chosen manager
 * fills two hidden fields. Fields about an existing loan show for a balance transfer, yet are sent
 * for other types, too.
 */
import type { Values } from '../../core/base/values';
import { choiceField, optionsOf } from '../../core/form/blocks/choice';
import { amountField, bankField } from '../../core/form/blocks/income';
import { aadhaarField } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { atLeast, atMost, ifAny, matches, maxLength, type Rule } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import {
  fetchMotilalBranchEmployees,
  fetchMotilalBranches,
  fetchMotilalLoanOptions,
  type MotilalRow,
} from '../../core/requests/lenders/motilalOswal';
import type { LenderCode } from '../../core/tables/lenders';
import { Regex } from '../../core/tables/patterns';
import { ProductCategory } from '../../core/tables/products';
import { base64Decode } from '../../core/text/base64';
import { textOf } from '../../core/text/words';
import { fieldStep, type LenderForm, type Steps } from '../lenderForm';
import { refusalOf } from '../questions';

/** The lender lists the same purposes, types and schemes for all that it lends on a house. */
const listed = url`?LOANPRODUCTTYPE=${'HOME LOAN'}`;

/** A row is known by its code, and by its text where it has none. */
const codeOf = ({ EmployeeCode, value }: MotilalRow) => EmployeeCode || value;

/**
 * Each list adds its own conditions to the shared query. That one begins with a question mark, so
 * whatever is added must begin with an ampersand.
 */
const loanOptions = (narrowed: (by: Values) => string) =>
  optionsOf(fetchMotilalLoanOptions, by => ({ param: listed + narrowed(by) }), codeOf, 'value');

const purposes = loanOptions(() => '');
const types = loanOptions(({ subSource }) => url`&LOANPURPOSE=${textOf(subSource)}`);
/**
 * Reads both earlier choices, which is why the scheme field names both of them in optionsBy.
 */
const schemes = loanOptions(
  ({ subSource, loanType }) => url`&LOANPURPOSE=${textOf(subSource)}&LOANTYPE=${textOf(loanType)}`,
);

/** Where something is listed again, its last entry holds. */
const lastOfEach = <Row>(rows: readonly Row[], idOf: (row: Row) => unknown) => [
  ...new Map(rows.map(row => [textOf(idOf(row)), row])).values(),
];

async function branches() {
  const rows = (await ask(fetchMotilalBranches))?.data;
  // A reply without a list gives undefined, which is kept apart from a list that is empty.
  if (!Array.isArray(rows)) return undefined;
  // Rows without a text go first. Otherwise a nameless later entry could take the place of a named
  // one with the same id.
  const named = rows.filter(row => textOf(row?.value));
  const each = lastOfEach(named, ({ id, value }) => id ?? value);
  // The EmployeeCode is preferred as the option's id, although repeats were told apart by the
  // row's own id.
  return each.map(({ EmployeeCode, id, value }) => ({ id: EmployeeCode || id || value, value: textOf(value) }));
}

async function managers({ branchCode }: Values) {
  const reply = await ask(fetchMotilalBranchEmployees, { data: { branchCode } });
  const people = reply?.data?.Result;
  if (!Array.isArray(people)) return undefined;
  const named = people.filter(one => textOf(one?.EmployeeName));
  // The whole row is kept beside id and value, because the manager field later reads Email and
  // EmployeeName from the chosen option.
  const all = named.map(one => ({ ...one, id: one.EmployeeCode ?? one.EmployeeName, value: one.EmployeeName }));
  // A repeated entry keeps its first place but takes its last content: A1, B, A2 becomes A2, B.
  return lastOfEach(all, ({ id }) => id);
}

const isTransfer = ({ loanType }: Values) => loanType === 'BALANCE TRANSFER';

/**
 * For what is asked of the loan that is taken over. What was typed goes out, also for a type of loan that doesn't ask for it,
 * except what is wrong: nobody could mend it there.
 */
const existing = (...formats: Rule[]) => ({
  optional: true,
  when: isTransfer,
  sentHidden: true,
  formats,
  // The rules get no other values here, so a format for these fields must judge by the typed text
  // alone. An ROI of 7.555 is left out and 7.5 goes on to ifAny. With no formats at all, every
  // value goes on.
  send: (typed: unknown) => (formats.every(({ ok }) => ok(typed, {})) ? ifAny(typed) : undefined),
});

/**
 * Shared by the missing value and both limits, so the same sentence appears whichever of them
 * fails. Its numbers must be kept in step with atLeast and atMost.
 */
const outOfRange = 'ROI not in range (10.50 to 20.00)';

export const motilalFields = (product: string): Field[] => [
  textField('source', 'Loan Product *', {
    start: () => product,
    readOnly: true,
    // A balance transfer hides the product, but sentHidden still lets it go out.
    when: values => !isTransfer(values),
    sentHidden: true,
  }),
  choiceField('subSource', 'Loan Purpose *', purposes),
  choiceField('loanType', 'Loan Type *', types, { optionsBy: ['subSource'], optional: true, send: ifAny }),
  choiceField('loanScheme', 'Loan Scheme*', schemes, {
    optionsBy: ['subSource', 'loanType'],
    optional: true,
    send: ifAny,
  }),
  choiceField('branchCode', 'Select RM City *', branches, { missing: 'RM City is required' }),
  choiceField('rmCode', 'Select RM Name *', managers, {
    optionsBy: ['branchCode'],
    missing: 'RM Name is required',
    // Fills the hidden email and employeeName from the chosen row. With no manager both become
    // undefined, so details of an earlier one don't stay behind.
    brings: (_, __, manager) => ({ email: manager?.Email, employeeName: manager?.EmployeeName }),
  }),
  { name: 'email', kind: 'hidden', label: '', send: ifAny },
  { name: 'employeeName', kind: 'hidden', label: '', send: ifAny },
  textField('req_roi', 'Requested Loan ROI *', {
    kind: 'decimal',
    missing: outOfRange,
    formats: [matches(Regex.ROI_IRR, 'Invalid ROI format'), atLeast(10.5, outOfRange), atMost(20, outOfRange)],
  }),
  bankField('existingBank', 'Existing Bank', existing()),
  textField('existingROI', 'Existing ROI', {
    ...existing(matches(Regex.ROI_IRR, 'Invalid ROI')),
    kind: 'decimal',
  }),
  amountField(
    'existingLoanOutStanding',
    'Existing Loan Outstanding',
    existing(maxLength(8, 'Please Enter valid loan Amount')),
  ),
];

const details = (code: LenderCode, fields: readonly Field[]) =>
  fieldStep({
    code,
    fields,
    // The answers lie at the top level beside step and user_id. They are spread last, so a field
    // that bore one of those names would replace it.
    sends: ({ user }, values) => ({
      // There is no second step: the form is resumed at its beginning.
      step: 'step2',
      user_id: user.userId,
      lender_spf_details: undefined,
      ...values,
    }),
    // The reply's stepDescription is base64 and is decoded into the markup handed on at the end.
    ends: ({ applicationId, stepDescription }) => ({
      number: textOf(applicationId),
      markup: base64Decode(stepDescription ?? ''),
    }),
    refusal: refusalOf,
    draft: false,
  });

const steps: Partial<Record<number, Steps>> = {
  [ProductCategory.HOME_LOAN]: [details('motilal_hl', motilalFields('Home Loan'))],
  [ProductCategory.LOAN_AGAINST_PROPERTY]: [
    details('motilal_lap', [...motilalFields('Non-Home Loan'), aadhaarField('aadhar_no', 'Aadhar Number')]),
  ],
};

const motilalOswal: LenderForm = {
  title: 'Motilal Oswal Lender Specific Form',
  // A category without an entry gets an empty list of steps.
  steps: category => steps[category] ?? [],
};

export default motilalOswal;

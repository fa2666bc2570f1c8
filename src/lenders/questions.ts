import { getAt, isEmpty, type Values } from '../core/base/values';
import { masterTexts } from '../core/form/blocks/choice';
import { checkFields } from '../core/form/checkFields';
import type { Field } from '../core/form/field';
import { describedRules } from '../core/form/fromServer/describedRules';
import { usableFields } from '../core/form/fromServer/usableFields';
import { check, ifFilled, required } from '../core/form/rules';
import { ask } from '../core/http/ask';
import type { Reply } from '../core/http/createApiThunk';
import { url } from '../core/http/url';
import type { LenderFormField } from '../core/records/lenderFormField';
import { getLenderFormFields, type SaveReply } from '../core/requests/lenderForms';
import { textOf } from '../core/text/words';
import { bureauConsent, placed, placeOf } from './applicant';
import type { Known } from './lenderForm';

/** For a step's `load`: the questions that a lender adds, as the CRM describes them. Without any there is no form. */
export async function loadQuestions(
  { application, lead }: Known,
  lender_name: unknown = application.lender_name,
  more?: Values,
) {
  const data = { lender_name, ...more };
  const reply = await ask(getLenderFormFields, { param: url`${lead.leadId}`, data });
  const questions = usableFields(reply?.data);
  return questions.length ? { questions } : undefined;
}

const kinds: Record<string, Field['kind'] | undefined> = {
  dropdownSelect: 'select',
  email: 'email',
  number: 'number',
};

const isNumber = check(value => !Number.isNaN(Number(value)), 'Please enter a number');

/** What the server has for an answer, as the field holds it: what nobody touches goes back as it came. */
export const givenIn = ({ value, is_comma_separated }: LenderFormField) =>
  is_comma_separated ? textOf(value) || undefined : value;

/** A date written in another way is a text: nobody can tell whether its day or its month comes first. */
export const isDate = ({ type, value }: LenderFormField) =>
  type === 'date' && /^(\d{4}-\d\d-\d\d|$)/.test(textOf(value));

function rulesOf(question: LenderFormField, label: string) {
  const { type, is_required, is_comma_separated, required_error_message } = question;
  if (is_comma_separated) return describedRules(question, { checks: 'required' });
  const missing = textOf(required_error_message) || `${label.replaceAll('*', '')} is a required field`;
  return [...(is_required ? [required(missing)] : []), ...(type === 'number' ? [ifFilled(isNumber)] : [])];
}

/**
 * A question as a field. A choice is kept as its text: that is how lenders give an answer, and want it back. A locked question
 * shows the server's answer, and opens when that is wrong.
 */
export function questionField(question: LenderFormField, isLocked = false): Field {
  const { name, type = '', key, is_required, is_comma_separated } = question;
  const label = textOf(question.placeholder) || name;
  const isChoice = type === 'dropdownSelect';
  const given = givenIn(question);
  return {
    name,
    kind: is_comma_separated ? 'amount' : isDate(question) ? 'date' : (kinds[type] ?? 'text'),
    label: is_required && !label.includes('*') ? `${label} *` : label,
    start: record => (isLocked && !isEmpty(given) ? given : (getAt(record, name) ?? given)),
    rules: rulesOf(question, label),
    readOnly: () => isLocked,
    ...(name === 'net_monthly_income' && { maxLength: 15 }),
    ...(isChoice && { options: masterTexts, list: () => textOf([key].flat()[0]) }),
    ...(name === 'pincode' && placed),
  };
}

/**
 * A question of a lender that wants every answer back, also those that it has. These are locked, and only questions of the
 * types in `shown` are to be seen.
 */
export const answerField = (question: LenderFormField, ...shown: string[]): Field => {
  const { name, type = '', value } = question;
  if (!shown.includes(type)) return { name, kind: 'hidden', label: '', start: () => value };
  return questionField(question, type !== 'dropdownSelect' && Boolean(textOf(value)));
};

/** The answers alone, without what else the form holds. */
export const answersTo = (questions: readonly Pick<Field, 'name'>[], values: Values): Values =>
  Object.fromEntries(questions.map(({ name }) => [name, getAt(values, name)]));

/** Tells a draft from an application, for lenders that describe their questions. */
export const draftMarks = (fields: readonly Field[], values: Values, isDraft: boolean) => ({
  isNewLead: !isDraft || !Object.keys(checkFields(fields, values)).length,
  continue_later: isDraft,
});

export const refusalOf = ({ error, message }: Reply<SaveReply>) => textOf(error?.message) || message;

/** A save for a lender that wants every answer back, with the applicant's place and consent. */
export const sentAnswers = (fields: readonly Field[], values: Values, isDraft: boolean, more?: Values) => ({
  // Lenders that want every answer back find the application without this id.
  lead_spf_detail_id: undefined,
  ...draftMarks(fields, values, isDraft),
  lender_spf_details: {
    ...placeOf(values),
    cibil_consent: bureauConsent(),
    ...more,
    ...answersTo(fields, values),
  },
});

/** The lender's words, with the number that it gave the application. */
export const messageWith = (message: unknown, number: string) => [textOf(message), number].filter(Boolean).join(' ');

import { masterTexts } from '../core/form/blocks/choice';
import { checkFields } from '../core/form/checkFields';
import { type Field, getAt } from '../core/form/field';
import { usableFields } from '../core/form/fromServer/usableFields';
import { check, ifFilled, required, type Values } from '../core/form/rules';
import { ask } from '../core/http/ask';
import type { Reply } from '../core/http/createApiThunk';
import { url } from '../core/http/url';
import type { LenderFormField } from '../core/records/lenderFormField';
import { getLenderFormFields, type SaveReply } from '../core/requests/lenderForms';
import { dayInIndia } from '../core/text/dates';
import { textOf } from '../core/text/words';
import { placed } from './applicant';
import type { Known } from './lenderForm';

/** What a lender asks of his own, as the CRM describes it; nothing when it doesn't. */
export async function loadQuestions({ application, lead }: Known, lender_name: unknown = application.lender_name) {
  const reply = await ask(getLenderFormFields, { param: url`${lead.leadId}`, data: { lender_name }, anywhere: true });
  const questions = usableFields(reply?.data);
  return questions.length ? questions : undefined;
}

const kinds: Record<string, Field['kind'] | undefined> = {
  dropdownSelect: 'select',
  date: 'date',
  email: 'email',
  number: 'number',
};

const isNumber = check(value => !Number.isNaN(Number(value)), 'Please enter a number');

/** A question as a field. A choice is kept as its text: that is how lenders give an answer, and want it back. */
export function questionField({ name, type = '', value, key, ...question }: LenderFormField): Field {
  const { is_required, required_error_message } = question;
  const label = textOf(question.placeholder) || name;
  const missing = textOf(required_error_message) || `${label.replaceAll('*', '')} is a required field`;
  const isChoice = type === 'dropdownSelect';
  const given = type === 'date' && value ? dayInIndia(textOf(value)) : value;
  return {
    name,
    kind: kinds[type] ?? 'text',
    label: isChoice && is_required && !label.includes('*') ? `${label} *` : label,
    start: record => getAt(record, name) ?? given,
    rules: [...(is_required ? [required(missing)] : []), ...(type === 'number' ? [ifFilled(isNumber)] : [])],
    ...(name === 'net_monthly_income' && { maxLength: 15 }),
    ...(isChoice && { options: masterTexts, list: () => textOf([key].flat()[0]) }),
    ...(name === 'pincode' && placed),
  };
}

/** The answers alone, without what else the form holds. */
export const answersTo = (questions: readonly LenderFormField[], values: Values): Values =>
  Object.fromEntries(questions.map(({ name }) => [name, getAt(values, name)]));

/** How these lenders' servers tell a draft from an application. */
export const draftMarks = (fields: readonly Field[], values: Values, isDraft: boolean) => ({
  isNewLead: !isDraft || !Object.keys(checkFields(fields, values)).length,
  continue_later: isDraft,
});

export const refusalOf = ({ error, message }: Reply<SaveReply>) => error?.message || message;

/** The lender's words, with the number that he gave the application. */
export const messageWith = (message: unknown, number: string) => [textOf(message), number].filter(Boolean).join(' ');

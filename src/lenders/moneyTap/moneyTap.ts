/*
 * Asks the questions that the lender supplies, after bringing their stored answers up to date.
 * Loading puts the lead's income in place of an older answer and then turns each answered
 * drop-down into the value of its option. The fields and the sent answers are both built from that
 * one loaded result.
 */
import { isOption } from '../../core/form/options';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import type { LenderFormField } from '../../core/records/lenderFormField';
import { getMasterList } from '../../core/requests/masters';
import { textOf } from '../../core/text/words';
import { loadApplicant } from '../applicant';
import type { Described } from '../described';
import { fieldStep, type LenderForm } from '../lenderForm';
import { answerField, loadQuestions, refusalOf, sentAnswers } from '../questions';

const code = 'moneytap';

interface Found extends Described {
  net_monthly_income?: string;
}

const fieldsOf = ({ questions = [] }: Partial<Found>) =>
  questions.map(one => answerField(one, 'text', 'dropdownSelect'));

/** This lender names a choice by its id as well as by its text. */
async function withTextOfChoice(question: LenderFormField) {
  const { type, value, key } = question;
  if (type !== 'dropdownSelect' || !value) return question;
  // The key may be one string or a list; wrapping and flattening gives the first entry either way,
  // so "a" and ["a", "b"] both yield "a".
  const param = url`${textOf([key].flat()[0])}`;
  const options = rowsIn((await ask(getMasterList, { param, loader: false }))?.data);
  // Where no option matches, or no rows came back, the stored answer stays as it is.
  return { ...question, value: options.find(option => isOption(option, value))?.value ?? value };
}

const details = fieldStep<Found>({
  code,
  load: async about => {
    const [asked, known] = await Promise.all([loadQuestions(about, code), loadApplicant(about)]);
    // The form needs both replies, so one without the other counts as nothing loaded.
    if (!asked || !known) return undefined;
    const net_monthly_income = textOf(known.net_monthly_income) || undefined;
    // The lead's income is newer than the lender's.
    const questions = asked.questions.map(one =>
      one.name === 'net_monthly_income' && one.value && net_monthly_income
        ? { ...one, value: net_monthly_income }
        : one,
    );
    return { questions: await Promise.all(questions.map(withTextOfChoice)), net_monthly_income };
  },
  fields: ({ found }) => fieldsOf(found),
  sends: ({ found }, values, isDraft) =>
    sentAnswers(fieldsOf(found), values, isDraft, { net_monthly_income: found.net_monthly_income ?? '' }),
  ends: ({ data }) => ({ number: textOf(data?.customerid), copyLink: textOf(data?.redirectionUrl) }),
  refusal: refusalOf,
});

const moneyTap: LenderForm = { title: 'MoneyTap Form', steps: [details] };

export default moneyTap;

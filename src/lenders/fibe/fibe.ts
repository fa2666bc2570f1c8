/*
 * Describes the form of one lender as a single step. The questions are loaded under the lender's
 * code, turned into fields without rules, and sent back through the same conversion, so shown and
 * sent fields agree. The reply to the last send becomes the result page, whose rows or text depend
 * on the status in the decision.
 */
import type { Values } from '../../core/base/values';
import type { ApplicationResult, LoanApplication } from '../../core/records/application';
import type { Id } from '../../core/records/common';
import { lenderLogoPath } from '../../core/tables/lenderLogos';
import { textOf } from '../../core/text/words';
import type { Described } from '../described';
import { fieldStep, type LenderForm } from '../lenderForm';
import { answerField, loadQuestions, refusalOf, sentAnswers } from '../questions';

const code = 'fibe_pl';

/** The lender checks by itself what must be there. */
const fieldsOf = ({ questions = [] }: Partial<Described>) =>
  questions.map(one => ({ ...answerField({ ...one, is_required: false }, 'text'), rules: [] }));

/**
 * Empty text is returned as it is, since Number('') is 0 and would show a limit of 0. '149999.6'
 * becomes 150000, while a text such as 'NA' stays unchanged.
 */
const rounded = (limit: unknown): Id => {
  const text = textOf(limit);
  return text && Number.isFinite(Number(text)) ? Math.round(Number(text)) : text;
};

/**
 * Keyed by the exact status text. A status without an entry adds nothing, so the page then has
 * just the heading and the number.
 */
const decisions: Record<string, ((decision: Values) => Pick<ApplicationResult, 'decision' | 'text'>) | undefined> = {
  Accepted: ({ sanctionLimit, highestTenure }) => ({
    decision: [
      ['Sanction Limit :', rounded(sanctionLimit)],
      ['Highest Tenure :', textOf(highestTenure)],
    ],
  }),
  Suspended: ({ inPrincipleLimit, inPrincipleTenure }) => ({
    decision: [
      ['Eligible Limit :', rounded(inPrincipleLimit)],
      ['Eligible Tenure :', textOf(inPrincipleTenure)],
    ],
  }),
  Rejected: () => ({
    text: 'Your loan application is not approved with Fibe due to internal criteria. Please reapply after 90 days',
  }),
};

/**
 * Without a decision the default {} keeps the lookups below from throwing.
 */
const resultOf = (decision: Values = {}, { icon, lender_name }: LoanApplication): ApplicationResult => ({
  image: lenderLogoPath(textOf(icon) || lender_name),
  heading: 'Your application submitted successfully.',
  number: textOf(decision.customerid),
  ...decisions[textOf(decision.status)]?.(decision),
  seconds: 21,
});

const details = fieldStep<Partial<Described>>({
  code,
  load: about => loadQuestions(about, code),
  fields: ({ found }) => fieldsOf(found),
  sends: ({ found }, values, isDraft) => sentAnswers(fieldsOf(found), values, isDraft),
  ends: ({ data }, { application }) => resultOf(data, application),
  refusal: refusalOf,
});

const fibe: LenderForm = { title: 'Fibe (Formerly EarlySalary) Form', steps: [details] };

export default fibe;

import type { ApplicationResult, LoanApplication } from '../../core/records/application';
import type { Fields, Id } from '../../core/records/common';
import type { LenderFormField } from '../../core/records/lenderFormField';
import { lenderLogoPath } from '../../core/tables/lenderLogos';
import { textOf } from '../../core/text/words';
import { bureauConsent, placeOf } from '../applicant';
import { fieldStep, type LenderForm } from '../lenderForm';
import { answerField, answersTo, draftMarks, loadQuestions, refusalOf } from '../questions';

const code = 'fibe_pl';

interface Found {
  questions?: readonly LenderFormField[];
}

/** It asks for what must be there itself. */
const fieldsOf = ({ questions = [] }: Found) =>
  questions.map(one => ({ ...answerField({ ...one, is_required: false }, 'text'), rules: [] }));

const rounded = (limit: unknown): Id => {
  const text = textOf(limit);
  return text && Number.isFinite(Number(text)) ? Math.round(Number(text)) : text;
};

const decisions: Record<string, ((decision: Fields) => Pick<ApplicationResult, 'decision' | 'text'>) | undefined> = {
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

const resultOf = (decision: Fields = {}, { icon, lender_name }: LoanApplication): ApplicationResult => ({
  image: lenderLogoPath(textOf(icon) || lender_name),
  heading: 'Your application submitted successfully.',
  number: textOf(decision.customerid),
  ...decisions[textOf(decision.status)]?.(decision),
  seconds: 21,
});

const details = fieldStep<Found>({
  code,
  load: async about => {
    const questions = await loadQuestions(about, code);
    const { orgCity: city, orgState: state } = about.saved;
    return questions && { questions, city, state };
  },
  fields: ({ found }) => fieldsOf(found),
  sends: ({ found }, values, isDraft) => ({
    lead_spf_detail_id: undefined,
    ...draftMarks(fieldsOf(found), values, isDraft),
    lender_spf_details: {
      ...placeOf(values),
      cibil_consent: bureauConsent(),
      ...answersTo(found.questions ?? [], values),
    },
  }),
  ends: ({ data }, { application }) => resultOf(data, application),
  refusal: refusalOf,
});

const fibe: LenderForm = { title: 'Fibe (Formerly EarlySalary) Form', steps: [details] };

export default fibe;

import type { LenderFormField } from '../../core/records/lenderFormField';
import { textOf } from '../../core/text/words';
import { bureauConsent, placeOf } from '../applicant';
import { fieldStep, type LenderForm } from '../lenderForm';
import { answersTo, draftMarks, loadQuestions, messageWith, questionField, refusalOf } from '../questions';

/** What the lead says of the applicant stays as it is. */
const locked = [
  'required_loan_amount',
  'company_name',
  'applicant_employment_type',
  'applicant_email',
  'applicant_dob',
  'pincode',
  'applicant_pan_no',
  'applicant_mobile_no',
  'applicant_last_name',
  'applicant_middle_name',
  'applicant_first_name',
];

interface Found {
  questions?: readonly LenderFormField[];
}

const fieldsOf = ({ questions = [] }: Found) => questions.map(one => questionField(one, locked.includes(one.name)));

const details = fieldStep<Found>({
  code: 'bhanix_finance',
  load: async about => {
    const questions = await loadQuestions(about);
    return questions && { questions };
  },
  fields: ({ found }) => fieldsOf(found),
  sends: ({ found }, values, isDraft) => ({
    step: 'step1',
    ...draftMarks(fieldsOf(found), values, isDraft),
    ...placeOf(values),
    lender_spf_details: { cibil_consent: bureauConsent(), ...answersTo(found.questions ?? [], values) },
  }),
  ends: ({ message, data }) => {
    // This lender's whole answer is the number.
    const number = textOf(data);
    return messageWith(message, number && `Lead Id - ${number}`);
  },
  refusal: refusalOf,
});

const bhanix: LenderForm = { title: 'Bhanix Specific Form', steps: [details] };

export default bhanix;

/*
 * Shows the questions that the CRM lists for this lender as one form, with the applicant's own
 * details locked, and sends the answers with a consent to a credit check. Showing and sending both
 * build their fields with `fieldsOf`, so the marks of a draft rest on the same fields that the
 * user saw.
 */
import { textOf } from '../../core/text/words';
import { bureauConsent, placeOf } from '../applicant';
import type { Described } from '../described';
import { fieldStep, type LenderForm } from '../lenderForm';
import { answersTo, draftMarks, loadQuestions, messageWith, questionField, refusalOf } from '../questions';

/** The answers that stay as the lead has them. */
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

const fieldsOf = ({ questions = [] }: Partial<Described>) =>
  questions.map(one => questionField(one, locked.includes(one.name)));

const details = fieldStep<Partial<Described>>({
  code: 'bhanix_finance',
  load: loadQuestions,
  fields: ({ found }) => fieldsOf(found),
  // The place goes beside the answers every time, and among them only in a draft; otherwise
  // `isDraft &&` spreads false, which adds nothing.
  sends: ({ found }, values, isDraft) => ({
    step: 'step1',
    ...draftMarks(fieldsOf(found), values, isDraft),
    ...placeOf(values),
    lender_spf_details: {
      cibil_consent: bureauConsent(),
      ...answersTo(found.questions ?? [], values),
      ...(isDraft && placeOf(values)),
    },
  }),
  ends: ({ message, data }) => {
    // This lender's whole answer is the number.
    const number = textOf(data);
    // An empty number is passed on as it is, so no label stands alone; 77 becomes "Lead Id - 77".
    return messageWith(message, number && `Lead Id - ${number}`);
  },
  refusal: refusalOf,
});

const bhanix: LenderForm = { title: 'Bhanix Specific Form', steps: [details] };

export default bhanix;

/*
 * Joins what is known of the applicant with the questions of the lender in a single step. Both are
 * loaded into one object, from which the fields are built for display and again for the marks of a
 * draft. Sending depends on whether it is a draft, which keeps more of the answers.
 */
import type { Values } from '../../core/base/values';
import { textOf } from '../../core/text/words';
import { ApplicantReadOnlyFields, bureauConsent, incomeField, loadApplicant, placed, placeOf } from '../applicant';
import type { Described } from '../described';
import { fieldStep, type LenderForm } from '../lenderForm';
import { answersTo, draftMarks, loadQuestions, messageWith, questionField, refusalOf } from '../questions';

type Found = Values & Partial<Described>;

const applicant = ApplicantReadOnlyFields.map(field => (field.name === 'pincode' ? { ...field, ...placed } : field));

const fieldsOf = (found: Found) => {
  const known = [...applicant, incomeField(found)];
  // A question that the applicant's own fields already cover is dropped, so no name from those
  // fields appears twice.
  const asked = (found.questions ?? []).filter(({ name }) => !known.some(field => field.name === name));
  return [...known, ...asked.map(one => questionField(one, Boolean(one.isDisabled)))];
};

const details = fieldStep<Found>({
  code: 'moneyview',
  load: async about => {
    const [known, asked] = await Promise.all([loadApplicant(about), loadQuestions(about)]);
    // Without the applicant there is nothing to show. Missing questions spread to nothing, and
    // fieldsOf then works with the applicant's fields alone.
    return known && { ...known, ...asked };
  },
  fields: ({ found }) => fieldsOf(found),
  sends: ({ found }, values, isDraft) => {
    // The lender gets the choices alone. Whoever goes on with a draft wants the rest, too.
    const kept = (found.questions ?? []).filter(({ type }) => isDraft || type === 'dropdownSelect');
    return {
      // There is no second step: the form is resumed at its beginning.
      step: 'step2',
      ...draftMarks(fieldsOf(found), values, isDraft),
      ...placeOf(values),
      lender_spf_details: {
        net_monthly_income: values.net_monthly_income,
        cibil_consent: bureauConsent(),
        ...answersTo(kept, values),
        ...(isDraft && placeOf(values)),
      },
    };
  },
  opens: ({ data }) => textOf(data?.url),
  ends: ({ message, data }) => messageWith(message, textOf(data?.lender_lead_id)),
  refusal: refusalOf,
});

const moneyView: LenderForm = { title: 'Money View Specific Form', steps: [details] };

export default moneyView;

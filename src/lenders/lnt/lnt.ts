import { textOf } from '../../core/text/words';
import { ApplicantReadOnlyFields, loadApplicant } from '../applicant';
import { fieldStep, type LenderForm } from '../lenderForm';

/** The applicant is only to be read: there is nothing to fill in. */
const applicant = fieldStep({
  code: 'lnt_hl',
  load: loadApplicant,
  fields: ApplicantReadOnlyFields,
  ends: ({ data }) => ({ number: data?.leadId }),
  refusal: ({ error, message }) => error && (textOf(error.errorDesc) || message),
  draft: false,
});

const lnt: LenderForm = { title: 'L&T Specific Form', steps: [applicant] };

export default lnt;

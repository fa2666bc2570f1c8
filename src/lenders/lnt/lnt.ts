import { ApplicantReadOnlyFields, loadApplicant } from '../applicant';
import { fieldStep, type LenderForm } from '../lenderForm';

/** There is nothing to fill in: the lender takes the applicant from the lead. */
const applicant = fieldStep({
  code: 'lnt_hl',
  load: loadApplicant,
  fields: ApplicantReadOnlyFields,
  sends: () => ({ lender_spf_details: {} }),
  ends: ({ data }) => ({ number: data?.leadId }),
  draft: false,
});

const lnt: LenderForm = { title: 'L&T Specific Form', steps: [applicant] };

export default lnt;

/*
 * Makes a form of one step from the questions loaded for this lender. Its answers go out in
 * lender_spf_details, with the manager's entries taken from the form in hand, and the number in
 * the reply ends it.
 */
import { textOf } from '../../core/text/words';
import { answersNamed, type Described, describedFields, managerOf, sentAsHeld } from '../described';
import { fieldStep, type LenderForm } from '../lenderForm';
import { loadQuestions } from '../questions';

/**
 * The list serves twice, for the way these fields are sent and for the copy in the details, so a
 * name added here reaches both.
 */
const answers = ['total_employment_vintage_in_years', 'requested_roi', 'requested_irr'];

const details = fieldStep<Described>({
  code: 'abhfl',
  load: about => loadQuestions(about, 'abhfl_hl_lap'),
  fields: about => describedFields(about, { opensTexts: true, own: sentAsHeld(answers) }),
  tellsChoices: true,
  sends: ({ form }, values) => ({
    // There is no second step: the form is resumed at its beginning.
    step: 'step2',
    lead_spf_detail_id: undefined,
    lender_spf_details: {
      nature_of_business: values.nature_of_business ?? '',
      ...answersNamed(values, ...answers),
      ...managerOf(form),
    },
  }),
  answersByCode: true,
  ends: ({ applicationNo }) => ({ number: textOf(applicationNo) }),
  refusal: () => 'Please try again later !',
  draft: false,
});

const abhfl: LenderForm = { title: 'ABHFL Specific Form', steps: [details] };

export default abhfl;

/*
 * Decides how an application to this lender is filled in. Business loans and loans against
 * property pass through three steps, prospect, manager and documents, each of which starts from
 * what the one before it saved in the lender form. Other categories get a single form that the CRM
 * describes, whose reply already ends the application.
 */
import { ProductCategory } from '../../core/tables/products';
import { base64Decode } from '../../core/text/base64';
import { textOf } from '../../core/text/words';
import { answersNamed, type Described, describedFields, loadDescribed, managerOf, sentAsHeld } from '../described';
import { fieldStep, type LenderForm } from '../lenderForm';
import { documents } from './documents';
import { manager } from './manager';
import { prospect } from './prospect';

/** The answers that alone go to the lender, whatever else is asked. */
const answers = [
  ...['loan_variant', 'total_employment_vintage_in_years', 'officed_email', 'total_employment_vintage_in_months'],
  ...['bajaj_spouse_type', 'requested_roi', 'requested_irr'],
];

const details = fieldStep<Described>({
  code: 'bajaj',
  load: loadDescribed,
  // `sentAsHeld` is given the same names that `sends` picks out below, so a name added to
  // `answers` changes both how it is held and whether it is sent.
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
  // The step description comes in base64 and is shown as markup once decoded.
  ends: ({ applicationNo, stepDescription }) => ({
    number: textOf(applicationNo),
    markup: base64Decode(stepDescription ?? ''),
  }),
  refusal: () => 'Please try again later !',
  draft: false,
});

const described = [details];
const byLender = [prospect, manager, documents];
const { BUSINESS_LOAN, LOAN_AGAINST_PROPERTY } = ProductCategory;

const bajaj: LenderForm = {
  title: 'Bajaj Specific Form',
  steps: category => (category === BUSINESS_LOAN || category === LOAN_AGAINST_PROPERTY ? byLender : described),
};

export default bajaj;

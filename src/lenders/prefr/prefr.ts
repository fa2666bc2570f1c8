/*
 * One step makes up this form. Its load puts the applicant's data and the lead's professional
 * answers into one record, and the fields are built from that record: income and company name are
 * locked where the lead has them and open where it lacks them. What the save's reply holds then
 * becomes the end of the form, or its message the refusal.
 */
import type { Values } from '../../core/base/values';
import { amountField, companyField } from '../../core/form/blocks/income';
import type { Field } from '../../core/form/field';
import { applyHabits } from '../../core/form/habits';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { getInsuranceLeadDetails } from '../../core/requests/leads';
import { textOf } from '../../core/text/words';
import { ApplicantReadOnlyFields, loadApplicant } from '../applicant';
import { fieldStep, type Known, type LenderForm, numbersIn } from '../lenderForm';

/** The lead's professional answers, by the labels that they were asked with. */
async function loadAnswers({ lead }: Known) {
  const reply = await ask(getInsuranceLeadDetails, { param: url`${lead.leadId}` });
  const answers = reply?.leads?.professional_details;
  return {
    net_monthly_income: applyHabits(['whole'], textOf(answers?.['Net Monthly Income'])),
    company_name: textOf(answers?.['Company Name']),
  };
}

/** What the lead says is not changed here. */
const PrefrFields = (found: Values): Field[] => [
  ...ApplicantReadOnlyFields,
  amountField('net_monthly_income', 'Net Monthly Income *', {
    missing: 'Net Monthly Income is a required field',
    maxLength: 15,
    readOnly: Boolean(found.net_monthly_income),
  }),
  companyField('company_name', 'Company Name *', { readOnly: Boolean(found.company_name) }),
];

const details = fieldStep({
  code: 'prefr_pl',
  load: async about => {
    // Neither request needs the other's result, so they run side by side. Without an applicant the
    // whole load gives nothing, whatever the answers were.
    const [applicant, answers] = await Promise.all([loadApplicant(about), loadAnswers(about)]);
    // Where the server refuses to tell of the applicant, his answers are asked anew, too.
    return applicant && { ...applicant, ...('first_name' in applicant && answers) };
  },
  fields: ({ found }) => PrefrFields(found),
  // Each pair is a label and the value from the reply that belongs to it.
  ends: ({ data }) => ({
    number: numbersIn(['Application ID', data?.pelto_id], ['Prefr Journey URL', data?.url]),
  }),
  refusal: ({ message }) => message,
});

const prefr: LenderForm = { title: 'Prefr Specific Form', steps: [details] };

export default prefr;

import { amountField, companyField } from '../../core/form/blocks/income';
import { applyHabits } from '../../core/form/habits';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { getInsuranceLeadDetails } from '../../core/requests/leads';
import { textOf } from '../../core/text/words';
import { ApplicantReadOnlyFields, loadApplicant } from '../applicant';
import { fieldStep, type Known, type LenderForm, numbersIn } from '../lenderForm';

/** The lead's professional answers, by the labels that they were asked with. */
async function loadAnswers({ lead }: Known) {
  const reply = await ask(getInsuranceLeadDetails, { param: url`${lead.leadId}`, anywhere: true });
  const answers = reply?.leads?.professional_details;
  return {
    net_monthly_income: applyHabits(['whole'], textOf(answers?.['Net Monthly Income'])),
    company_name: textOf(answers?.['Company Name']),
  };
}

const details = fieldStep({
  code: 'prefr_pl',
  load: async about => {
    const [applicant, answers] = await Promise.all([loadApplicant(about), loadAnswers(about)]);
    return applicant && { ...applicant, ...answers };
  },
  // What the lead says is not changed here.
  fields: ({ found }) => [
    ...ApplicantReadOnlyFields,
    amountField('net_monthly_income', 'Net Monthly Income *', {
      missing: 'Net Monthly Income is a required field',
      maxLength: 15,
      readOnly: Boolean(found.net_monthly_income),
    }),
    companyField('company_name', 'Company Name *', { readOnly: Boolean(found.company_name) }),
  ],
  ends: ({ data }) => ({
    number: numbersIn(['Application ID', data?.pelto_id], ['Prefr Journey URL', data?.url]),
  }),
  refusal: ({ message }) => message,
});

const prefr: LenderForm = { title: 'Prefr Specific Form', steps: [details] };

export default prefr;

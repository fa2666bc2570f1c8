import { amountField } from '../../core/form/blocks/income';
import { emailField } from '../../core/form/blocks/person';
import { fieldStep, type LenderForm } from '../lenderForm';

const code = 'hdfc_pl_bl';

/** Two steps of a customer, to show the road of his link. The partner's are to come. */
const trial: LenderForm = {
  title: 'HDFC Specific Form',
  steps: [],
  customerSteps: [
    fieldStep({ code, fields: [amountField('net_monthly_income', 'Net Monthly Income *')], next: 'step2' }),
    fieldStep({ code, fields: [emailField('work_email', 'Work Email *')] }),
  ],
};

export default trial;

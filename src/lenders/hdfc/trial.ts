import { amountField } from '../../core/form/blocks/income';
import { emailField } from '../../core/form/blocks/person';
import { fieldStep, type LenderForm, stepBefore } from '../lenderForm';

const code = 'hdfc_pl_bl';

const steps = [
  fieldStep({ code, fields: [amountField('net_monthly_income', 'Net Monthly Income *')], next: 'step2' }),
  fieldStep({ code, fields: [emailField('work_email', 'Work Email *')] }),
];

/** Two steps in the place of the bank's own, to show the roads of a partner and of a customer's link. */
const trial: LenderForm = { title: 'HDFC Specific Form', steps, back: stepBefore, customerSteps: steps };

export default trial;

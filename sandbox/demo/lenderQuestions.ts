import type { LenderFormField } from '../../src/core/records/lenderFormField';
import type { Lead } from './leads';

const must = { is_required: true };
const question = (name: string, placeholder: string, more: Partial<LenderFormField> = {}): LenderFormField => ({
  name,
  type: 'text',
  placeholder,
  ...more,
});
const choice = (name: string, placeholder: string, key: string, value?: unknown) =>
  question(name, placeholder, { type: 'dropdownSelect', key, value, ...must });

/** What some lenders ask beside, or in the place of, what the lead knows. By their names. */
export const lenderQuestions: Record<string, ((lead?: Lead) => LenderFormField[]) | undefined> = {
  Moneyview: lead => [
    choice('education_level', 'Education Level', 'QUALIFICATION'),
    choice('residence_type', 'Residence Type', 'RESIDENCE_TYPE', lead?.professional?.residence_type),
    choice('income_mode', 'Income Mode', 'SALARY_MODE', 'Bank Transfer'),
  ],
  'Bhanix Finance': ({ details = {}, professional = {}, mobile_no } = {} as Lead) => [
    question('applicant_first_name', 'First Name *', { value: details.first_name, ...must }),
    question('applicant_middle_name', 'Middle Name', { value: details.middle_name }),
    question('applicant_last_name', 'Last Name *', { value: details.last_name, ...must }),
    question('applicant_email', 'Email *', { value: details.email, ...must }),
    question('applicant_mobile_no', 'Mobile No *', { value: mobile_no, type: 'number', ...must }),
    question('applicant_dob', 'Date of Birth *', { value: details.dob, type: 'date', ...must }),
    question('applicant_pan_no', 'PAN *', { value: details.pan, ...must }),
    question('pincode', 'Pincode *', { value: details.pincode, ...must }),
    question('required_loan_amount', 'Loan Amount *', { value: details.loan_amount, type: 'number', ...must }),
    choice('applicant_employment_type', 'Employment Type', 'EMPLOYMENT_TYPE', 'Salaried'),
    question('company_name', 'Company Name *', { value: professional.company_name ?? 'Infosys Limited', ...must }),
    question('net_monthly_income', 'Net Monthly Income *', { type: 'number', ...must }),
    choice('salary_mode', 'Salary Mode', 'SALARY_MODE'),
  ],
};

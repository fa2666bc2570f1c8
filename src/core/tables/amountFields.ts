/** Fields that the server names and that hold rupees: shown with Indian grouping, sent as numbers. */
export const AmountFieldNames: readonly string[] = [
  'monthly_income',
  'annual_income',
  'net_profit',
  'turnover',
  'co_applicant_monthly_income',
  'net_monthly_income',
  'market_value',
  'annual_turnover',
  'agreement_value',
  'existing_loan_outstanding',
  'annualIncome',
  'monthlyIncome',
  'requestedAmount',
  'emiAmount',
  'propertyValue',
  'monthlyIncentive',
  'monthlyNetIncome',
  'monthlyObligations',
  'monthSalaryDetails_salary',
];

/** Fields that hold rupees, too, but take them from the credit report. */
export const EmiFieldNames: readonly string[] = ['total_emi_amount', 'credit_card_outstanding_amount'];

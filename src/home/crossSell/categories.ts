import type { Id } from '../../core/records/common';

/** What else customers may need: by the servers' ids, in the order of their tiles. */
export const crossSellCategories = [
  { id: 1, title: 'Home Loan Balance Transfer', header: 'Home Loan BT', icon: 'HLBT' },
  { id: 2, title: 'Personal Loan Balance Transfer', header: 'Personal Loan BT', icon: 'PLBT' },
  { id: 3, title: 'Home Loan Top-Up', header: 'Home Loan Top-Up', icon: 'HLTopUp' },
  { id: 4, title: 'Business Loan Top-Up', header: 'Business Loan Top-Up', icon: 'BLTopUp' },
  { id: 5, title: 'Loan Against Property', header: 'Loan Against Property', icon: 'LAP' },
  { id: 6, title: 'Credit Card', header: 'Credit Card', icon: 'CreditCard' },
  { id: 7, title: 'Auto Insurance', header: 'Auto Insurance', icon: 'AutoInsurance' },
  { id: 8, title: 'Life Insurance', header: 'Life Insurance', icon: 'LifeInsurance' },
];

/** What the list of alerts is opened with. */
export interface AlertsState {
  showAlertsProps?: { alertMainId: Id; title: string };
}

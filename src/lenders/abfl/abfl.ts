/*
 * Sets out this lender's steps by product category: two for a personal loan, three for a business
 * loan, in the order of the lists. Another category gets an empty list.
 */
import { ProductCategory } from '../../core/tables/products';
import { type LenderForm, type Steps, stepBefore } from '../lenderForm';
import { BankOrGstStep } from './BankOrGstStep';
import { business } from './businessLoan';
import { LoanOfferStep } from './LoanOfferStep';
import { consents, details } from './personalLoan';

const stepsOf: Record<number, Steps | undefined> = {
  [ProductCategory.PERSONAL_LOAN]: [consents, details],
  [ProductCategory.BUSINESS_LOAN]: [business, BankOrGstStep, LoanOfferStep],
};

const abfl: LenderForm = {
  title: 'ABFL Specific Form',
  steps: category => stepsOf[category] ?? [],
  back: stepBefore,
};

export default abfl;

/*
 * Chooses the steps of the DMI form by product: a business loan goes through the people and then
 * the offer, while any other category has the single home loan step.
 */
import { ProductCategory } from '../../core/tables/products';
import { type LenderForm, stepBefore } from '../lenderForm';
import { dmiBusinessLoan } from './businessLoan';
import { dmiHomeLoan } from './homeLoan';
import { OfferStep } from './OfferStep';

const isForBusiness = (category: number) => category === ProductCategory.BUSINESS_LOAN;

const dmi: LenderForm = {
  title: 'DMI Specific Form',
  steps: category => (isForBusiness(category) ? [dmiBusinessLoan, OfferStep] : [dmiHomeLoan]),
  // With a single step there is none to return to, hence 0.
  back: (step, category) => (isForBusiness(category) ? stepBefore(step) : 0),
};

export default dmi;

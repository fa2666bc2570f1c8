/*
 * Offers the home loan step, drawn by `PeopleForm`, for every category but the business loan,
 * which gets an empty list.
 */
import { ProductCategory } from '../../core/tables/products';
import type { LenderForm, Steps } from '../lenderForm';
import { PeopleForm } from '../people/PeopleForm';
import { dmiHomeLoan } from './homeLoan';

const homeSteps: Steps = [() => <PeopleForm step={dmiHomeLoan} />];

const dmi: LenderForm = {
  title: 'DMI Specific Form',
  steps: category => (category === ProductCategory.BUSINESS_LOAN ? [] : homeSteps),
};

export default dmi;

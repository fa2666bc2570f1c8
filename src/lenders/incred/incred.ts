/*
 * Two steps, the lender's details and then the offers; the header's arrow leads one step back.
 */
import { type LenderForm, stepBefore } from '../lenderForm';
import { incredDetails } from '../offers/incredDetails';
import { OffersStep } from '../offers/OffersStep';

const incred: LenderForm = {
  title: 'InCred Specific Form',
  steps: [incredDetails('incred'), OffersStep],
  back: stepBefore,
};

export default incred;

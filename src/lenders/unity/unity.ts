/*
 * Sets up two steps, details for 'unity_pl' and then offers, with stepBefore for going back.
 */
import { type LenderForm, stepBefore } from '../lenderForm';
import { incredDetails } from '../offers/incredDetails';
import { OffersStep } from '../offers/OffersStep';

/** Unity lends by InCred's offers. */
const unity: LenderForm = {
  title: 'Unity Specific Form',
  steps: [incredDetails('unity_pl'), OffersStep],
  back: stepBefore,
};

export default unity;

import { insuranceAuth } from '../core/http/moduleAuth';
import type { NewInsuranceLead } from '../core/requests/modules/insurance';
import { recordInHand } from '../modules/record';

/** An insurance lead that no server knows yet, on its way from one screen to the next. */
export const newLead = recordInHand<NewInsuranceLead>(
  'new insurance lead',
  ({ insuranceTypeId, mobileNumber }) => `${insuranceTypeId} ${mobileNumber}`,
  insuranceAuth,
);

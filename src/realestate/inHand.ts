import type { Values } from '../core/base/values';
import { realEstateAuth } from '../core/http/moduleAuth';
import type { RealEstateLead } from '../core/records/realEstate';
import { recordInHand } from '../modules/record';

/** A lead that no server knows yet, on its way from one screen to the next: what its first form sends. */
export const newLead = recordInHand<Values>(
  'new real estate lead',
  ({ mobileNumber }) => String(mobileNumber),
  realEstateAuth,
);

/** The lead being worked. Whoever loads or creates one sets it, then opens a screen about it. */
export const applicationInHand = recordInHand<RealEstateLead>(
  'real estate application',
  ({ applicationMaster }) => applicationMaster.applicationId,
  realEstateAuth,
);

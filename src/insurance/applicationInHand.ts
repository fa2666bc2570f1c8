import { insuranceAuth } from '../core/http/moduleAuth';
import type { InsuranceApplication } from '../core/records/insurance';
import { recordInHand } from '../modules/record';

/** The insurance application being worked. Whoever loads or creates one sets it, then opens a screen about it. */
export const applicationInHand = recordInHand<InsuranceApplication>(
  'insurance application',
  ({ applicationMaster }) => applicationMaster?.applicationId,
  insuranceAuth,
);

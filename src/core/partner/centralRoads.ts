import { paths } from '../paths';
import { DmaStatus } from '../tables/dmaStatus';

/** Where central operations go on with the partners of a list, by its `DmaStatus`. */
export const centralRoads: Partial<Record<string, string>> = {
  [DmaStatus.VERIFICATION]: paths.dmaVerifySteps,
  [DmaStatus.VERIFICATION1]: paths.dmaVerifySteps,
  [DmaStatus.VERIFICATION2]: paths.dmaVerifySteps,
  [DmaStatus.REWORKCOMPLETED]: paths.dmaVerifySteps,
  [DmaStatus.UNDERPROCESS]: paths.dmaVerificationStatus,
  [DmaStatus.APPROVED]: paths.approvedDmaInfo,
};

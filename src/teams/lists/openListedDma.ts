import { go } from '../../core/address';
import { paths } from '../../core/paths';
import type { Contact } from '../../core/records/contact';
import type { AppDispatch } from '../../core/store/store';
import { openDma } from '../../core/store/users';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { textOf } from '../../core/text/words';

/** Where central operations go on with the partners of a list. */
const centralRoads: Partial<Record<string, string>> = {
  [DmaStatus.VERIFICATION]: paths.dmaVerifySteps,
  [DmaStatus.VERIFICATION1]: paths.dmaVerifySteps,
  [DmaStatus.VERIFICATION2]: paths.dmaVerifySteps,
  [DmaStatus.REWORKCOMPLETED]: paths.dmaVerifySteps,
  [DmaStatus.UNDERPROCESS]: paths.dmaVerificationStatus,
  [DmaStatus.APPROVED]: paths.approvedDmaInfo,
};

/** His screens find in the store whose they are. */
export const openListedDma =
  ({ id, tag, status, mobile }: Contact, bucket: string, forCentralOps: boolean) =>
  (dispatch: AppDispatch) => {
    const listed = { dmaListStatus: bucket, dmaTag: textOf(tag), dmaMobile: textOf(mobile), isDMA: true };
    dispatch(openDma({ dmaId: id, dmaStatus: textOf(status), ...listed }));
    go((forCentralOps && centralRoads[bucket]) || paths.dmaDetails);
  };

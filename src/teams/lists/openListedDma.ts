import { go } from '../../core/address';
import { centralRoads } from '../../core/partner/centralRoads';
import { paths } from '../../core/paths';
import type { Contact } from '../../core/records/contact';
import type { AppDispatch } from '../../core/store/store';
import { openDma } from '../../core/store/users';
import { textOf } from '../../core/text/words';

/** Opens a partner of a list. His screens find in the store whom they are about. */
export const openListedDma =
  ({ id, tag, status, mobile }: Contact, bucket: string, forCentralOps: boolean) =>
  (dispatch: AppDispatch) => {
    const listed = { dmaListStatus: bucket, dmaTag: textOf(tag), dmaMobile: textOf(mobile), isDMA: true };
    dispatch(openDma({ dmaId: id, dmaStatus: textOf(status), ...listed }));
    go((forCentralOps && centralRoads[bucket]) || paths.dmaDetails);
  };

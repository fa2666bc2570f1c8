import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import type { Id } from '../../core/records/common';
import { updateDmaStatus } from '../../core/requests/teams';
import { patchDmaFlow } from '../../core/store/flows';
import { store } from '../../core/store/store';
import { isInHand } from '../../core/store/users';
import { DmaStatus } from '../../core/tables/dmaStatus';

/** Somebody who was blacklisted before registers, and waits for a business head. The soft code page shows the answer. */
export async function askForApproval(id: Id | undefined, remark?: string) {
  const keep = (blacklistedAPiRes?: unknown) =>
    isInHand(id, store.getState().users) && store.dispatch(patchDmaFlow({ blacklistedAPiRes }));
  keep();
  const param = url`${id}?status=${DmaStatus.BLACKLISTED}`;
  keep(await ask(updateDmaStatus, { param, data: { remark }, refusals: true }));
}

import { go, returnTo, thenHere } from '../../core/address';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import type { DmaAbout, DmaInfo } from '../../core/records/partner';
import { sendForEsign } from '../../core/requests/agreement';
import { patchDmaFlow } from '../../core/store/flows';
import type { AppDispatch } from '../../core/store/store';
import { setKycStep } from '../../core/store/users';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { dmaStatusInfo, type NextAction } from '../../core/tables/dmaStatusInfo';
import { Role } from '../../core/tables/roles';
import { textOf } from '../../core/text/words';
import { countersign } from './countersign';

const { REJECTED, UNDERPROCESS, UNDERPROCESSCT, ALLOCATOR, AGREEMENTEXPIRED } = DmaStatus;

/** The lists in which somebody else acts next, or nobody. */
const onlyLookedAt: string[] = [REJECTED, UNDERPROCESS, UNDERPROCESSCT, ALLOCATOR];

const retrigger: NextAction = { text: 'Retrigger E-Sign' };

const isExpired = (bucket: string, role?: string) => bucket === AGREEMENTEXPIRED && role === Role.CENTRALOPS;

/** What comes next for a partner, worked out afresh from what was loaded last. */
export function nextActionOf(about: DmaAbout, info: DmaInfo, bucket = '', role?: string): NextAction | undefined {
  if (onlyLookedAt.includes(bucket)) return undefined;
  const { next } = dmaStatusInfo(about.status);
  const found = typeof next === 'function' ? next(textOf(info.tag)) : next;
  return found ?? (isExpired(bucket, role) ? retrigger : undefined);
}

/** Opens the screen of a partner's next action. */
export const goOn =
  ({ path = paths.dmaDetails, kycStep: step = '' }: NextAction, { blacklisted_by }: DmaAbout) =>
  (dispatch: AppDispatch) => {
    // A blacklisted partner's registration ends with the business head once more.
    if (blacklisted_by) dispatch(patchDmaFlow({ Is_blacklisted: true }));
    dispatch(setKycStep(step));
    go(path, { replace: true });
  };

/** An expired agreement goes out once more; one that waits for the manager is signed by him. */
export async function signOn(dmaId: Id, action: NextAction, bucket = '', role?: string) {
  const next = () => (action === retrigger ? returnTo(paths.teamList) : countersign(dmaId));
  if (isExpired(bucket, role)) await thenHere(ask(sendForEsign, { param: url`${dmaId}` }), next);
  else await next();
}

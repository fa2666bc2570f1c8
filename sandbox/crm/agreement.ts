import { checkEsign, getEsignCount, getOwnAgreement, startEsign } from '../../src/core/requests/agreement';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { ok, on } from '../backend';
import { partnersOf } from '../trade';
import { underProcess } from './teams';

export const answers = [
  on(getEsignCount, ({ world }) =>
    ok({ dma: [{ total_esign_pending_count: partnersOf(world).filter(underProcess.eSigning).length }] }),
  ),
  on(startEsign, () => ok({ redirectionUrl: '/sandbox/pages/e-sign' })),
  on(checkEsign, ({ user }) => {
    user.user_status = DmaStatus.ACTIVE;
    return ok();
  }),
  on(getOwnAgreement, () => ok({ presignedUrl: '/sandbox/pages/agreement' })),
];

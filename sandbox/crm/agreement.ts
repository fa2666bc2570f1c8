import { checkEsign, getOwnAgreement, startEsign } from '../../src/core/requests/agreement';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { ok, on } from '../backend';

export const answers = [
  on(startEsign, () => ok({ redirectionUrl: '/sandbox/pages/e-sign' })),
  on(checkEsign, ({ user }) => {
    user.user_status = DmaStatus.ACTIVE;
    return ok();
  }),
  on(getOwnAgreement, () => ok({ presignedUrl: '/sandbox/pages/agreement' })),
];

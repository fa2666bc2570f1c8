import {
  checkEsign,
  getEsignCount,
  getOwnAgreement,
  sendForEsign,
  startEFranking,
  startEsign,
} from '../../src/core/requests/agreement';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { ok, on, refuse } from '../backend';
import { partnersOf } from '../trade';
import { personOf } from '../world';
import { underProcess } from './teams';

export const answers = [
  on(getEsignCount, ({ world }) =>
    ok({ dma: [{ total_esign_pending_count: partnersOf(world).filter(underProcess.eSigning).length }] }),
  ),
  on(startEsign, ({ world, user }) => {
    world.esign = { user: user.id };
    return ok({ redirectionUrl: '/sandbox/pages/e-sign' });
  }),
  on(checkEsign, ({ world: { esign }, user }) => {
    if (esign.user !== user.id || esign.answer !== 'signed') return refuse('The agreement is not signed yet');
    user.user_status = DmaStatus.ACTIVE;
    return ok();
  }),
  on(startEFranking, ({ world, tail }) => {
    const partner = personOf(world, tail);
    if (!partner) return refuse('This partner does not exist');
    partner.user_status = DmaStatus.VERIFICATION2;
    return ok({ message: 'E-franking completed', url: '/sandbox/pages/agreement' });
  }),
  on(sendForEsign, ({ world, tail }) => {
    const partner = personOf(world, tail);
    if (!partner) return refuse('This partner does not exist');
    partner.user_status = DmaStatus.ESIGNPENDING;
    return ok({ message: 'Agreement sent for e-signing' });
  }),
  on(getOwnAgreement, () => ok({ presignedUrl: '/sandbox/pages/agreement' })),
];

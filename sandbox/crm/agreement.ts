/*
 * Plays the signing of partner agreements. Starting a signature notes in world.esign whose
 * agreement is open, and the check accepts it only once that record carries the answer 'signed'
 * for the same partner. The check then moves the partner on and empties the record. There is one
 * record for the whole world, so a new start replaces an unfinished one.
 */
import {
  checkEsign,
  getEsignCount,
  getOwnAgreement,
  getSignedAgreement,
  sendForEsign,
  startEFranking,
  startEsign,
  startManagerEsign,
} from '../../src/core/requests/agreement';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { Grade, Role } from '../../src/core/tables/roles';
import { ok, on, refuse } from '../backend';
import type { Person } from '../demo/people';
import { ofPartner } from '../partnerRecords';
import { isIn, move } from '../partnerRoad';
import { partnersOf } from '../trade';
import { personOf } from '../world';

/** The statuses in which each manager signs: in his turn, or for what his juniors leave. */
const turns: Record<string, string[] | undefined> = {
  [Role.TC]: [DmaStatus.ESIGNPENDING],
  [Grade.BJR]: [DmaStatus.ESIGNPENDING1],
  [Grade.BMR]: [DmaStatus.ESIGNPENDING1, DmaStatus.ESIGNPENDING2],
  [Role.BUHOD]: [DmaStatus.ESIGNPENDING3],
};

/**
 * Somebody with several roles waits for the statuses of all of them; roles without an entry in
 * turns add none.
 */
const waitsForSignatureOf = ({ roleType }: Person) => isIn(...roleType.flatMap(role => turns[role] ?? []));

export const answers = [
  on(getEsignCount, ({ world, user }) =>
    ok({ dma: [{ total_esign_pending_count: partnersOf(world).filter(waitsForSignatureOf(user)).length }] }),
  ),
  on(startEsign, ({ world, user }) => {
    world.esign = { user: user.id };
    return ok({ redirectionUrl: '/sandbox/pages/e-sign' });
  }),
  on(startManagerEsign, ({ world, body }) => {
    // The record names the partner whose agreement it is, not the manager who signs.
    world.esign = { user: Number(body.dma_id) };
    return ok({ redirectionUrl: '/sandbox/pages/e-sign' });
  }),
  on(checkEsign, ({ world, user, body }) => {
    const { esign } = world;
    // A partner checks his own agreement and sends no dma_id; a manager names the partner.
    const partner = personOf(world, body?.dma_id ?? user.id);
    // This also refuses when another start has meanwhile put a different partner into the record.
    if (!partner || esign.user !== partner.id || esign.answer !== 'signed')
      return refuse('The agreement is not signed yet');
    // Once a partner has signed himself, his managers do.
    if (partner === user) user.user_status = DmaStatus.ESIGNPENDING;
    else move(partner, 'countersigned');
    // One signature counts for one step: a second check finds no user in the record and is
    // refused.
    world.esign = {};
    return ok();
  }),
  on(
    startEFranking,
    ofPartner(partner => {
      move(partner, 'stamped');
      return ok({ message: 'E-franking completed', url: '/sandbox/pages/agreement' });
    }),
  ),
  on(
    sendForEsign,
    ofPartner(partner => {
      move(partner, 'sentForSigning');
      return ok({ message: 'Agreement sent for e-signing' });
    }),
  ),
  on(getOwnAgreement, () => ok({ presignedUrl: '/sandbox/pages/agreement' })),
  on(getSignedAgreement, () => ok({ presignedUrl: '/sandbox/pages/agreement' })),
];

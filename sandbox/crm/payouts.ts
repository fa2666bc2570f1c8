/*
 * Keeps two payouts for a partner in world.payouts, the current one as now and the one it is
 * compared with as before. payoutsOf fills this pair on the first look; proposing, updating and
 * approving replace it. Proposals and decisions also move the partner along his road. Approval
 * drops before, so that the next proposal is compared with the approved payout.
 */
import {
  comparePayouts,
  createPayout,
  finalizePayout,
  getDmaPayout,
  getOwners,
  updatePayout,
} from '../../src/core/requests/payouts';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { type Call, ok, on, refuse } from '../backend';
import { firstPayout, type Payout, type Payouts, subProducts } from '../demo/payouts';
import type { Person } from '../demo/people';
import { managers, staffName } from '../demo/staff';
import { ofPartner } from '../partnerRecords';
import { type Deed, isIn, move } from '../partnerRoad';
import { personOf, type World } from '../world';

const isChanging = isIn(DmaStatus.EXISTINGAPPROVAL);

/**
 * Reading also writes: the first look stores the pair, and later looks return it even if the
 * partner's status has changed since. Only a partner who is in EXISTINGAPPROVAL at that first look
 * starts with a before, made as the first payout of the next partner number.
 */
export function payoutsOf(world: World, partner: number): Payouts {
  const now = firstPayout(partner);
  const person = personOf(world, partner);
  const before = person && isChanging(person) ? firstPayout(partner + 1) : undefined;
  const known = world.payouts.get(partner) ?? { now, before };
  world.payouts.set(partner, known);
  return known;
}

/** A payout as the servers tell it. */
export const described = ({ shares, owner_id, approvedBy, ...payout }: Payout) => {
  const subproducts = shares.flatMap(({ id, percentage, manager }) => {
    const product = subProducts.find(known => known.id === id);
    const name = staffName(manager);
    const reporting = { reporting_s_id: manager, reporting_s_name: name, reporting_name: name, reporting_role: 'BM' };
    // flatMap drops the empty array, so a share whose sub product is unknown vanishes from the
    // answer.
    return product ? { ...product, ...reporting, percentage } : [];
  });
  // A share equal to its threshold is still within it. Without a threshold of its own the limit is
  // 100; one share above its limit marks the whole payout.
  const isBreached = subproducts.some(({ percentage, threshold = 100 }) => percentage > threshold);
  return {
    ...payout,
    subproducts,
    owner_id,
    owner_name: staffName(owner_id),
    owner_role: 'BM',
    threshold_breached: Number(isBreached),
    message: isBreached ? 'A share is above the threshold of its sub product' : undefined,
    approved_by_name: approvedBy,
    approver_role: approvedBy && 'BUH',
  };
};

interface SentShare {
  sub_product_id: number;
  percentage: number | string;
  reporting_manager?: number;
}

/**
 * Percentages may come as text: "1.5" becomes 1.5. Zero, negative and unreadable ones are filtered
 * out, so sending 0 removes a share. A share sent without a manager keeps the one it had in the
 * last payout, if there was one.
 */
const sharesIn = (sent: SentShare[], last: Payout['shares'] = []) =>
  sent
    .map(({ sub_product_id: id, percentage, reporting_manager }) => ({
      id,
      percentage: Number(percentage),
      manager: reporting_manager ?? last.find(share => share.id === id)?.manager,
    }))
    .filter(({ percentage }) => percentage > 0);

let made = 0;

function create(person: Person, { world, body }: Call) {
  const { now, before } = payoutsOf(world, person.id);
  const { owner_id, commission_type, subproduct } = body;
  // The owner is only the default: a share that names its own manager overrides him, because it is
  // spread last.
  const managed = subproduct.map((share: SentShare) => ({ reporting_manager: owner_id, ...share }));
  // Proposed payouts are numbered from 7901. If a before exists it stays, so proposing twice still
  // compares with the older payout and not with the first proposal.
  world.payouts.set(person.id, {
    now: { id: 7900 + ++made, owner_id, commission_type, shares: sharesIn(managed) },
    before: before ?? now,
  });
  move(person, 'payoutProposed');
  return ok({ message: 'Payout proposed successfully' });
}

/** The partner whose payout has this id. A payout that nobody has looked at yet has its first id, which follows from his. */
function ownerOf(world: World, id: unknown) {
  // Stored payouts are searched first. If none has the id 7012, it is taken for the first payout
  // of partner 12.
  const partner = [...world.payouts].find(([, { now }]) => now.id === Number(id))?.[0] ?? Number(id) - 7000;
  return personOf(world, partner);
}

/**
 * Maps the flag of a request to the deed that moves the partner; finalize refuses a flag that is
 * not listed.
 */
const deeds: Record<string, Deed | undefined> = {
  Approved: 'payoutApproved',
  Recommended: 'payoutRecommended',
  Revised: 'payoutRevised',
};

function finalize({ world, query, user }: Call) {
  const flag = query.get('flag') ?? '';
  const person = ownerOf(world, query.get('payout_id'));
  const deed = deeds[flag];
  if (!person || !deed) return refuse('This payout does not exist');
  move(person, deed);
  const { now } = payoutsOf(world, person.id);
  // Only approval changes the payout: it adds the approver's name and leaves out before. The other
  // flags just move the partner.
  if (flag === 'Approved') world.payouts.set(person.id, { now: { ...now, approvedBy: user.name } });
  return ok({ message: `Payout ${flag.toLowerCase()} successfully` });
}

/**
 * Gives undefined when there is no such payout or share, which leaves that side of the comparison
 * empty.
 */
const shareIn = (payout: Payout | undefined, id: number) => {
  const share = payout?.shares.find(known => known.id === id);
  return share && { reportingManagerName: staffName(share.manager), percentage: share.percentage };
};

export const answers = [
  on(
    getDmaPayout,
    ofPartner(({ id }, { world }) => ok({ Data: { Loan: described(payoutsOf(world, id).now) } })),
  ),
  on(comparePayouts, ({ world, tail }) => {
    const { now, before } = payoutsOf(world, Number(tail));
    // Goes through all sub products rather than the shares, so that one which was added or dropped
    // still appears, filled on one side only.
    const Loan = subProducts.map(({ id, category_name: name, icon }) => ({
      name,
      icon,
      proposed_pid: now.id,
      current: shareIn(before, id),
      proposed: shareIn(now, id),
    }));
    return ok({ data: { Loan } });
  }),
  on(createPayout, ofPartner(create)),
  on(updatePayout, ({ world, tail, body }) => {
    const person = ownerOf(world, tail);
    if (!person) return refuse('This payout does not exist');
    const { now, before } = payoutsOf(world, person.id);
    // The shares sent replace the whole list, so a sub product left out is gone. The payout's id,
    // its owner and before stay as they were.
    world.payouts.set(person.id, { now: { ...now, shares: sharesIn(body.subproduct, now.shares) }, before });
    return ok({ message: 'Payout updated successfully' });
  }),
  on(finalizePayout, finalize),
  on(getOwners, () => ok({ list: managers })),
];

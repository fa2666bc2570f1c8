import {
  allocateDmas,
  fetchEsignedDmaList,
  fetchTeamDmaList,
  fetchUnderProcessDmas,
  getDisbursedCount,
  getDmaAbout,
  getDmaActivity,
  getDmaInfo,
  getManagedDmas,
  getOwnTeamCounts,
  getTeamCounts,
  getUserName,
  updateDmaDisposition,
  updateDmaStatus,
} from '../../src/core/requests/teams';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { LeadStage } from '../../src/core/tables/leadStages';
import { type Call, ok, on, refuse } from '../backend';
import { emailOf, isPartner, type Person } from '../demo/people';
import { photos } from '../demo/photos';
import { cities } from '../demo/places';
import { products } from '../demo/products';
import { staffName } from '../demo/staff';
import { fits, pageOf } from '../lists';
import { partnersOf } from '../trade';
import { personOf, type World } from '../world';

const { KYC, KYC1, KYC2, KYC3, KYC4, VERIFICATION, VERIFICATION1, VERIFICATION2 } = DmaStatus;
const { ESIGNPENDING, ESIGNPENDING1, ESIGNPENDING2, ESIGNPENDING3, PAYOUTAPPROVAL, PAYOUTRECOMENDED } = DmaStatus;

/** The lists that hold more than their own status. */
const buckets: Record<string, string[] | undefined> = {
  [DmaStatus.INIT]: [DmaStatus.INIT, DmaStatus.CL1, DmaStatus.CL2, DmaStatus.CL3],
  [KYC]: [KYC, KYC1, KYC2, KYC3, KYC4],
  [VERIFICATION]: [VERIFICATION, VERIFICATION1, VERIFICATION2],
};

const isIn =
  (...asked: string[]) =>
  ({ user_status }: Person) =>
    asked.flatMap(status => buckets[status] ?? [status]).includes(user_status);

export const underProcess = {
  eSigning: isIn(ESIGNPENDING, ESIGNPENDING1, ESIGNPENDING2, ESIGNPENDING3),
  payout: isIn(PAYOUTAPPROVAL, PAYOUTRECOMENDED, DmaStatus.PAYOUTAPPROVED),
  kyc: isIn(VERIFICATION, DmaStatus.REWORKVERIFICATION1, DmaStatus.REWORKVERIFICATION2),
  other: isIn(DmaStatus.REVISEDAPPROVAL, DmaStatus.REVISEDAPPROVAL2, DmaStatus.EXISTINGAPPROVAL2),
};

const isUnderProcess = (person: Person) => Object.values(underProcess).some(isHere => isHere(person));

/** The cards of the Teams tab. */
const counted: Record<string, (person: Person) => boolean> = {
  total_dma_count: isIn(DmaStatus.ACTIVE),
  total_softcode_generation_count: isIn(DmaStatus.INIT),
  total_kyc_stage_count: isIn(KYC),
  total_payout_count: isIn(DmaStatus.PAYOUT),
  total_parentchild_count: isIn(DmaStatus.PARENTCHILD),
  total_rework_count: isIn(DmaStatus.REWORK),
  total_new_approval_count: isIn(DmaStatus.NEWAPPROVAL),
  total_existing_approval_count: isIn(DmaStatus.EXISTINGAPPROVAL),
  total_blacklisted_DMA: isIn(DmaStatus.BLACKLISTED),
  total_revised_payout_count: isIn(DmaStatus.REVISED),
  total_allocator_count: isIn(DmaStatus.ALLOCATOR),
  closed: isIn(DmaStatus.DEACTIVATE),
  total_processing_count: isUnderProcess,
  total_rejected_count: isIn(DmaStatus.REJECTED),
  total_verification_stage_count: isIn(VERIFICATION),
  total_approve_count: isIn(DmaStatus.APPROVED),
  total_e_sign_approve_count: isIn(DmaStatus.ACTIVE),
  total_e_sign_expired_count: isIn(DmaStatus.AGREEMENTEXPIRED),
};

/** The firm's own people, or those who work for a partner. */
const teamOf = ({ world, user }: Pick<Call, 'world' | 'user'>) =>
  world.people.filter(({ roleType }) => (isPartner(user) ? roleType.includes('DMAUL') : !/^DMA/.test(`${roleType}`)));

const countTeam = (call: Call) => ({ total_myteam: teamOf(call).length, total_invitees: 0 });

const cityOf = ({ registrations }: World, { id }: Person) => {
  const known = registrations[id];
  return cities.find(({ name }) => name === known?.city) ?? cities[id % (cities.length - 1)];
};

const rowOf = (world: World, person: Person) => {
  const [first_name, last_name] = person.name.split(' ');
  return {
    id: person.id,
    ...{ first_name, last_name, mobile: Number(person.mobile), email: emailOf(person), status: person.user_status },
    entityType: person.entityType,
    createdAt: person.createdAt,
    city: cityOf(world, person)?.name,
    lead_source: 'app',
    reporting_manager_name: staffName(person.managerId),
    lead_current_assignee_name: staffName(person.managerId),
    dma_count: 0,
    rejected_on: person.user_status === DmaStatus.REJECTED ? person.createdAt : undefined,
  };
};

type Found = (call: Call) => Person[];

const list = (find: Found) => (call: Call) => {
  const { query, world } = call;
  const found = find(call).filter(
    person =>
      fits(query.get('locationType'), cityOf(world, person)?.id) &&
      fits(query.get('reportingManager'), person.managerId),
  );
  return ok({ list: pageOf(found, query, ({ name }) => name).map(person => rowOf(world, person)) });
};

const listTeam: Found = call => {
  const asked = (call.query.get('status') ?? DmaStatus.ACTIVE).split(',');
  const group = call.query.has('ispelto') ? teamOf(call) : partnersOf(call.world);
  return group.filter(asked.includes(DmaStatus.UNDERPROCESS) ? isUnderProcess : isIn(...asked));
};

const listSigned: Found = ({ world, query }) =>
  partnersOf(world).filter(
    isIn(query.get('Is_expired_agreement') === '1' ? DmaStatus.AGREEMENTEXPIRED : DmaStatus.ACTIVE),
  );

const listUnderProcess = ({ world }: Call) => {
  const [eSigning = [], payout = [], kyc = [], other = []] = Object.values(underProcess).map(isHere =>
    partnersOf(world)
      .filter(isHere)
      .map(person => rowOf(world, person)),
  );
  return ok({
    data: {
      ...{ usersEsigningPending: eSigning, eSigningPending: eSigning.length },
      ...{ usersPayoutApprovalPending: payout, payoutApprovalPending: payout.length },
      ...{ usersUnderKycVerification: kyc, underKycVerification: kyc.length },
      ...{ usersOtherPending: other, otherCount: other.length },
    },
  });
};

/** Answers about the person whose id follows the path. */
const ofPerson = (answer: (person: Person, call: Call) => unknown) => (call: Call) => {
  const person = personOf(call.world, /\d+/.exec(call.tail)?.[0]);
  return person ? answer(person, call) : refuse('This partner does not exist');
};

export const answers = [
  on(getTeamCounts, call => {
    const partners = partnersOf(call.world);
    const counts = Object.entries(counted).map(([name, isHere]) => [name, partners.filter(isHere).length]);
    const dma = [{ ...countTeam(call), ...Object.fromEntries(counts) }];
    return ok({ dma, video_link: '/sandbox/pages/how-to-invite-team-members' });
  }),
  on(getOwnTeamCounts, call => ok({ dma: [countTeam(call)] })),
  on(fetchTeamDmaList, list(listTeam)),
  on(fetchEsignedDmaList, list(listSigned)),
  on(fetchUnderProcessDmas, listUnderProcess),
  on(getManagedDmas, ({ world }) =>
    ok({
      list: partnersOf(world)
        .filter(isIn(DmaStatus.ACTIVE))
        .map(person => ({ ...rowOf(world, person), value: person.name })),
    }),
  ),
  on(
    getDmaAbout,
    ofPerson((person, { world }) =>
      ok({
        data: {
          ...rowOf(world, person),
          ...world.registrations[person.id],
          RegisteredAs: person.entityType,
          userRole: person.roleType[0],
          ProductName: products.filter(({ category }) => category.length).map(({ name }) => name),
          blacklistedUserHistory: [],
        },
      }),
    ),
  ),
  on(
    getDmaInfo,
    ofPerson((person, { world }) =>
      ok({
        user: {
          ...rowOf(world, person),
          user_name: person.name,
          username_id: `VNTDMA2026-${person.id + 4200}`,
          manager_name: staffName(person.managerId),
          buh_name: 'Vikram Rao',
        },
      }),
    ),
  ),
  on(
    getDmaActivity,
    ofPerson(({ id, name, mobile, createdAt }) => {
      const activities = [{ message: 'Registration started', created_by_name: name, createdAt }];
      return ok({ user: { id, name, mobile, profile_url: photos[id], activities } });
    }),
  ),
  on(
    getDisbursedCount,
    ofPerson(({ id }, { world }) =>
      ok({
        count: world.leads.filter(({ owner, lead_status }) => owner === id && lead_status === LeadStage.DISBURSED)
          .length,
      }),
    ),
  ),
  on(getUserName, ({ world, query }) => {
    const person = world.people.find(({ mobile }) => mobile === query.get('mobile'));
    return person ? ok({ data: { first_name: person.name } }) : refuse('Nobody has this mobile number');
  }),
  on(allocateDmas, ({ world, tail, body }) => {
    for (const id of JSON.parse(body.dmaIds)) {
      const partner = personOf(world, id);
      if (partner) partner.managerId = Number(tail.replace('/', ''));
    }
    return ok({ message: 'DMA allocated successfully' });
  }),
  on(updateDmaStatus, ({ world, tail, query }) => {
    const person = personOf(world, tail);
    if (person) person.user_status = query.get('status') ?? person.user_status;
    return ok({ message: 'Sent to the business head for approval' });
  }),
  on(updateDmaDisposition, ({ world, body }) => {
    for (const id of body.data) {
      const person = personOf(world, id);
      if (person) person.user_status = body.status;
    }
    return ok({ message: 'Status updated successfully' });
  }),
];

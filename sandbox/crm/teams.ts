/*
 * Serves the Teams tab: its counts, its lists of partners and staff, the pages about one partner,
 * and the actions that change a partner's status. Counts and lists share the same predicates over
 * a person, so a card and the list behind it agree on whom they hold. A list starts from a `Found`
 * function, is narrowed by the filters in the query, cut to a page and only then turned into rows.
 * The actions write straight to the person in `world`, and the next count or list shows the
 * change.
 */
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
  markParentChild,
  recordDueDiligence,
  updateDmaDisposition,
  updateDmaStatus,
} from '../../src/core/requests/teams';
import type { dmaFilters } from '../../src/core/store/filters';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { LeadStage } from '../../src/core/tables/leadStages';
import { type Call, ok, on, refuse } from '../backend';
import { isPartner, type Person } from '../demo/people';
import { photos } from '../demo/photos';
import { products } from '../demo/products';
import { among, during, isAsked, type Narrowing, pageOf } from '../lists';
import { aboutWork, blacklistingOf, cityOf, managerOf, ofPartner, rowOf } from '../partnerRecords';
import { isIn, move } from '../partnerRoad';
import { partnersOf } from '../trade';
import { personOf } from '../world';
import { payoutsOf } from './payouts';

const { ESIGNPENDING, ESIGNPENDING1, ESIGNPENDING2, ESIGNPENDING3 } = DmaStatus;

/**
 * `listUnderProcess` reads these groups by position, so their order here must match the order of
 * its destructuring. A status added to a group also reaches the processing card, through
 * `isUnderProcess`.
 */
export const underProcess = {
  eSigning: isIn(ESIGNPENDING, ESIGNPENDING1, ESIGNPENDING2, ESIGNPENDING3),
  payout: isIn(DmaStatus.NEWAPPROVAL),
  kyc: isIn(DmaStatus.VERIFICATION, DmaStatus.REWORKCOMPLETED),
  other: isIn(DmaStatus.EXISTINGAPPROVAL),
};

const isUnderProcess = (person: Person) => Object.values(underProcess).some(isHere => isHere(person));

/** Whether a partner's documents wait while nobody of central operations has been asked to check them. */
const isToAllocate = (person: Person) =>
  isIn(DmaStatus.ALLOCATOR)(person) || (person.user_status === DmaStatus.VERIFICATION && !person.centralId);

/** The cards of the Teams tab. */
const counted: Record<string, (person: Person) => boolean> = {
  total_dma_count: isIn(DmaStatus.ACTIVE),
  total_softcode_generation_count: isIn(DmaStatus.INIT),
  total_kyc_stage_count: isIn(DmaStatus.KYC),
  total_payout_count: isIn(DmaStatus.PAYOUT),
  total_parentchild_count: isIn(DmaStatus.PARENTCHILD),
  total_rework_count: isIn(DmaStatus.REWORK),
  total_new_approval_count: isIn(DmaStatus.NEWAPPROVAL),
  total_existing_approval_count: isIn(DmaStatus.EXISTINGAPPROVAL),
  total_blacklisted_DMA: isIn(DmaStatus.BLACKLISTED),
  total_revised_payout_count: isIn(DmaStatus.REVISED),
  total_allocator_count: isToAllocate,
  closed: isIn(DmaStatus.DEACTIVATE),
  total_processing_count: isUnderProcess,
  total_rejected_count: isIn(DmaStatus.REJECTED),
  total_verification_stage_count: isIn(DmaStatus.VERIFICATION),
  total_approve_count: isIn(DmaStatus.APPROVED),
  total_e_sign_approve_count: isIn(DmaStatus.ACTIVE),
  total_e_sign_expired_count: isIn(DmaStatus.AGREEMENTEXPIRED),
};

/** The firm's own people, or those who work for a partner. */
const teamOf = ({ world, user }: Pick<Call, 'world' | 'user'>) =>
  world.people.filter(({ roleType }) => (isPartner(user) ? roleType.includes('DMAUL') : !/^DMA/.test(`${roleType}`)));

const isInvited = isIn(DmaStatus.INVITED);

/**
 * Invitees are counted apart and not twice: a team of 12 with 3 still invited gives 9 and 3.
 */
const countTeam = (call: Call) => {
  const team = teamOf(call);
  const total_invitees = team.filter(isInvited).length;
  return { total_myteam: team.length - total_invitees, total_invitees };
};

/**
 * Whom a list starts from, before any filter of the query is applied.
 */
type Found = (call: Call) => Person[];

/**
 * Builds one test for each filter of the list, under the filter's own name, so that `isAsked` can
 * match them with the query. It is built anew for each person and may look up payouts, row and
 * city.
 */
function narrowing(person: Person, { world, query }: Call): Narrowing<typeof dmaFilters> {
  // The product and the percentage have to fit the same share: a high percentage on another
  // product does not count. The parameter `isAsked` hides the imported function of that name here.
  const isPaid = (isAsked: (share: number) => boolean) =>
    payoutsOf(world, person.id).now.shares.some(
      ({ id, percentage }) => among(id)(query.get('subproduct') ?? '') && isAsked(percentage),
    );
  return {
    dmaType: among(person.entityType),
    // The product is already compared inside `isPaid`, which reads it from the query itself; any
    // percentage will do.
    subproduct: () => isPaid(() => true),
    // The limits arrive as text and are inclusive: a share of 2 passes both "from 2" and "to 2".
    from: least => isPaid(share => share >= Number(least)),
    to: most => isPaid(share => share <= Number(most)),
    ...during(rowOf(world, person).createdAt),
    // No page narrows its list by this.
    dmaParentChild: () => true,
    reportingManager: among(person.managerId),
    locationType: among(cityOf(world, person)?.id),
  };
}

/**
 * Filters come before paging, or a page would lose people after it was cut. Rows are made last,
 * for the people of that page alone.
 */
const list = (find: Found) => (call: Call) => {
  const { query, world } = call;
  const found = find(call).filter(person => isAsked(narrowing(person, call), query));
  return ok({ list: pageOf(found, query, ({ name }) => name).map(person => rowOf(world, person)) });
};

const { ALLOCATOR, UNDERPROCESS, INVITED, DMAULACTIVE } = DmaStatus;

/** Lists that no single status makes. */
const gathered: Record<string, ((person: Person) => boolean) | undefined> = {
  [UNDERPROCESS]: isUnderProcess,
  [ALLOCATOR]: isToAllocate,
};

/**
 * Without a status the list shows active partners. The order of the tests matters, since the first
 * two pick from the team and the last from the partners.
 */
const listTeam: Found = call => {
  const status = call.query.get('status') ?? DmaStatus.ACTIVE;
  if (status === INVITED) return teamOf(call).filter(isInvited);
  // The mere presence of `ispelto` is enough, whatever its value. Invitees are left out, as they
  // have a list of their own above.
  if (status === DMAULACTIVE || call.query.has('ispelto')) return teamOf(call).filter(person => !isInvited(person));
  // `gathered` goes first, because those two lists need more than a comparison of status.
  // Otherwise several statuses may be asked for at once, with commas between them: "a,b" finds the
  // partners in either.
  return partnersOf(call.world).filter(gathered[status] ?? isIn(...status.split(',')));
};

/**
 * Only the value '1' asks for expired agreements; anything else, or no value, gives the active
 * partners.
 */
const listSigned: Found = ({ world, query }) =>
  partnersOf(world).filter(
    isIn(query.get('Is_expired_agreement') === '1' ? DmaStatus.AGREEMENTEXPIRED : DmaStatus.ACTIVE),
  );

const listUnderProcess = ({ world }: Call) => {
  // The groups come in the order in which `underProcess` declares them. The empty defaults are for
  // the compiler, which cannot tell how many groups there are.
  const [eSigning = [], payout = [], kyc = [], other = []] = Object.values(underProcess).map(isHere =>
    partnersOf(world)
      .filter(isHere)
      .map(person => rowOf(world, person)),
  );
  return ok({
    data: {
      usersEsigningPending: eSigning,
      eSigningPending: eSigning.length,
      usersPayoutApprovalPending: payout,
      payoutApprovalPending: payout.length,
      usersUnderKycVerification: kyc,
      underKycVerification: kyc.length,
      usersOtherPending: other,
      otherCount: other.length,
    },
  });
};

const now = () => new Date().toISOString();

/**
 * Used both by due diligence, which brings a remark, and by a change of status, which brings a
 * reason.
 */
function blacklist(person: Person, { name: by }: Person, remark: string, reason?: string) {
  // Who blacklisted the partner first, when and with what remark is kept. A later call changes the
  // reason alone, so the remark of the due diligence outlives the empty one that `updateDmaStatus`
  // passes.
  const known = person.blacklisted ?? { by, at: now(), remark };
  Object.assign(person, { user_status: DmaStatus.BLACKLISTED, blacklisted: { ...known, reason } });
}

/**
 * Takes every status other than BLACKLISTED, not just decisions on a blacklisting. Only
 * BLACKLISTEDFIRM adds to the history, which grows by one entry each time.
 */
function decideOnBlacklisted(person: Person, { name: by }: Person, status: string, remark: string) {
  person.user_status = status;
  if (status === DmaStatus.BLACKLISTEDFIRM)
    person.blacklistedBefore = [...(person.blacklistedBefore ?? []), { by, at: now(), remark }];
}

/** What the due diligence finds, by its first answer; a negative one has a second. */
const findings: Record<string, string | undefined> = {
  yes: 'Due Diligence Initiated Successfully',
  no: 'Due Diligence Not Initiated',
  positive: 'Positive Profile',
  negative: 'Negative Profile',
};

function recordFinding(person: Person, { query, user, body }: Call) {
  // A missing or unknown flag finds no tag and is refused before anything has changed.
  const tag = findings[query.get('flag') ?? ''];
  if (!tag) return refuse('Please choose an answer');
  person.tag = tag;
  // The second answer acts on the status: the flag 'negative' with 'Blacklist' tags the partner
  // 'Negative Profile' and blacklists them, while without a second answer only the tag changes.
  if (query.get('sub_flag') === 'Blacklist') blacklist(person, user, body.remark);
  if (query.get('sub_flag') === 'Reject') person.user_status = DmaStatus.REJECTED;
  return ok({ Data: { tag } });
}

export const answers = [
  on(getTeamCounts, call => {
    const partners = partnersOf(call.world);
    // Cards may overlap, so their sum can exceed the number of partners. Someone in VERIFICATION
    // without a `centralId` counts as verification, as processing and as to be allocated.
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
    ofPartner((person, { world }) =>
      ok({
        data: {
          ...rowOf(world, person),
          ...world.registrations[person.id],
          ...aboutWork(world, person),
          userRole: isPartner(person) ? 'Basic DMA' : person.roleType[0],
          RegisteredAs: person.entityType,
          ProductName: products.filter(({ category }) => category.length).map(({ name }) => name),
          ...blacklistingOf(person),
        },
      }),
    ),
  ),
  on(
    getDmaInfo,
    ofPartner((person, { world }) =>
      ok({
        user: {
          ...rowOf(world, person),
          user_name: person.name,
          username_id: person.id,
          manager_name: managerOf(person),
          senior_manager_name: 'Anil Deshpande',
          buh_name: 'Vikram Rao',
        },
      }),
    ),
  ),
  on(
    getDmaActivity,
    ofPartner((person, { world }) => {
      const { id, name, createdAt } = person;
      const { city, entityType, mobile, reporting_manager_name } = rowOf(world, person);
      return ok({
        user: {
          id,
          name,
          mobile,
          city,
          entityType,
          reporting_manager_name,
          profile_url: photos[id],
          dma_createdAt: createdAt,
          parent_child: { dma_type: 'parent' },
          buh_name: 'Vikram Rao',
          activities: [{ message: 'Registration started', created_by_name: name, createdAt }],
        },
      });
    }),
  ),
  on(
    getDisbursedCount,
    ofPartner(({ id }, { world }) =>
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
    // The ids come as JSON text, such as "[17,18]", and the manager's id is the end of the
    // address. An id that nobody has is skipped, and the others are still allocated.
    for (const id of JSON.parse(body.dmaIds)) {
      const partner = personOf(world, id);
      if (!partner) continue;
      // This id is what takes a partner in VERIFICATION off the allocator's list, see
      // `isToAllocate`.
      partner.centralId = Number(tail.replace('/', ''));
      move(partner, 'allocated');
    }
    return ok({ message: 'DMA allocated successfully' });
  }),
  on(recordDueDiligence, ofPartner(recordFinding)),
  on(
    markParentChild,
    ofPartner(person => {
      move(person, 'marked');
      return ok({ message: 'Marked successfully' });
    }),
  ),
  on(
    updateDmaStatus,
    ofPartner((person, { query, user, body }) => {
      // Without a status in the query the present one is written back.
      const status = query.get('status') ?? person.user_status;
      // What the form calls a remark is stored as the reason here; the remark itself is left
      // empty.
      if (status === DmaStatus.BLACKLISTED) blacklist(person, user, '', body?.remark);
      else decideOnBlacklisted(person, user, status, body?.remark);
      return ok({
        message:
          status === DmaStatus.BLACKLISTED ? 'Sent to the business head for approval' : 'Status updated successfully',
      });
    }),
  ),
  on(updateDmaDisposition, ({ world, body }) => {
    // Sets the status directly, without `move`, for each id that is found.
    for (const id of body.data) {
      const person = personOf(world, id);
      if (person) person.user_status = body.status;
    }
    return ok({ message: 'Status updated successfully' });
  }),
];

/*
 * Turns what the sandbox's world knows of a partner into the records that go out in replies.
 * `ofPartner` wraps an answer: it finds the person by the id in the path and hands him on, or
 * refuses. The builders then only read the person and the world. What is missing is filled from
 * the partner's id, his name or fixed values, so two reads of the same partner agree. The list row
 * and the work record share `cityOf` and `firstDay` for the same reason.
 */
import type { Values } from '../src/core/base/values';
import { DmaStatus } from '../src/core/tables/dmaStatus';
import { formatDate } from '../src/core/text/dates';
import { type Call, refuse } from './backend';
import { daysAgo } from './daysAgo';
import { emailOf, type Person } from './demo/people';
import { cities } from './demo/places';
import { staffName } from './demo/staff';
import { personOf, type World } from './world';

/** Answers about the partner whose id follows the path. */
export const ofPartner = (answer: (partner: Person, call: Call) => unknown) => (call: Call) => {
  // The first run of digits in the tail counts as the id: "12/kyc" gives "12". A tail without
  // digits looks for nobody.
  const partner = personOf(call.world, /\d+/.exec(call.tail)?.[0]);
  return partner ? answer(partner, call) : refuse('This partner does not exist');
};

export const cityOf = ({ registrations }: World, { id }: Person) => {
  const known = registrations[id];
  // A city that isn't in the list counts as none at all. The id then picks one, and the last city
  // is left out of that draw: with 5 cities, id 7 gives 7 % 4 = 3, the fourth.
  return cities.find(({ name }) => name === known?.city) ?? cities[id % (cities.length - 1)];
};

/** The first day of partners who were here before anybody wrote it down. */
const firstDay = daysAgo(400);

export const managerOf = ({ managerId = 201 }: Person) => staffName(managerId);

export const rowOf = (world: World, person: Person) => {
  // Only the first two words of the name are used; with a single word `last_name` is undefined and
  // JSON leaves the field out.
  const [first_name, last_name] = person.name.split(' ');
  return {
    id: person.id,
    first_name,
    last_name,
    mobile: Number(person.mobile),
    email: emailOf(person),
    status: person.user_status,
    entityType: person.entityType,
    tag: person.tag,
    createdAt: person.createdAt ?? firstDay,
    city: cityOf(world, person)?.name,
    lead_source: 'app',
    reporting_manager_name: managerOf(person),
    lead_current_assignee_name: managerOf(person),
    dma_count: 0,
    rejected_on: person.user_status === DmaStatus.REJECTED ? daysAgo(2) : undefined,
  };
};

/**
 * For a partner who was never blacklisted the history is an empty list, not undefined.
 */
export const blacklistingOf = ({ blacklisted, blacklistedBefore = [] }: Person) => ({
  blacklisted_by: blacklisted?.by,
  blacklisted_at: formatDate(blacklisted?.at, 'dd mmm yyyy'),
  blacklisted_remark: blacklisted?.remark,
  blacklisted_approval_reason: blacklisted?.reason,
  blacklistedUserHistory: blacklistedBefore.map(({ by, at, remark }) => ({
    blacklisted_by: by,
    blacklisted_at: formatDate(at, 'dd mmm yyyy'),
    blacklisted_remark: remark,
  })),
});

/** What a partner told of his work in his registration and his KYC. */
export function aboutWork(world: World, person: Person) {
  const { registrations, kyc } = world;
  const { id, name, entityType, createdAt } = person;
  // Both defaults step in field by field, even when there is a registration. Partner 101 without a
  // PAN gets BKZPK4101F.
  const { pan = `BKZPK${4000 + id}F`, firm_name = `${name.split(' ')[1]} Financial Services` } =
    registrations[id] ?? {};
  // These two are taken out of `work` to get their defaults here; the others get theirs with `??`
  // below. A partner without a third KYC step yields an empty object, so all defaults apply.
  const { CurrentBussines = 'Finance', DSAAssociation = '1', ...work } = (kyc[id]?.step3?.Data ?? {}) as Values;
  const isFirm = entityType === 'firm';
  const home = cityOf(world, person);
  return {
    pan,
    firm_name: isFirm ? firm_name : undefined,
    DMAType: 'Basic DMA',
    JoinedOn: createdAt ?? firstDay,
    NameAsPerAadhar: name,
    AlternateMobile: '0',
    pincode: work.CurrentPinCode ?? Number(home?.pincode),
    state: home?.state,
    CurrentBusiness: CurrentBussines,
    CurrentBusinessAddress: work.OfficeAddress ?? 'Office 3, MG Road',
    DSAAssociation,
    MonthlyBusinessVolumeInLakhs: String(work.Income ?? 1250000),
    ReferenceName1: work.ReferenceName1 ?? 'Sanjay Wagh',
    ReferenceMobile1: work.ReferenceMobile1 ?? '9822071145',
    documents: [
      { name: 'Pan', url1: '/sandbox/pages/pan-card' },
      { name: 'Aadhar', url1: '/sandbox/pages/aadhaar-front', url2: '/sandbox/pages/aadhaar-back' },
    ],
  };
}

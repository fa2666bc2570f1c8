/*
 * Lets central operations check a partner's documents tab by tab, and shows each tab's data along
 * with its decision. Decisions live in `world.checks`, one for each tab of a partner, and are made
 * by `checksOf` the first time they are needed. `decide` changes a single one, and `approveAll`
 * reads them together to verify the partner or send the documents back. The data of a tab is put
 * together from the KYC steps, the registration, the demo profiles and the payouts.
 */
import type { Values } from '../../src/core/base/values';
import type { Decision } from '../../src/core/records/partner';
import {
  allocateDma,
  approveUserStatus,
  decideVerification,
  getCentralManagers,
  getProfile,
  getVerificationTabs,
  startPennyDrop,
} from '../../src/core/requests/verification';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { Role } from '../../src/core/tables/roles';
import { type Call, ok, on, refuse } from '../backend';
import { emailOf, isDemoUser, type Person } from '../demo/people';
import { profiles } from '../demo/profiles';
import { centralOps } from '../demo/staff';
import { ofPartner } from '../partnerRecords';
import { move } from '../partnerRoad';
import type { World } from '../world';
import { proofName, stepOf } from './kyc';
import { described, payoutsOf } from './payouts';

/**
 * In this code an empty `approve` means that nobody has decided yet, and the remark says what has
 * to be done again.
 */
interface Check {
  approve: Decision;
  remark?: string;
}

const tabs = [
  ['UserDetail', 'User Details'],
  ['Pan', 'PAN'],
  ['Aadhaar', 'Aadhaar'],
  ['Photo', 'Photo'],
  ['GST', 'GST'],
  ['AddressProof', 'Address Proof'],
  ['Bank', 'Bank'],
] as const;

/** A firm proves its business in place of its GST number. */
const tabsOf = ({ entityType }: Person) =>
  tabs.map(([name, display_name]) =>
    entityType === 'firm' && name === 'GST'
      ? { name: 'BusinessProof', display_name: 'Business Proof' }
      : { name, display_name },
  );

/**
 * Only these tabs can start as sent back or reworked; for a partner in REWORK the PAN starts as
 * 'rework_required' and the bank as 'yes'.
 */
const sentBack: Record<string, string | undefined> = {
  Pan: 'Name on the card cannot be read. Please upload a clear photo.',
  AddressProof: 'Pin code & city do not match the proof.',
};

/** Where a partner of the demo data stands before anybody has decided anything here. */
function begun({ user_status }: Person, tab: string): Check {
  const remark = sentBack[tab];
  if (user_status === DmaStatus.VERIFICATION) return { approve: '' };
  if (remark && user_status === DmaStatus.REWORK) return { approve: 'rework_required', remark };
  if (remark && user_status === DmaStatus.REWORKCOMPLETED) return { approve: 'reworked', remark };
  return { approve: 'yes' };
}

/**
 * The first call fixes the starting decisions by the partner's status of that moment; later
 * changes of status do not rebuild them. Callers get the stored object itself, which is why the
 * write in `decide` lasts.
 */
const checksOf = ({ checks }: World, person: Person) => {
  const known = checks.get(person.id);
  if (known) return known;
  const made = Object.fromEntries(tabsOf(person).map(({ name }) => [name, begun(person, name)]));
  checks.set(person.id, made);
  return made;
};

/**
 * Someone without a profile in the demo data gets the fields of the person alone. Where there is
 * one, its fields win, as they are spread last.
 */
const profileOf = (person: Person) => {
  const { id, name, mobile, entityType, roleType } = person;
  const { basicInfo, addressProof } = profiles[id] ?? {};
  return {
    basicInfo: { mobile, email: emailOf(person), name, entityType, role: roleType[0], ...basicInfo },
    addressProof,
  };
};

function userDetails(world: World, person: Person) {
  const { Pan } = stepOf(world, person, 'step2') as { Pan?: { No?: string } };
  const { basic_info_kyc_data } = stepOf(world, person, 'step1') as { basic_info_kyc_data: Values };
  // The parts of the name are taken out, so that `told` does not repeat them beside the joined
  // name.
  const { first_name, middle_name, last_name, firm_name, ...told } = basic_info_kyc_data;
  // Dropping empty parts avoids a double space where there is no middle name.
  const contact_person_name = [first_name, middle_name, last_name].filter(Boolean).join(' ');
  const { basicInfo, addressProof } = profileOf(person);
  const lives = stepOf(world, person, 'step3').Data as Values;
  const registered = world.registrations[person.id];
  // Later fields win, so the order matters: the firm's name must follow `basicInfo`, which brings
  // the person's own name. The address comes from the proof, or from the registration for whatever
  // the proof lacks.
  return {
    basicInfo: {
      ...told,
      pan: Pan?.No,
      pin: lives.CurrentPinCode ?? registered?.pincode,
      city: lives.CurrentCity ?? registered?.city,
      state: lives.CurrentState ?? registered?.state,
      ...basicInfo,
      name: firm_name,
      contact_person_name,
      ...(person.entityType === 'firm' && {
        signaTary: 'Proprietor',
        contact_person_mobile: person.mobile,
        contact_person_email: emailOf(person),
      }),
    },
    addressProof: { ...addressProof, ...lives },
    payout: described(payoutsOf(world, person.id).now),
  };
}

function bankOf(world: World, person: Person) {
  const { Url, Data } = stepOf(world, person, 'step4') as { Url?: string; Data?: Values };
  // Before any penny drop the result follows the decision on the Bank tab, so a partner whose bank
  // is approved already shows as successful.
  const penny = world.pennyDrops.get(person.id) ?? { is_sucessful: checksOf(world, person).Bank?.approve === 'yes' };
  // A failed drop makes this false, and spreading false adds no fields. A success gives a match of
  // 82 for an odd id and 100 for an even one: 17 gets 82, 18 gets 100.
  const names = penny.is_sucessful && { penny_name: person.name.toUpperCase(), is_match: person.id % 2 ? 82 : 100 };
  return { ...Data, Url, name: { full_name: person.name }, is_sucessful: Number(penny.is_sucessful), ...names };
}

/**
 * Keyed by the names in `tabs`. BusinessProof has no entry of its own, as `readTab` reads it
 * through GST.
 */
const records: Record<string, ((world: World, person: Person) => object) | undefined> = {
  UserDetail: userDetails,
  // Undefined as long as the step holds no PAN, and `readTab` then refuses; Aadhaar and Photo work
  // the same way.
  Pan: (world, person) => stepOf(world, person, 'step2').Pan as object,
  Aadhaar: (world, person) => stepOf(world, person, 'step2').Aadhaar as object,
  Photo: (world, person) => stepOf(world, person, 'step2').Photo as object,
  // Always an object, since the type is added even when the step holds nothing of GST.
  GST: (world, person) => ({ ...(stepOf(world, person, 'step2').GST as object), type: 'GST Certificate' }),
  AddressProof: (world, person) => {
    const { Url, Data } = stepOf(world, person, 'step3') as { Url?: string; Data?: Values };
    // Comes last to replace the raw value in `Data` with the name that `proofName` gives it.
    return { ...Data, Url, AddressProof: proofName(Data?.AddressProof) };
  },
  Bank: bankOf,
};

/**
 * Only the first role counts; others in the list are ignored.
 */
const isCentralOps = ({ roleType: [role] }: Person) => role === Role.CENTRALOPS || role === Role.CENTRALOPSJR;

/** What binds the firm is for central operations alone. */
const byCentralOps = (answer: Parameters<typeof ofPartner>[0]) =>
  ofPartner((partner, call) =>
    isCentralOps(call.user) ? answer(partner, call) : refuse('Only central operations can do this'),
  );

const readTab = ofPartner((partner, { world, tail }) => {
  const tab = tail.split('/').pop() ?? '';
  // A firm's "BusinessProof" shows the GST record, but its decision is looked up under its own
  // name below.
  const record = records[tab === 'BusinessProof' ? 'GST' : tab]?.(world, partner);
  return record ? ok({ data: { ...record, ...checksOf(world, partner)[tab] } }) : refuse('Nothing is known of this');
});

/**
 * Reached by two ways: the answer 'reworked' needs no special role, any other decision has to come
 * from central operations.
 */
const decide = (partner: Person, { world, body }: Call) => {
  const checks = checksOf(world, partner);
  // The request may say GST for a firm too, whose checks have BusinessProof instead; without this
  // the decision would land under a name that no tab shows.
  const tab = body.Type === 'GST' && 'BusinessProof' in checks ? 'BusinessProof' : body.Type;
  // A request without a remark keeps the one already there, so a reworked document still shows
  // what was wrong with it. Approval clears it.
  const { approve, remark = checks[tab]?.remark } = body;
  checks[tab] = { approve, remark: approve === 'yes' ? undefined : remark };
  return ok({ message: 'Updated successfully' });
};

/** Ends a review: the partner is verified, or gets back what has to be done again. */
const approveAll = (partner: Person, { world }: Call) => {
  const decisions = Object.values(checksOf(world, partner)).map(check => check?.approve);
  // One undecided tab stops the whole review, before the partner is moved.
  if (decisions.includes('')) return refuse('Please check all documents');
  // A single document to redo sends the partner back, even if all the others are approved.
  const isSentBack = decisions.includes('rework_required');
  return ok({ dmastatus: move(partner, isSentBack ? 'sentBack' : 'verified') });
};

export const answers = [
  on(getProfile, call => {
    const { world, user, tail } = call;
    // A digit in the address means that a partner's tab is asked for; without one, users get their
    // own profile.
    if (/\d/.test(tail)) return readTab(call);
    return ok({ data: isDemoUser(user) ? profileOf(user) : userDetails(world, user) });
  }),
  on(
    getVerificationTabs,
    ofPartner((partner, { world }) =>
      ok({ data: tabsOf(partner).map(tab => ({ ...tab, approve: checksOf(world, partner)[tab.name]?.approve })) }),
    ),
  ),
  on(decideVerification, call =>
    call.body.approve === 'reworked' ? ofPartner(decide)(call) : byCentralOps(decide)(call),
  ),
  on(approveUserStatus, call =>
    call.body.RW
      ? ofPartner(partner => ok({ dmastatus: move(partner, 'reworked') }))(call)
      : byCentralOps(approveAll)(call),
  ),
  on(
    startPennyDrop,
    byCentralOps((partner, { world }) => {
      // Some banks answer at the second attempt only.
      const is_sucessful = partner.id % 3 > 0 || world.pennyDrops.has(partner.id);
      // The failure is stored as well, and that entry is what lets the next attempt succeed. Id 18
      // is divisible by 3, so its first drop fails and its second works; id 17 works at once.
      world.pennyDrops.set(partner.id, { is_sucessful });
      return is_sucessful ? ok({ message: 'Bank account verified' }) : refuse('The bank does not answer');
    }),
  ),
  on(getCentralManagers, () =>
    ok({
      central_exec_list: centralOps.map(({ id, full_name }) => ({ id, value: full_name, name: 'Central Operations' })),
    }),
  ),
  on(
    allocateDma,
    ofPartner((partner, { body }) => {
      // Only names the manager and leaves the status alone, whereas `allocateDmas` also calls
      // `move`.
      partner.centralId = Number(body.reportingManager_id);
      return ok({ message: 'DMA allocated successfully' });
    }),
  ),
];

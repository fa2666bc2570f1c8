/*
 * Keeps the four KYC steps of a partner in world.kyc, by person and step, and moves his status on
 * as he completes them. stepOf reads a step as layers: what the registration tells, demo data for
 * those past KYC, and on top what was saved. save merges a request into its step and advances
 * user_status, while correct handles documents that were sent back and leaves the status alone.
 * Reading, saving and correcting are all wrapped in ofPartner, which supplies the person.
 */
import type { Values } from '../../src/core/base/values';
import {
  getFirmProofTypes,
  getKycStep,
  saveKycAddress,
  saveKycBank,
  saveKycBasicInfo,
  saveKycBusinessProof,
  saveKycDocuments,
} from '../../src/core/requests/kyc';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { type Call, ok, on, refuse } from '../backend';
import { firmProofTypes } from '../demo/kyc';
import { isPastKyc, kycOf } from '../demo/kycOf';
import { mastersOf } from '../demo/masters';
import { emailOf, type Person } from '../demo/people';
import { ofPartner } from '../partnerRecords';
import type { World } from '../world';

type Kept = Values & { No?: string; Url?: string };

const savedOf = ({ kyc }: World, { id }: Person) => {
  // The entry is created on first use. What comes back is the stored object itself, so setting a
  // step on it changes the world.
  kyc[id] ??= {};
  return kyc[id];
};

/** What is known of a partner before he has saved the step: his registration, and the PAN that it was made with. */
const begun: Record<string, (person: Person, world: World) => Values> = {
  step1: person => {
    const [first_name, last_name] = person.name.split(' ');
    const { mobile } = person;
    return {
      basic_info_kyc_data: {
        first_name,
        last_name,
        mobile: Number(mobile),
        alternate_mobile: 0,
        email: emailOf(person),
      },
    };
  },
  // A PAN given at registration wins; without one, the entity type decides which number is shown.
  step2: ({ id, name, entityType }, { registrations }) => ({
    RegisteredAs: entityType,
    Pan: { No: registrations[id]?.pan ?? (entityType === 'firm' ? 'AAKFM7719Q' : 'BWXPI4821K'), Name: name },
  }),
  step3: (person, world) => {
    // The third step builds on the second: is_aadhar is true only when both Url and Url2 of the
    // Aadhaar were saved. Before that, the empty object leaves both undefined.
    const { Url, Url2 } = (savedOf(world, person).step2?.Aadhaar ?? {}) as Kept & { Url2?: string };
    return { aadhar_url: Url, is_aadhar: Boolean(Url && Url2), Data: { RegisteredAs: person.entityType } };
  },
  step4: () => ({}),
};

/** What is known of one step. */
export const stepOf = (world: World, person: Person, step: string): Values => ({
  ...begun[step]?.(person, world),
  ...(isPastKyc(person) && kycOf(person)[step]),
  ...savedOf(world, person)[step],
});

/**
 * The step is the last part of the path, so a tail ending in "/step2" reads step2. A step that no
 * layer knows gives an empty object.
 */
const read = ofPartner((person, { world, tail }) => ok({ data: [stepOf(world, person, tail.split('/').pop() ?? '')] }));

/**
 * Positions in this list decide whether save moves a partner on. A status outside it has the index
 * -1 and is left alone, so somebody beyond PAYOUT can save a step without falling back.
 */
const order: string[] = [DmaStatus.KYC, DmaStatus.KYC1, DmaStatus.KYC2, DmaStatus.KYC3, DmaStatus.PAYOUT];

/** Keeps a step; a complete one brings the partner on to the next, never back. */
const save = (step: string, next: string, take: (body: Call['body'], known: Values) => Values) =>
  ofPartner((person, { world, body }) => {
    const saved = savedOf(world, person);
    // The merge is shallow: a field that take returns replaces the saved one whole, and fields
    // that it does not return stay.
    saved[step] = { ...saved[step], ...take(body, saved[step] ?? {}) };
    const at = order.indexOf(person.user_status);
    // At KYC1, index 1, saving step2 with KYC2 as next gives 1 < 2 and moves on. Saving step1
    // again gives 1 < 1, so nothing moves. With continueLater the data is kept but the status
    // stays.
    if (!body.continueLater && at >= 0 && at < order.indexOf(next)) person.user_status = next;
    return ok({ message: 'Details saved successfully' });
  });

interface Entry {
  Type: string;
  Url?: string;
  Url2?: string;
  Data?: { No?: string; Name?: string };
}

/**
 * Turns the list into an object by type, so a Pan entry becomes the field Pan with Url, Url2, No
 * and Name. Photo alone keeps its address as profile_url. If a type comes twice, the later entry
 * wins.
 */
const documentsOf = ({ document }: { document: Entry[] }) =>
  Object.fromEntries(
    document.map(({ Type, Url, Url2, Data }) => [
      Type,
      Type === 'Photo' ? { profile_url: Url } : { Url, Url2, No: Data?.No, Name: Data?.Name },
    ]),
  );

/** Where each kind of document keeps what was sent back and done again. */
const corrected: Record<string, ((known: Values, body: Call['body']) => [step: string, saved: Values]) | undefined> = {
  // What is known goes in first, so a correction that sends only a new Url keeps the number and
  // the name.
  Pan: ({ Pan }, sent) => ['step2', { Pan: { ...(Pan as Values), ...sent } }],
  Aadhaar: ({ Aadhaar }, sent) => ['step2', { Aadhaar: { ...(Aadhaar as Values), ...sent } }],
  Photo: (_, { Url }) => ['step2', { Photo: { profile_url: Url } }],
  GST: ({ GST }, sent) => ['step2', { GST: { ...(GST as Values), ...sent } }],
  // Here Data is taken whole from the correction or kept whole, whereas the next two kinds merge
  // it field by field.
  AddressProof: ({ Data }, sent) => ['step3', { Url: sent.Url, Data: sent.Data ?? Data }],
  AddressProof2: ({ Data }, { Url, AddressProofName, ...sent }) => [
    'step3',
    { Url, Data: { ...(Data as Values), ...sent, AddressProof: AddressProofName } },
  ],
  // The default applies when no Url is sent: the earlier file stays and only the other fields
  // change.
  Bank: ({ Url, Data }, { Url: next = Url, ...sent }) => [
    'step4',
    { Url: next, Data: { ...(Data as Values), ...sent } },
  ],
};

/**
 * A kind that is not listed belongs to step2, which correct falls back to.
 */
const stepsOfKinds: Record<string, string> = { AddressProof: 'step3', AddressProof2: 'step3', Bank: 'step4' };

const saveDocuments = save('step2', DmaStatus.KYC2, documentsOf);

const correct = ofPartner((person, { world, body }) => {
  // The first document is laid over the body, so its fields count whether they come nested or
  // flat. RW, Type and status are taken out here, and document in the next line, so that they do
  // not end up in the saved step.
  const { RW, Type, status, ...sent } = { ...body, ...body.document?.[0] };
  const { document, ...fields } = sent;
  // The known values come from stepOf and not from the saved ones alone, so a partner whose papers
  // are demo data corrects what he was shown.
  const found = corrected[Type]?.(stepOf(world, person, stepsOfKinds[Type] ?? 'step2'), fields);
  if (!found) return refuse(`Nobody knows a document of the kind ${Type}`);
  const [step, saved] = found;
  savedOf(world, person)[step] = { ...savedOf(world, person)[step], ...saved };
  return ok({ message: 'Details saved successfully', AddressProofName: proofName(fields.AddressProofName) });
});

/** What a kind of proof is called; one that is no longer offered is kept by its name. */
export const proofName = (id: unknown) =>
  mastersOf('ADDRESSPROOF_TYPE').find(type => String(type.id) === String(id))?.value ?? id;

/**
 * The business proof names KYC as its next status. That is the first in the order, and no index is
 * below 0, so it never moves the partner on. A request for documents goes to correct when RW is
 * set, and otherwise completes step2.
 */
export const answers = [
  on(getKycStep, read),
  on(
    saveKycBasicInfo,
    save('step1', DmaStatus.KYC1, ({ RW, continueLater, ...basic_info_kyc_data }) => ({ basic_info_kyc_data })),
  ),
  on(
    saveKycBusinessProof,
    // The documents that follow complete the step.
    save('step2', DmaStatus.KYC, ({ data: { Type, No, Url } }) => (Type === 'GST' ? { GST: { No, Url } } : {})),
  ),
  on(saveKycDocuments, call => (call.body.RW ? correct(call) : saveDocuments(call))),
  on(
    saveKycAddress,
    save('step3', DmaStatus.KYC3, ({ Url, Data }) => ({ Url, Data })),
  ),
  on(
    saveKycBank,
    save('step4', DmaStatus.PAYOUT, ({ Url, Data }) => ({ Url, Data })),
  ),
  on(getFirmProofTypes, () => ok({ data: firmProofTypes })),
];

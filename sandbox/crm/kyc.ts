import type { Fields } from '../../src/core/records/common';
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
import { emailOf, type Person } from '../demo/people';
import { personOf, type World } from '../world';

const idIn = (tail: string) => /\d+/.exec(tail)?.[0];

type Kept = Fields & { No?: string; Url?: string };

const savedOf = ({ kyc }: World, { id }: Person) => {
  kyc[id] ??= {};
  return kyc[id];
};

/** What is known of a partner before he has saved the step: his registration, and the PAN that it was made with. */
const begun: Record<string, (person: Person, world: World) => Fields> = {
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
  step2: ({ name, entityType }) => ({
    RegisteredAs: entityType,
    Pan: { No: entityType === 'firm' ? 'AAKFM7719Q' : 'BWXPI4821K', Name: name },
  }),
  step3: (person, world) => {
    const { Url, Url2 } = (savedOf(world, person).step2?.Aadhaar ?? {}) as Kept & { Url2?: string };
    return { aadhar_url: Url, is_aadhar: Boolean(Url && Url2), Data: { RegisteredAs: person.entityType } };
  },
  step4: () => ({}),
};

const read = ({ world, tail }: Call) => {
  const person = personOf(world, idIn(tail));
  const step = tail.split('/').pop() ?? '';
  if (!person) return refuse('This partner does not exist');
  return ok({ data: [{ ...begun[step]?.(person, world), ...savedOf(world, person)[step] }] });
};

const order: string[] = [DmaStatus.KYC, DmaStatus.KYC1, DmaStatus.KYC2, DmaStatus.KYC3, DmaStatus.PAYOUT];

/** Keeps a step; a complete one brings the partner on to the next, never back. */
const save =
  (step: string, next: string, take: (body: Call['body'], known: Fields) => Fields) =>
  ({ world, tail, body }: Call) => {
    const person = personOf(world, idIn(tail));
    if (!person) return refuse('This partner does not exist');
    const saved = savedOf(world, person);
    saved[step] = { ...saved[step], ...take(body, saved[step] ?? {}) };
    const at = order.indexOf(person.user_status);
    if (!body.continueLater && at >= 0 && at < order.indexOf(next)) person.user_status = next;
    return ok({ message: 'Details saved successfully' });
  };

interface Entry {
  Type: string;
  Url?: string;
  Url2?: string;
  Data?: { No?: string; Name?: string };
}

const documentsOf = ({ document }: { document: Entry[] }) =>
  Object.fromEntries(
    document.map(({ Type, Url, Url2, Data }) => [
      Type,
      Type === 'Photo' ? { profile_url: Url } : { Url, Url2, No: Data?.No, Name: Data?.Name },
    ]),
  );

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
  on(saveKycDocuments, save('step2', DmaStatus.KYC2, documentsOf)),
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

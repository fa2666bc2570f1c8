/*
 * Compares what the KYC wizard asks with what can be corrected, what the verification cards show
 * and what a partner's pages show. Fields of forms are gathered by building the forms for an
 * individual and for a firm; shown answers are gathered by running the row builders on records
 * that note each property read. Both kinds of lists are brought to common names by `nameOf` and
 * then compared. A gap passes only if `leftOut` names it. The store is shared, and `formsOf`
 * changes the partner's kind in it.
 */
import { expect, test } from 'vitest';
import { stepOf } from '../../sandbox/crm/kyc';
import { newcomer } from '../../sandbox/crm/session';
import { createWorld } from '../../sandbox/world';
import type { Values } from '../core/base/values';
import type { Field } from '../core/form/field';
import type { DmaAbout } from '../core/records/partner';
import type { VerificationRecord } from '../core/requests/verification';
import { store } from '../core/store/store';
import { setDmaAbout } from '../core/store/users';
import * as ownProfile from '../home/profile/profileRows';
import { corrections } from '../kyc/verification/corrections';
import { personRows } from '../kyc/verification/personRows';
import { documentSections } from '../kyc/verification/sections';
import { address } from '../kyc/wizard/address';
import { bank } from '../kyc/wizard/bank';
import { basicInfo } from '../kyc/wizard/basicInfo';
import { documents } from '../kyc/wizard/documents';
import type { KycStep } from '../kyc/wizard/kycStep';
import * as about from '../teams/partner/aboutRows';
import { soughtInVain } from '../testFields';
import { contactPersonRows, identityRows, professionalRows, reachRows } from '../ui/parts/partners/partnerRows';

/** Answers that some records and forms call otherwise than the rest. */
const otherNames: Record<string, string | undefined> = {
  first_name: 'contact_person_name',
  middle_name: 'contact_person_name',
  last_name: 'contact_person_name',
  NameAsPerAadhar: 'contact_person_name',
  AlternateMobile: 'alternate_mobile',
  name: 'firm_name',
  type: 'description',
  AddressProofName: 'AddressProof',
};

/** Answers that a page leaves out, and why. */
const leftOut = {
  'firm_name in kyc/wizard': 'a firm tells it when it registers',
  'description in kyc/verification/corrections.ts': 'another kind of proof is another paper',
  'CurrentPermanentAddressSame in the cards of kyc/verification/UserDetails.tsx or sections.ts':
    'both addresses are shown',
  'firm_name in ui/parts/partners/partnerRows.ts': 'the page names who signs for it',
  'firm_name in teams/partner/aboutRows.ts': 'PartnerHead.tsx shows it',
  'alternate_mobile in home/profile/profileRows.ts': 'the user knows his own',
};

const kinds = ['individual', 'firm'];

/**
 * 'first_name' and 'last_name' both become 'contact_person_name', so a page that reads any part of
 * the name counts as showing it. A name without an entry stays as it is.
 */
const nameOf = (name: string) => otherNames[name] ?? name;
/** The names of fields without the groups that they stand in. */
const namesIn = (fields: readonly Field[]) => fields.map(({ name }) => nameOf(name.split('.').pop() ?? ''));

const world = createWorld();
const proofTypes = [{ id: '1', value: 'GST Certificate' }];

/** The fields of each step as a new partner of each kind gets them: only some steps' records tell his kind. */
const formsOf = (...steps: KycStep[]) =>
  kinds.flatMap(entityType => {
    // Has to come before `sections` is called below, or a form that looks up the kind in the store
    // would be built for the previous one.
    store.dispatch(setDmaAbout({ RegisteredAs: entityType }));
    const partner = { ...newcomer(world, ''), entityType };
    return steps.map(({ name, sections }) => {
      const { basic_info_kyc_data, ...record } = stepOf(world, partner, name);
      // The nested basic answers are lifted to the top level and win over equal names in the
      // record. If a step has none, spreading undefined adds nothing.
      const known = { ...record, ...(basic_info_kyc_data as Values), proofTypes };
      return sections(known).flatMap(({ files = [], fields = [] }) => [...files, ...fields]);
    });
  });

const correctionsOf = (...forms: (keyof typeof corrections)[]) =>
  kinds.flatMap(RegisteredAs => {
    // Tells the kind in two ways, as a flag and as an answer, so that a form finds it whichever it
    // looks at.
    const stored = { ofFirm: RegisteredAs === 'firm', Data: { RegisteredAs } };
    return forms.map(form => corrections[form].fields(stored));
  });

const steps = [basicInfo, documents, address, bank];
const correctable = Object.keys(corrections) as (keyof typeof corrections)[];

/** What is read of a partner's record to show him, whatever is made of it. */
function readBy(show: (record: VerificationRecord & DmaAbout) => unknown) {
  const read = new Set<string>();
  // Only reading a property is noted; listing the keys or testing with `in` isn't. A property that
  // is absent counts as read too, which is why nearly empty records are enough.
  const watched = <Known extends object>(known: Known) =>
    new Proxy(known, {
      get(_, name) {
        read.add(nameOf(String(name)));
        return Reflect.get(known, name);
      },
    });
  // Both kinds go into one set, so a row shown only for a firm counts as well. The inner records
  // are wrapped separately, since the outer proxy would note just 'basicInfo' and not what is read
  // inside it.
  for (const entityType of kinds)
    show(watched({ basicInfo: watched({ entityType, signaTary: 'Proprietor' }), addressProof: watched({}) }));
  return [...read];
}

test('what a KYC asks can be verified and corrected, and who a partner is stands on his pages', () => {
  const wizard = namesIn(formsOf(...steps).flat());
  const sections = Object.values(documentSections).flatMap(section => section ?? []);
  const papers = sections.flatMap(section => section.papers);
  // A paper is corrected by uploading its file, so its key counts as a field, 'Url' when it names
  // none. These keys don't pass through `nameOf`.
  const corrected = [...namesIn(correctionsOf(...correctable).flat()), ...papers.map(({ key = 'Url' }) => key)];
  const verified = readBy(record => [
    personRows(record),
    professionalRows(record),
    sections.map(({ rows }) => rows?.(record)),
    papers.map(({ at }) => record[at]),
  ]);
  // The union of both sides makes the check run both ways: an answer the wizard asks must be
  // correctable, and one that can be corrected must be asked.
  const all = [...wizard, ...corrected];
  // The pages about a person need only the basic step and the basic correction, not bank details
  // or papers.
  const person = namesIn([...formsOf(basicInfo), ...correctionsOf('basic')].flat());
  const { signatoryRows, basicRows } = ownProfile;

  const places: [file: string, has: string[], needs: string[]][] = [
    ['kyc/wizard', wizard, all],
    ['kyc/verification/corrections.ts', corrected, all],
    ['the cards of kyc/verification/UserDetails.tsx or sections.ts', verified, all],
    ['ui/parts/partners/partnerRows.ts', readBy(record => [identityRows(record), reachRows(record, '')]), person],
    ['teams/partner/aboutRows.ts', readBy(record => [about.aboutRows(record), about.basicRows(record)]), person],
    [
      'home/profile/profileRows.ts',
      readBy(record => [signatoryRows(record), basicRows(record), contactPersonRows(record)]),
      person,
    ],
  ];
  // The set drops repeats, which arise because each form is built for both kinds and several names
  // fold into one. A result such as 'firm_name in kyc/wizard' must equal a key of `leftOut` letter
  // for letter, so renaming a place means renaming its keys there.
  const missing = places.flatMap(([file, has, needs]) =>
    [...new Set(needs)].filter(name => !has.includes(name)).map(name => `${name} in ${file}`),
  );
  const known = Object.keys(leftOut);
  expect(
    missing.filter(one => !known.includes(one)),
    'These are missing. What is left out on purpose stands in leftOut above',
  ).toEqual([]);
  // The other direction: an exception whose gap has since been closed fails here, so `leftOut`
  // can't keep stale entries.
  expect(known.filter(one => !missing.includes(one))).toEqual([]);
});

test('whether a KYC asks something goes by its own answers, or by the record that its `sections` get', () => {
  // The forms are passed one by one and not flattened into one list, so a field of one step can't
  // stand in for one that another step lacks.
  expect([...formsOf(...steps), ...correctionsOf(...correctable)].flatMap(fields => soughtInVain(fields))).toEqual([]);
});

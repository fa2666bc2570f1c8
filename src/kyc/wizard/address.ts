/*
 * Describes the third KYC step: a partner's addresses, the proof of them, his business and his
 * references. The address fields can be built with other wordings, and the sections are exported
 * for use beyond this step. The proof is the involved part: its kind and its paper depend on each
 * other, and an Aadhaar card uploaded earlier can stand in for a new file. On saving, the answers
 * under `Data` are merged with the stored ones, while the paper's `Url` travels beside them.
 */
import { getAt, isEmpty, type Values } from '../../core/base/values';
import { pincodeFields, sameAddress } from '../../core/form/blocks/address';
import { choiceField, optionsOf } from '../../core/form/blocks/choice';
import { type More, textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { isWithdrawn } from '../../core/form/options';
import { fileName } from '../../core/form/retype';
import { matches, maxLength, type Rule, required } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { saveKycAddress } from '../../core/requests/kyc';
import { getAddressProofTypes } from '../../core/requests/masters';
import { isYes } from '../../core/text/numbers';
import { capitalizeFirst, capitalizeWord, textOf } from '../../core/text/words';
import type { Section } from '../../ui/form/FieldSections';
import { businessFields, partnerReferenceFields, professionalDetails } from './business';
import { fileField, type KycStep } from './kycStep';

const wrongAddress = 'Please Enter Valid Format. Only allows (_",():#-)';

/**
 * The pattern takes letters, digits, underscores, spaces and the listed signs: "Shop 4/5" fails
 * for its slash, "Shop 4-5" passes. It also matches an empty text, so it can't report a missing
 * address. `more` is spread last and can replace the formats.
 */
const addressField = (name: string, label: string, most: number, more?: More) =>
  textField(`Data.${name}`, `${label} *`, {
    formats: [maxLength(most, `${label} Should not more than ${most}`), matches(/^[\w ",():#-]*$/, wrongAddress)],
    ...more,
  });

type Whose = 'Current' | 'Permanent' | 'Office';

/** What the forms that ask for these addresses say otherwise. */
interface AddressWords {
  same: string;
  permanent?: More;
  pincode?: (whose: Whose) => More;
}

/** Where a partner lives, is at home, and works. "Current" gives `CurrentPinCode`, `CurrentCity` and `CurrentState`. */
export function partnerAddressFields(words: AddressWords): readonly Field[] {
  // The caller's words are spread last, so they can replace the settings given here for one
  // address without touching the other two.
  const pincode = (whose: Whose) =>
    pincodeFields(`Data.${whose}PinCode`, 'Pin Code *', {
      cityName: `Data.${whose}City`,
      stateName: `Data.${whose}State`,
      ...words.pincode?.(whose),
    });
  const current = [addressField('CurrentAddress', 'Current Residential Address', 200), ...pincode('Current')];
  const permanent = [
    addressField('PermanentAddress', 'Permanent Residential Address', 200, words.permanent),
    ...pincode('Permanent'),
  ];
  // The current and permanent groups are handed over together with the field that declares them
  // the same; the office address stands apart and isn't covered by it.
  return [
    ...sameAddress('Data.CurrentPermanentAddressSame', words.same, current, permanent),
    addressField('OfficeAddress', 'Office Address', 80, { missing: 'Office Address is Required.' }),
    ...pincode('Office'),
  ];
}

export const addresses = partnerAddressFields({
  same: 'Permanent Address is same as Current Address.',
  pincode: whose => ({
    missing: whose === 'Permanent' ? 'Pincode Number is Required.' : 'Current Address Pincode is Required.',
    wrong: 'Pincode Should Be 6 Digits.',
  }),
});

const business = businessFields();
const references = partnerReferenceFields({ send: capitalizeWord });

const proofTypes = optionsOf(getAddressProofTypes, {}, 'id', 'value');

/**
 * Kept as a text because the chosen kind is compared through `String`: a stored 1 and a picked "1"
 * both match.
 */
const aadhaarType = '1';

/** An Aadhaar card that was uploaded with the documents proves the address as well. */
const reusesAadhaar =
  ({ is_aadhar, aadhar_url }: Values) =>
  (values: Values) =>
    isYes(is_aadhar) && Boolean(aadhar_url) && String(getAt(values, 'Data.AddressProof')) === aadhaarType;

function addressProof(record: Values): Section {
  // Bound to the stored record but asked with the current values, so the answer changes with the
  // chosen kind. With an uploaded Aadhaar on record, kind "1" reuses it and kind "2" doesn't.
  const isReused = reusesAadhaar(record);
  const paperOf = (stored: Values) => (isReused(stored) ? stored.aadhar_url : stored.Url);
  // Another kind would take the stored paper away. One that is no longer offered holds for that paper alone.
  const holds: Rule['ok'] = (_, values) =>
    !isEmpty(getAt(values, kind.name)) &&
    (!isWithdrawn(kind, values) || fileName(values.Url) === fileName(paperOf(record)));
  // `holds` refers to this field before it is declared, which works because the rule runs only
  // when the form is checked. It compares file names rather than whole addresses, since the
  // record's `Url` may have been replaced by a signed one.
  const kind: Field = choiceField('Data.AddressProof', 'Select', proofTypes, {
    rules: [{ ...required('AddressProof is Required'), ok: holds }],
    // A kind is chosen for its paper.
    goesWith: ['Url'],
    send: textOf,
    // Choosing Aadhaar fills in the paper uploaded earlier, so no second upload is needed. Any
    // other kind brings nothing.
    brings: (_, values) => (isReused(values) ? { Url: record.aadhar_url } : {}),
  });
  return {
    title: 'Address Proof *',
    fields: [
      kind,
      fileField('Url', 'Upload Proof', {
        missing: 'Address Proof Image is Required.',
        underHeading: true,
        // Another kind of proof is another paper, also while its file is on its way.
        optionsBy: ['Data.AddressProof'],
        photo: { quality: 75 },
        readOnly: isReused,
        // A new paper under a kind that is no longer offered empties the kind, as that kind holds
        // only for the stored paper. The new `Url` is handed on in the same change, because
        // `goesWith` ties it to the kind.
        brings: (Url, values) => (isWithdrawn(kind, values) ? { 'Data.AddressProof': undefined, Url } : {}),
        start: paperOf,
      }),
    ],
    tells: values => (isReused(values) ? 'The Aadhaar previously uploaded is now automatically selected' : undefined),
  };
}

/**
 * Only the address section and the proof depend on the record. The business and reference fields
 * are built once for the module and shared by each call.
 */
export const professionalSections = (record: Values): readonly Section[] => [
  {
    title: 'Address Details',
    note: 'Registered As',
    noted: capitalizeFirst(textOf(getAt(record, 'Data.RegisteredAs'))),
    fields: addresses,
  },
  addressProof(record),
  { fields: business },
  { title: 'Reference Details', fields: references },
];

export const address: KycStep = {
  name: 'step3',
  title: 'Professional Details',
  sections: professionalSections,
  // When the Aadhaar is reused there is no paper of this step to sign, so the form asks for no
  // signed address.
  file: record => (reusesAadhaar(record)(record) ? undefined : record.Url),
  save: async ({ id, record, values, continueLater }) => {
    // The merge is given the stored `Data` too, so entries that this form doesn't send are not
    // lost.
    const Data = professionalDetails(record.Data, values.Data);
    const data = { Type: 'AddressProof', Url: values.Url, Data, status: 'added', continueLater };
    // The result is a plain yes or no: an answer without content counts as a failed save.
    return Boolean(await ask(saveKycAddress, { param: url`/${id}`, data }));
  },
};

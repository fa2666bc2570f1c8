/*
 * Describes and saves the step of the wizard that collects a partner's identity papers. PAN,
 * Aadhaar and photo are asked of everybody; the last part depends on `isFirm`: an individual gets
 * the GST section, a firm a choice of business proof. `withProofTypes` has to complete a firm's
 * record first, because both the sections and `businessProof` read `proofTypes` from it. Field
 * names are paths such as `Pan.Data.No`, and `save` reads the answers back by the same paths, so a
 * renamed field must be renamed there too.
 */
import { getAt, type Values } from '../../core/base/values';
import { choiceField } from '../../core/form/blocks/choice';
import { aadhaarField, panField } from '../../core/form/blocks/person';
import { type More, textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { matches, type Rule, required } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { isFirm } from '../../core/partner/isFirm';
import type { Id } from '../../core/records/common';
import { getFirmProofTypes, saveKycBusinessProof, saveKycDocuments } from '../../core/requests/kyc';
import { store } from '../../core/store/store';
import { isInHand, setAadhaarName, setPanName } from '../../core/store/users';
import { Regex } from '../../core/tables/patterns';
import { capitalizeWord, textOf } from '../../core/text/words';
import type { Section } from '../../ui/form/FieldSections';
import { fileField, type KycStep, portraitField } from './kycStep';

const gstCertificate = 'GST Certificate';

/**
 * `more` is spread last, so a caller can replace the message and the formats as well as add to
 * them.
 */
export const fullName = (name: string, label: string, missing: string, more?: More) =>
  textField(name, label, { missing, formats: [matches(Regex.FULLNAME, 'Please Enter Valid Name')], ...more });

export const gstField = (name: string, label: string, more?: More) =>
  textField(name, label, {
    missing: 'GST No is required.',
    formats: [matches(Regex.GST, 'GST No. Should Be 22AAAAA0000A1Z5 Format.')],
    habits: ['capitals', 'noBlanks'],
    ...more,
  });

/**
 * Depends on the record because a PAN number that is already stored can't be edited. Stored values
 * lie flat (`Pan.No`), while the form keeps them under `Data` (`Pan.Data.No`); each `start`
 * bridges the two.
 */
const pan = (record: Values): Section => ({
  title: 'PAN',
  note: 'Upload PAN Card *',
  files: [
    fileField('Pan.Url', 'Upload PAN', {
      missing: 'Pan Image Required.',
      underHeading: true,
      photo: {
        quality: 50,
        reads: 'pan',
        // A number read from the picture fills an empty field only. Once `Pan.Data.No` holds
        // something, the result is `{}` and the number stays as it is. The Aadhaar picture below
        // has no such check.
        brings: (number, values) => (getAt(values, 'Pan.Data.No') ? {} : { 'Pan.Data.No': number }),
      },
    }),
  ],
  fields: [
    panField('Pan.Data.No', 'PAN No. *', {
      readOnly: Boolean(getAt(record, 'Pan.No')),
      start: known => getAt(known, 'Pan.No'),
    }),
    fullName('Pan.Data.Name', 'Full Name (as per PAN)*', 'Pan Name is required', {
      readOnly: true,
      start: known => getAt(known, 'Pan.Name'),
    }),
  ],
});

/**
 * Nothing here depends on the record, so one constant serves every partner.
 */
const aadhaar: Section = {
  title: 'Aadhaar',
  note: 'Upload Aadhaar Card *',
  files: [
    fileField('Aadhaar.Url', 'Front View', {
      missing: 'Front Image Required.',
      photo: { quality: 50, reads: 'aadhaar', brings: number => ({ 'Aadhaar.Data.No': number }) },
    }),
    fileField('Aadhaar.Url2', 'Back View', { missing: 'Back Image Required.' }),
  ],
  fields: [
    aadhaarField('Aadhaar.Data.No', 'Aadhaar Number *', {
      missing: 'Aadhaar No. is required',
      wrong: 'Aadhaar No. Should Be XXXX XXXX XXXX Format',
      start: known => getAt(known, 'Aadhaar.No'),
    }),
    fullName('Aadhaar.Data.Name', 'Full Name (as per Aadhaar)*', 'Aadhaar Name is required', {
      look: 'capitalize',
      maxLength: 50,
      start: known => getAt(known, 'Aadhaar.Name'),
      send: capitalizeWord,
    }),
  ],
};

const photo: Section = {
  title: 'Passport Size Photo *',
  files: [
    portraitField('Photo.Url', 'Upload Photo', {
      missing: 'Photo is Required.',
      underHeading: true,
      // The stored picture lies under another name, `profile_url`, than the `Photo.Url` the form
      // fills.
      start: known => getAt(known, 'Photo.profile_url'),
    }),
  ],
};

/** An individual may have a GST certificate. It comes with its number. */
const hasGst = (values: Values) => Boolean(getAt(values, 'GST.Url'));
const withNumber: Rule = {
  ...required('GST Certificate is required'),
  // Passes with a file, or with neither file nor number. A number alone fails, and the message
  // then stands at the file.
  ok: (file, values) => Boolean(file || !getAt(values, 'GST.Data.No')),
};
const gstNumber = { start: (known: Values) => getAt(known, 'GST.No') };
/**
 * Both number fields share one name, and their `when` conditions are exact opposites, so one of
 * them applies at a time: optional without a certificate, required with one. Keep the conditions
 * opposite, or the same value is asked twice or not at all.
 */
const gst: Section = {
  title: gstCertificate,
  files: [fileField('GST.Url', 'Upload GST Certificate', { rules: [withNumber], underHeading: true })],
  fields: [
    gstField('GST.Data.No', 'GST Certificate Number', {
      ...gstNumber,
      optional: true,
      when: values => !hasGst(values),
    }),
    gstField('GST.Data.No', 'GST Certificate Number *', { ...gstNumber, when: hasGst }),
  ],
};

/**
 * `id` is compared with the chosen `description` by `===`, so it must be a string. `value` is the
 * text shown, and is also sent as the `Type` of the proof.
 */
interface ProofType {
  id: string;
  value: string;
}

/** A firm proves its business by one paper of its choice. */
const firmProofs = (types: readonly ProofType[], stored: unknown): Section[] => [
  {
    title: 'Business Proof *',
    fields: [
      choiceField('description', 'Select', types, {
        missing: 'Firm Type selection is required',
        goesWith: ['FirmDoc.Url'],
        // Another kind of proof is another paper. The stored one may be of any kind.
        brings: () => ({ 'FirmDoc.Url': stored, 'FirmDoc.Data.No': undefined }),
      }),
    ],
  },
  ...types.map(({ id, value }) => {
    // Every kind has a file field of the same name, `FirmDoc.Url`; this condition leaves only that
    // of the chosen kind. With '2' chosen, the section of id '3' has no field that applies.
    const when: Field['when'] = ({ description }) => description === id;
    return {
      title: `${value} *`,
      files: [
        fileField('FirmDoc.Url', `Upload ${value}`, {
          missing: 'Firm document is required.',
          underHeading: true,
          when,
        }),
      ],
      fields:
        value === gstCertificate
          ? [gstField('FirmDoc.Data.No', 'GST Certificate Number *', { when, start: () => undefined })]
          : [],
    };
  }),
];

const proofTypes = (record: Values) => (record.proofTypes ?? []) as ProofType[];

async function withProofTypes(record: Values, id: Id) {
  // A partner's PAN is known since he registered: an empty record would be saved over what is stored.
  if (!Object.keys(record).length) return undefined;
  // An individual needs no list of proofs, so his record goes on without a request.
  if (!isFirm(record)) return record;
  const reply = await ask(getFirmProofTypes, { data: { loginUserId: id }, loader: false });
  // Ids become strings here to match the form's answer: 3 turns into '3'. A failed request leaves
  // `types` undefined and the whole step can't be had, whereas an empty list still gives a record.
  const types = reply?.data?.map(type => ({ id: String(type.id), value: textOf(type.description) }));
  // The kind of proof chosen on the last visit is not known, and the record has a text of its own by this name.
  return types && { ...record, description: undefined, proofTypes: types };
}

/**
 * `status` comes after the spread, so a status inside the document can't replace 'added'.
 */
const entry = (Type: string, document: Values) => ({ Type, ...document, status: 'added' });

/** The proof of the business, and the same once more for the list of documents. Nothing until a firm has chosen its kind. */
function businessProof(record: Values, values: Values) {
  const { Url = '', Data = '' } = (values.FirmDoc ?? {}) as Values;
  const listed = entry('FirmDoc', { Url, Data });
  // For a firm both come from the stored record, for an individual from the answers in the form.
  const [number, file] = isFirm(record)
    ? [getAt(record, 'GST.No'), getAt(record, 'GST.Url')]
    : [getAt(values, 'GST.Data.No'), getAt(values, 'GST.Url')];
  // Number and file must both be there: a number without a certificate gives 0.
  const is_added = number && file ? 1 : 0;
  if (!isFirm(record)) return { proof: entry('GST', { No: number, is_added, Url: file }), listed };
  // Finds nothing while `description` is undefined, and the function then returns undefined.
  const type = proofTypes(record).find(({ id }) => id === values.description);
  return type && { proof: entry(type.value, { No: getAt(values, 'FirmDoc.Data.No'), is_added, Url }), listed };
}

export const documents: KycStep = {
  name: 'step2',
  title: 'Documents',
  complete: withProofTypes,
  sections: record => [
    pan(record),
    aadhaar,
    photo,
    ...(isFirm(record) ? firmProofs(proofTypes(record), getAt(record, 'FirmDoc.Url')) : [gst]),
  ],
  checksOnProceed: isFirm,
  // Two requests in a fixed order: the business proof, then the list of documents. If the first
  // fails, the second is not sent and the step counts as not saved.
  save: async ({ id, record, values, continueLater }) => {
    const sent = { param: url`/${id}` } as const;
    const business = businessProof(record, values);
    // Having no business proof is no failure. A firm that has not chosen a kind yet skips this
    // request and still saves its other papers.
    const isProven =
      !business || (await ask(saveKycBusinessProof, { ...sent, data: { data: business.proof, continueLater } }));
    if (!isProven) return false;

    const document = [
      entry('Pan', values.Pan as Values),
      entry('Aadhaar', values.Aadhaar as Values),
      entry('Photo', { ...(values.Photo as Values), Data: '' }),
      ...(business ? [business.listed] : []),
    ];
    if (!(await ask(saveKycDocuments, { ...sent, data: { document, continueLater } }))) return false;
    // The names reach the store only after both requests have succeeded, when the user goes on
    // rather than continuing later, and when `isInHand` holds for this partner.
    if (!continueLater && isInHand(id, store.getState().users)) {
      store.dispatch(setAadhaarName(textOf(getAt(values, 'Aadhaar.Data.Name'))));
      store.dispatch(setPanName(textOf(getAt(values, 'Pan.Data.Name'))));
    }
    return true;
  },
};

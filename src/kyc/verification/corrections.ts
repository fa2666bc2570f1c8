/*
 * Holds the forms that put right what was sent back, one `Correction` for each kind of data.
 * `find` gives the stored values, `fields` builds the form from them, and `save` gets both the
 * entered and the stored values, so that it can send along what the form doesn't show. All but the
 * basic info are saved through `correctDocument`, and each saving request carries `RW: true`.
 * `obstacleIn` looks for errors in stored values that would be sent back unseen.
 */
import type { ComponentType } from 'react';
import type { Values } from '../../core/base/values';
import { choiceField } from '../../core/form/blocks/choice';
import { aadhaarField, panField } from '../../core/form/blocks/person';
import { called, textField } from '../../core/form/blocks/text';
import { findError } from '../../core/form/checkFields';
import { type Field, startValues } from '../../core/form/field';
import { matches, maxLength } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { isFirm } from '../../core/partner/isFirm';
import type { Id, Option } from '../../core/records/common';
import { reworkKycDocument, saveKycBasicInfo } from '../../core/requests/kyc';
import { getAddressProofTypes } from '../../core/requests/masters';
import type { VerificationRecord } from '../../core/requests/verification';
import { Regex } from '../../core/tables/patterns';
import { t } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { addresses, partnerAddressFields } from '../wizard/address';
import { BankOfIfsc } from '../wizard/BankOfIfsc';
import { accountFields } from '../wizard/bank';
import { basicInfo, partnerPersonFields } from '../wizard/basicInfo';
import { businessFields, partnerReferenceFields, professionalDetails } from '../wizard/business';
import { fullName, gstField } from '../wizard/documents';
import { fileField, findRecord } from '../wizard/kycStep';

/** A form in which a partner's manager puts right what was sent back. */
export interface Correction {
  /** What the form's sheet is called. */
  title: string;
  /** Finds what the form opens with; gives nothing when that can't be had. */
  find: (record: VerificationRecord, id: Id) => Promise<Values | undefined>;
  /**
   * Gets what `find` gave, because some forms depend on it: the address form for its list of
   * proofs, the basic one for firm or individual.
   */
  fields: (stored: Values) => readonly Field[];
  /** Stored addresses that the form doesn't show and sends back: a wrong one holds it up. */
  unseen?: readonly Field[];
  companion?: ComponentType;
  /**
   * `stored` is the result of `find`, which need not be the record on the page. Gives false when
   * the request brought no reply.
   */
  save: (id: Id, values: Values, stored: Values) => Promise<boolean>;
}

/**
 * `RW` comes after the spread, so no key in `data` can override it.
 */
export const correctDocument = async (id: Id, data: Values) =>
  Boolean(await ask(reworkKycDocument, { param: url`/${id}`, data: { ...data, RW: true } }));

/**
 * Serves forms whose fields, such as `No` and `Name`, bear the same names as in the record.
 */
const asItIs: Correction['find'] = async record => record;
/** The wizard's fields look for their values in `Data`. */
const asData: Correction['find'] = async record => ({ ...record, Data: record });

const pan: Correction = {
  title: 'Pan Info',
  find: asItIs,
  fields: () => [
    panField('No', 'Pan No *', {
      missing: 'Pan No. is required',
      formats: [
        maxLength(10, 'Pan No. should not be more than 10 characters'),
        matches(Regex.PAN, 'Pan No. Should Be Format'),
      ],
      readOnly: true,
    }),
    fullName('Name', 'Full Name (as per Pan) *', 'Pan Name is required', { habits: ['fullName'], maxLength: 50 }),
  ],
  // The number is read-only in the form but is still sent together with the name.
  save: (id, { No, Name }) => correctDocument(id, { Type: 'Pan', No, Name }),
};

const aadhaar: Correction = {
  title: 'Aadhaar Info',
  find: asItIs,
  fields: () => [
    aadhaarField('No', 'Aadhaar No *', {
      missing: 'Aadhaar No. is required',
      wrong: 'Aadhaar No. Should Be XXXX XXXX XXXX Format',
    }),
    fullName('Name', 'Full Name (as per Aadhaar) *', 'Aadhaar Name is required', { maxLength: 50 }),
  ],
  save: (id, { No, Name }) => correctDocument(id, { Type: 'Aadhaar', No, Name }),
};

const gst: Correction = {
  title: 'GST Info',
  find: asItIs,
  fields: () => [gstField('No', 'GST No *', { missing: 'GST No. is required' })],
  // The form has no field for the name, so the stored one is sent along with the corrected number.
  save: (id, { No }, { Name }) => correctDocument(id, { Type: 'GST', No, Name }),
};

/** The record has the proof by its name, and the servers take its id. A proof that is no longer offered stays what it is. */
const proofTypes = (stored: unknown) => async () => {
  const types = (await ask(getAddressProofTypes))?.data;
  if (!Array.isArray(types)) return undefined;
  // The name becomes the option's id, so that the name in the record can select it; the real id
  // moves to `code`. `{ id: 7, value: 'Passport' }` turns into `{ id: 'Passport', value:
  // 'Passport', code: 7 }`, and `send` later gives 7.
  const offered = types.map(({ id, value }) => ({ id: textOf(value), value: textOf(value), code: id }));
  const name = textOf(stored);
  // The added option has no `code`, so `send` falls back to its name. With nothing stored, the
  // list stays as offered.
  return !name || offered.some(({ id }) => id === name) ? offered : [...offered, { id: name, value: name }];
};

const whereHeLives = partnerAddressFields({
  same: 'Permanent Address is same as Current Address',
  permanent: { missing: 'Permanent Address is required' },
});

const address: Correction = {
  title: 'AddressProof Info',
  find: asData,
  fields: ({ AddressProof }) => [
    choiceField('AddressProofName', 'Address Proof *', proofTypes(AddressProof), {
      keepsText: true,
      start: record => record.AddressProof,
      send: (name, option) => (option as (Option & { code?: Id }) | undefined)?.code ?? name,
    }),
    fileField('Url', 'Upload Proof', { optional: true, photo: { quality: 75 } }),
    ...whereHeLives,
  ],
  // The address fields come back nested in `Data`, where `asData` had put them, and are spread out
  // flat again. `Url` stands after the spread so that nothing in `Data` can replace it.
  save: (id, { AddressProofName, Url, Data }, stored) =>
    // Only another file takes the place of the stored one.
    correctDocument(id, { Type: 'AddressProof2', AddressProofName, ...(Data as Values), Url: Url || stored.Url }),
};

const account = accountFields({
  number: 'Account No. *',
  code: 'IFSC Code. *',
  tooLong: 'IFSC must be 11 character',
});

const bank: Correction = {
  title: 'Bank Info',
  find: asData,
  fields: () => account,
  companion: BankOfIfsc,
  save: (id, values) => correctDocument(id, { Type: 'Bank', ...values }),
};

const person = { mobile: 'Mobile *', otherMobile: 'Alternate Mobile No.' };
/**
 * Both lists are built once, so `fields` gives the same array each time it is called for the same
 * kind of partner.
 */
const individual = partnerPersonFields(person);
const signatory = partnerPersonFields({
  ...person,
  more: [textField('firm_name', 'Firm Name *', { optional: true })],
});

const basic: Correction = {
  title: 'Basic Info',
  find: async ({ basicInfo: known }, id) => {
    const stored = await findRecord(basicInfo, id);
    // `ofFirm` is no stored value: it is added for `fields` to choose by, and `save` takes it out
    // again. If nothing was found, `undefined` passes through and the form has nothing to open
    // with.
    return stored && { ...stored, ofFirm: isFirm(known) };
  },
  fields: ({ ofFirm }) => (ofFirm ? signatory : individual),
  save: async (id, values, { ofFirm, ...stored }) => {
    // Entered values lie over the stored ones: a changed mobile number wins, and what the form
    // doesn't show is sent back as it was.
    const data = { ...stored, ...values, RW: true };
    return Boolean(await ask(saveKycBasicInfo, { param: url`${id}`, data }));
  },
};

/**
 * `at` is 0 only for the first reference field, so the heading stands once, above the whole group.
 */
const business = [
  ...businessFields({
    product: { label: 'a. Product you deal with *', listTitle: 'Select Product' },
    nature: 'Nature of Business is required',
    sendProfession: textOf,
  }),
  ...partnerReferenceFields({ look: undefined }).map((field, at) =>
    at ? field : { ...field, headings: ['Reference Details'] as const },
  ),
];

const professional: Correction = {
  title: 'Professional Info',
  // Without the stored addresses there is nothing to send back.
  find: (_, id) => findRecord({ name: 'step3', complete: record => (record.Data ? record : undefined) }, id),
  fields: () => business,
  unseen: addresses,
  save: (id, { Data }, stored) => {
    // Professional details are saved as part of the address proof entry. Its `Url` and the stored
    // `Data` must therefore go along, though the form shows neither the file nor the addresses.
    const entry = {
      Type: 'AddressProof',
      Url: stored.Url,
      Data: professionalDetails(stored.Data, Data),
      status: 'added',
    };
    return correctDocument(id, { document: [entry] });
  },
};

export const corrections = { pan, aadhaar, gst, address, bank, basic, professional };

/** What is wrong with the stored addresses that a form doesn't show, and with which of them: a pin code follows its lines. */
export function obstacleIn({ unseen = [] }: Correction, stored: Values) {
  const values = startValues(unseen, stored);
  const errors = unseen.map(field => findError(field, values)?.message);
  // Without an error this is -1, the slice below is empty, and the function gives `undefined`.
  // With the fields address, pin, address, pin and an error at 3, the slice takes all four and
  // `findLast` names the second address, the one that the pin belongs to.
  const at = errors.findIndex(Boolean);
  const address = unseen.slice(0, at + 1).findLast(({ kind }) => kind === 'text');
  return address && `${t(called(address.label))}: ${t(errors[at] ?? '')}`;
}

/*
 * Checks the lender's forms without drawing any page: field descriptions in the server's shape go
 * through `fieldsOfPages`, and checklists come from `documentsFor`. The resulting fields are then
 * run through the shared form functions for starting, showing, checking and sending values. So the
 * tests cover how these rules work together with the form core, not just the shape of the fields.
 * The helpers at the top build the descriptions that several tests share.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { getAt, setAt, type Values } from '../../core/base/values';
import { checkFields } from '../../core/form/checkFields';
import { type Field, sentValues, shownFields, startValues } from '../../core/form/field';
import type { Option } from '../../core/records/common';
import { documentsFor, filedDocuments } from './documents';
import { fieldsOfPages } from './pages';

afterEach(() => vi.unstubAllGlobals());

const must = { is_required: true, type: 'text' };
/**
 * The star in the placeholder marks a required field; `fieldsOfPages` strips it before it puts the
 * label into a message.
 */
const more = (...names: string[]) => names.map(name => ({ name, placeholder: `${name} *`, ...must }));
/**
 * `type` has to come after the spread of `must`, which would otherwise turn the list into a text
 * field.
 */
const list = (name: string, key: string) => ({ name, placeholder: name, ...must, type: 'dropdownSelect', key });

const applicant = [
  [list('customState', 'PNB_CUSTOM_STATE'), list('customCity', 'PNB_CUSTOM_CITY')],
  [{ ...list('typeOfEmployment', 'JOBS'), additional_fields: more('designation', 'employmentNo') }],
  [
    {
      name: 'propertyIdentified',
      placeholder: 'Found?',
      ...must,
      type: 'radio',
      radio_options: [{ value: 'true' }, { value: 'false' }],
      additional_fields: more('developerName', 'propertyPinCode'),
    },
  ],
];

/**
 * The checkbox has no mark that it copies an address, so it must be recognised by its place above
 * coappCustomPerState. The names have no number yet: `fieldsOfPages` appends it.
 */
const coApplicant = [
  [
    list('coappCustomState', 'PNB_CUSTOM_STATE'),
    list('coappCustomCity', 'PNB_CUSTOM_CITY'),
    { name: 'same', placeholder: 'Same', ...must, type: 'checkbox' },
    list('coappCustomPerState', 'PNB_CUSTOM_STATE'),
    list('coappCustomPerCity', 'PNB_CUSTOM_CITY'),
  ],
  [
    { name: 'income', placeholder: 'Income *', ...must, is_comma_separated: true },
    {
      name: 'emi',
      placeholder: 'EMI *',
      ...must,
      type: 'number',
      max: 4,
      test: true,
      dependentLevel: '0',
      dependentParent: 'income',
      dependentParentLabel: 'Income',
      checkCondition: '<=',
    },
  ],
];

const wrongIn = (fields: readonly Field[], values: Values) => Object.keys(checkFields(fields, values));

test('an answer decides what else is asked, and only then it has to be right', () => {
  const fields = fieldsOfPages(applicant).flat();
  const shown = (values: Values) => shownFields(fields, values).map(({ name }) => name);
  const known = { customState: 'MH', customCity: 'MH1' };

  // Neither answer opens its details: "BUSS" is not "SAL", and the text "false" counts as a no.
  const business = { ...known, typeOfEmployment: 'BUSS', propertyIdentified: 'false' };
  expect(shown(business)).toEqual(['customState', 'customCity', 'typeOfEmployment', 'propertyIdentified']);
  expect(wrongIn(fields, business)).toEqual([]);

  // A boolean here, though the radio offers the text "true": both have to count as a yes.
  const salaried = { ...known, typeOfEmployment: 'SAL', propertyIdentified: true };
  const asked = ['designation', 'employmentNo', 'developerName', 'propertyPinCode'];
  expect(wrongIn(fields, salaried)).toEqual(asked);
  // Two of these are wrong on purpose: "Clerk 2" contains a digit, and "4110" is too short for a
  // pin code. "E-17" passes, because an employment number may be any 1 to 19 characters.
  const details = { designation: 'Clerk 2', employmentNo: 'E-17', developerName: 'Lodha', propertyPinCode: '4110' };
  expect(checkFields(fields, { ...salaried, ...details })).toEqual({
    designation: { type: 'matches', message: 'Only alphabets and spaces are allowed' },
    propertyPinCode: { type: 'matches', message: 'Only number allowed' },
  });
  // The lender also gets answers that are no longer asked for.
  expect(sentValues(fields, { ...business, ...details })).toMatchObject(details);
});

test('each co-applicant has fields of his own, whose rules look at his own answers', () => {
  const [first = [], second = []] = fieldsOfPages(coApplicant, 2);
  const fields = [...first, ...second];
  expect(fields.every(({ name }) => name.endsWith('_2'))).toBe(true);
  // The permanent city has to follow the permanent state, found by replacing "City" with "State"
  // in its own name, and not the first state on the page.
  const city = first.find(({ name }) => name === 'coappCustomPerCity_2');
  expect(city?.optionsBy).toEqual(['coappCustomPerState_2']);

  const values = { coappCustomState_2: 'MH', coappCustomCity_2: 'MH1', income_2: '5000', emi_2: '6000' };
  const box = first.find(({ name }) => name === 'same_2');
  // `brings` gives what a change of this field sets in others, here the ticking of the box.
  const copied = box?.brings?.(true, values);
  expect(copied).toMatchObject({ coappCustomPerState_2: 'MH', coappCustomPerCity_2: 'MH1' });
  // Only the instalment is wrong, as 6000 is more than the income of 5000. This also shows that
  // the comparison finds income_2, not the unnumbered name that the server gave.
  expect(checkFields(fields, { ...values, ...copied })).toEqual({
    emi_2: { type: 'custom', message: 'EMI should not be more than Income' },
  });
  // Nobody has to live where he is registered.
  expect(wrongIn(fields, { ...values, ...copied, same_2: false, emi_2: '12345' })).toEqual(['emi_2']);
});

test.each([
  ['the last box above an address copies it', {}, 'nearer'],
  ['a box that is marked copies it', { is_current_permanent_address: true }, 'marked'],
])('%s', (_, more, copies) => {
  const box = (name: string) => ({ name, placeholder: name, type: 'checkbox' });
  const line = { name: 'coappPermanentAddress1', placeholder: 'Line 1', type: 'text' };
  // The boxes stand at places 0, 1 and 3 and the address at 2. Without a mark the nearest one
  // above it wins, which is place 1; a mark takes precedence over the place. The box below is
  // never the one.
  const [page = []] = fieldsOfPages([[{ ...box('marked'), ...more }, box('nearer'), line, box('below')]], 1);
  // `in` looks for the key alone, so the box can be recognised without any address to copy.
  const copying = page.filter(({ brings }) => 'coappPermanentAddress1_1' in (brings?.(true, {}) ?? {}));
  expect(copying.map(({ name }) => name)).toEqual([`${copies}_1`]);
});

test('what is saved can be changed, and goes back as it came', () => {
  const given = [
    { ...list('state', 'PNB_CUSTOM_STATE'), value: 'KA' },
    { name: 'born', placeholder: 'Born', ...must, type: 'date', value: '1990-02-03T00:00:00.000Z' },
    { name: 'loan', placeholder: 'Loan', ...must, is_comma_separated: true, value: '12,50,000' },
  ];
  // A page that is undefined and one with unusable entries must neither throw nor add anything to
  // what is sent.
  const fields = fieldsOfPages([given, undefined, [{}, 'x']]).flat();
  const values = startValues(fields);
  expect(fields.some(({ readOnly }) => typeof readOnly === 'function' && readOnly(values))).toBe(false);
  // The date loses its time, and the amount goes out as a number without its grouping commas.
  expect(sentValues(fields, values)).toEqual({ state: 'KA', born: '1990-02-03', loan: 1250000 });
});

test('two addresses that the record calls the same though they differ both stay', () => {
  const line = (name: string, value: string) => ({ name, placeholder: name, type: 'text', value });
  const box = { name: 'same', placeholder: 'Same', type: 'checkbox', value: true };
  // Opens a saved record whose box is ticked, then changes the current address from "Flat 3" to
  // "Flat 4" the way the form does, by merging what the first field brings.
  const opened = (permanent: string) => {
    const lines = [line('coappAddress1', 'Flat 3'), box, line('coappPermanentAddress1', permanent)];
    const [fields = []] = fieldsOfPages([lines], 1);
    const values = { ...startValues(fields), coappAddress1_1: 'Flat 4' };
    return { ...values, ...fields[0]?.brings?.('Flat 4', values) };
  };
  // "Old Village" differs from "Flat 3", so the box starts unticked despite the saved tick, and
  // the edit leaves the permanent address alone. "Flat 3 " differs by a blank only and counts as
  // the same: the box stays ticked and the edit is copied.
  expect(opened('Old Village')).toMatchObject({ same_1: false, coappPermanentAddress1_1: 'Old Village' });
  expect(opened('Flat 3 ')).toMatchObject({ same_1: true, coappPermanentAddress1_1: 'Flat 4' });
});

// Each row gives the occupation, the number of files on its checklist and the type under which
// Income1 is filed.
test.each([
  ['SAL', 12, 'Other Docs'],
  ['OTHERS', 6, 'Individual  ITR'],
  ['BUSS', 13, 'Individual  ITR'],
  [undefined, 13, 'Individual  ITR'],
])('%s: what has to be shown, and what the lender gets', (occupation, count, income) => {
  const fields = documentsFor(occupation).flatMap(section => section.fields ?? []);
  const files = fields.filter(({ kind }) => kind === 'document');
  expect(files).toHaveLength(count);

  const values = startValues(fields);
  // Fills files with a made-up path and picks the first option for kinds that are still empty.
  // Kinds with an initial name keep it, which is why entry 5 is expected to be "Address Proof".
  for (const field of fields) {
    if (field.kind === 'document') setAt(values, field.name, `Lender/1/${field.name}`);
    else if (!getAt(values, field.name)) setAt(values, field.name, (field.options as readonly Option[])[0]?.id);
  }
  expect(checkFields(fields, values)).toEqual({});

  const filed = filedDocuments(occupation, sentValues(fields, values));
  // All 13 papers are filed whatever the checklist holds; only the number of those with a file
  // varies. The places checked below follow the order of `papers`: 3 is Pan, 5 AddressProof, 8
  // Income1 and 12 OfficeAddress.
  expect(filed).toHaveLength(13);
  expect(filed.filter(({ file }) => file)).toHaveLength(count);
  expect(filed[3]).toEqual({ applicantType: '3', docType: 'PANNO', docName: 'PAN Copy', file: 'Lender/1/Pan.Url' });
  expect(filed[5]?.docName).toBe('Address Proof');
  expect(filed[8]?.docType).toBe(income);
  expect(filed[12]).toMatchObject({ docName: 'Office Address' });
});

test('another kind of document is another file', () => {
  const fields = documentsFor('SAL').flatMap(section => section.fields ?? []);
  const kind = fields.find(({ name }) => name === 'Pan.Data.No');
  // Called with empty values, since the clearing does not depend on whether a file was there.
  expect(kind?.brings?.('PAN Copy', {})).toEqual({ 'Pan.Url': undefined });
});

/*
 * Tests how the lender's listed items become fields, how the values become its record again, and
 * how the application's number is read from its answer. The first two go the whole way round, from
 * a saved record through `itemFields` and `startValues` to `filledItems`.
 */
import { expect, test } from 'vitest';
import { checkFields } from '../../core/form/checkFields';
import { startValues } from '../../core/form/field';
import { numberIn } from './clix';
import { type ClixItem, filledItems, itemFields } from './items';

// DEED has no key and TAX repeats one, so they go by `item_1` and `item_3`, while MAP keeps
// `PAN_636`. DEED has no file and is left out.
test('papers that the CRM lists without a key, or under the same one, keep to themselves', () => {
  const items: ClixItem[] = [
    { type: 'Single', Child_Doc_Desc: 'DEED' },
    { type: 'Single', Child_Doc_Desc: 'MAP', key: 'PAN_636' },
    { type: 'Multiple', Child_Doc_Desc: 'TAX', key: 'PAN_636' },
  ];
  const saved = {
    clix_document_upload: [
      { doc_tag: 'MAP', file: 'a/map.pdf' },
      { doc_tag: 'TAX', file: 'a/tax.pdf' },
    ],
  };
  const { clix_document_upload } = filledItems(items, startValues(itemFields(items), saved));
  expect(clix_document_upload.map(({ doc_tag, file_name }) => [doc_tag, file_name])).toEqual([
    ['MAP', 'map.pdf'],
    ['TAX', 'tax.pdf'],
  ]);
});

// The saved id is the text 51 and the item's a number; they are compared as texts, so only the
// second item takes the file.
test('papers of two groups may be called the same', () => {
  const items: ClixItem[] = [50, 51].map(Parent_Doc_Id => ({ type: 'Single', Child_Doc_Desc: 'GST', Parent_Doc_Id }));
  const saved = { clix_document_upload: [{ doc_tag: 'GST', documentId: '51', file: 'a/gst.pdf' }] };
  const { clix_document_upload } = filledItems(items, startValues(itemFields(items), saved));
  expect(clix_document_upload).toMatchObject([{ documentId: 51, file_name: 'gst.pdf' }]);
});

// The casts let in a type that `ClixItem` doesn't know. Only the first item has a needed key; the
// other is optional and isn't missed.
test('a paper that is needed and can’t be given here holds the application back', () => {
  const fields = itemFields([{ key: 'PAN_636', type: 'Signature' as 'Single' }, { type: 'Signature' as 'Single' }]);
  expect(Object.keys(checkFields(fields, startValues(fields)))).toEqual(['PAN_636']);
});

test.each([
  ['{"application_id": 77}', '77'],
  [{ application_id: 'CL77' }, 'CL77'],
  ['Taken', ''],
  ['null', ''],
  [undefined, ''],
])('the lender’s answer %o names the application %o', (data, number) => expect(numberIn(data)).toBe(number));

import { getAt, isEmpty, type Values } from '../../core/base/values';
import { choiceField } from '../../core/form/blocks/choice';
import { lenderDocument } from '../../core/form/blocks/document';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { isOption } from '../../core/form/options';
import { check, ifFilled, matches, maxLength, type Rule } from '../../core/form/rules';
import { rowsIn } from '../../core/http/rowsIn';
import type { Id, Option } from '../../core/records/common';
import { Regex } from '../../core/tables/patterns';
import { capitalizeWords, textOf, toLower } from '../../core/text/words';

export const code = 'clix_lap';

/** What this lender wants to have of an applicant, as the CRM lists it. */
export interface ClixItem {
  key?: string;
  /** "Single" is a document, "Multiple" one of several kinds. */
  type?: 'text' | 'Dropdown' | 'Single' | 'Multiple';
  Child_Doc_Desc?: string;
  Parent_Doc_Desc?: string;
  Parent_Doc_Id?: Id;
  doc_name?: string;
  inner_dropdown?: readonly (Option & { documentId?: Id })[];
  value?: unknown;
}

/** The answers that have a place of their own in the lender's record; all others stand in its list of documents. */
const answers: Record<string, string | undefined> = {
  Mother_name_636: 'mother_name',
  Father_name_636: 'father_name',
  Martial_status_636: 'marital_status',
  Loan_purpose_636: 'loan_purpose',
};

/** The items without which there is no application. What else is listed may follow. */
const needed = [...Object.keys(answers), 'Add_636', 'BANKING_636', 'UDYAM_636', 'PAN_636'];

/** A list that lacks a needed item came by halves: no application could be made of it. */
export const isWhole = (items: readonly ClixItem[]) => needed.every(key => items.some(item => item.key === key));

interface StoredDocument {
  doc_name?: string;
  documentId?: Id;
  doc_tag?: string;
  file?: string;
}

/** The kinds of a document. One without an id is known by its text. */
const kindsOf = ({ inner_dropdown }: ClixItem) =>
  rowsIn(inner_dropdown)
    .filter(Boolean)
    .map(kind => ({ ...kind, id: kind.id ?? kind.value }));

const isOf = (item: ClixItem, { doc_tag, documentId }: StoredDocument) =>
  doc_tag === item.Child_Doc_Desc &&
  ['', item.Parent_Doc_Id, ...kindsOf(item).map(kind => kind.documentId)].map(textOf).includes(textOf(documentId));

/** Papers of two groups may be called the same: then their ids tell which is meant. An id that is gone tells nothing. */
function documentIn(record: Values, item: ClixItem, items: readonly ClixItem[]) {
  const stored = [record.clix_document_upload ?? []].flat().map(one => (one ?? {}) as StoredDocument);
  const isLeft = (one: StoredDocument) => one.doc_tag === item.Child_Doc_Desc && !items.some(other => isOf(other, one));
  return stored.find(one => isOf(item, one)) ?? stored.find(isLeft);
}

/** The field of an item's text, or of where its file is stored. */
const contentOf = (key: string) => `${key}.Url`;
const choiceOf = (key: string) => `${key}.Data.No`;

const noDigits = ifFilled(check(value => !/\d/.test(textOf(value)), 'Numbers are not allowed in this field.'));

const nameRules = [
  maxLength(100, 'First Name should not be more than 100'),
  matches(Regex.FULLNAME, 'Please Enter Valid Input'),
];

/** How large a file may be is the lender's to judge. */
const pdf = {
  accept: 'application/pdf',
  maxSize: undefined,
  showsPicture: undefined,
  send: undefined,
  wrongType: 'Uploaded file is invalid. Only PDF allowed',
};

function fieldsOf(item: ClixItem, key: string, items: readonly ClixItem[]): Field[] {
  const { type } = item;
  const name = capitalizeWords(toLower(item.Child_Doc_Desc));
  const title = `${name}*`;
  const group = textOf(item.Parent_Doc_Desc) || name;
  const optional = !needed.includes(key);
  const options = kindsOf(item);
  const answer = (record: Values) => record[answers[key] ?? ''] ?? item.value;

  if (type === 'text') {
    const more = { title, optional, missing: 'First Name is Required', formats: nameRules, start: answer };
    return [textField(contentOf(key), `Enter Full ${group}`, { ...more, habits: ['fullName'] })];
  }
  const choice = { optional, missing: `${name} is required`, formats: [noDigits] };
  if (type === 'Dropdown') {
    const label = `Select ${textOf(item.doc_name) || name}`;
    return [choiceField(choiceOf(key), label, options, { ...choice, title, start: answer })];
  }
  // Nobody can fill in an item of another type here: if it is needed, there is no application.
  if (type !== 'Single' && type !== 'Multiple')
    return [textField(contentOf(key), name, { kind: 'hidden', title, optional })];

  const file = lenderDocument(code, contentOf(key), `Upload ${group}`, {
    ...pdf,
    optional,
    missing: choice.missing,
    note: `Upload ${group}: The file should be less than 30 MB<br>Accepted formats: PDF`,
    start: record => documentIn(record, item, items)?.file,
  });
  if (type === 'Single' || !options.length) return [{ ...file, title }];
  const kind = choiceField(choiceOf(key), 'Document Type *', options, {
    ...choice,
    missing: 'Document Type is required',
    headings: ['', title],
    start: record => documentIn(record, item, items)?.doc_name,
  });
  return [kind, fileOfKind(file, kind.name)];
}

/** Another kind of document is another file, and before a kind is chosen no file is missed. */
function fileOfKind(file: Field, kind: string): Field {
  const hasKind = (values: Values) => !isEmpty(getAt(values, kind));
  const rules = file.rules as readonly Rule[];
  return {
    ...file,
    optionsBy: [kind],
    readOnly: values => !hasKind(values),
    rules: values => (hasKind(values) ? rules : []),
  };
}

/** Some items come without a key, or with another one's. */
const keysOf = (items: readonly ClixItem[]) =>
  items.map(({ key }, at) => {
    const own = textOf(key);
    return own && items.findIndex(other => other.key === key) === at ? own : `item_${at + 1}`;
  });

export const itemFields = (items: readonly ClixItem[]) => {
  const keys = keysOf(items);
  return items.flatMap((item, at) => fieldsOf(item, keys[at] as string, items));
};

/** The lender's record of what was filled in. */
export function filledItems(items: readonly ClixItem[], values: Values) {
  const keys = keysOf(items);
  const documents = items.flatMap((item, at) => {
    const key = keys[at] as string;
    const file = textOf(getAt(values, contentOf(key)));
    if (!file || answers[key]) return [];
    const chosen = kindsOf(item).find(kind => isOption(kind, getAt(values, choiceOf(key))));
    return {
      doc_name: chosen?.id ?? (getAt(values, choiceOf(key)) || item.doc_name),
      documentId: chosen?.documentId ?? item.Parent_Doc_Id,
      doc_tag: item.Child_Doc_Desc,
      file,
      file_name: file.split('/').at(-1),
    };
  });
  const own = Object.entries(answers).map(([key, name]) => [
    name,
    getAt(values, contentOf(key)) || getAt(values, choiceOf(key)) || undefined,
  ]);
  return { ...(Object.fromEntries(own) as Values), clix_document_upload: documents };
}

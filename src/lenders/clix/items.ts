import { choiceField } from '../../core/form/blocks/choice';
import { lenderDocument } from '../../core/form/blocks/document';
import { textField } from '../../core/form/blocks/text';
import { type Field, getAt } from '../../core/form/field';
import { isOption } from '../../core/form/options';
import { check, ifFilled, isEmpty, matches, maxLength, type Values } from '../../core/form/rules';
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

/** These answers have a place of their own in the lender's record; all others stand in its list of documents. */
const answers: Record<string, string | undefined> = {
  Mother_name_636: 'mother_name',
  Father_name_636: 'father_name',
  Martial_status_636: 'marital_status',
  Loan_purpose_636: 'loan_purpose',
};

/** Without these there is no application. What else is listed may follow. */
const needed = [...Object.keys(answers), 'Add_636', 'BANKING_636', 'UDYAM_636', 'PAN_636'];

interface StoredDocument {
  doc_name?: string;
  doc_tag?: string;
  file?: string;
}

const documentIn = (record: Values, item: ClixItem) =>
  [record.clix_document_upload ?? []]
    .flat()
    .map(stored => (stored ?? {}) as StoredDocument)
    .find(({ doc_tag }) => doc_tag === item.Child_Doc_Desc);

const kindsOf = ({ inner_dropdown }: ClixItem) => rowsIn(inner_dropdown).filter(Boolean);

/** The text, or where the file is stored. */
const contentOf = (key: string) => `${key}.Url`;
const choiceOf = (key: string) => `${key}.Data.No`;

const noDigits = ifFilled(check(value => !/\d/.test(textOf(value)), 'Numbers are not allowed in this field.'));

function fieldsOf(item: ClixItem, key: string): Field[] {
  const { type, Parent_Doc_Desc } = item;
  const name = capitalizeWords(toLower(item.Child_Doc_Desc));
  const optional = !needed.includes(key);
  const label = optional ? name : `${name}*`;
  const answer = (record: Values) => record[answers[key] ?? ''] ?? item.value;
  const options = kindsOf(item);

  if (type === 'text')
    return [
      textField(contentOf(key), label, {
        ...{ optional, start: answer, habits: ['fullName'] },
        missing: 'First Name is Required',
        formats: [
          maxLength(100, 'First Name should not be more than 100'),
          matches(Regex.FULLNAME, 'Please Enter Valid Input'),
        ],
      }),
    ];
  if (type === 'Dropdown')
    return [choiceField(choiceOf(key), label, options, { optional, formats: [noDigits], start: answer })];
  if (type !== 'Single' && type !== 'Multiple') return [];

  const headings = ['', label] as const;
  const group = textOf(Parent_Doc_Desc) || name;
  const hasKinds = type === 'Multiple' && options.length > 0;
  const file = lenderDocument(code, contentOf(key), `Upload ${group}`, {
    ...{ optional, send: undefined, maxSize: undefined, showsPicture: undefined, accept: 'application/pdf' },
    missing: `${name} is required`,
    headings: hasKinds ? undefined : headings,
    start: record => documentIn(record, item)?.file,
    note: `Upload ${group}: The file should be less than 30 MB<br>Accepted formats: PDF`,
    readOnly: values => hasKinds && isEmpty(getAt(values, choiceOf(key))),
  });
  if (!hasKinds) return [file];
  const kind = choiceField(choiceOf(key), 'Document Type *', options, {
    ...{ headings, optional, formats: [noDigits] },
    start: record => documentIn(record, item)?.doc_name,
    // Another kind of document is another file.
    brings: () => ({ [file.name]: undefined }),
  });
  return [kind, file];
}

/** Some come without a key, or with another one's. */
const keysOf = (items: readonly ClixItem[]) =>
  items.map(({ key }, at) => {
    const own = textOf(key);
    return own && items.findIndex(other => other.key === key) === at ? own : `item_${at + 1}`;
  });

export const itemFields = (items: readonly ClixItem[]) => {
  const keys = keysOf(items);
  return items.flatMap((item, at) => fieldsOf(item, keys[at] as string));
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
      doc_name: chosen?.id ?? item.doc_name,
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

import { choiceField } from '../core/form/blocks/choice';
import { lenderFile, twoMegabytes } from '../core/form/blocks/document';
import type { Field, StoreFile } from '../core/form/field';
import { check, ifFilled, type Rule, required, type Values } from '../core/form/rules';
import type { LenderCode } from '../core/tables/lenders';
import { textOf } from '../core/text/words';

/** As the lender has it, of whomever it is. */
export const storedDocument = (docUploadType: unknown, file: unknown) => ({
  applicantType: '1',
  docUploadType,
  docUploadName: textOf(file).split('/').at(-1),
  file,
});

/** As many as the user has, each with what it is. */
export const documentRows = (
  lender: LenderCode,
  types: Field['options'],
  more: Pick<Field, 'send'> & { optional?: true } = {},
): Field => {
  const { optional, send = rows => (rows as Values[]).map(row => storedDocument(row.docUploadType, row.file)) } = more;
  const type = choiceField('docUploadType', 'Document Type *', types);
  return {
    name: 'documents',
    kind: 'rows',
    label: 'Document',
    row: [
      optional ? { ...type, rules: ({ file }) => (file ? [required('Document Type is required')] : []) } : type,
      lenderFile(lender, 'file', 'Select File', { ...twoMegabytes, missing: 'Document is required', optional }),
    ],
    send,
  };
};

/** By the keys that the CRM stores them under. */
const chosen = new Map<string, File>();

export const fileOf = (key: unknown) => chosen.get(textOf(key));

const isHere = ifFilled(check(key => chosen.has(textOf(key)), 'Please choose this document again'));

function withFile(field: Field): Field {
  const { store, rules } = field;
  if (!store) return field;
  const keep: StoreFile = async file => {
    const stored = await store(file);
    if (typeof stored === 'string') chosen.set(stored, file);
    return stored;
  };
  return { ...field, store: keep, rules: [...(rules as readonly Rule[]), isHere] };
}

/** The same for lenders who want the files themselves, see `fileOf`: after a reload they are to be chosen again. */
export function fileRows(...asked: Parameters<typeof documentRows>): Field {
  const rows = documentRows(...asked);
  return { ...rows, row: rows.row?.map(withFile) };
}

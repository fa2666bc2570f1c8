import type { Values } from '../core/base/values';
import { choiceField } from '../core/form/blocks/choice';
import { lenderFile, twoMegabytes } from '../core/form/blocks/document';
import { chosenFile } from '../core/form/chosenFiles';
import type { Field } from '../core/form/field';
import { check, ifFilled, type Rule, required } from '../core/form/rules';
import type { LenderCode } from '../core/tables/lenders';
import { textOf } from '../core/text/words';

/** A document as the lender has it; the type of its applicant is the same for everybody. */
export const storedDocument = (docUploadType: unknown, file: unknown) => ({
  applicantType: '1',
  docUploadType,
  docUploadName: textOf(file).split('/').at(-1),
  file,
});

/** As many documents as the user has, each with its type. */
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

const isHere = ifFilled(check(key => Boolean(chosenFile(key)), 'Please choose this document again'));

/** `documentRows` for lenders that want the files themselves, see `chosenFile`: after a reload they are to be chosen again. */
export function fileRows(...asked: Parameters<typeof documentRows>): Field {
  const rows = documentRows(...asked);
  const withFile = (field: Field): Field =>
    field.kind === 'document' ? { ...field, rules: [...(field.rules as readonly Rule[]), isHere] } : field;
  return { ...rows, row: rows.row?.map(withFile) };
}

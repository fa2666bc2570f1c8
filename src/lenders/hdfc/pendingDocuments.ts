import type { Values } from '../../core/base/values';
import { choiceField, texts } from '../../core/form/blocks/choice';
import { lenderFile } from '../../core/form/blocks/document';
import type { Field } from '../../core/form/field';
import { required } from '../../core/form/rules';
import type { PendingDocument } from '../../core/requests/lenders/hdfc';
import { textOf } from '../../core/text/words';
import { code } from './bankRecord';

export interface PendingRow {
  label: string;
  remarks: string;
  fields: readonly Field[];
  /** What the bank gets for this document. */
  answer: (values: Values) => Values;
}

/** Writes "BANK STATEMENT" as "BankStatement". */
export const titleForm = (text: unknown) =>
  textOf(text)
    .toLowerCase()
    .replace(/[^a-z\d]+([a-z\d])/g, (_, next: string) => next.toUpperCase())
    .replace(/^./, first => first.toUpperCase());

const statuses: Record<string, string | undefined> = { A: 'Additional', I: 'Incomplete' };

/** A document that the bank knows by no number goes without one. */
const numberIn = (id: unknown) => {
  const text = textOf(id);
  return text && !Number.isNaN(Number(text)) ? Number(text) : null;
};

function rowOf(entry: PendingDocument, at: number): PendingRow {
  const { Parent_Doc_Id, Child_Doc_Id, Parent_Doc_Desc, Child_Doc_Desc, Status, key, Remarks } = entry;
  const status = textOf(Status);
  const label = `${titleForm(Parent_Doc_Desc)}  (${titleForm(Child_Doc_Desc)}) / ${statuses[status] ?? status}`;
  // Some entries come without a key of their own, or with another one's.
  const [file, choice] = [`file_${at}`, `choice_${at}`];
  const isNamed = Boolean(Parent_Doc_Id) && Child_Doc_Id !== 'NA';
  const wantsPhoto = textOf(key).endsWith('Photo');
  return {
    label,
    remarks: textOf(Remarks),
    fields: [
      ...(isNamed ? [] : [choiceField(choice, 'Document Type *', texts('Copy footage', 'cctc footage'))]),
      lenderFile(code, file, `Upload ${textOf(Parent_Doc_Desc)} *`, {
        accept: `image/png,image/jpeg${wantsPhoto ? '' : ',application/pdf'}`,
        missing: `"${label.trim()}" Form Required.`,
        maxSize: undefined,
        note: undefined,
        when: isNamed ? undefined : values => Boolean(values[choice]),
      }),
    ],
    answer: values => ({
      file: values[file],
      childDocID: numberIn(Child_Doc_Id),
      parentDocID: numberIn(Parent_Doc_Id),
      documentType: label,
    }),
  };
}

/** The documents that the bank has asked for. The pending ones it has already. */
export const pendingRows = (entries: readonly PendingDocument[]) =>
  entries.flatMap((entry, at) => (entry.Status === 'Pending' ? [] : rowOf(entry, at + 1)));

/** Without any document there is nothing to submit. */
export const nothingPending: Field = {
  name: 'documents',
  kind: 'hidden',
  label: '',
  rules: [required('No documents are pending')],
};

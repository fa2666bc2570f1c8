import { ask } from '../../http/ask';
import { mishaps } from '../../http/client';
import type { Reply } from '../../http/createApiThunk';
import { type StoredFile, uploadFile } from '../../requests/files';
import { uploadLenderDocument } from '../../requests/lenderForms';
import type { LenderCode } from '../../tables/lenders';
import { textOf } from '../../text/words';
import type { StoreFile } from '../field';
import { type More, textField } from './text';

/** A refused file would be refused once more; one without a reply is worth another try. */
const storedAs = (reply: Reply<unknown> | undefined, address?: string) =>
  reply && !reply.status ? { refusal: textOf(reply.message) || mishaps.refused } : address;

/** Has the CRM keep a file. `hear` gets its reply. */
export async function storeAtCrm(file: File, hear?: (stored: StoredFile) => void): ReturnType<StoreFile> {
  const data = new FormData();
  data.append('profile', file);
  const reply = await ask(uploadFile, { data, refusals: true });
  if (reply?.status) hear?.(reply);
  return storedAs(reply, reply?.url);
}

/** A document that the CRM keeps; the record says where. */
export const documentField = (name: string, label: string, more?: More) =>
  textField(name, label, { kind: 'document', ...more });

/** Has the lender's own store keep a file; the record names it by its key there, or by its link. */
export const storeAtLender =
  (lender: LenderCode, name: 'key' | 'download_link' = 'key'): StoreFile =>
  async file => {
    const data = new FormData();
    data.append('lender_name', lender);
    data.append('file', file);
    const reply = await ask(uploadLenderDocument, { data, refusals: true });
    return storedAs(reply, reply?.[name]);
  };

/** A document that the lender's own store keeps; the record has a list of `{ file }`, also where there is only one. */
export const lenderDocument = (lender: LenderCode, name: string, label: string, more?: More) =>
  documentField(name, label, {
    accept: 'image/jpg,image/jpeg,image/png,application/pdf',
    maxSize: 2 ** 20,
    showsPicture: true,
    note: 'Acceptable File Format : png, jpeg, jpg, pdf Maximum file size limit : 1MB',
    start: record => {
      const files = [record[name] ?? []].flat().map(stored => (stored as { file?: string } | null)?.file);
      return more?.many && files.length ? files : files[0];
    },
    send: files => [files || []].flat().map(file => ({ file })),
    store: storeAtLender(lender),
    ...more,
  });

/** Like `lenderDocument`, where the record has nothing but the file's key. */
export const lenderFile = (lender: LenderCode, name: string, label: string, more?: More) =>
  lenderDocument(lender, name, label, { start: undefined, send: undefined, ...more });

/** For a lender that takes larger files, and says so. */
export const twoMegabytes = {
  maxSize: 2 * 2 ** 20,
  note: 'Acceptable File Format : png, jpeg, jpg, pdf Maximum file size limit : 2MB',
} satisfies More;

/** The password opens the lender's copy of a file: it must arrive as it was typed. */
export const filePasswordField = (name: string, label: string, more?: More) =>
  textField(name, label, { kind: 'password', optional: true, trim: false, ...more });

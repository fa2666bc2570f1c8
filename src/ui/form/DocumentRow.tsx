import { useState } from 'react';
import type { Field } from '../../core/form/field';
import { uploadFile } from '../../core/requests/files';
import { store } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { FieldError } from '../kit/fields/FieldError';
import { Markup } from '../kit/page/Markup';
import { DocumentUploadTile } from '../parts/documents/DocumentUploadTile';
import { UploadSheet } from '../parts/documents/UploadSheet';
import type { RowProps } from './rowProps';

async function storeAtCrm(file: File) {
  const data = new FormData();
  data.append('profile', file);
  const reply = await store.dispatch(uploadFile({ data })).unwrap();
  return reply?.status ? reply.url : undefined;
}

const typeNames = (accept: string) => (accept === 'application/pdf' ? 'PDF files' : 'JPG/JPEG, PNG and PDF files');

/** Why a file can't be taken. */
function misfit(
  { type, size }: File,
  { accept = '', maxSize = Number.POSITIVE_INFINITY }: Pick<Field, 'accept' | 'maxSize'>,
) {
  const fits = accept
    .split(',')
    .some(taken => (taken.endsWith('*') ? type.startsWith(taken.slice(0, -1)) : type === taken));
  if (!fits) return `Uploaded file is invalid. Only ${typeNames(accept)} are allowed.`;
  return size > maxSize ? `File size should be less than ${maxSize / 2 ** 20}MB` : undefined;
}

/** Uploads a document at once; the form keeps the key under which it is stored. Of several, the last tile takes one more. */
export function DocumentRow({ field, label, value, onChange, error, readOnly }: RowProps) {
  const { many = false, accept = 'image/*,application/pdf', note, store: storeFile = storeAtCrm } = field;
  const t = useT();
  const [filling, setFilling] = useState<number>();
  const [refusal, setRefusal] = useState<string>();
  const held = [value].flat().filter(Boolean) as string[];
  const put = (at: number, ...keys: string[]) => {
    const next = [...held.slice(0, at), ...keys, ...held.slice(at + 1)];
    onChange(many ? next : (next[0] ?? ''));
  };

  const upload = async (file: File) => {
    const wrong = misfit(file, { ...field, accept });
    setRefusal(wrong && t(wrong));
    if (wrong) return;
    const key = await storeFile(file);
    if (key) put(filling ?? 0, key);
  };

  return (
    <div>
      <div className="stack">
        {(many || !held.length ? [...held, ''] : held).map((key, at) => (
          <DocumentUploadTile
            key={key}
            title={label}
            src={key}
            onUpload={() => setFilling(at)}
            onRemove={() => put(at)}
            disabled={readOnly}
          />
        ))}
      </div>
      {note && <Markup text={t(note)} />}
      <FieldError>{refusal ?? error}</FieldError>
      <UploadSheet
        isOpen={filling !== undefined}
        handleClose={() => setFilling(undefined)}
        accept={accept}
        onFile={upload}
      />
    </div>
  );
}

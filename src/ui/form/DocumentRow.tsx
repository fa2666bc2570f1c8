import { useState } from 'react';
import { uploadFile } from '../../core/requests/files';
import { store } from '../../core/store/store';
import { FieldError } from '../kit/FieldError';
import { DocumentUploadTile } from '../parts/DocumentUploadTile';
import { UploadSheet } from '../parts/UploadSheet';
import type { RowProps } from './rowProps';

async function storeAtCrm(file: File) {
  const data = new FormData();
  data.append('profile', file);
  const reply = await store.dispatch(uploadFile({ data })).unwrap();
  return reply?.status ? reply.url : undefined;
}

/** Uploads a document at once; the form keeps the key under which it is stored. Of several, the last tile takes one more. */
export function DocumentRow({ field, label, value, onChange, error, readOnly }: RowProps) {
  const { many = false, accept, store: storeFile = storeAtCrm } = field;
  const [filling, setFilling] = useState<number>();
  const held = [value].flat().filter(Boolean) as string[];
  const put = (at: number, ...keys: string[]) => {
    const next = [...held.slice(0, at), ...keys, ...held.slice(at + 1)];
    onChange(many ? next : (next[0] ?? ''));
  };

  const upload = async (file: File) => {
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
      <FieldError>{error}</FieldError>
      <UploadSheet
        isOpen={filling !== undefined}
        handleClose={() => setFilling(undefined)}
        accept={accept}
        onFile={upload}
      />
    </div>
  );
}

import { useState } from 'react';
import { uploadFile } from '../../core/requests/files';
import { useAppDispatch } from '../../core/store/store';
import { FieldError } from '../kit/FieldError';
import { DocumentUploadTile } from '../parts/DocumentUploadTile';
import { UploadSheet } from '../parts/UploadSheet';
import type { RowProps } from './rowProps';

/** Uploads a document at once; the form keeps the key under which it is stored. */
export function DocumentRow({ field, label, value, onChange, error, readOnly }: RowProps) {
  const dispatch = useAppDispatch();
  const [choosing, setChoosing] = useState(false);

  const upload = async (file: File) => {
    const data = new FormData();
    data.append('profile', file);
    const reply = await dispatch(uploadFile({ data })).unwrap();
    if (reply?.status) onChange(reply.url);
  };

  return (
    <div>
      <DocumentUploadTile
        title={label}
        src={value as string}
        onUpload={() => setChoosing(true)}
        onRemove={() => onChange('')}
        disabled={readOnly}
      />
      <FieldError>{error}</FieldError>
      <UploadSheet isOpen={choosing} handleClose={() => setChoosing(false)} accept={field.accept} onFile={upload} />
    </div>
  );
}

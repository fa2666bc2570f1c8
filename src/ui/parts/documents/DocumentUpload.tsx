import { useState } from 'react';
import type { Picture, Shot } from '../../../core/device/camera';
import { shrinkPhoto } from '../../../core/device/files';
import type { StoreFile } from '../../../core/form/field';
import { emptyFile, isAccepted } from '../../../core/tables/fileTypes';
import { useT } from '../../../core/text/text';
import { DocumentUploadTile } from './DocumentUploadTile';
import { UploadSheet } from './UploadSheet';

interface DocumentUploadProps {
  title: string;
  underHeading?: boolean;
  /** Where the document is stored; empty as long as there is none. */
  src?: string;
  /** Gets where the document is stored now, or an empty text when it was taken away. */
  onChange: (src: string) => void;
  store: StoreFile;
  /** The files it takes, as an input's `accept` says it, and the largest, in bytes. */
  accept?: string;
  maxSize?: number;
  /** Said of other files, in place of the usual words. */
  wrongType?: string;
  /** See `UploadSheet`. */
  photo?: Shot;
  /** A phone's picture, while it is being stored: a number can be read off it. */
  onPicture?: (picture: Picture) => void;
  error?: string;
  disabled?: boolean;
}

function typeNames(accept: string) {
  if (accept === 'application/pdf') return 'PDF files';
  return accept.includes('pdf') ? 'JPG/JPEG, PNG and PDF files' : 'JPG/JPEG and PNG files';
}

/** Why a file can't be taken. */
export function misfit({ type, size }: File, accept: string, maxSize = Number.POSITIVE_INFINITY, wrongType?: string) {
  if (!isAccepted(accept, type)) return wrongType ?? `Uploaded file is invalid. Only ${typeNames(accept)} are allowed.`;
  if (!size) return emptyFile;
  return size > maxSize ? `File size should be less than ${maxSize / 2 ** 20}MB` : undefined;
}

/** A document that is stored as soon as it is chosen. */
export function DocumentUpload({ src, onChange, store, photo, onPicture, error, ...props }: DocumentUploadProps) {
  const { accept = 'image/*,application/pdf', maxSize, wrongType, ...tile } = props;
  const t = useT();
  const [choosing, setChoosing] = useState(false);
  const [sending, setSending] = useState<File>();
  const [refusal, setRefusal] = useState<string>();
  /** A photo that was taken is not taken again because the network failed. */
  const [unsent, setUnsent] = useState<File>();

  const send = async (chosen: File, picture?: Picture) => {
    const file = picture && maxSize ? await shrinkPhoto(chosen, maxSize) : chosen;
    const wrong = misfit(file, accept, maxSize, wrongType);
    setRefusal(wrong);
    setUnsent(undefined);
    if (wrong) return;
    if (picture) onPicture?.(picture);
    setSending(file);
    const stored = await store(file);
    setSending(undefined);
    if (typeof stored === 'string' && stored) return onChange(stored);
    if (typeof stored === 'object') return setRefusal(stored.refusal);
    setRefusal('This file could not be uploaded. Tap to try again.');
    // What fails twice may be at fault itself: then there is a choice again.
    setUnsent(file === unsent ? undefined : file);
  };

  const remove = () => {
    setRefusal(undefined);
    onChange('');
  };

  return (
    <>
      <DocumentUploadTile
        {...tile}
        src={src}
        sending={sending?.name}
        error={refusal ? t(refusal) : error}
        onUpload={() => (unsent ? send(unsent) : setChoosing(true))}
        onRemove={remove}
      />
      <UploadSheet isOpen={choosing} close={() => setChoosing(false)} accept={accept} photo={photo} onFile={send} />
    </>
  );
}

/*
 * Opens a sheet that offers the gallery or the camera, and looks for the wanted kind of number on
 * the picture that comes back. The result goes to the caller through onNumber, and this component
 * keeps nothing but whether the sheet is open.
 */
import { useState } from 'react';
import { type Picture, takePicture } from '../../core/device/camera';
import { type DocumentNumber, numberOn } from '../../core/device/textRecognition';
import { showToast } from '../../core/page/toast';
import { useT } from '../../core/text/text';
import { IconButton } from '../kit/buttons/IconButton';
import { SourceSheet } from '../parts/documents/SourceSheet';

interface ScanButtonProps {
  kind: DocumentNumber;
  /** Gets an empty text when the photo shows no such number. */
  onNumber: (number: string) => void;
}

/** Reads a document's number off its photo. */
export function ScanButton({ kind, onNumber }: ScanButtonProps) {
  const t = useT();
  const [open, setOpen] = useState(false);

  // The caller hears of a failed reading too, as an empty text, so what it held before can be
  // replaced even then; the toast comes on top.
  const read = async (picture: Picture) => {
    const number = await numberOn(picture, kind);
    onNumber(number ?? '');
    if (!number) showToast({ type: 'error', message: t('Please Retry') });
  };

  return (
    <>
      <IconButton title="Scan" icon="scan" onClick={() => setOpen(true)} />
      <SourceSheet
        isOpen={open}
        close={() => setOpen(false)}
        sources={[
          ['picture', 'Upload Photo', () => takePicture({ from: 'gallery', quality: 50 })],
          ['camera', 'Take Photo', () => takePicture({ quality: 50 })],
        ]}
        onFound={read}
      />
    </>
  );
}

import { chooseFile, takePicture } from '../../../core/device/camera';
import { SourceSheet } from './SourceSheet';

interface UploadSheetProps {
  isOpen: boolean;
  handleClose: () => void;
  /** The files it takes, as an input's `accept` says it. */
  accept?: string;
  onFile: (file: File) => void;
}

/** Where a document comes from: the camera, the gallery or the device's files. */
export function UploadSheet({ accept = 'image/*,application/pdf', onFile, ...sheet }: UploadSheetProps) {
  const photo = async (from: 'camera' | 'gallery') => (await takePicture({ from }))?.file;
  return (
    <SourceSheet
      {...sheet}
      title="Upload a file"
      sources={[
        ['camera', 'Take a photo', () => photo('camera')],
        ['picture', 'Choose from gallery', () => photo('gallery')],
        ['document', 'Upload a file', () => chooseFile({ accept })],
      ]}
      onFound={onFile}
    />
  );
}

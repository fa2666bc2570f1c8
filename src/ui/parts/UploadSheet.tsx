/*
 * Offers three sources for a document in a sheet and hands the chosen file to the caller. A tap
 * runs the source's function, waits for its result, closes the sheet and then reports the file, if
 * there is one. Whether the sheet is open is the caller's state, so it stays up until
 * `handleClose` changes that.
 */
import { chooseFile, takePicture } from '../../core/device/camera';
import { useT } from '../../core/text/text';
import { Icon, type IconName } from '../kit/Icon';
import { SheetModal } from '../kit/SheetModal';
import './UploadSheet.css';

interface UploadSheetProps {
  isOpen: boolean;
  handleClose: () => void;
  /** The files it takes, as an input's `accept` says it. */
  accept?: string;
  onFile: (file: File) => void;
}

/** Where a document comes from: the camera, the gallery or the device's files. */
export function UploadSheet({ isOpen, handleClose, accept = 'image/*,application/pdf', onFile }: UploadSheetProps) {
  const t = useT();
  // Reduces the picture to its file, so that `take` can treat all three sources alike.
  const photo = async (from: 'camera' | 'gallery') => (await takePicture({ from }))?.file;
  const sources: [icon: IconName, title: string, get: () => Promise<File | undefined>][] = [
    ['camera', 'Take a photo', () => photo('camera')],
    ['picture', 'Choose from gallery', () => photo('gallery')],
    ['document', 'Upload a file', () => chooseFile({ accept })],
  ];
  const take = async (get: () => Promise<File | undefined>) => {
    const file = await get();
    // Runs with or without a file: a source that gives nothing closes the sheet too.
    handleClose();
    if (file) onFile(file);
  };
  return (
    <SheetModal
      isOpen={isOpen}
      handleClose={handleClose}
      id="sharemodal"
      breakpoints={[0, 0.35, 0.5]}
      initialBreakpoint={0.35}
      modalTitle={t('Upload a file')}
      needCross
      modalContent={sources.map(([icon, title, get]) => (
        <button key={title} type="button" className="plain upload-source" onClick={() => take(get)}>
          <Icon name={icon} />
          {t(title)}
        </button>
      ))}
    />
  );
}

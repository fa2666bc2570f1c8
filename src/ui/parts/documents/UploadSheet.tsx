import { chooseFile, type Picture, type Shot, takePicture } from '../../../core/device/camera';
import { inShell } from '../../../core/device/shell';
import { SourceSheet } from './SourceSheet';

interface UploadSheetProps {
  isOpen: boolean;
  close: () => void;
  /** The files it takes, as an input's `accept` says it. */
  accept?: string;
  /** How phones photograph the document. Then the sheet has no title, and a browser nothing but its files. */
  photo?: Shot;
  /** Gets the file, and the picture where a phone took one: a number can be read off it. */
  onFile: (file: File, picture?: Picture) => void;
}

interface Found {
  file: File;
  picture?: Picture;
}

type Source = [icon: 'camera' | 'picture' | 'document', title: string, get: () => Promise<Found | undefined>];

/** Where a document comes from: the camera, the gallery or the device's files. */
export function UploadSheet({ accept = 'image/*,application/pdf', photo, onFile, ...sheet }: UploadSheetProps) {
  const shoot = (from: Shot['from']) => async () => {
    const picture = await takePicture({ ...photo, from });
    return picture && { file: picture.file, picture };
  };
  const choose = async () => {
    const file = await chooseFile({ accept });
    return file && { file };
  };
  const all: Source[] = [
    ['camera', 'Take a photo', shoot('camera')],
    ['picture', 'Choose from gallery', shoot('gallery')],
    ['document', 'Upload a file', choose],
  ];
  const plain: Source[] = [
    ['picture', 'Upload Photo', shoot('gallery')],
    ['document', 'Upload Document', choose],
    ['camera', 'Take Photo', shoot('camera')],
  ];
  const takesPictures = accept.includes('image') && (!photo || inShell());
  return (
    <SourceSheet
      {...sheet}
      title={photo ? undefined : 'Upload a file'}
      sources={(photo ? plain : all).filter(([icon]) => icon === 'document' || takesPictures)}
      onFound={({ file, picture }) => onFile(file, picture)}
    />
  );
}

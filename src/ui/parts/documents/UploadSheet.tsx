import type { ComponentProps } from 'react';
import { chooseFile, takePicture } from '../../../core/device/camera';
import { inShell } from '../../../core/device/shell';
import { SourceSheet } from './SourceSheet';

interface UploadSheetProps {
  isOpen: boolean;
  handleClose: () => void;
  /** The files it takes, as an input's `accept` says it. */
  accept?: string;
  /** Without a title; a browser is offered nothing but its files. */
  plainSheet?: true;
  onFile: (file: File) => void;
}

type Sources = ComponentProps<typeof SourceSheet<File>>['sources'];

/** Where a document comes from: the camera, the gallery or the device's files. */
export function UploadSheet({ accept = 'image/*,application/pdf', plainSheet, onFile, ...sheet }: UploadSheetProps) {
  const photo = async (shot: Parameters<typeof takePicture>[0]) => (await takePicture(shot))?.file;
  const usual: Sources = [
    ['camera', 'Take a photo', () => photo({ from: 'camera' })],
    ['picture', 'Choose from gallery', () => photo({ from: 'gallery' })],
    ['document', 'Upload a file', () => chooseFile({ accept })],
  ];
  const plain: Sources = [
    ['picture', 'Upload Photo', () => photo({ from: 'gallery', quality: 50 })],
    ['document', 'Upload Document', () => chooseFile({ accept })],
    ['camera', 'Take Photo', () => photo({ from: 'camera', quality: 50 })],
  ];
  return (
    <SourceSheet
      {...sheet}
      title={plainSheet ? undefined : 'Upload a file'}
      sources={plainSheet ? plain.filter(([icon]) => inShell() || icon === 'document') : usual}
      onFound={onFile}
    />
  );
}

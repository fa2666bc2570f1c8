/*
 * Shows one file of a form: the held file with its delete and download buttons, or else the
 * buttons that pick or photograph one. Picked and photographed files meet in one step that checks
 * the size and reads the content into a data URL. From there they take the same way into the form
 * as a removal does, so an upload, where the field has one, comes before the form's change. The
 * buttons that change the file are disabled while that runs.
 */
import { useId, useState } from 'react';
import { chooseFile, takePicture } from '../../core/device/camera';
import { downloadDocument } from '../../core/device/delivery';
import { fileExtension, fileToDataUrl, shrinkPhoto } from '../../core/device/files';
import { inShell } from '../../core/device/shell';
import { showToast } from '../../core/page/toast';
import { type ApplicationDocument, applicationDocument } from '../../core/records/applicationDocument';
import { emptyFile, fileTypes, isAccepted } from '../../core/tables/fileTypes';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../kit/buttons/CooldownButton';
import { IconButton } from '../kit/buttons/IconButton';
import { FieldError } from '../kit/fields/FieldError';
import { Markup } from '../kit/page/Markup';
import { Icon } from '../kit/pictures/Icon';
import type { RowProps } from './rowProps';
import './FileRow.css';

/**
 * In bytes, 1048576, as file.size counts: the usual limit of 2 is 2097152, and dividing by this
 * again gives the number in the refusal.
 */
const megabyte = 2 ** 20;

const usualTypes = fileTypes('images', 'video', 'pdf', 'audio');

/** A file that the form holds itself. Where it is stored elsewhere, too, the form changes only once that has worked. */
export function FileRow({ field, label, value, onChange, error, readOnly }: RowProps) {
  const { accept = usualTypes, maxSize = 2 * megabyte, camera = true, note, upload } = field;
  const t = useT();
  const errorId = useId();
  const [sending, setSending] = useState(false);
  // A falsy value falls back to the field's own document. A removed file is therefore kept as a
  // record with null content, not as null, which would bring that document back.
  const document = applicationDocument((value || field.document || {}) as Partial<ApplicationDocument>);
  const { content, name } = document;

  // Lays the change over the current document, so properties that it doesn't name stay. With an
  // upload, the form gets what the upload returned; a falsy result leaves the form as it was.
  const store = async (change: Partial<ApplicationDocument>) => {
    setSending(true);
    const changed = { ...document, ...change };
    const stored = upload ? await upload(changed) : changed;
    setSending(false);
    if (stored) onChange(stored);
  };

  const refuse = (message: string) => showToast({ type: 'error', message, isDismiss: true });

  const put = async (file: File) => {
    if (!file.size) return refuse(t(emptyFile));
    // A file of exactly maxSize still passes.
    if (file.size > maxSize)
      return refuse(`${t('File is too large. Maximum allowed size is ')}${maxSize / megabyte}MB.`);
    const extension = fileExtension(file.name);
    // The flag is set back because a removal before may have left it true in the document that
    // this is laid over.
    await store({ content: await fileToDataUrl(file), name: file.name, extension, deletedFlag: false });
  };

  const choose = async () => {
    const file = await chooseFile({ accept });
    if (!file) return;
    if (isAccepted(accept, file.type)) await put(file);
    else refuse(`${t('Invalid file type. Allowed types are: ')}${accept.replaceAll(',', ', ')}.`);
  };

  const shoot = async () => {
    const photo = (await takePicture({ from: 'camera' }))?.file;
    if (!photo) return;
    // The photo is shrunk first, with maxSize as its target, but still passes the checks in put.
    // Its name ends in .jpg so that an extension can be read from it.
    await put(new File([await shrinkPhoto(photo, maxSize)], `photo_${Date.now()}.jpg`, { type: 'image/jpeg' }));
  };

  const remove = () => store({ content: null, name: '', extension: '', deletedFlag: true });
  const download = () => content && downloadDocument(content, name || `file_${Date.now()}.${document.extension}`);

  const source = (icon: 'upload' | 'camera', title: string, get: () => Promise<void>) => (
    <CooldownButton
      fill="outline"
      expand="block"
      noTimer
      disabled={sending || readOnly}
      aria-describedby={error && errorId}
      onClick={get}
    >
      <Icon name={icon} size={20} />
      {t(title)}
    </CooldownButton>
  );

  return (
    <fieldset className="field-group">
      <legend className="field-title">{label}</legend>
      {note && (
        <div className="file-row-note">
          <Markup text={t(note)} />
        </div>
      )}
      {content ? (
        <div className="file-row-held">
          {content.startsWith('data:image/') ? <img src={content} alt="" /> : <Icon name="document" />}
          <span className="grow">{name}</span>
          <IconButton title="Delete" icon="bin" disabled={sending || readOnly} onClick={remove} />
          <IconButton title="Download" icon="download" onClick={download} />
        </div>
      ) : (
        <div className="file-row-sources">
          {source('upload', 'Upload a file', choose)}
          {camera && inShell() && source('camera', 'Take a photo', shoot)}
        </div>
      )}
      <FieldError id={errorId}>{error}</FieldError>
    </fieldset>
  );
}

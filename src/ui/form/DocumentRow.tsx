/*
 * Draws an upload tile for each stored document of a field and keeps their keys in the form. A
 * file goes through `storeAndKeep`, and the key that comes of it through `put`, which reads the
 * form afresh because uploads take time. A picture may also be read for a number that fills in
 * other fields.
 */
import { Fragment } from 'react';
import { getAt } from '../../core/base/values';
import type { Picture } from '../../core/device/camera';
import { numberOn } from '../../core/device/textRecognition';
import { storeAtCrm } from '../../core/form/blocks/document';
import { chosenFile, keepChosen } from '../../core/form/chosenFiles';
import type { StoreFile } from '../../core/form/field';
import { optionsKey } from '../../core/form/options';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { Markup } from '../kit/page/Markup';
import { DocumentUpload } from '../parts/documents/DocumentUpload';
import { useLocalAddress } from '../parts/documents/useLocalAddress';
import type { RowProps } from './rowProps';
import { useFormPart } from './useFormValue';

const keysIn = (value: unknown) => [value].flat().map(textOf).filter(Boolean);

/** A chosen picture, as the user's device has it. */
function ChosenPicture({ file }: { file?: File }) {
  const picture = file?.type.startsWith('image/') ? file : undefined;
  // The hook runs for other files too, with undefined, since hooks must be called in the same
  // order on each render.
  const src = useLocalAddress(picture);
  return picture && <img className="chosen-picture" src={src} alt={picture.name} />;
}

/** Uploads a document at once; the form keeps the key under which it is stored. Of several, the last tile takes one more. */
export function DocumentRow({ field, label, value, onChange, error, readOnly }: RowProps) {
  const { many = false, accept, maxSize, wrongType, photo, note, showsPicture, store: storeFile = storeAtCrm } = field;
  const t = useT();
  const { get, put: putInto } = useFormPart();
  const held = keysIn(value);
  // With `many`, keys a and b give three tiles, the last one empty. A single document has one
  // tile, filled or empty.
  const tiles = many || !held.length ? [...held, ''] : held;
  /** Keeps a stored document. Others may have come while it was on its way. */
  const put = (last: string, key: string) => {
    const now = keysIn(getAt(get(), field.name));
    // A replaced document keeps its place; a key from the empty tile, or for a document gone
    // meanwhile, is added at the end. Blank keys are then dropped, so a tile that reports one
    // removes its document.
    const next = now.includes(last) ? now.map(other => (other === last ? key : other)) : [...now, key];
    onChange(many ? next.filter(Boolean) : key);
  };

  const storeAndKeep: StoreFile = async file => {
    const asked = optionsKey(field, get());
    const stored = await storeFile(file);
    // The values may have changed during the upload, and with them what the field asks for. The
    // refusal keeps the file from being entered under the new question.
    if (optionsKey(field, get()) !== asked) return { refusal: 'This is another document now. Please upload its file.' };
    // Remembers the file by its key, which is how `chosenFile` finds the picture to show.
    if (typeof stored === 'string') keepChosen(stored, file);
    return stored;
  };

  const read = async (picture: Picture) => {
    const number = photo?.reads && (await numberOn(picture, photo.reads));
    // `get()` is called after the reading is done, so `brings` works with the form's present
    // values.
    if (number && photo.brings) putInto(photo.brings(number, get()));
  };

  return (
    <div className="stack">
      {tiles.map((key, at) => (
        <Fragment key={key}>
          <DocumentUpload
            title={label}
            src={key}
            accept={accept}
            maxSize={maxSize}
            wrongType={wrongType}
            underHeading={field.underHeading}
            photo={photo}
            onPicture={read}
            store={storeAndKeep}
            onChange={stored => put(key, stored)}
            error={at === tiles.length - 1 ? error : undefined}
            disabled={readOnly}
          />
          {showsPicture && <ChosenPicture file={chosenFile(key)} />}
        </Fragment>
      ))}
      {note && (
        <div className="small muted">
          <Markup text={t(note)} />
        </div>
      )}
    </div>
  );
}

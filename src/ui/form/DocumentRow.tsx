import type { Picture } from '../../core/device/camera';
import { numberOn } from '../../core/device/textRecognition';
import { storeAtCrm } from '../../core/form/blocks/document';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { Markup } from '../kit/page/Markup';
import { DocumentUpload } from '../parts/documents/DocumentUpload';
import type { RowProps } from './rowProps';
import { useFormPart } from './useFormValue';

const urlAtCrm = async (file: File) => (await storeAtCrm(file))?.url;

/** Uploads a document at once; the form keeps the key under which it is stored. Of several, the last tile takes one more. */
export function DocumentRow({ field, label, value, onChange, error, readOnly }: RowProps) {
  const { many = false, accept, maxSize, photo, note, store: storeFile = urlAtCrm } = field;
  const t = useT();
  const { get, put: putInto } = useFormPart();
  const held = [value].flat().map(textOf).filter(Boolean);
  const tiles = many || !held.length ? [...held, ''] : held;
  const put = (at: number, key: string) => {
    const next = [...held.slice(0, at), key, ...held.slice(at + 1)].filter(Boolean);
    onChange(many ? next : (next[0] ?? ''));
  };

  const read = async (picture: Picture) => {
    const number = photo?.reads && (await numberOn(picture, photo.reads));
    if (number && photo.brings) putInto(photo.brings(number, get()));
  };

  return (
    <div className="stack">
      {tiles.map((key, at) => (
        <DocumentUpload
          key={key}
          title={label}
          src={key}
          accept={accept}
          maxSize={maxSize}
          underHeading={field.underHeading}
          photo={photo}
          onPicture={read}
          store={storeFile}
          onChange={stored => put(at, stored)}
          error={at === tiles.length - 1 ? error : undefined}
          disabled={readOnly}
        />
      ))}
      {note && <Markup text={t(note)} />}
    </div>
  );
}

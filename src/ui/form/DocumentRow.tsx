import { storeAtCrm } from '../../core/form/blocks/document';
import { useT } from '../../core/text/text';
import { Markup } from '../kit/page/Markup';
import { DocumentUpload } from '../parts/documents/DocumentUpload';
import type { RowProps } from './rowProps';

const urlAtCrm = async (file: File) => (await storeAtCrm(file))?.url;

/** Uploads a document at once; the form keeps the key under which it is stored. Of several, the last tile takes one more. */
export function DocumentRow({ field, label, value, onChange, error, readOnly }: RowProps) {
  const { many = false, accept, maxSize, note, store: storeFile = urlAtCrm } = field;
  const t = useT();
  const held = [value].flat().filter(Boolean) as string[];
  const tiles = many || !held.length ? [...held, ''] : held;
  const put = (at: number, key: string) => {
    const next = [...held.slice(0, at), key, ...held.slice(at + 1)].filter(Boolean);
    onChange(many ? next : (next[0] ?? ''));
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
          plainSheet={field.plainSheet}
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

import type { Values } from '../../core/base/values';
import { type Field, isShown } from '../../core/form/field';
import { useT } from '../../core/text/text';
import { FieldList } from './FieldList';
import { useFormValue } from './useFormValue';
import './FieldSections.css';

export interface Section {
  title?: string;
  /** Stands below the title, with a value of the record. */
  note?: string;
  noted?: string;
  files?: readonly Field[];
  /** On wide screens beside the files, where there are any: what is written on them. */
  fields?: readonly Field[];
  /** Good news about what the section holds. */
  tells?: (values: Values) => string | undefined;
}

/** Parts of a form, each between two lines. */
export const FieldSections = ({ sections }: { sections: readonly Section[] }) => (
  <div className="field-sections">
    {sections.map((section, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a section is its place
      <OneSection key={at} {...section} />
    ))}
  </div>
);

function OneSection({ title, note, noted, files = [], fields = [], tells }: Section) {
  const t = useT();
  const all = [...files, ...fields];
  const isAsked = useFormValue(values => all.some(field => isShown(field, values)));
  const news = useFormValue(values => tells?.(values));
  if (!isAsked) return null;
  return (
    <section aria-label={title && t(title)}>
      {title && <h3>{t(title)}</h3>}
      {note && (
        <p className="muted">
          {t(note)} {noted && <b>{t(noted)}</b>}
        </p>
      )}
      {files.length > 0 ? (
        <div className="field-papers">
          <FieldList fields={files} />
          <FieldList fields={fields} />
        </div>
      ) : (
        <FieldList fields={fields} />
      )}
      {news && <p className="field-news">{t(news)}</p>}
    </section>
  );
}

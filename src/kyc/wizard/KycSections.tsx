/*
 * Draws the sections of a KYC step one below the other, each with its heading, note, files and
 * fields. A section reads the current form values through `useFormValue`, so it appears,
 * disappears or changes its closing message as answers are given.
 */
import { isShown } from '../../core/form/field';
import { useT } from '../../core/text/text';
import { FieldList } from '../../ui/form/FieldList';
import { useFormValue } from '../../ui/form/useFormValue';
import type { Section } from './kycStep';
import './KycSections.css';

/** Each between two lines. */
export const KycSections = ({ sections }: { sections: readonly Section[] }) => (
  <div className="kyc-sections">
    {sections.map((section, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a section is its place
      <OneSection key={at} {...section} />
    ))}
  </div>
);

function OneSection({ title, note, noted, files = [], fields = [], tells }: Section) {
  const t = useT();
  const all = [...files, ...fields];
  // A section shows as long as one of its files or fields does. With neither, `some` on an empty
  // list is false and the heading stays away too.
  const isAsked = useFormValue(values => all.some(field => isShown(field, values)));
  const news = useFormValue(values => tells?.(values));
  // This return has to stay below the hooks, which must run in the same order on every render.
  if (!isAsked) return null;
  return (
    <section>
      {title && <h3>{t(title)}</h3>}
      {note && (
        <p className="muted">
          {t(note)} {noted && <b>{t(noted)}</b>}
        </p>
      )}
      {files.length > 0 ? (
        <div className="kyc-papers">
          <FieldList fields={files} />
          <FieldList fields={fields} />
        </div>
      ) : (
        <FieldList fields={fields} />
      )}
      {news && <p className="kyc-news">{t(news)}</p>}
    </section>
  );
}

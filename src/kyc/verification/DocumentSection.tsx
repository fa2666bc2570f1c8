/*
 * Lays out a section's papers as previews and, next to them, the values read from the record, with
 * a sheet for correcting those values. Papers, rows and correction all come from the section
 * passed in, so tabs differ by data and not by branches here. Another document goes through
 * `ShownPaper`: it is checked, stored, tied to the partner by `correctDocument`, and then read
 * back with `load`. Corrected values go through `CorrectionSheet` and end in `load` as well.
 * Neither way edits the record in place.
 */
import { type ReactNode, useState } from 'react';
import { storeAtCrm } from '../../core/form/blocks/document';
import { showToast } from '../../core/page/toast';
import type { Id } from '../../core/records/common';
import type { VerificationRecord } from '../../core/requests/verification';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { EditLink } from '../../ui/kit/page/EditLink';
import { ReadCard } from '../../ui/kit/page/ReadCard';
import { misfit } from '../../ui/parts/documents/DocumentUpload';
import { UploadSheet } from '../../ui/parts/documents/UploadSheet';
import { CorrectionSheet } from './CorrectionSheet';
import { correctDocument } from './corrections';
import { DocumentPreview } from './DocumentPreview';
import type { Paper, DocumentSection as Section } from './sections';

export interface SectionProps {
  id: Id;
  record: VerificationRecord;
  /** What was sent back can be put right here. */
  editable: boolean;
  /** Reads the record again. */
  load: () => Promise<unknown>;
}

interface DocumentSectionProps extends SectionProps {
  section: Section;
  /** Stands above what is written on the documents. */
  children?: ReactNode;
}

/** Documents, and beside them what has to agree with them. */
export function DocumentSection({ section, children, ...shown }: DocumentSectionProps) {
  const { id, record, editable, load } = shown;
  const { papers, rows, correction, corrects } = section;
  const [correcting, setCorrecting] = useState(false);
  const written = rows?.(record) ?? [];
  // Only a paper marked `mayBeMissing` is dropped when the record has no text for it. The others
  // keep their preview even when empty, and with it the way to upload one. An address proof with
  // `Url` but no `Url2` shows one preview, not two.
  const there = papers.filter(({ at, mayBeMissing }) => !mayBeMissing || textOf(record[at]));
  const close = () => setCorrecting(false);
  return (
    <>
      <div className="review-documents">
        {there.map(paper => (
          <ShownPaper key={paper.at} paper={paper} {...shown} />
        ))}
      </div>
      {(written.length > 0 || children) && (
        <div className="review-values">
          {children}
          <ReadCard rows={written}>
            {editable && correction && (corrects?.(record) ?? true) && <EditLink onClick={() => setCorrecting(true)} />}
          </ReadCard>
        </div>
      )}
      {correction && (
        <CorrectionSheet
          isOpen={correcting}
          close={close}
          correction={correction}
          id={id}
          record={record}
          done={() => {
            // The sheet closes at once; the reload isn't waited for.
            close();
            load();
          }}
        />
      )}
    </>
  );
}

const pictures = 'image/png,image/jpeg';

function ShownPaper({ paper, id, record, editable, load }: SectionProps & { paper: Paper }) {
  const { title, at, Type, key = 'Url', isPortrait } = paper;
  const t = useT();
  const [choosing, setChoosing] = useState(false);
  const [sending, setSending] = useState<File>();
  const accept = isPortrait ? pictures : `${pictures},application/pdf`;

  const replace = async (file: File) => {
    // Checked before anything is sent, so a file that doesn't fit is never stored.
    const wrong = misfit(file, accept);
    if (wrong) return showToast({ type: 'error', message: t(wrong) });
    setSending(file);
    const stored = await storeAtCrm(file);
    // An object is a refusal and is shown. Any other truthy result is the stored file, saved under
    // the paper's key: the back of an Aadhaar card sends `Type: 'Aadhaar'` with `Url2` and leaves
    // `Url` out.
    if (typeof stored === 'object') showToast({ type: 'error', message: t(stored.refusal) });
    else if (stored && (await correctDocument(id, { Type, [key]: stored }))) await load();
    // Comes after the reload, so the preview has the picked file until the new record is in. It is
    // reached after a refusal too, which leaves the preview with the stored document.
    setSending(undefined);
  };

  return (
    <>
      <DocumentPreview
        title={title}
        src={textOf(record[at])}
        file={sending}
        onEdit={editable ? () => setChoosing(true) : undefined}
      />
      <UploadSheet
        isOpen={choosing}
        close={() => setChoosing(false)}
        accept={accept}
        photo={{ quality: 75 }}
        onFile={replace}
      />
    </>
  );
}

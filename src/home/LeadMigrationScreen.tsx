/*
 * Lets permitted users hand over leads as a photo or a document. A source from the sheet yields a
 * `Found`, which `send` checks, uploads and shows as stored. Photos take a second path at the same
 * time: their text is read and compared with a number kept from an earlier photo. A stored
 * document starts the timed return to Home, while a photo leaves the page open for the next one.
 */
import { type ComponentProps, useState } from 'react';
import { go } from '../core/address';
import { chooseFile, type Picture, takePicture } from '../core/device/camera';
import { inShell } from '../core/device/shell';
import { ocrFromImage } from '../core/device/textRecognition';
import { ask } from '../core/http/ask';
import { paths } from '../core/paths';
import { uploadLeadMigrationSheet } from '../core/requests/tools';
import { useAppSelector } from '../core/store/store';
import { useT } from '../core/text/text';
import { mayMigrate } from '../core/user/mayMigrate';
import { Page } from '../ui/kit/page/Page';
import { PageHeader } from '../ui/kit/page/PageHeader';
import { Icon } from '../ui/kit/pictures/Icon';
import { misfit } from '../ui/parts/documents/DocumentUpload';
import { DocumentUploadTile } from '../ui/parts/documents/DocumentUploadTile';
import { SourceSheet } from '../ui/parts/documents/SourceSheet';
import { useAfter } from '../ui/screens/useAfter';
import { useExitWithout } from '../ui/screens/useExitWithout';

/**
 * Serves both the file chooser and the check in `send`, so a type added here is offered and
 * accepted together.
 */
const taken = [
  'application/pdf',
  'application/vnd.ms-excel',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
];

const wrongType = 'Uploaded file is invalid. Only PDF, XLS and XLSX files are allowed.';

/**
 * The presence of `picture` decides the path in `send`: with it the type check is skipped and the
 * text is read.
 */
interface Found {
  file: File;
  /** A photo, whose text is compared with that of the last one; a document has none. */
  picture?: Picture;
}

async function photo(from: 'camera' | 'gallery'): Promise<Found | undefined> {
  const picture = await takePicture({ from, quality: 50 });
  // Without a picture the result is undefined rather than a `Found` with no file.
  return picture && { file: picture.file, picture };
}

async function sheet(): Promise<Found | undefined> {
  const file = await chooseFile({ accept: ['image/png', 'image/jpeg', ...taken].join() });
  return file && { file };
}

/**
 * Icon, label and the function that fetches the file. The icon's name is also what the screen
 * filters by: outside the shell only "document" is offered, so renaming it would leave a browser
 * with no source.
 */
const sources: ComponentProps<typeof SourceSheet<Found>>['sources'] = [
  ['picture', 'Upload Age Proof', () => photo('gallery')],
  ['document', 'Upload Document', sheet],
  ['camera', 'Take Age', () => photo('camera')],
];

async function readNumber(picture: Picture) {
  const { processedData } = await ocrFromImage(picture, 'doc').catch(() => ({ processedData: '' }));
  // Failed recognition arrives here as an empty text and counts as nothing read, just like "Not
  // found" or "notfound" in any case.
  return /^(not ?found)?$/i.test(processedData) ? undefined : processedData;
}

/** Hands over a file of leads from one of the firm's earlier systems. */
export default function LeadMigrationScreen() {
  const allowed = useAppSelector(state => mayMigrate(state.users));
  useExitWithout(allowed, paths.home);
  // The form is a component of its own, so its state and timer don't exist for somebody who may
  // not use it.
  return allowed ? <LeadMigration /> : null;
}

function LeadMigration() {
  const t = useT();
  const [choosing, setChoosing] = useState(false);
  const [sending, setSending] = useState<string>();
  // `fileName` is set for documents only; it shows the name and starts the way back to Home.
  const [stored, setStored] = useState<{ url: string; fileName?: string }>();
  const [refusal, setRefusal] = useState<string>();
  const [number, setNumber] = useState<string>();
  // Undefined until there is something to tell, so that the first number read shows no verdict.
  const [isVerified, setVerified] = useState<boolean>();

  // Photos may follow each other, a document is all.
  useAfter(5000, () => go(paths.home), Boolean(stored?.fileName));

  // The first number read stays the one to compare with: photos reading 12, 12 and 34 give no
  // verdict, then verified, then not verified. A photo without a readable number is not verified,
  // even as the first.
  const compare = async (picture: Picture) => {
    const found = await readNumber(picture);
    if (found && !number) setNumber(found);
    else setVerified(found !== undefined && found === number);
  };

  const send = async ({ file, picture }: Found) => {
    setRefusal(undefined);
    setStored(undefined);
    const wrong = picture ? undefined : misfit(file, taken.join(), undefined, wrongType);
    // Ends before `sending` is set, so a refused document never shows as being on its way.
    if (wrong) return setRefusal(wrong);
    setSending(file.name);
    // Not awaited: the upload doesn't wait for the recognition, and the verdict may come before or
    // after the reply.
    if (picture) compare(picture);
    const data = new FormData();
    data.append('lead_file', file);
    const reply = await ask(uploadLeadMigrationSheet, { data });
    // Cleared with or without a reply, or the tile would go on showing the file as being sent.
    setSending(undefined);
    if (reply) setStored({ url: reply.url, fileName: picture ? undefined : file.name });
  };

  return (
    <Page header={<PageHeader name="Lead Migration" back />}>
      <div className="stack narrow">
        <h2>{t('Lead Migration')}</h2>
        <span>{t('Upload Lead Migration')} *</span>
        <DocumentUploadTile
          title="Upload Document"
          src={stored?.url}
          sending={sending}
          error={refusal && t(refusal)}
          onUpload={() => setChoosing(true)}
          onRemove={() => setStored(undefined)}
        />
        {stored?.fileName && (
          <p>
            {t('File Name: ')}
            {stored.fileName}
          </p>
        )}
        {isVerified !== undefined && (
          <p className="row" role="status" style={{ color: isVerified ? 'var(--success)' : 'var(--danger)' }}>
            <Icon name="info" size={20} />
            {t(isVerified ? 'Document details verified.' : 'Document details not verified.')}
          </p>
        )}
      </div>
      <SourceSheet
        isOpen={choosing}
        close={() => setChoosing(false)}
        sources={sources.filter(([icon]) => inShell() || icon === 'document')}
        onFound={send}
      />
    </Page>
  );
}

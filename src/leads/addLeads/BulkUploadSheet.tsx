/*
 * Shows the sheet from which a user downloads a template or uploads a filled one. What is
 * downloaded and uploaded comes from the `upload` object passed in, so the same sheet serves every
 * kind. The row counts of a finished upload go back to the parent through `setRows`.
 */
import { chooseFile } from '../../core/device/camera';
import { inShell } from '../../core/device/shell';
import { useAppSelector } from '../../core/store/store';
import { FeatureId, hasFeature } from '../../core/tables/features';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';
import type { BulkUpload, RowCounts } from './bulkUploads';
import './BulkUploadSheet.css';

interface BulkUploadSheetProps {
  /** What is to be uploaded; without it the sheet is closed. */
  upload?: BulkUpload;
  close: () => void;
  setRows: (rows: RowCounts) => void;
}

export function BulkUploadSheet({ upload, close, setRows }: BulkUploadSheetProps) {
  const t = useT();
  return (
    <SheetModal isOpen={Boolean(upload)} close={close} size={inShell() ? 0.9 : 1} title={upload && t(upload.heading)}>
      {upload && <Content upload={upload} close={close} setRows={setRows} />}
    </SheetModal>
  );
}

/**
 * Drawn only while an upload is set, which is why `Required` can drop the optional mark.
 */
function Content({ upload, close, setRows }: Required<BulkUploadSheetProps>) {
  const t = useT();
  const permissions = useAppSelector(state => state.users.user_details?.permissions);

  const send = async () => {
    const sheet = await chooseFile({ accept: 'text/csv,application/csv,.csv,.xlsx,.xls' });
    // When no file was chosen the sheet stays open, and the earlier counts remain.
    if (!sheet) return;
    // Closes before the upload starts. The parent then clears `upload`, but this function still
    // holds the one it was created with, so the upload runs on and reports its counts.
    close();
    setRows(await upload.upload(sheet));
  };

  return (
    <>
      <p className="bulk-upload-note">{t('Note : Use our Template to Bulk Upload Easily.')}</p>
      {hasFeature(permissions, FeatureId.BULK_UPLOAD) && (
        <section className="bulk-upload-block">
          <h3>{t('Disbursed New Lead')}</h3>
          <div className="row">
            <CooldownButton
              fill="outline"
              className="grow"
              title="Download Template"
              onClick={upload.downloadTemplate}
            />
            <CooldownButton noTimer className="grow" title="Upload New Lead" onClick={send} />
          </div>
        </section>
      )}
    </>
  );
}

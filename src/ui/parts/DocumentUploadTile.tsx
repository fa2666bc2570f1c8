import { fileNameFromUri } from '../../core/device/files';
import { useT } from '../../core/text/text';
import { Icon } from '../kit/Icon';
import { UploadLabel } from '../kit/UploadLabel';
import './DocumentUploadTile.css';

interface DocumentUploadTileProps {
  title: string;
  /** The address of the document; empty as long as there is none. */
  src?: string;
  /** Opens the screen's choice of sources: for the first document and for another one in its place. */
  onUpload: () => void;
  onRemove: () => void;
  disabled?: boolean;
}

export function DocumentUploadTile({ title, src, onUpload, onRemove, disabled = false }: DocumentUploadTileProps) {
  const t = useT();
  return (
    <div className={disabled ? 'upload-tile disabled' : 'upload-tile'}>
      <button type="button" className="plain" disabled={disabled} onClick={onUpload}>
        {src ? (
          <>
            <span className="upload-tile-picture">
              <Icon name="document" />
            </span>
            <b>{fileNameFromUri(src) || title}</b>
          </>
        ) : (
          <UploadLabel title={title} />
        )}
      </button>
      {src && (
        <button type="button" className="header-icon" aria-label={t('Close')} disabled={disabled} onClick={onRemove}>
          <Icon name="cross" size={20} />
        </button>
      )}
    </div>
  );
}

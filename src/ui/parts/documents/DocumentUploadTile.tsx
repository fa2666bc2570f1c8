import { fileNameFromUri } from '../../../core/device/files';
import { IconButton } from '../../kit/buttons/IconButton';
import { UploadLabel } from '../../kit/fields/UploadLabel';
import { Icon } from '../../kit/pictures/Icon';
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
  return (
    <div className={disabled ? 'upload-tile disabled' : 'upload-tile'}>
      <button type="button" className="plain" disabled={disabled} onClick={onUpload}>
        {src ? (
          <>
            <span className="upload-tile-picture">
              <Icon name="document" />
            </span>
            <b>{fileNameFromUri(src) || src.replace(/\?.*/, '').split('/').pop() || title}</b>
          </>
        ) : (
          <UploadLabel title={title} />
        )}
      </button>
      {src && <IconButton title="Close" icon="cross" size={20} disabled={disabled} onClick={onRemove} />}
    </div>
  );
}

import { useId } from 'react';
import { documentName } from '../../../core/device/files';
import { useT } from '../../../core/text/text';
import { IconButton } from '../../kit/buttons/IconButton';
import { FieldError } from '../../kit/fields/FieldError';
import { UploadLabel } from '../../kit/fields/UploadLabel';
import { Icon } from '../../kit/pictures/Icon';
import './DocumentUploadTile.css';

interface DocumentUploadTileProps {
  title: string;
  /** A heading names the document already: once it is there, its file's name is enough. */
  underHeading?: boolean;
  /** The address of the document; empty as long as there is none. */
  src?: string;
  /** The name of the file that is on its way. */
  sending?: string;
  /** Why there is no document, or not the last one that was chosen. */
  error?: string;
  /** Opens the screen's choice of sources: for the first document and for another one in its place. */
  onUpload: () => void;
  onRemove: () => void;
  disabled?: boolean;
}

/** The place of a document. Its edge tells how far it is: dashed while it is to be filled, red when that failed. */
export function DocumentUploadTile({
  title,
  src,
  sending,
  error,
  onUpload,
  onRemove,
  ...rest
}: DocumentUploadTileProps) {
  const { underHeading, disabled = false } = rest;
  const t = useT();
  const errorId = useId();
  const nameId = useId();
  const name = sending ?? (src && (documentName(src) || title));
  const state = [disabled && 'disabled', sending ? 'sending' : src && 'held', error && 'invalid'];
  return (
    <div>
      <div className={['upload-tile', ...state].filter(Boolean).join(' ')} aria-busy={Boolean(sending)}>
        <button
          type="button"
          className="plain"
          disabled={disabled || Boolean(sending)}
          aria-describedby={error && errorId}
          onClick={onUpload}
        >
          {name ? (
            <>
              <span className="upload-tile-picture">
                <Icon name={sending ? 'upload' : 'check'} />
              </span>
              <span id={nameId} className="upload-tile-name">
                {!underHeading && name !== title && <small>{t(title)}</small>}
                <b>{name}</b>
              </span>
            </>
          ) : (
            <UploadLabel title={title} />
          )}
        </button>
        {src && !sending && (
          <IconButton
            title="Delete"
            aria-describedby={nameId}
            icon="cross"
            size={20}
            disabled={disabled}
            onClick={onRemove}
          />
        )}
      </div>
      <FieldError id={errorId}>{error}</FieldError>
    </div>
  );
}

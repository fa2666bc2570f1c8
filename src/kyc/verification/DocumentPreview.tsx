import { useState } from 'react';
import { openInAppBrowser } from '../../core/device/browser';
import { downloadDocument } from '../../core/device/delivery';
import { fileExtension, fileNameFromUri, fileToDataUrl } from '../../core/device/files';
import { fetchStoredFile } from '../../core/http/fetchStoredFile';
import { decodeSafely } from '../../core/http/url';
import { showToast } from '../../core/page/toast';
import { useT } from '../../core/text/text';
import { IconButton } from '../../ui/kit/buttons/IconButton';
import { Frame } from '../../ui/kit/page/Frame';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { Skeleton } from '../../ui/kit/page/Skeleton';
import { Icon } from '../../ui/kit/pictures/Icon';
import { Zoomable } from '../../ui/kit/pictures/Zoomable';
import { DialogPopUp } from '../../ui/kit/sheets/DialogPopUp';
import { TryAgain } from '../../ui/screens/TryAgain';
import { useDocumentAddress } from './useDocumentAddress';
import './DocumentPreview.css';

interface DocumentPreviewProps {
  /** What the document is, for those who can't see it. */
  title: string;
  /** Where the document is stored. */
  src: string;
  /** A file that is to take the document's place: it is shown as long as it is on its way. */
  file?: File;
  /** Lets the user choose another document. */
  onEdit?: () => void;
}

/** A stored document, as large as it takes to read it. */
export function DocumentPreview({ title, src, file, onEdit }: DocumentPreviewProps) {
  const t = useT();
  const [viewing, setViewing] = useState(false);
  const stored = fileNameFromUri(src);
  const name = file?.name ?? decodeSafely(stored);
  const isPdf = fileExtension(name) === 'pdf';
  const { address, failed, waiting, onError, load } = useDocumentAddress(src, file, isPdf);

  const download = async () => {
    const found = file ?? (await fetchStoredFile(stored));
    if (found) await downloadDocument(await fileToDataUrl(found), name || 'file.jpg');
    else showToast({ type: 'error', message: t('Failed to download the file.') });
  };

  // Many phones show a PDF in a reader of their own, and nothing in a page.
  const inReader = isPdf && !navigator.pdfViewerEnabled;
  const open = () => openInAppBrowser(address);
  const page = isPdf ? (
    <Frame src={address} title={t(title)} />
  ) : (
    <img src={address} alt={t(title)} draggable={false} onError={onError} />
  );
  // Documents that no page can show, such as a letter or an iPhone's photo, have these, too: the user's device may show them.
  const tools = (
    <>
      {!file && address && <IconButton title="Open" icon="eye" onClick={open} />}
      <IconButton title="Download" icon="download" onClick={download} />
    </>
  );

  return (
    <section className="document-preview card" aria-label={t(title)}>
      <div className="document-preview-box">
        {!src && !file && <NoDataFound message="No document yet" />}
        {failed && (
          <div className="document-preview-reader">
            <TryAgain load={load} message="This document could not be loaded." />
            {tools}
          </div>
        )}
        {waiting && <Skeleton height={280} />}
        {address && !failed && inReader && <div className="document-preview-reader">{tools}</div>}
        {address && !failed && !inReader && (
          <Zoomable most={2.5} upright={isPdf} tools={tools}>
            {page}
          </Zoomable>
        )}
      </div>
      <div className="document-preview-name row">
        <Icon name="document" size={20} />
        <span className="grow">{name}</span>
        {onEdit && (
          <button type="button" className="plain link row" aria-label={`${t('Edit')} ${t(title)}`} onClick={onEdit}>
            <Icon name="pencil" size={16} /> {t('Edit')}
          </button>
        )}
        <button
          type="button"
          className="button outline"
          disabled={!address || failed}
          onClick={inReader ? open : () => setViewing(true)}
        >
          {t('View')}
        </button>
      </div>
      <DialogPopUp
        isOpen={viewing}
        close={() => setViewing(false)}
        title={name || 'View Document'}
        className="document-viewer"
      >
        <Zoomable most={3} upright={isPdf}>
          {page}
        </Zoomable>
      </DialogPopUp>
    </section>
  );
}

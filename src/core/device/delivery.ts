import { requestBusy } from '../page/busy';
import { showToast } from '../page/toast';
import { t } from '../text/text';
import { dataUrlToFile, fileToBase64, fileToDataUrl } from './files';
import { announceFile } from './notifications';
import { inShell, platform } from './shell';

const isAddress = (source: string) => /^(https?|blob|file|capacitor):/.test(source);

const withoutHead = (base64: string) => base64.replace(/^data:.*?,/, '');

function downloadBase64File(source: string, fileName: string) {
  const made =
    !isAddress(source) && URL.createObjectURL(dataUrlToFile(`data:;base64,${withoutHead(source)}`, fileName));
  const link = Object.assign(document.createElement('a'), {
    href: made || source,
    download: fileName,
    // Another site's file can only be opened by a link, and must not take the app's place.
    target: made ? '' : '_blank',
    rel: 'noopener',
  });
  link.click();
  if (made) setTimeout(() => URL.revokeObjectURL(made), 60_000);
}

/** Gives the address of the written file. */
export async function saveFileToDevice(
  source: string,
  fileName: string,
  folder: 'Data' | 'Documents' | 'Cache' = 'Data',
) {
  const { Filesystem, Directory } = await import('@capacitor/filesystem');
  // A stored file was named by whoever stored it, and a name must not choose the folder.
  const path = fileName.replace(/[/\\]/g, '_');
  const data = isAddress(source) ? await fileToBase64(await (await fetch(source)).blob()) : withoutHead(source);
  return (await Filesystem.writeFile({ path, data, directory: Directory[folder] })).uri;
}

async function openFile(uri: string) {
  const { FileViewer } = await import('@capacitor/file-viewer');
  await FileViewer.openDocumentFromLocalPath({ path: uri });
}

/** Opens a file that the phone has already. Not every phone has an app for spreadsheets. */
export const showFile = (uri: string) =>
  openFile(uri).catch(() =>
    showToast({ type: 'error', message: t('This file could not be opened. Your phone may have no app for it.') }),
  );

/** An iPhone's user says in the share sheet where a file goes. Closing the sheet is no failure. */
async function offerFile(uri: string) {
  const { Share } = await import('@capacitor/share');
  const texts = { title: t('Downloaded File'), text: t('Here is the downloaded file.'), dialogTitle: t('Open with') };
  await Share.share({ ...texts, files: [uri] }).catch(() => {});
}

function tellFailure(failure: unknown) {
  const { message } = failure as Error;
  console.error('Error downloading file:', message);
  showToast({ type: 'error', message: `${t('Error downloading file: ')}${message}`, isDismiss: true });
}

/** "refused": the file is saved, but the phone may not show the notification that opens it. */
type Delivery = 'saved' | 'refused' | 'failed';

/**
 * Hands a file to the user: a browser downloads it; a phone keeps it and tells so in a notification that opens it.
 * The source is base64, a data URL or an address. Never throws: whatever the outcome, the user has been told.
 */
export async function deliverNamedFile(source: string, fileName: string): Promise<Delivery> {
  showToast({ type: 'success', message: t('Download Initiated') });
  const saved = () => showToast({ type: 'success', message: t('Download Successful'), toastId: 2 });
  try {
    if (!inShell()) {
      downloadBase64File(source, fileName);
      saved();
      return 'saved';
    }
    requestBusy.set(true);
    const uri = await saveFileToDevice(source, fileName).finally(() => requestBusy.set(false));
    saved();
    return (await announceFile(uri)) ? 'saved' : 'refused';
  } catch (failure) {
    tellFailure(failure);
    return 'failed';
  }
}

/** Hands over a file with the time in its name, so that no download replaces an earlier one. */
export const deliverFile = (source: string, baseName: string, extension = 'xlsx') =>
  deliverNamedFile(source, `${baseName}_${Date.now()}.${extension}`);

/** A stored document: a browser downloads it, a phone puts it among its documents and opens it, or asks with what. */
export async function downloadDocument(content: string, fileName: string) {
  try {
    if (!inShell()) return downloadBase64File(content, fileName);
    const uri = await saveFileToDevice(content, fileName, 'Documents');
    await (platform() === 'ios' ? offerFile : openFile)(uri);
    showToast({ type: 'success', message: t('File downloaded successfully!') });
  } catch (failure) {
    tellFailure(failure);
  }
}

/** Fetches a stored document and hands it to the user. The page of an error is no document. */
export async function fetchDocument(address: string, fileName: string) {
  try {
    const response = await fetch(address);
    if (!response.ok) throw new Error(`HTTP ${response.status}`);
    const file = await response.blob();
    // A phone opens a document by the end of its name, a browser knows its kind.
    if (inShell()) return downloadDocument(await fileToDataUrl(file), `${fileName}.${file.type.split('/').pop()}`);
    const source = URL.createObjectURL(file);
    downloadBase64File(source, fileName);
    setTimeout(() => URL.revokeObjectURL(source), 60_000);
  } catch (failure) {
    tellFailure(failure);
  }
}

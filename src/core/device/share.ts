import { saveFileToDevice } from './delivery';
import { dataUrlToFile } from './files';
import { inShell } from './shell';

interface Shared {
  title?: string;
  text?: string;
  url?: string;
}

/** Opens the share sheet of the phone or, where it has one, of the browser. A link that is still empty is not shared. */
export async function shareContent({ title = '', text = '', url = '' }: Shared) {
  if (!text && !url) return;
  const content = { title, text, url };
  try {
    if (!inShell()) await navigator.share?.(content);
    else await (await import('@capacitor/share')).Share.share(content);
  } catch {
    // The user has cancelled.
  }
}

/** Whether a file can be handed to another app: on a phone, and there in most browsers, too. */
export const sharesFiles = () =>
  inShell() || (matchMedia('(pointer: coarse)').matches && navigator.canShare !== undefined);

export async function shareFile(dataUrl: string, fileName: string) {
  try {
    if (!inShell()) return await navigator.share?.({ files: [dataUrlToFile(dataUrl, fileName)] });
    const files = [await saveFileToDevice(dataUrl, fileName, 'Cache')];
    await (await import('@capacitor/share')).Share.share({ files });
  } catch {
    // The user has cancelled.
  }
}

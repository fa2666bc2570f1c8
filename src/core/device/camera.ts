import { showToast } from '../page/toast';
import { t } from '../text/text';
import { urlToFile } from './files';
import { secureRandom } from './random';
import { inShell } from './shell';

export interface Shot {
  from?: 'camera' | 'gallery';
  /** The picture's quality, in per cent. */
  quality?: number;
  front?: boolean;
}

export interface Picture {
  /** The address from which the page can show the picture. */
  image: string;
  /** The picture's place on a phone, for text recognition. */
  path: string;
  /** The picture for an upload, under a name that tells nothing. */
  file: File;
}

interface FileChoice {
  accept?: string;
  /** The camera that takes the picture in a phone's browser. */
  capture?: 'user' | 'environment';
}

/** A file that the user picks, or nothing. */
export function chooseFile({ accept = 'image/*', capture }: FileChoice = {}) {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept });
  if (capture) input.setAttribute('capture', capture);
  return new Promise<File | undefined>(choose => {
    input.onchange = () => choose(input.files?.[0]);
    input.oncancel = () => choose(undefined);
    input.click();
  });
}

async function shoot({ from, quality, front }: Shot) {
  const { Camera, CameraDirection } = await import('@capacitor/camera');
  const options = { quality, includeMetadata: true };
  if (from === 'gallery') return (await Camera.chooseFromGallery({ ...options, limit: 1 })).results[0];
  return Camera.takePhoto({ ...options, cameraDirection: front ? CameraDirection.Front : CameraDirection.Rear });
}

const wasCancelled = (code = '') => code === 'OS-PLUG-CAMR-0006' || code === 'OS-PLUG-CAMR-0020';

/** A phone asks for a permission once or twice. After that, only its settings give it. */
const refusals: Record<string, string | undefined> = {
  'OS-PLUG-CAMR-0003': 'Please enable camera permission from settings.',
  'OS-PLUG-CAMR-0005': 'Please enable photo permission from settings.',
};

/** One photo, from a phone's camera or gallery; in a browser a chosen file. Nothing when the user thinks better of it. */
export async function takePicture(shot: Shot = {}): Promise<Picture | undefined> {
  if (!inShell()) {
    const camera = shot.front ? 'user' : 'environment';
    const file = await chooseFile({ capture: shot.from === 'gallery' ? undefined : camera });
    return file && { file, image: URL.createObjectURL(file), path: '' };
  }
  try {
    const { webPath: image, uri: path = '', metadata } = (await shoot({ quality: 90, ...shot })) ?? {};
    // A gallery may close without a choice; an empty address would fetch this page.
    if (!image) return undefined;
    const format = metadata?.format ?? 'jpeg';
    return { image, path, file: await urlToFile(image, `${secureRandom() * 1e17}.${format}`, format) };
  } catch (failure) {
    const { code = '', message } = failure as Error & { code?: string };
    if (!wasCancelled(code)) showToast({ type: 'error', message: t(refusals[code] ?? message) });
    return undefined;
  }
}

import { decodeSafely } from '../http/url';
import { base64ToBytes } from '../text/base64';

/** `type` counts when the data URL names none. */
export function dataUrlToFile(dataUrl: string, name: string, type = '') {
  const [head = '', base64 = ''] = dataUrl.split(',');
  return new File([base64ToBytes(base64)], name, { type: /^data:([^;]+)/.exec(head)?.[1] ?? type });
}

/** A picture's address as a file; `format` tells the type of one that is fetched. Some phones say "jpg" for "jpeg". */
export async function urlToFile(url: string, name: string, format: string) {
  const type = `image/${format.toLowerCase().replace('jpg', 'jpeg')}`;
  if (url.startsWith('data:')) return dataUrlToFile(url, name, type);
  const response = await fetch(url);
  return new File([await response.blob()], name, { type });
}

export async function fileToDataUrl(file: Blob) {
  const reader = new FileReader();
  await new Promise((done, failed) => {
    reader.onload = done;
    reader.onerror = () => failed(reader.error);
    reader.readAsDataURL(file);
  });
  return reader.result as string;
}

export const fileToBase64 = async (file: Blob) => (await fileToDataUrl(file)).replace(/^.*?,/, '');

const longestSide = 2000;

/** A phone's camera gives far more pixels than a document needs. What is no picture stays as it is. */
export async function shrinkPhoto(photo: File, maxSize: number) {
  const picture = photo.size > maxSize && (await createImageBitmap(photo).catch(() => undefined));
  if (!picture) return photo;
  const scale = Math.min(1, longestSide / Math.max(picture.width, picture.height));
  const canvas = Object.assign(document.createElement('canvas'), {
    width: picture.width * scale,
    height: picture.height * scale,
  });
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  const small = await new Promise<Blob | null>(done => canvas.toBlob(done, 'image/jpeg', 0.85));
  return small ? new File([small], photo.name.replace(/\.\w+$/, '.jpeg'), { type: small.type }) : photo;
}

/** "pdf" of "Policy.v2.PDF"; empty without a dot. */
export const fileExtension = (name: string) => /\.([^.]*)$/.exec(name)?.[1]?.toLowerCase() ?? '';

/** What a stored document is called. */
export const documentName = (stored: string) =>
  fileNameFromUri(stored) || (stored.replace(/\?.*/, '').split('/').pop() ?? '');

/** The name that a picked file has in its device address; empty for any other address. */
export function fileNameFromUri(uri = '') {
  const [, temporary] = /\/tmp\/([^?#]*)/.exec(uri) ?? [];
  if (temporary) return decodeSafely(temporary);
  return /Document\/([^?]*)/.exec(uri)?.[1] ?? '';
}

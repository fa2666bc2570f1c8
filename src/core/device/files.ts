import { decodeSafely } from '../http/url';

const decode = (base64: string) => Uint8Array.from(atob(base64), char => char.charCodeAt(0));

/** `type` counts when the data URL names none. */
export function dataUrlToFile(dataUrl: string, name: string, type = '') {
  const [head = '', base64 = ''] = dataUrl.split(',');
  return new File([decode(base64)], name, { type: /^data:([^;]+)/.exec(head)?.[1] ?? type });
}

/** A picture's address as a file; `format` ("jpeg") tells the type of one that is fetched. */
export async function urlToFile(url: string, name: string, format: string) {
  if (url.startsWith('data:')) return dataUrlToFile(url, name, format);
  const response = await fetch(url);
  return new File([await response.blob()], name, { type: `image/${format}` });
}

export async function fileToBase64(file: Blob) {
  const reader = new FileReader();
  await new Promise((done, failed) => {
    reader.onload = done;
    reader.onerror = () => failed(reader.error);
    reader.readAsDataURL(file);
  });
  return (reader.result as string).replace(/^.*?,/, '');
}

/** The name that a picked file has in its device address; empty for any other address. */
export function fileNameFromUri(uri = '') {
  const [, temporary] = /\/tmp\/([^?#]*)/.exec(uri) ?? [];
  if (temporary) return decodeSafely(temporary);
  return /Document\/([^?]*)/.exec(uri)?.[1] ?? '';
}

import { settings } from '../settings';
import { tokenHere } from './interceptors';
import { decodeSafely, joinUrl, url } from './url';

/** The bytes of a stored document, or nothing. What went wrong is told without the address: the token goes with it. */
export async function fetchStoredFile(name: string): Promise<Blob | undefined> {
  // Names that come from an address are encoded already.
  const address = joinUrl(settings.API_ENDPOINT, `user/download_proxy?key=Document/${url`${decodeSafely(name)}`}`);
  try {
    const response = await fetch(address, { headers: { Authorization: `Bearer ${tokenHere()}` } });
    if (response.ok) return await response.blob();
    console.error('Download failed:', response.status);
  } catch (failure) {
    console.error('Download failed:', (failure as Error).message);
  }
  return undefined;
}

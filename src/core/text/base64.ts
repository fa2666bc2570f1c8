/** Documents and snapshots are long: a loop takes a thirtieth of the time of `Uint8Array.from` with a function. */
export function base64ToBytes(base64: string) {
  const binary = atob(base64);
  const bytes = new Uint8Array(binary.length);
  for (let at = 0; at < binary.length; at += 1) bytes[at] = binary.charCodeAt(at);
  return bytes;
}

const chunk = 0x8000;

export function bytesToBase64(bytes: Uint8Array) {
  let binary = '';
  for (let at = 0; at < bytes.length; at += chunk) binary += String.fromCharCode(...bytes.subarray(at, at + chunk));
  return btoa(binary);
}

/** Texts go through Base64 as UTF-8, so names in any script survive. */
export const base64Encode = (text: string) => bytesToBase64(new TextEncoder().encode(text));

/** The text behind Base64; nothing for what is none. */
export function base64Decode(encoded: string) {
  try {
    return new TextDecoder().decode(base64ToBytes(encoded));
  } catch {
    return undefined;
  }
}

/** Texts go through Base64 as UTF-8, so names in any script survive. */
export const base64Encode = (text: string) =>
  btoa(Array.from(new TextEncoder().encode(text), byte => String.fromCharCode(byte)).join(''));

export const base64Decode = (encoded: string) =>
  new TextDecoder().decode(Uint8Array.from(atob(encoded), char => char.charCodeAt(0)));

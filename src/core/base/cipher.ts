import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { concatBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { settings } from '../settings';
import { base64ToBytes, bytesToBase64 } from '../text/base64';

// Stored on phones: the salted layout that `openssl enc -aes-256-cbc -md md5 -base64 -A` reads and writes.
const marker = utf8ToBytes('Salted__');

function cipherFor(salt: Uint8Array) {
  const secret = concatBytes(utf8ToBytes(settings.STATE_ENCRYPTION_KEY), salt);
  const first = md5(secret);
  const second = md5(concatBytes(first, secret));
  const third = md5(concatBytes(second, secret));
  return cbc(concatBytes(first, second), third);
}

export function encryptText(text: string) {
  const salt = randomBytes(8);
  return bytesToBase64(concatBytes(marker, salt, cipherFor(salt).encrypt(utf8ToBytes(text))));
}

/** Throws when the text was written under another passphrase or is damaged. */
export function decryptText(stored: string) {
  const bytes = base64ToBytes(stored);
  const plain = cipherFor(bytes.subarray(8, 16)).decrypt(bytes.subarray(16));
  return new TextDecoder('utf-8', { fatal: true }).decode(plain);
}

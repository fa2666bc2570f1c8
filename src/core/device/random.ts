const alphabet = '0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

/** A number from 0 up to but not including 1, out of the platform's cryptographic source. */
export const secureRandom = () => (crypto.getRandomValues(new Uint32Array(1))[0] as number) / 2 ** 32;

export const randomId = (length: number) =>
  Array.from({ length }, () => alphabet[Math.floor(alphabet.length * secureRandom())]).join('');

export const randomId6 = () => randomId(6);

import { portrait } from './pictures';

/** Profile photos by their person's id; the others have none. */
export const photos: Record<number, string | undefined> = {
  101: portrait('#d09a70', '#2a1a14', '#0165e1'),
  201: portrait('#c98d63', '#1f1512', '#b35c00'),
};

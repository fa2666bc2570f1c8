/*
 * Holds the Hindi text under the English one it replaces.
 */
import type { Texts } from './text';

export const texts: Texts = {
  Proceed: 'आगे बढ़ें',
};

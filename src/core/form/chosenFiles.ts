import { textOf } from '../text/words';

/** The files chosen since the app was loaded, by the keys that they are stored under: lenders' stores don't show what they keep. */
const chosen = new Map<string, File>();

export const keepChosen = (key: string, file: File) => chosen.set(key, file);

export const chosenFile = (key: unknown) => chosen.get(textOf(key));

import { textOf } from '../text/words';

/** Since the app was loaded, by the keys that they are stored under: lenders' stores keep their files to themselves. */
const chosen = new Map<string, File>();

export const keepChosen = (key: string, file: File) => chosen.set(key, file);

export const chosenFile = (key: unknown) => chosen.get(textOf(key));

import { go, goBack, place } from '../../core/address';

/** To the page that led here. Opened by its own address, this one has none behind it: then it makes room for that page. */
export const backTo = (path: string) => (place.get().position ? goBack() : go(path, { replace: true }));

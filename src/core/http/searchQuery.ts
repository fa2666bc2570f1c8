import { url } from './url';

/** What search pickers ask for: the first ten entries that the text finds. */
export const searchQuery = (text: string) => url`searchItem=${text}&page=1&size=10`;

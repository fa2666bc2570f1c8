/**
 * Numbers the names from 1, so reordering them changes their ids.
 */
export const named = (...names: string[]) => names.map((value, at) => ({ id: at + 1, value }));

/** What a server gave for a list, as one: whatever else comes in its place has no rows. */
export const rowsIn = <Row>(given?: readonly Row[]): readonly Row[] => (Array.isArray(given) ? given : []);

/*
 * By what lists are narrowed, each filter with its name in the server's query, in which they keep this order. The state and
 * its owners, what sets and resets it, and the query follow from these rows. Stored on phones: add rows, never rename one.
 */

export const leadFilters = {
  followUpDate: 'date',
  fromDate: 'fromDate',
  toDate: 'toDate',
  locationType: 'locationType',
  subproduct: 'subproduct',
  status: 'status',
  lender: 'lender_id',
  dmaOwner: 'dma_owner',
} as const;

export const dmaFilters = {
  dmaType: 'dmaType',
  payoutProduct: 'subproduct',
  payoutfrom: 'from',
  payoutto: 'to',
  dmafrom: 'fromDate',
  dmato: 'toDate',
  dmaRel: 'dmaParentChild',
  dmaRm: 'reportingManager',
  dmaCity: 'locationType',
} as const;

/** The filters of a lender's consultants. Each takes several texts. */
export const consultantFilters = {
  citySelection: 'city',
  designationSelection: 'designation',
} as const;

/** What a root holds of its filters. A filter that is not set is absent or empty. */
export type Narrowed<Filters, Value = string | number> = Partial<Record<keyof Filters, Value>>;

export const namesOf = <Filters extends object>(filters: Filters) => Object.keys(filters) as (keyof Filters)[];

/** Gives each filter the same: its owner, or what it begins with. */
export const toEach = <Filters extends object, Value extends string | string[]>(filters: Filters, value: Value) =>
  Object.fromEntries(namesOf(filters).map(name => [name, value])) as Record<keyof Filters, Value>;

/** What each filter is set to, by its name in the query. */
export const inQuery = <Filters extends Record<string, string>, Value>(
  filters: Filters,
  narrowed: Narrowed<Filters, Value>,
): Record<string, Value | undefined> =>
  Object.fromEntries(namesOf(filters).map(name => [filters[name], narrowed[name]]));

/*
 * Holds the filter pages to the lists they narrow: the field names a page offers must equal the
 * keys of that list's filters, less the unoffered ones.
 */
import { expect, test } from 'vitest';
import { consultantFilterFields } from '../catalogue/lenders/consultantFilter';
import { consultantFilters, dmaFilters, leadFilters } from '../core/store/filters';
import { Role } from '../core/tables/roles';
import { leadFilterFields } from '../leads/list/leadFilterFields';
import { dmaFilterFields } from '../teams/lists/dmaFilterFields';
import type { Filter } from '../ui/lists/FilterPage';

/** A filter that the servers know, and that no page has ever offered. */
const unoffered = ['dmaRel'];

test.each<[file: string, filters: object, page: readonly Filter[]]>([
  ['leads/list/leadFilterFields.ts', leadFilters, leadFilterFields(Role.BM)],
  ['teams/lists/dmaFilterFields.ts', dmaFilters, dmaFilterFields()],
  ['catalogue/lenders/consultantFilter.ts', consultantFilters, consultantFilterFields],
])('%s offers all that its list is narrowed by, and nothing else', (_, filters, page) => {
  const offered = page.flatMap(({ fields }) => fields.map(({ name }) => name));
  // Both sides are sorted, so order is free, but a name offered twice fails, as an object has each
  // key only once.
  expect(offered.sort()).toEqual(
    Object.keys(filters)
      .filter(name => !unoffered.includes(name))
      .sort(),
  );
});

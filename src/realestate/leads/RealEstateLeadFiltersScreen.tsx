/*
 * Builds the page on which the list of real estate leads is narrowed: by two ranges of dates, and
 * by property type, city, project, status and creator. The choices are kept in the shared
 * realEstateFilters, which the lead list reads too, and narrowedBy turns them into the server's
 * terms. It passes on names it doesn't know as they stand, so a field renamed here changes what is
 * sent.
 */
import { optionsOf } from '../../core/form/blocks/choice';
import type { Field } from '../../core/form/field';
import { paths } from '../../core/paths';
import { getLeadCreators, getRealEstateStatuses } from '../../core/requests/modules/lookups';
import { ProductTypeIds } from '../../core/tables/products';
import { textOf } from '../../core/text/words';
import { LeadFilters } from '../../modules/LeadFilters';
import { dateRange } from '../../ui/lists/dateRange';
import type { Filter } from '../../ui/lists/FilterPage';
import { chips } from '../fields/optional';
import { categories, cityField, projectField } from '../fields/property';
import { realEstateFilters } from './filters';

const quiet = { loader: false } as const;

const days = (title: string, from: string, to: string): Filter => ({
  title,
  fields: dateRange(from, to, { mayBeOpen: true, afterEnd: '', beforeStart: 'Invalid date range' }),
});

/**
 * Makes a filter of a field from the property form. The spread comes first, so that what follows
 * wins: the form's own condition and rules are taken off, since a filter may be left empty.
 */
const list = (field: Field, searchHint: string): Field => ({
  ...field,
  kind: 'list',
  searchHint,
  when: undefined,
  rules: [],
});

const filters = (): Filter[] => [
  days('Follow Up Date', 'followUpFromDate', 'followUpToDate'),
  days('Last Updated Date', 'lastUpdatedFromDate', 'lastUpdatedToDate'),
  {
    title: 'Property Type (Sub Product)',
    fields: [chips('propertyTypeId', 'Property Type', () => categories({ productId: ProductTypeIds.REAL_ESTATE }))],
  },
  { title: 'Project City', fields: [list(cityField, 'Choose City ...')] },
  {
    title: 'Project',
    fields: [list(projectField, 'Choose Project ...')],
    // Needs both ids: cityId 4 with an empty propertyTypeId gives false. The condition stands on
    // the filter because list has dropped the field's own.
    when: ({ cityId, propertyTypeId }) => Boolean(cityId && propertyTypeId),
  },
  {
    title: 'Status',
    fields: [chips('status', 'Status', optionsOf(getRealEstateStatuses, quiet, 'statusId', 'status'), { many: true })],
  },
  {
    title: 'Lead Created By',
    fields: [
      {
        name: 'leadCreatedBy',
        kind: 'list',
        many: true,
        label: 'Lead Created By',
        searchHint: 'Choose Users ...',
        options: optionsOf(getLeadCreators, quiet, 'id', ({ userName }) => textOf(userName) || 'Unknown'),
      },
    ],
  },
];

export default function RealEstateLeadFiltersScreen() {
  return <LeadFilters filters={filters} chosen={realEstateFilters} listPath={paths.realEstateLeadList} />;
}

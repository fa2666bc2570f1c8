/*
 * Builds the filters for the lead list, fitted to the user's role. Most sections are the same for
 * everyone, and the one for a DMA is added at the end for roles other than `DMA`. Status and
 * lender choices come from their own requests, through loaders made once for the module.
 */
import { showToast } from '../../core/page/toast';
import { getFilterLenders, getFilterStatuses } from '../../core/requests/leads';
import { Role } from '../../core/tables/roles';
import { t } from '../../core/text/text';
import { dateRange } from '../../ui/lists/dateRange';
import type { Filter } from '../../ui/lists/FilterPage';
import { cityOptions, filterOptions, managedOptions, subProductOptions } from '../../ui/lists/filterOptions';
import { listFilter } from '../../ui/lists/listFilter';

const statuses = filterOptions(getFilterStatuses, ({ lead_status }) => lead_status);
const lenders = filterOptions(getFilterLenders, ({ lenderData }) => lenderData);

/** A year that is typed digit by digit may run on. */
function possibleDay(day: unknown) {
  // Reads the year from the front of the date: '2024-05-01' gives 2024 and passes, while
  // '20245-05-01' gives 20245, shows the message and empties the field. An empty date gives NaN,
  // which fails the comparison, so `!day` lets it through.
  if (Number.parseInt(String(day), 10) < 9999 || !day) return {};
  showToast({ type: 'error', message: t('Please enter valid date') });
  return { followUpDate: '' };
}

/**
 * A function, so each call gives fresh filter objects.
 */
const filters = (): Filter[] => [
  {
    title: 'Follow Up Date',
    fields: [{ name: 'followUpDate', kind: 'date', label: 'Date', brings: possibleDay }],
  },
  { title: 'Last Updated Date', fields: dateRange('fromDate', 'toDate') },
  {
    title: 'Locations (Cities)',
    fields: [listFilter('locationType', 'City', cityOptions, { searchHint: 'Choose Cities' })],
  },
  {
    title: 'Sub Product',
    fields: [listFilter('subproduct', 'Sub Product', subProductOptions, { searchHint: 'Choose Sub Products' })],
  },
  { title: 'Status', fields: [listFilter('status', 'Status', statuses)] },
  { title: 'Lender', fields: [listFilter('lender', 'Lender', lenders, { searchHint: 'Choose Lenders' })] },
];

/** What loan leads are narrowed by. A partner has no partners below him to choose from. */
export function leadFilterFields(role?: string): Filter[] {
  if (role === Role.DMA) return filters();
  // `DMAUL` gets the section with no choices in it; other roles, an undefined one too, get the
  // managed ones.
  const options = role === Role.DMAUL ? [] : managedOptions(({ list }) => list);
  const dma = listFilter('dmaOwner', 'DMA', options, { many: false, people: true, searchHint: 'Choose DMA' });
  return [...filters(), { title: 'DMA', fields: [dma] }];
}

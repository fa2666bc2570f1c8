/*
 * Builds the filter pages for a list of loan leads: two by date, the others by choosing from
 * options that a server request supplies. Each source of options is an async function that sends
 * its request when it is called, and turns the differing rows of the replies into the same pairs
 * of id and value. Four sources are made once with the module, but the one for partners is made
 * anew per call, because its query carries the id of the user who is in the store at that moment.
 */
import { ask } from '../../core/http/ask';
import type { Reply, RequestRow } from '../../core/http/createApiThunk';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { showToast } from '../../core/page/toast';
import type { Id, PersonName } from '../../core/records/common';
import { getFilterSubProducts } from '../../core/requests/catalogue';
import { getFilterLenders, getFilterStatuses } from '../../core/requests/leads';
import { getFilterCities, realCities } from '../../core/requests/lookups';
import { getManagedDmas } from '../../core/requests/teams';
import { store } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { Role } from '../../core/tables/roles';
import { t } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { dateRange } from '../../ui/lists/dateRange';
import type { Filter } from '../../ui/lists/FilterPage';
import { listFilter } from '../../ui/lists/listFilter';

/**
 * One loose shape for the rows of five requests: which of the ids and names is filled depends on
 * the request, so all of them are optional.
 */
interface Found extends PersonName {
  id?: Id;
  ref_id?: Id;
  name?: string;
  category_name?: string;
}

/**
 * A row { ref_id: 7, category_name: 'Gold' } becomes { id: 7, value: 'Gold' }. A person without
 * either name is shown by first and last name.
 */
const optionOf = ({ id, ref_id, name, category_name, first_name, last_name }: Found) => ({
  id: id ?? ref_id ?? '',
  value: textOf(name ?? category_name) || `${textOf(first_name)} ${textOf(last_name)}`,
});

const options =
  <Payload>(row: RequestRow<Payload>, read: (reply: Reply<Payload>) => readonly Found[], param?: string) =>
  async () => {
    // A missing reply and a reply without rows end alike, as undefined.
    const reply = await ask(row, { param, loader: false, anywhere: true });
    const found = reply ? rowsIn(read(reply)).map(optionOf) : [];
    // Without any it is asked for again.
    return found.length ? found : undefined;
  };

/**
 * realCities gets a fresh array, so that nothing it does to it can touch the reply's own.
 */
const cities = options(getFilterCities, ({ data }) => realCities([...rowsIn(data)]));
const subProducts = options(getFilterSubProducts, ({ list }) => list);
const statuses = options(getFilterStatuses, ({ lead_status }) => lead_status);
const lenders = options(getFilterLenders, ({ lenderData }) => lenderData);
/** Made for each visit: there may be new ones. */
const partners = () =>
  options(
    getManagedDmas,
    ({ list }) => list,
    url`?reportingManager=${store.getState().users.user_details?.userId}&status=${DmaStatus.ACTIVE}`,
  );

/** A year that is typed digit by digit may run on. */
function possibleDay(day: unknown) {
  // The leading digits are read as the year: 2024-05-01 gives 2024 and passes, 20245-05-01 gives
  // 20245 and is emptied with a message. An empty day gives NaN, which is why it is let through by
  // its own test.
  if (Number.parseInt(String(day), 10) < 9999 || !day) return {};
  showToast({ type: 'error', message: t('Please enter valid date') });
  return { followUpDate: '' };
}

const filters = (): Filter[] => [
  {
    title: 'Follow Up Date',
    fields: [{ name: 'followUpDate', kind: 'date', label: 'Date', brings: possibleDay }],
  },
  { title: 'Last Updated Date', fields: dateRange('fromDate', 'toDate') },
  {
    title: 'Locations (Cities)',
    fields: [listFilter('locationType', 'City', cities, { searchHint: 'Choose Cities' })],
  },
  {
    title: 'Sub Product',
    fields: [listFilter('subproduct', 'Sub Product', subProducts, { searchHint: 'Choose Sub Products' })],
  },
  { title: 'Status', fields: [listFilter('status', 'Status', statuses)] },
  { title: 'Lender', fields: [listFilter('lender', 'Lender', lenders, { searchHint: 'Choose Lenders' })] },
];

/** What loan leads are narrowed by. Partners have none below them to choose from. */
export function leadFilters(role?: string): Filter[] {
  // A DMA gets no such page at all, a DMAUL gets it with a fixed empty list, and any other role,
  // or none, has the partners requested.
  if (role === Role.DMA) return filters();
  const options = role === Role.DMAUL ? [] : partners();
  const dma = listFilter('dmaOwner', 'DMA', options, { many: false, people: true, searchHint: 'Choose DMA' });
  return [...filters(), { title: 'DMA', fields: [dma] }];
}

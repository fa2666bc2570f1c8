/*
 * Tries the filter page on sample fields without a server. The applied values live in this
 * component's state: applying merges the changes in and shows them as JSON in a toast, clearing
 * empties the record, and leaving goes back.
 */
import { useState } from 'react';
import { goBack } from '../../core/address';
import type { Values } from '../../core/base/values';
import { showToast } from '../../core/page/toast';
import { dateRange } from '../../ui/lists/dateRange';
import { type Filter, FilterPage } from '../../ui/lists/FilterPage';
import { listFilter } from '../../ui/lists/listFilter';

/**
 * Ids count from 1, so 'Login' is 1, 'Sanctioned' 2 and 'Disbursed' 3; reordering a list changes
 * what a stored id means.
 */
const options = (...values: string[]) => values.map((value, at) => ({ id: at + 1, value }));

const cities = [
  'Pune',
  'Mumbai',
  'Nagpur',
  'Nashik',
  'Thane',
  'Kolhapur',
  'Satara',
  'Sangli',
  'Solapur',
  'Latur',
  'Akola',
];

const filters: Filter[] = [
  { title: 'Follow Up Date', fields: [{ name: 'followUpDate', kind: 'date', label: 'Date' }] },
  { title: 'Last Updated Date', fields: dateRange('fromDate', 'toDate') },
  {
    title: 'Locations (Cities)',
    fields: [listFilter('locationType', 'City', options(...cities), { searchHint: 'Choose Cities' })],
  },
  { title: 'Status', fields: [listFilter('status', 'Status', options('Login', 'Sanctioned', 'Disbursed'))] },
  {
    title: 'DMA',
    fields: [listFilter('dmaOwner', 'DMA', options('Asha Kulkarni', 'Ravi Menon'), { many: false, people: true })],
  },
];

export default function FiltersPage() {
  // Starts with 'Sanctioned' chosen, by its id as a string.
  const [stored, setStored] = useState<Values>({ status: '2' });
  const apply = (changed: Values) => {
    setStored({ ...stored, ...changed });
    showToast({ type: 'success', message: JSON.stringify(changed) });
  };
  return <FilterPage filters={filters} record={stored} apply={apply} clear={() => setStored({})} leave={goBack} />;
}

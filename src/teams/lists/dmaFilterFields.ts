/*
 * Describes the fields by which partner lists are narrowed, and the rules between them.
 * DmaTeamFilterScreen calls dmaFilterFields once and hands the result to FilterPage. The payout
 * fields depend on each other: as soon as one is filled, the product and both ends of the range
 * are required.
 */
import { isEmpty, type Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { check, type Rule, required } from '../../core/form/rules';
import { getDmaTypes } from '../../core/requests/masters';
import { dateRange } from '../../ui/lists/dateRange';
import type { Filter } from '../../ui/lists/FilterPage';
import { cityOptions, filterOptions, managedOptions, subProductOptions } from '../../ui/lists/filterOptions';
import { listFilter } from '../../ui/lists/listFilter';

// The lists know a type by its name.
const dmaTypes = filterOptions(getDmaTypes, ({ data }) => data.map(({ value }) => ({ id: value, name: value })));

/**
 * These must match the names of the three fields below, or a filled field would not make the
 * others required.
 */
const payoutNames = ['payoutProduct', 'payoutfrom', 'payoutto'];

/** Partners are looked for by a whole payout: what for, from and to. */
const whole = (message: string) => (values: Values) =>
  payoutNames.some(name => !isEmpty(values[name])) ? [required(message)] : [];

/**
 * One end of the range. With two characters at most, 99 is the largest share.
 */
const share = (name: string, label: string, ...more: Rule[]): Field => ({
  name,
  kind: 'number',
  label,
  habits: ['digits'],
  maxLength: 2,
  // The rules are worked out from the current values: with just 5 in payoutfrom, payoutto becomes
  // required, and with all three empty nothing is. What is passed in more comes after that.
  rules: values => [...whole('Please enter both ends of the range')(values), ...more],
});

/**
 * Compared as numbers, because as text '9' would come after '10'. From 10 to 5 fails, 10 to 10
 * passes, and without a lower end there is nothing to compare.
 */
const isRange = check(
  (to, { payoutfrom }) => isEmpty(payoutfrom) || Number(payoutfrom) <= Number(to),
  'The range must not end before it begins',
);

/** What partners are narrowed by. */
export const dmaFilterFields = (): Filter[] => [
  { title: 'DMA Type', fields: [listFilter('dmaType', 'DMA Type', dmaTypes, { translatesOptions: true })] },
  {
    title: 'Reporting Manager',
    fields: [
      listFilter(
        'dmaRm',
        'Reporting Manager',
        managedOptions(({ list }) => list.map(({ id, value }) => ({ id, name: value }))),
        { searchHint: 'Choose Reporting Managers' },
      ),
    ],
  },
  { title: 'City', fields: [listFilter('dmaCity', 'City', cityOptions, { searchHint: 'Choose Cities' })] },
  { title: 'Created Date Range', fields: dateRange('dmafrom', 'dmato', { beforeStart: 'Past date not allowed' }) },
  {
    title: 'Sub Products',
    fields: [
      {
        name: 'payoutProduct',
        kind: 'picker',
        label: 'Select Sub Product',
        listTitle: 'Sub Products',
        searchHint: 'Search Sub Product by “Name”',
        options: subProductOptions,
        rules: whole('Please select a sub product'),
      },
      share('payoutfrom', 'Payout Range From'),
      share('payoutto', 'Payout Range To', isRange),
    ],
  },
];

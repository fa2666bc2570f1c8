/*
 * Makes the form field in which the text of a report filter is entered. Filters listed in
 * `searches` become search fields, each with a function that asks the server for names: cities
 * have a request of their own, and the others share one that differs by `type`. The rest are typed
 * in by hand.
 */
import type { Field } from '../../core/form/field';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import type { Option } from '../../core/records/common';
import { searchCities } from '../../core/requests/lookups';
import { searchMisUsers } from '../../core/requests/misReports';
import { toUpper } from '../../core/text/words';

type Search = NonNullable<Field['search']>;

/** Cities come once for each of their places. */
const cities: Search = async text => {
  const reply = await ask(searchCities, { param: url`?searchItem=${text}&type=`, loader: false });
  // The Set comes after `toUpper`, so names that differ only in case become one. A reply without
  // `data` gives an empty list, while a missing reply is passed on as it is.
  return reply && [...new Set(reply.data?.map(({ city }) => toUpper(city) ?? ''))].map(name => ({ name }));
};

const users =
  (type: string): Search =>
  async text =>
    (await ask(searchMisUsers, { param: url`?searchItem=${text}&type=${type}`, loader: false }))?.data;

const searches: Record<string, [label: string, title: string, search: Search] | undefined> = {
  city: ['City', 'City Names', cities],
  buh: ['BUH', 'BUH', users('BUH')],
  manager: ['Manager', 'Manager', users('Manager')],
  sr_manager: ['Sr Manager', 'Sr. Manager', users('Senior Manager')],
  manager_one_down: ['Manager One Down', 'Manager One Down', users('Manager one down')],
  telecaller: ['Telecaller', 'Telecaller', users('TeleCaller')],
  product: ['Product', 'Product', users('Product')],
  sub_product: ['Sub Product', 'Sub Product', users('Sub Product')],
};

/** How the text of a filter is entered: most are searched for. */
export function filterField({ id, value }: Option): Field {
  const name = 'searchBy';
  // An id outside the table leaves `label` undefined, so the search field is skipped.
  // `phone_number` then gets a number field and any other id a text field, labelled with the
  // filter's own `value`.
  const [label, listTitle, search] = searches[id] ?? [];
  if (label) return { name, kind: 'search', label, listTitle, search, searchHint: `Search ${label} by “Name”` };
  return { name, kind: id === 'phone_number' ? 'number' : 'text', label: value };
}

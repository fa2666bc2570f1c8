/*
 * Builds the filters that narrow the list of insurance leads and hands them to the shared filter
 * page. Three kinds of options come from one request, told apart by a type, and the cities from a
 * request of their own. The choices are held in insuranceFilters, which the list screen reads and
 * puts through narrowedBy.
 */
import { noneYet } from '../../core/form/answers';
import type { Field } from '../../core/form/field';
import { askQuietly } from '../../core/http/ask';
import type { Reply, RequestRow } from '../../core/http/createApiThunk';
import { rowsIn } from '../../core/http/rowsIn';
import { paths } from '../../core/paths';
import { getInsuranceCities, getInsuranceFilters } from '../../core/requests/modules/insuranceLeads';
import { textOf } from '../../core/text/words';
import { LeadFilters } from '../../modules/LeadFilters';
import { dateRange } from '../../ui/lists/dateRange';
import type { Filter } from '../../ui/lists/FilterPage';
import { insuranceFilters } from './insuranceLeads';

/** The server goes by names, so these are the options' ids, too. */
const names =
  <Payload,>(row: RequestRow<Payload>, read: (reply: Reply<Payload>) => readonly unknown[], type?: string) =>
  async () => {
    // Without a type there is no body at all: the cities are asked for so.
    const data = type && { type, purposeName: null, display_name: null };
    const reply = await askQuietly(row, { data, loader: false });
    // A failed request gives undefined, kept apart from noneYet, which says that the server
    // answered with no names.
    if (!reply) return undefined;
    // The set keeps the ids unique: of 'Pune', '' and 'Pune' one option is left.
    const found = new Set(read(reply).map(textOf).filter(Boolean));
    return found.size ? [...found].map(name => ({ id: name, value: name })) : noneYet;
  };

const list = (title: string, name: string, label: string, searchHint: string, options: Field['options']): Filter => ({
  title,
  fields: [{ name, kind: 'list', many: true, label, searchHint, options }],
});

/**
 * The field names end up as keys of the list's request, so renaming one changes what the server is
 * asked.
 */
const filters = (): Filter[] => [
  { title: 'Last Updated Date', fields: dateRange('fromDate', 'toDate', { mayBeOpen: true }) },
  list(
    'Locations (Cities)',
    'city',
    'City',
    'Choose Cities ...',
    names(getInsuranceCities, ({ data }) => rowsIn(data).map(({ checked, name }) => !checked && name)),
  ),
  list(
    'Sub Product',
    'subproduct',
    'Sub Product',
    'Choose Sub Products ...',
    names(getInsuranceFilters, reply => rowsIn(reply.list).map(({ purposeName }) => purposeName), 'subproduct'),
  ),
  list(
    'Status',
    'status',
    'Status',
    'Choose Status ...',
    names(getInsuranceFilters, reply => rowsIn(reply.list).map(({ display_name }) => display_name), 'status'),
  ),
  list(
    'Insurer',
    'insurer',
    'Insurer',
    'Choose Lenders ...',
    names(getInsuranceFilters, reply => rowsIn(reply.lender).map(({ name }) => name), 'insurer'),
  ),
];

export default function InsuranceLeadFiltersScreen() {
  return <LeadFilters filters={filters} chosen={insuranceFilters} listPath={paths.insuranceLeadList} />;
}

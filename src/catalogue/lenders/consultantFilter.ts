import { optionsOf } from '../../core/form/blocks/choice';
import type { Field } from '../../core/form/field';
import { getConsultantCities, getConsultantDesignations } from '../../core/requests/catalogue';
import { consultantFilters, inQuery, type Narrowed } from '../../core/store/filters';
import type { Filter } from '../../ui/lists/FilterPage';

/** "pune::new delhi", as the servers take several texts. A comma within one parts it, unless it stands between blanks. */
const joined = (texts: readonly string[]) =>
  texts.join(',').toLowerCase().replaceAll(',', '::').replaceAll(' :: ', ' , ');

function part(key: string, texts: readonly string[] = []) {
  const text = encodeURIComponent(joined(texts)).replaceAll('%3A%3A', '::').replaceAll('%2C', ',');
  return text && `&${key}=${text}`;
}

/** The end of the query for consultants: in which cities, and of which designations. */
export const filterQuery = (narrowed: Narrowed<typeof consultantFilters, string[]>) =>
  Object.entries(inQuery(consultantFilters, narrowed))
    .map(([key, texts]) => part(key, texts))
    .join('');

const several = (name: string, label: string, searchHint: string, options: Field['options']): Filter => ({
  title: label,
  fields: [{ name, kind: 'list', label, many: true, searchHint, options }],
});

export const consultantFilterFields: readonly Filter[] = [
  several('citySelection', 'City', 'Choose Cities', optionsOf(getConsultantCities, { loader: false }, 'location')),
  several(
    'designationSelection',
    'Designation',
    'Choose Designations',
    optionsOf(getConsultantDesignations, { loader: false }, 'designation'),
  ),
];

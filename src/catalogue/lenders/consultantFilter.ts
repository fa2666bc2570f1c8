import type { LeadState } from '../../core/store/lead';

/** "pune::new delhi", as the servers take several texts. A comma within one parts it, unless it stands between blanks. */
const joined = (texts: readonly string[]) =>
  texts.join(',').toLowerCase().replaceAll(',', '::').replaceAll(' :: ', ' , ');

function part(key: string, texts: readonly string[] = []) {
  const text = encodeURIComponent(joined(texts)).replaceAll('%3A%3A', '::').replaceAll('%2C', ',');
  return text && `&${key}=${text}`;
}

/** The end of the query for consultants: in which cities, and of which designations. */
export const filterQuery = ({
  citySelection,
  designationSelection,
}: Pick<LeadState, 'citySelection' | 'designationSelection'>) =>
  part('city', citySelection) + part('designation', designationSelection);

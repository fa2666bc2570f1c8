import type { Place } from '../requests/lookups';
import { isSameName } from '../text/words';

interface Chosen {
  city?: string | null;
  state?: string | null;
}

interface Habits {
  /** The city was stored with this very code. */
  isStored: boolean;
  /** Of several cities the first is chosen until the user chooses another. */
  takesFirst?: boolean;
}

const only = (places: readonly Place[], key: keyof Place) => {
  const [first] = places;
  return first && places.every(place => place[key] === first[key]) ? first[key] : '';
};

/**
 * The city and state of a pin code, given the places that the servers `found` for it. The city that is chosen stays if it is one of
 * them, or was stored with the code: that may mean others by now, or none.
 */
export function placeOfCode(found: readonly Place[], { city, state }: Chosen, { isStored, takesFirst }: Habits) {
  const its = city ? found.filter(({ Region }) => isSameName(Region, city)) : [];
  if (city && its.length) return { city, state: state || only(its, 'State') };
  if (city && isStored) return { city, state: state ?? '' };
  const offered = takesFirst ? found.slice(0, 1) : found;
  return { city: only(offered, 'Region'), state: only(offered, 'State') };
}

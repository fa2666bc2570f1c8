import type { Values } from '../../core/base/values';
import { realEstateAuth } from '../../core/http/moduleAuth';
import { chosenFilters } from '../../modules/chosenFilters';

/** What the list of leads is narrowed by. */
export const realEstateFilters = chosenFilters(realEstateAuth);

/** The filters as the server wants them: some alone, some in a list, and nothing that isn't chosen. */
export function narrowedBy({ propertyTypeId, cityId, propertyId, leadCreatedBy, status, ...days }: Values): Values {
  const chosen = {
    subproduct: propertyTypeId && [propertyTypeId],
    city: cityId && [cityId],
    project: propertyId,
    leadCreatedBy,
    status,
    ...days,
  };
  const isChosen = ([, value]: [string, unknown]) => (Array.isArray(value) ? value.length > 0 : Boolean(value));
  return { ...Object.fromEntries(Object.entries(chosen).filter(isChosen)), filterFlag: true };
}

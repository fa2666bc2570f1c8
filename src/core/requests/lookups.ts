import { apiGet, apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import { url } from '../http/url';
import type { Id } from '../records/common';
import { toLower } from '../text/words';

export interface Place {
  /** The city. */
  Region: string;
  State: string;
}

/** A pin code that nobody knows is answered without a list. */
export const checkPincode = createApiThunk<{ list?: Place[]; leads?: { city?: string } }>(
  'api/contribution-pin-code',
  apiPost,
  'user/partner/check_pincode',
);
export const checkIfsc = createApiThunk<{ ifsc: { bank: string; branch: string } }>(
  'api/check-ifsc-code',
  apiPost,
  'user/partner/check_ifsc_code',
);

/** The first matches of a typed text, for the searches of companies and banks. */
export const firstMatches = (text: string) => url`?searchItem=${text}&page=1&size=10`;

export const searchCompanies = createApiThunk<{ companyListData: { name: string }[] }>(
  'api/company-name-list',
  apiGet,
  'company/company_name_list',
);
export const searchBanks = createApiThunk<{ bankListData: { name: string }[] }>(
  'api/banks-name-list',
  apiGet,
  'company/bank_name_list',
);

const cityData = 'user/get_city_data';
/** Cities come once for each of their places. */
export const getCities = createApiThunk<{ data: { city: string }[] }>('api/city', apiGet, cityData);
export const searchCities = createApiThunk<{ data: { city: string }[] }>('api/city-name-list', apiGet, cityData);

export interface City {
  id: Id;
  name: string;
}

export const getFilterCities = createApiThunk<{ data: City[] }>(
  'api/filter-data/cities',
  apiGet,
  'user/get_cities?city=',
);
/** The servers keep leads without a city under a city named "unknown", which is no choice for a filter. */
export const realCities = (cities: City[]) => cities.filter(({ name }) => toLower(name) !== 'unknown');

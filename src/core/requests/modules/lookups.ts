/*
 * Declares the requests behind the choices in insurance and real-estate forms: people, places,
 * companies, projects, teams and statuses. Paths under `user/`, `company/` and `lead/` go through
 * the `AtCrm` senders, the rest through `realEstate`, so a path and its sender have to be changed
 * together. The replies differ in the key that holds their list, which a caller must read by the
 * declared type.
 */
import { createApiThunk } from '../../http/createApiThunk';
import { insuranceAtCrm, realEstate, realEstateAtCrm } from '../../http/moduleMethods';
import type { Id, Option, PersonName } from '../../records/common';
import type { ProductRow } from '../../records/products';
import type { City, Place } from '../lookups';

/**
 * A failed request shows no toast with this, so a caller that wants the failure seen must show it.
 * Without `as const` the value would widen to `string` and lose its literal type.
 */
const quiet = { toasts: 'none' } as const;

/** Who of the firm may look after a lead, by its insurance type and the partner whose link it came by. */
export const getInsuranceManagers = createApiThunk<{ data: Option[] }>(
  'insurance/managers',
  insuranceAtCrm('GET'),
  'user/insurance_manager_info',
  quiet,
);
/**
 * Shares its path with `findRealEstatePlaces`; the sender and the name differ, which keeps the
 * actions of the two modules apart in the store.
 */
export const findInsurancePlaces = createApiThunk<{ list?: Place[] }>(
  'insurance/places',
  insuranceAtCrm('POST'),
  'user/partner/check_pincode',
);
export const searchInsuranceCompanies = createApiThunk<{ companyListData?: { name: string }[] }>(
  'insurance/companies',
  insuranceAtCrm('GET'),
  'company/company_name_list',
  quiet,
);

export const getLeadSources = createApiThunk<{ data: { id: Id; description?: string }[] }>(
  'realestate/sources',
  realEstate('GET'),
  'business/sourcelist',
);
/**
 * The path stops right after `city=`, so text put behind it becomes that parameter's value and
 * needs no `?` of its own.
 */
export const getPropertyCities = createApiThunk<{ data: City[] }>(
  'realestate/cities',
  realEstateAtCrm('GET'),
  'user/get_cities?city=',
);
/** The projects of a `cityId` or a `cityName`, and of a type of property as the `projectType`. */
export const getProjects = createApiThunk<{ data: { id: Id; projectName?: string; builderName?: string }[] }>(
  'realestate/projects',
  realEstate('POST'),
  'project/projectdetails',
);
/** The teams of the project that the body names by its `id`. */
export const getProjectTeams = createApiThunk<{ data: { teamId: Id; teamName?: string; status?: boolean }[] }>(
  'realestate/project-teams',
  realEstate('POST'),
  'project/getteamprojectmap',
);
export const getTeamMembers = createApiThunk<{ data: (PersonName & { id: Id })[] }>(
  'realestate/team-members',
  realEstate('POST'),
  'team/teammemberdetails',
  quiet,
);
export const getLeadCreators = createApiThunk<{ data: { id: Id; userName?: string }[] }>(
  'realestate/lead-creators',
  realEstate('POST'),
  'team/fetchteammember',
);
/**
 * The key here is `statusId`, not `id` as in the neighbouring lists, so these rows don't fit code
 * that expects an `id`.
 */
export const getRealEstateStatuses = createApiThunk<{ data: { statusId: Id; status?: string }[] }>(
  'realestate/statuses',
  realEstate('GET'),
  'realestate/getstatusdetails',
);
export const getRealEstateProducts = createApiThunk<{ product_list: ProductRow[] }>(
  'realestate/products',
  realEstateAtCrm('GET'),
  'lead/product_list',
);
/** Who may look after a lead of a `subproductid`. */
export const getCrossSellOwners = createApiThunk<{ data: Option[] }>(
  'realestate/cross-sell-owners',
  realEstateAtCrm('GET'),
  'user/lead_manager_info',
);
export const findRealEstatePlaces = createApiThunk<{ list?: Place[] }>(
  'realestate/places',
  realEstateAtCrm('POST'),
  'user/partner/check_pincode',
);
export const searchRealEstateCompanies = createApiThunk<{ companyListData?: { name: string }[] }>(
  'realestate/companies',
  realEstateAtCrm('GET'),
  'company/company_name_list',
  quiet,
);
/**
 * Banks come under `bankListData`, companies under `companyListData`; either key may be absent
 * from a reply.
 */
export const searchRealEstateBanks = createApiThunk<{ bankListData?: { name: string }[] }>(
  'realestate/banks',
  realEstateAtCrm('GET'),
  'company/bank_name_list',
  quiet,
);

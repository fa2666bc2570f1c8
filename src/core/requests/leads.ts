import type { Values } from '../base/values';
import { apiGet, apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import { url, urlWhenSet } from '../http/url';
import type { Id, ListedStaff, Option, PersonName } from '../records/common';
import type { Contact } from '../records/contact';
import type { LeadList, LeadRecord, ProfessionalField } from '../records/lead';
import { inQuery, leadFilters } from '../store/filters';
import type { LeadState } from '../store/lead';
import { LeadStage } from '../tables/leadStages';
import { DisbursalType, ProductTypeIds } from '../tables/products';

export const addLead = createApiThunk<{ newLoanApplication?: { id: number } & Values }>(
  'api/add-lead',
  apiPost,
  'lead/add_lead',
  { adds: true },
);

const leadDetails = 'lead/lead_details/';
export const getLeadDetails = createApiThunk<{ leads: LeadRecord }>('api/dashboard-lead-details', apiGet, leadDetails);
/** The form of an insurance lead starts from what its record holds beside. */
export const getInsuranceLeadDetails = createApiThunk<{ leads: LeadRecord & Values }>(
  'api/insurance/getLeadDetails',
  apiGet,
  leadDetails,
);

const updatedLead = 'lead/update_lead/';
export const updateLead = createApiThunk('api/dashboard-update-lead', apiPost, updatedLead);
export const updateInsuranceLead = createApiThunk('api/insurance/updateLeadDetails', apiPost, updatedLead);
export const saveLifeAssured = createApiThunk('api/lead/life_assured', apiPost, 'lead/life_assured');
export const updateLifeAssured = createApiThunk('api/lead/update_life_assured', apiPost, 'lead/update_life_assured');

export interface LeadCustomer extends PersonName, Values {
  id?: number;
  mobile_no?: Id;
  email?: string;
  pan?: string;
  dob?: string;
  pincode?: Id;
  loan_amount?: Id;
  /** There is a credit report to download. */
  showdownload_report?: boolean;
  /** Where a campaign's lead came from, and whose it is. */
  lead_source?: string;
  lead_sub_source?: string;
  lead_owner_name?: string;
  AgentId?: Id;
}

/** The customer behind a lead; `proinfo` holds the professional answers by field name. */
export const getLeadCustomer = createApiThunk<{ data: LeadCustomer; proinfo?: Values }>(
  'api/um-lead-details',
  apiGet,
  'lead/lead_user_details/',
);
export const getProfessionalFields = createApiThunk<{ fields?: ProfessionalField[] }>(
  'api/lead/fields_data',
  apiGet,
  'lead/fields_data/',
);

/** A lead in a list, with the customer's own details, which a credit check begins with. */
export interface LeadListItem extends Contact {
  /** "YES" once the customer has confirmed his mobile for a credit report. */
  otp_verified?: string;
  cibil_id?: Id;
  skip_cibil_flag?: unknown;
}

export const getLeadList = createApiThunk<{ LeadlistData: LeadListItem[] }>(
  'api/dashboard-lead-list',
  apiGet,
  'lead/leadlist',
);

interface LeadsAsked extends LeadList {
  search?: string;
  /** The half of the disbursed list that is shown. */
  disbursal?: DisbursalType;
}

/** Two lists of the app are kept by the server under other stages: bureau, and partially disbursed. */
function listedStage({ stage, disbursal }: LeadsAsked) {
  if (stage === LeadStage.CREDIT_BUREAU) return LeadStage.BUREAU;
  return disbursal === DisbursalType.PARTIAL ? LeadStage.PARTIALDISBURSED : stage;
}

/** For `getLeadList`: a page of ten. The filters are those of the store. */
export function leadListQuery(lead: LeadState, list: LeadsAsked, pageId: number) {
  const product = list.stage === LeadStage.CREDIT_BUREAU ? '' : list.productId || ProductTypeIds.LOAN;
  const page = url`?pageId=${pageId}&size=10&searchItem=${list.search}`;
  const filters = urlWhenSet({ ...inQuery(leadFilters, lead), type: list.disbursal });
  return page + url`&lead_status=${listedStage(list)}&product_id=${product}` + filters;
}

export const getStageCounts = createApiThunk<{ leads: Record<string, number>[]; video_link?: string }>(
  'dashboard/lead-count',
  apiGet,
  'lead/lead_dashboard_count',
);
export const getLeadProductTypes = createApiThunk<{ data: (Option & { icon?: string })[] }>(
  'dashboard/lead/product/type',
  apiGet,
  'lead/product',
);

export const getFilterStatuses = createApiThunk<{ lead_status: { id: Id; name: string }[] }>(
  'api/filter-data/status',
  apiGet,
  'lead/all_status',
);
export const getFilterLenders = createApiThunk<{ lenderData: { ref_id: Id; name: string }[] }>(
  'api/get_lenders',
  apiGet,
  'company/all_lenders',
);

export const getManagers = createApiThunk<{ data: Option[] }>(
  'api/dashboard-get-pelto-manager',
  apiGet,
  'user/manager',
);
export const getProductManagers = createApiThunk<{ data: Option[] }>(
  'api/lead-manager',
  apiGet,
  'user/lead_manager_info',
);
export const getAssignableStaff = createApiThunk<{ central_exec_list: ListedStaff[] }>(
  'api/b-ops-manager-list',
  apiGet,
  'user/central_childlist',
);
export const assignLead = createApiThunk('api/lead-allocate-manager', apiPost, 'lead/update_assignee/');
/** Assigns several leads at once: their ids joined by commas. */
export const assignLeads = createApiThunk('api/allocate-manager', apiPost, 'lead/manager/assign/');

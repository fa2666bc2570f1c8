import type { Values } from '../../base/values';
import type { SendOptions } from '../../http/client';
import { createApiThunk } from '../../http/createApiThunk';
import { insuranceAtCrm } from '../../http/moduleMethods';
import type { ApplicationDocument } from '../../records/applicationDocument';
import type { Id, Option, PersonName } from '../../records/common';
import type { ActivityEntry, CommentEntry, NextStageRow } from '../../records/history';
import type { InsurancePolicy } from '../../records/insurance';
import type { City } from '../lookups';
import { insuranceRow as row } from './rows';

/** An insurance lead in a list. */
export interface InsuranceLeadRow extends PersonName {
  /** The ids of the lead and of its application. */
  id: Id;
  lead_app_id?: Id;
  createdAt?: string;
  category_name?: string;
  lead_status?: string;
  /** Who brought a campaign's lead; "0" for nobody. */
  agent_id?: Id;
  leadOwner?: string;
  city?: string;
  mobile_no?: Id;
}

/** Ten leads at a time, by "?pageId=1&pageSize=10". */
export const getInsuranceLeads = row<{ data: InsuranceLeadRow[] }>('leads', 'POST', 'dashboardleadlist');
/** All leads at once, for central operations. */
export const getAllInsuranceLeads = row<{ data: InsuranceLeadRow[] }>('all-leads', 'POST', 'dashboardleadlisting');

/** A city that is `checked` is no choice. */
export const getInsuranceCities = createApiThunk<{ data: (City & { checked?: boolean })[] }>(
  'insurance/cities',
  insuranceAtCrm('GET'),
  'user/get_cities?city=',
);
interface FilterLists {
  /** Sub-products by their `purposeName`, or statuses by their `display_name`: as the `type` says. */
  list?: { purposeName?: string; display_name?: string }[];
  lender?: { id?: Id; name?: string }[];
}
export const getInsuranceFilters = row<FilterLists>('filters', 'POST', 'lenderstatuslist');

/** What the pages of a lead say of it. */
export interface InsuranceLead extends PersonName {
  id?: Id;
  mobile_no?: Id;
  /** The label of the application's status. */
  updateStatus?: string;
  categoryName?: string;
  createdDate?: string;
  lead_status?: string;
  source?: string;
  subSource?: string;
  leadOwner?: string;
  agent_id?: Id;
}

/** What the user may do with an application. */
export interface InsuranceRights {
  isEdit?: boolean;
  /** The user acts as the application's adviser. */
  isIFA?: boolean;
}

/** Where one insurer has the application. */
export interface InsurerApplication {
  id: Id;
  icon?: string;
  lender_name?: string;
  insurer_app_no?: Id;
  policy_id_no?: Id;
  /** The label of the policy's status. */
  updateStatus?: string;
  app_off_status?: string;
}

/** A row about the lead whose `applicationId` the body holds. */
const ofLead = <Data>(name: string, path: string, options?: SendOptions) =>
  row<{ data?: Data }>(name, 'POST', path, options);

export const getInsuranceLead = ofLead<InsuranceLead>('lead', 'leaddata');
export const getInsuranceActivities = ofLead<ActivityEntry[]>('activities', 'getactivity');
export const getInsuranceComments = ofLead<CommentEntry[]>('comments', 'getcommentdetails');
export const addInsuranceComment = ofLead('add-comment', 'addcomment', { adds: true });
export const getInsuranceRights = ofLead<InsuranceRights>('rights', 'checkrole');
export const getInsurerApplications = ofLead<InsurerApplication[]>('insurers', 'insurerdets');

/** These rows are about the policy whose `policyId` the body holds. */
export const getPolicyRecord = ofLead<InsurancePolicy>('policy-record', 'getpolicydetails');
export const getPolicyDocuments = ofLead<{ documentMasters?: Partial<ApplicationDocument>[] }>(
  'policy-documents',
  'getallpolicydetails',
);
/** A policy to be read, field by field under the server's own names. */
export const getPolicy = row<{ data?: Values }>('policy', 'POST', 'getpolicy', { keepsNulls: true });

/** Takes a list of policies, each whole. */
export const updatePolicies = row('update-policies', 'PUT', 'updatepolicy');

/** With the `role` that asks, the `current_status`, and "POL" or "APP" as `entity`. */
export const getNextInsuranceStatuses = row<{ data?: NextStageRow[] }>('next-statuses', 'POST', 'statusflow');

/** The members of central operations. */
export const getInsuranceExecutives = createApiThunk<{ central_exec_list?: Option[] }>(
  'insurance/executives',
  insuranceAtCrm('GET'),
  'user/central_managerlist',
);

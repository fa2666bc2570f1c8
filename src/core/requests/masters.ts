/*
 * Gets lists of options from one endpoint, each under `data`. A small factory joins the endpoint's
 * path and a list's key, so the requests differ just in that key and in their type text. The
 * constants have their key built in, while `getMasterList` leaves it to the caller.
 */
import { apiGet } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import type { Option } from '../records/common';

/** Some lists carry a second code or text of each option. */
export interface MasterOption extends Option {
  /**
   * Missing on lists with a single code, so check before use.
   */
  id_1?: string | number;
  value_1?: string;
}

const path = 'user/master_api/';
/**
 * With a key the path is complete: 'GENDER' gives 'user/master_api/GENDER'. Without one it ends in
 * the slash, and the key has to come with the call.
 */
const master = (type: string, key = '') => createApiThunk<{ data: MasterOption[] }>(type, apiGet, path + key);

/** Any list, by its key. */
export const getMasterList = master('api/professional-details-');

export const getFaqTypes = master('api/faq-types', 'FAQ');
export const getProfessions = master('api/kyc-user-profession', 'userprofession');
export const getAddressProofTypes = master('api/kyc-address-prood', 'ADDRESSPROOF_TYPE');
export const getDmaTypes = master('api/filter-data/dmatype', 'DMA_TYPE');
export const getReportMonths = master('api/dma-details', 'REPORT_MONTH');
export const getApplicationStatuses = master('api/application-status', 'APPLICATION_STATUS');
export const getPolicyStatuses = master('api/lead/POLICY_STATUS', 'POLICY_STATUS');

export const getGenders = master('api/lead/genderDropdown', 'GENDER');
export const getMaritalStatuses = master('api/lead/MARITAL_STATUS', 'MARITAL_STATUS');
export const getOccupations = master('api/lead/OCCUPATION', 'OCCUPATION');
export const getQualifications = master('api/lead/QUALIFICATION', 'QUALIFICATION');
export const getReligions = master('api/lead/ALL_RELIGION', 'ALL_RELIGION');
export const getBajajBusinessNatures = master('api/lead/BAJAJ_NATURE_OF_BUSINESS', 'BAJAJ_NATURE_OF_BUSINESS');
/**
 * The two texts are independent: the second alone decides which list is fetched.
 */
export const getPiramalGrades = master('api/r', 'PIRAMAL_FIN_GRADE');

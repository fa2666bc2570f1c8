import type { Values } from '../base/values';
import { apiGet, apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import type { Id, Option } from '../records/common';
import type { LenderFormField } from '../records/lenderFormField';
import type { MasterOption } from './masters';

// The contract that every lender's own form keeps.

export interface SavedLenderForm extends Values {
  id?: Id;
  lead_id?: Id;
  lender_id?: Id;
  /** Where to resume; the first step when it is missing. */
  step?: string;
  lender_spf_details?: Values;
  lead_spf_detail_id?: Id;
  lender_lead_id?: Id;
  lead_application_status?: Id;
}

export interface SaveReply extends Values {
  data?: SavedLenderForm & {
    customerID?: Id;
    pelto_id?: Id;
    application_id?: Id;
    leadId?: Id;
    url?: string;
    /** Base64 of markup. */
    stepDescription?: string;
  };
  body?: { lender_spf_details?: Values } & Values;
  stepDescription?: string;
  error?: { message?: string; errorDesc?: string; data?: { errors?: { field: string; message: string }[] } };
}

/** A refused save is answered with the `code` "FAILED". */
export const saveLenderSpecificDetails = createApiThunk<SaveReply>(
  'saveLenderSpecificDetails',
  apiPost,
  'lead/save_lender_specific_details',
);
export const fetchLenderSpecificDetails = createApiThunk<{ data?: SavedLenderForm }>(
  'fetchLenderSpecificDetails',
  apiPost,
  'lead/get_lender_specific_details',
);
/** `key` is the stored path; the file's name is its last segment. */
export const uploadLenderDocument = createApiThunk<{ key?: string; download_link?: string }>(
  'uploadLenderDocument',
  apiPost,
  'lead/upload_lender_document',
  { readsRefusals: true },
);
export const fetchLenderMasterList = createApiThunk<{ data: MasterOption[] }>(
  'fetchLenderMasterList',
  apiGet,
  'lead/lender_master/',
);
export const fetchLenderLeadStatus = createApiThunk<{ response1?: Values; data?: Values }>(
  'fetchLenderLeadStatus',
  apiPost,
  'lead/lender_lead_status',
);

// The forms that the server describes, and the fields that lenders have in common.

/** Some lenders answer in pages, under keys of their own. */
export const getLenderFormFields = createApiThunk<{ data: LenderFormField[]; coAppCount?: number } & Values>(
  'api/lead/get_lenders_user_info',
  apiPost,
  'lead/get_lenders_user_info/',
);

/** Two requests whose paths a described form names itself: what a field offers, and what else there is to say of a choice. */
export const optionsAt = (name: string, path: string) =>
  createApiThunk<{ data: Option[] }>(`api/dropdownSelect-${name}`, apiPost, path);
export const detailsAt = (name: string, path: string) =>
  createApiThunk<{ data?: Values }>(`api/dropdownSelect-${name}`, apiGet, path);

const generatedLead = 'lead/lead_generate/';
/** The lender gets the application. Whether he has it stands among the lead's applications. */
export const submitOnlineForm = createApiThunk<{ text?: string }>('api/generate-online-lead', apiPost, generatedLead, {
  adds: true,
});
/** One tab of the common form, named in the query. */
export const saveCommonFields = createApiThunk<{ data?: unknown }>('lead/lead_generate/id', apiPost, generatedLead);
export const getCommonFields = createApiThunk<{ data: Values; current_permanent_add_same?: boolean }>(
  'lead/common_data_fetch',
  apiGet,
  'lead/common_data_fetch',
);

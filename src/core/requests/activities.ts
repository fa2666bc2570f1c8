/*
 * Declares the requests around work on a lead: its activities, calls and comments, the
 * dispositions to choose from, and the change of its status. Each is built by `createApiThunk`
 * from a name, a client function and a server address. The reads also type their replies, where
 * optional lists may be missing, so readers need a fallback.
 */
import { apiGet, apiPost, apiPut } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import type { Option } from '../records/common';
import type { ActivityEntry, CommentEntry } from '../records/history';

export const getLeadActivities = createApiThunk<{ activities?: ActivityEntry[] }>(
  'api/dashboardLeadActivity',
  apiGet,
  'lead/activity/',
);
export const logLeadCall = createApiThunk('api/lead-call-initiated-api', apiPost, 'lead/call_history/');

export const getLeadComments = createApiThunk<{ comment?: CommentEntry[] }>(
  'api/view-lead-comments',
  apiGet,
  'lead/view_comments/',
);
export const addLeadComment = createApiThunk('api/add-lead-comments', apiPost, 'lead/add_comments/', { adds: true });
export const addLeadDisposition = createApiThunk('api/add/lead-disposition', apiPost, 'lead/loan/add_activity', {
  adds: true,
});

/**
 * Only `data` is certain to come; a reader of the other two lists has to allow for `undefined`.
 */
interface Dispositions {
  data: Option[];
  /** The call back stands first. */
  callback?: Option[];
  /** The dispositions that close a partner in place of a lead. */
  userDisposition?: Option[];
}

export const getDispositions = createApiThunk<Dispositions>(
  'api/update-stage-master-disposition-new',
  apiGet,
  'user/master/lead_disposition',
);
export const getDispositionReasons = createApiThunk<{ data: Option[] }>(
  'api/update-stage-master-disposition-reasons',
  apiGet,
  'user/master/disposition/',
);
/**
 * Goes out by PUT, unlike the POST requests above that log or add something.
 */
export const updateLeadStatus = createApiThunk('api/update/lead-status', apiPut, 'lead/bulkUpdateLeadStatus');

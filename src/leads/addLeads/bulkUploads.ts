/*
 * Sends a sheet of leads or of lead statuses to the server and hands back the files that go with
 * it: the blank template before, the refused rows after. Both uploads are objects of one shape, so
 * a caller can take either. They share one sender, which shows the toast and returns the reply;
 * each then draws its row counts and its error sheet from that reply in its own way.
 */
import { deliverFile, deliverNamedFile } from '../../core/device/delivery';
import { ask } from '../../core/http/ask';
import type { ApiResponse } from '../../core/http/client';
import type { RequestRow } from '../../core/http/createApiThunk';
import { url } from '../../core/http/url';
import { showToast } from '../../core/page/toast';
import {
  getBulkLeadErrors,
  getBulkLeadTemplate,
  getBulkStatusTemplate,
  type UploadCounts,
  uploadBulkLeads,
  uploadBulkStatuses,
} from '../../core/requests/tools';
import { formatDate } from '../../core/text/dates';
import { t } from '../../core/text/text';

/** How many rows the last uploaded sheet had; unknown where the server could not read it. */
export interface RowCounts {
  total?: number;
  errors?: number;
}

export interface BulkUpload {
  /** The text of the button that opens the upload. */
  title: string;
  heading: string;
  downloadTemplate: () => Promise<void>;
  upload: (sheet: File) => Promise<RowCounts>;
}

const errorSheet = 'disbursed_lead_error_entries';

const isFilled = (errors?: object) => Object.keys(errors ?? {}).length > 0;

async function deliver(row: typeof getBulkStatusTemplate, name: string, param?: string) {
  const reply = await ask(row, { param });
  if (reply) await deliverFile(reply.data, name);
}

/**
 * For 8 rows taken and 2 refused this is the server's message, then "Total Success Count 8 And
 * Total Failed Count 2". A missing count leaves a gap, since join writes undefined as nothing.
 */
const outcome = (reply: ApiResponse & UploadCounts) =>
  [
    t(reply.message ?? ''),
    t('Total Success Count'),
    reply.total_inserted_row,
    t('And Total Failed Count'),
    reply.total_error_rows,
  ].join(' ');

/**
 * Returns a refused reply as well as an accepted one, so a caller that needs success must look at
 * the status itself; undefined means that no answer came.
 */
async function send<Reply extends UploadCounts>(row: RequestRow<Reply>, field: string, sheet: File) {
  const data = new FormData();
  data.append(field, sheet);
  const reply = await ask(row, { data, refusals: true });
  // The user has been told that no answer came.
  if (!reply) return undefined;
  if (reply.status) showToast({ type: 'success', message: outcome(reply), isDismiss: true });
  else showToast({ type: 'error', message: t(reply.message || 'Upload failed'), isDismiss: true });
  return reply;
}

export const statusUpload: BulkUpload = {
  title: 'Bulk Status Upload',
  heading: 'Upload Status',
  downloadTemplate: () => deliver(getBulkStatusTemplate, `Bulk_Status_Upload_${formatDate(new Date(), 'yyyy_mm_dd')}`),
  async upload(sheet) {
    const reply = await send(uploadBulkStatuses, 'statusBulkUpload', sheet);
    if (reply?.data && isFilled(reply.errorSummary)) deliverNamedFile(reply.data, `${errorSheet}.xlsx`);
    return { total: reply?.totalReocordsCnt, errors: reply?.errorCount };
  },
};

/** The server writes the sheet of refused rows after it has answered. */
const errorSheetAfter = 7000;

export const leadUpload: BulkUpload = {
  title: 'Bulk Upload',
  heading: 'Bulk Upload',
  downloadTemplate: () => deliver(getBulkLeadTemplate, 'disbursed_lead_template'),
  async upload(sheet) {
    const reply = await send(uploadBulkLeads, 'bulkUpload', sheet);
    // The defaults stand in for missing counts, so that the sum below is still a number: 8 taken
    // and 2 refused give a total of 10.
    const { total_inserted_row: taken = 0, total_error_rows: errors = 0, uuid } = reply ?? {};
    // The timer is not awaited: the counts are returned at once and the error sheet follows by
    // itself.
    if (uuid && isFilled(reply?.errorData))
      setTimeout(() => deliver(getBulkLeadErrors, errorSheet, url`${uuid}`), errorSheetAfter);
    return reply?.status ? { total: taken + errors, errors } : {};
  },
};

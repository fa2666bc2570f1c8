import { deliverFile } from '../device/delivery';
import { askHere } from '../http/ask';
import { url } from '../http/url';
import type { Id } from '../records/common';
import { downloadEquifaxReport } from '../requests/bureau';
import { store } from '../store/store';

/** The customer's credit report as a PDF. The bureaus give only Equifax's. */
export async function downloadReport(leadId: Id, baseName: string) {
  // The servers read this parameter without a question mark.
  const ofCustomer = store.getState().lead.leadFlowData?.from === 'customer' ? '&lead_type=customer' : '';
  const reply = await askHere(downloadEquifaxReport, { param: url`/${leadId}` + ofCustomer });
  if (reply) await deliverFile(reply.base64String, baseName, 'pdf');
}

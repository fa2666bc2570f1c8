import { ask } from '../http/ask';
import { rowsIn } from '../http/rowsIn';
import { url } from '../http/url';
import { showToast } from '../page/toast';
import type { Id } from '../records/common';
import { getApplications } from '../requests/applications';
import { getLeadDetails } from '../requests/leads';
import { normalizeLeadStage } from '../tables/leadStages';
import { t } from '../text/text';
import { textOf } from '../text/words';

/**
 * The stage at which a lead stands by now, which may be further on than its page has seen it; an empty text where the servers
 * don't say. Nothing without a reply.
 */
export async function stageNow(leadId: Id | undefined) {
  const reply = await ask(getLeadDetails, { param: url`${leadId}` });
  return reply && (normalizeLeadStage(textOf(reply.leads?.lead_status)).id ?? '');
}

/** The same of one of the lead's applications: none is recorded as long as no lender has it, nor while lenders may change. */
export async function applicationStageNow(leadId: Id | undefined, id: Id) {
  const reply = await ask(getApplications, { param: url`/${leadId}` });
  const application = rowsIn(reply?.data).find(known => String(known.id) === String(id));
  return reply && (normalizeLeadStage(textOf(application?.status)).id ?? '');
}

/** Tells whoever would take that back. */
export const tellMovedOn = () =>
  showToast({ type: 'info', message: t('This lead has already been moved on.'), isDismiss: true });

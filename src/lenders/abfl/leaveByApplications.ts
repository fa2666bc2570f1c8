import { returnTo } from '../../core/address';
import { askHere } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { paths } from '../../core/paths';
import { getApplications } from '../../core/requests/applications';
import { store } from '../../core/store/store';
import { LeadStage } from '../../core/tables/leadStages';
import { textOf } from '../../core/text/words';

/** The stages of leads whose applications are listed with the closed ones. */
const withClosed: readonly string[] = [LeadStage.LOGIN, LeadStage.SANCTIONED, LeadStage.DISBURSED];

const settled: readonly string[] = [LeadStage.LOGIN, LeadStage.CLOSED, LeadStage.APPLICATION_CLOSED];

/** Leads to the lead's applications once each of them is with its lender or closed, and else to the user's leads. */
export async function leaveByApplications() {
  const { leadId, leadStatus } = store.getState().lead.leadFlowData ?? {};
  const close = withClosed.includes(textOf(leadStatus)) ? 0 : 1;
  const reply = await askHere(getApplications, { param: url`/${leadId}?close=${close}` });
  if (!reply) return;
  const isSettled = rowsIn(reply.data).every(({ status }) => settled.includes(textOf(status)));
  returnTo(isSettled ? paths.lenderSpecificInfo : leadExitPath(store.getState()));
}

import { ask } from '../core/http/ask';
import { rowsIn } from '../core/http/rowsIn';
import type { Id } from '../core/records/common';
import type { InsuranceApplication } from '../core/records/insurance';
import { updateInsuranceStatus } from '../core/requests/modules/insurance';
import { updatePolicies } from '../core/requests/modules/insuranceLeads';
import { applicationInHand } from './applicationInHand';

/*
 * An application and its policies stand at a status each. These give the server's reply when the move has worked, wherever
 * the user has gone meanwhile: half a move must not stay behind.
 */

/** The application stands there from now on. */
export const noteStatus = (applicationId: Id | undefined, statusId: number) =>
  applicationInHand.patch(applicationId, known => ({
    ...known,
    applicationMaster: { ...known.applicationMaster, statusId },
  }));

export async function moveApplication({ applicationMaster }: InsuranceApplication, statusId: number, email?: unknown) {
  const { applicationId } = applicationMaster;
  const reply = await ask(updateInsuranceStatus, { data: { applicationId, statusId, email } });
  if (reply) noteStatus(applicationId, statusId);
  return reply;
}

export async function movePolicies({ applicationMaster, policyMaster }: InsuranceApplication, statusId: number) {
  const policies = rowsIn(policyMaster).map(policy => ({ ...policy, statusId }));
  const reply = await ask(updatePolicies, { data: policies });
  if (reply) applicationInHand.patch(applicationMaster.applicationId, known => ({ ...known, policyMaster: policies }));
  return reply;
}

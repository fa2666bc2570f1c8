import type { Values } from '../core/base/values';
import { ask } from '../core/http/ask';
import { rowsIn } from '../core/http/rowsIn';
import type { Id } from '../core/records/common';
import type { InsuranceApplication, InsurancePolicy } from '../core/records/insurance';
import { updateInsuranceStatus } from '../core/requests/modules/insurance';
import { updatePolicies } from '../core/requests/modules/insuranceLeads';
import { InsuranceLeadStatusIds } from '../core/tables/insurance';
import { unlessMoved } from '../modules/outcome';
import { applicationInHand } from './applicationInHand';
import { fetchApplication } from './loadApplication';
import { routeByApplicationStatus } from './routeByApplicationStatus';

/**
 * The application as it is now, for a move to `next`. Another tab or a colleague may have moved it since its page was opened:
 * the same step once more would take that back. Then its user is told, and led to where it stands. An application that is there
 * already may lack the rest of the move. `isStill`: what else has to be as it was.
 */
export function unmoved(
  { applicationMaster }: InsuranceApplication,
  next: number,
  isStill: (now: InsuranceApplication) => boolean = () => true,
) {
  const { applicationId, statusId = next } = applicationMaster;
  const isOpen = (now: InsuranceApplication) =>
    [Number(statusId), next].includes(Number(now.applicationMaster.statusId ?? next)) && isStill(now);
  return unlessMoved(fetchApplication(applicationId), isOpen, now => {
    applicationInHand.set(now);
    routeByApplicationStatus(now);
  });
}

/** Notes the status at which the application stands from now on. */
export const noteStatus = (applicationId: Id | undefined, statusId: number) =>
  applicationInHand.patch(applicationId, known => ({
    ...known,
    applicationMaster: { ...known.applicationMaster, statusId },
  }));

/*
 * An application and its policies stand at a status each. Both moves tell whether they have worked, wherever the user
 * has gone meanwhile: half a move must not stay behind.
 */

export async function moveApplication({ applicationMaster }: InsuranceApplication, statusId: number, email?: unknown) {
  const { applicationId } = applicationMaster;
  const reply = await ask(updateInsuranceStatus, { data: { applicationId, statusId, email } });
  if (reply) noteStatus(applicationId, statusId);
  return reply;
}

/** A policy that was closed stays closed. `reason`: what the others are given beside the status. */
export async function movePolicies(application: InsuranceApplication, statusId: number, reason?: Values) {
  const policies = rowsIn(application.policyMaster);
  const isClosed = (policy: InsurancePolicy) => Number(policy.statusId) === InsuranceLeadStatusIds.CLOSED;
  const moved = policies.map(policy => (isClosed(policy) ? policy : { ...policy, ...reason, statusId }));
  const data = moved.filter((policy, at) => policy !== policies[at]);
  // Where all are closed there is nothing to ask for.
  const isOver = policies.length > 0 && !data.length;
  if (!isOver && !(await ask(updatePolicies, { data }))) return false;
  const { applicationId } = application.applicationMaster;
  applicationInHand.patch(applicationId, known => ({ ...known, policyMaster: moved }));
  return true;
}

import { thenHere } from '../core/address';
import { ask } from '../core/http/ask';
import { rowsIn } from '../core/http/rowsIn';
import type { Id } from '../core/records/common';
import type { InsuranceApplication } from '../core/records/insurance';
import { updateInsuranceStatus } from '../core/requests/modules/insurance';
import { updatePolicies } from '../core/requests/modules/insuranceLeads';
import { InsuranceLeadStatusIds } from '../core/tables/insurance';
import { tellMoved } from '../modules/outcome';
import { applicationInHand } from './applicationInHand';
import { fetchApplication } from './loadApplication';
import { routeByApplicationStatus } from './routeByApplicationStatus';

/**
 * The application as it is now, for a move to `next`. Another tab or a colleague may have moved it since its page was opened:
 * the same step once more would take that back. Then its user is told, and led to where it stands. An application that is there
 * already may lack the rest of the move. `isStill`: what else has to be as it was.
 */
export async function unmoved(
  { applicationMaster }: InsuranceApplication,
  next: number,
  isStill: (now: InsuranceApplication) => boolean = () => true,
) {
  const { applicationId, statusId = next } = applicationMaster;
  const isOpen = (now: InsuranceApplication) =>
    [Number(statusId), next].includes(Number(now.applicationMaster.statusId ?? next)) && isStill(now);
  const found = await thenHere(fetchApplication(applicationId), now => {
    if (isOpen(now)) return;
    tellMoved();
    applicationInHand.set(now);
    routeByApplicationStatus(now);
  });
  return found && isOpen(found) ? found : undefined;
}

/** Notes the status at which the application stands from now on. */
export const noteStatus = (applicationId: Id | undefined, statusId: number) =>
  applicationInHand.patch(applicationId, known => ({
    ...known,
    applicationMaster: { ...known.applicationMaster, statusId },
  }));

/** The policies that go where their application goes. One that was closed stays closed. */
export const openPolicies = ({ policyMaster }: InsuranceApplication) =>
  rowsIn(policyMaster).filter(({ statusId }) => Number(statusId) !== InsuranceLeadStatusIds.CLOSED);

/*
 * An application and its policies stand at a status each. Both moves give the server's reply when they have worked, wherever
 * the user has gone meanwhile: half a move must not stay behind.
 */

export async function moveApplication({ applicationMaster }: InsuranceApplication, statusId: number, email?: unknown) {
  const { applicationId } = applicationMaster;
  const reply = await ask(updateInsuranceStatus, { data: { applicationId, statusId, email } });
  if (reply) noteStatus(applicationId, statusId);
  return reply;
}

export async function movePolicies(application: InsuranceApplication, statusId: number) {
  const { applicationMaster, policyMaster } = application;
  const open = openPolicies(application);
  const reply = await ask(updatePolicies, { data: open.map(policy => ({ ...policy, statusId })) });
  const moved = rowsIn(policyMaster).map(policy => (open.includes(policy) ? { ...policy, statusId } : policy));
  if (reply) applicationInHand.patch(applicationMaster.applicationId, known => ({ ...known, policyMaster: moved }));
  return reply;
}

import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import type { Id } from '../../core/records/common';
import type { InsuranceApplication } from '../../core/records/insurance';
import { addPolicies } from '../../core/requests/modules/insurers';
import { InsuranceLeadStatusIds } from '../../core/tables/insurance';
import { applicationInHand } from '../applicationInHand';
import { loadApplication } from '../loadApplication';
import { moveApplication } from '../moveOn';
import { type Insurer, newPolicy, withoutPolicy } from './insurers';

/** The application whose last attempt failed: a reply that was lost on its way may have told of new policies. */
let unsure: Id | undefined;

/** Makes a policy for each insurer that has none yet, then asks for the customer's consent. Gives whether both have worked. */
export async function apply(inHand: InsuranceApplication, insurers: readonly Insurer[]) {
  const { applicationId } = inHand.applicationMaster;
  const application = unsure === applicationId ? await loadApplication() : inHand;
  if (!application) return false;
  unsure = applicationId;
  const policies = withoutPolicy(insurers, rowsIn(application.policyMaster)).map(insurer =>
    newPolicy(applicationId, insurer),
  );
  if (policies.length) {
    const reply = await ask(addPolicies, { data: policies });
    if (!reply) return false;
    // Some servers only say that it has worked.
    const added = rowsIn(reply.data).length ? rowsIn(reply.data) : policies.map(({ insurerId }) => ({ insurerId }));
    applicationInHand.patch(applicationId, known => ({
      ...known,
      policyMaster: [...rowsIn(known.policyMaster), ...added],
    }));
  }
  if (!(await moveApplication(application, InsuranceLeadStatusIds.AUTHORIZATION_PENDING))) return false;
  unsure = undefined;
  return true;
}

import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import type { InsuranceApplication } from '../../core/records/insurance';
import { addPolicies } from '../../core/requests/modules/insurers';
import { InsuranceLeadStatusIds } from '../../core/tables/insurance';
import { applicationInHand } from '../applicationInHand';
import { moveApplication, unmoved } from '../moveOn';
import { type Insurer, newPolicy, withoutPolicy } from './insurers';

const { AUTHORIZATION_PENDING } = InsuranceLeadStatusIds;

/** Makes a policy for each insurer that has none yet, then asks for the customer's consent. Gives whether both have worked. */
export async function apply(inHand: InsuranceApplication, insurers: readonly Insurer[]) {
  const { applicationId } = inHand.applicationMaster;
  // A reply that was lost on its way may have told of new policies.
  const missing = ({ policyMaster }: InsuranceApplication) => withoutPolicy(insurers, rowsIn(policyMaster));
  // Once the customer is asked for his consent, his insurers are settled.
  const isOpen = (now: InsuranceApplication) =>
    Number(now.applicationMaster.statusId) !== AUTHORIZATION_PENDING || missing(now).length === 0;
  const application = await unmoved(inHand, AUTHORIZATION_PENDING, isOpen);
  if (!application) return false;
  const policies = missing(application).map(insurer => newPolicy(applicationId, insurer));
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
  return Boolean(await moveApplication(application, AUTHORIZATION_PENDING));
}

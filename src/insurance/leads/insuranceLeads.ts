import { InsuranceAuthContext } from '../../core/http/moduleAuth';
import type { InsuranceLead, InsuranceRights } from '../../core/requests/modules/insuranceLeads';
import { chosenFilters } from '../../modules/chosenFilters';
import { leadInHand } from '../../modules/leadInHand';

/** The lead that was opened last. */
export const insuranceLead = leadInHand<InsuranceLead>(InsuranceAuthContext);

/** What the list of leads is narrowed by, under the names that it is asked by. */
export const insuranceFilters = chosenFilters(InsuranceAuthContext);

const isTrue = (given: unknown) => String(given) === 'true';

/** None before the reply. */
export const rightsIn = (reply?: { data?: InsuranceRights }): Required<InsuranceRights> => ({
  isEdit: isTrue(reply?.data?.isEdit),
  isIFA: isTrue(reply?.data?.isIFA),
});

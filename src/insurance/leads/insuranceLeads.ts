import { insuranceAuth } from '../../core/http/moduleAuth';
import type { Id } from '../../core/records/common';
import type { InsuranceLead, InsuranceRights } from '../../core/requests/modules/insuranceLeads';
import { chosenFilters } from '../../modules/chosenFilters';
import { moduleLead, useKnownLead } from '../../modules/moduleLead';
import { useGiven } from '../../ui/screens/ScreenStack';

/** The lead that was opened last. */
export const insuranceLead = moduleLead<InsuranceLead>('insurance lead', insuranceAuth);

/** What is known of the opened lead already, for the pages about it. After a reload that is nothing but its id. */
export function useOpenedLead() {
  const { id = insuranceLead.get()?.id } = useGiven<{ id?: Id }>();
  const about = { data: { applicationId: id }, loader: false } as const;
  return { ...useKnownLead(insuranceLead, id), id, about };
}

/** What the list of leads is narrowed by, under the names that it is asked by. */
export const insuranceFilters = chosenFilters(insuranceAuth);

const isTrue = (given: unknown) => String(given) === 'true';

/** The rights that a reply gives; none before it has come. */
export const rightsIn = (reply?: { data?: InsuranceRights }): Required<InsuranceRights> => ({
  isEdit: isTrue(reply?.data?.isEdit),
  isIFA: isTrue(reply?.data?.isIFA),
});

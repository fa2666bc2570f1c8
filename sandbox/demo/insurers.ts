/*
 * Makes up the policies of an insurance application from its status. `progress` lists the statuses
 * of the policies, and each one's position picks the insurer, so the order of `insurers` matters
 * as well as that of each list.
 */
import type { Values } from '../../src/core/base/values';
import { InsuranceLeadStatusIds as Status } from '../../src/core/tables/insurance';

/** The insurers, and how each takes applications. */
export const insurers = [
  { id: 901, name: 'HDFC Life', channel: 'online' },
  { id: 902, name: 'ICICI Prudential Life', channel: 'online' },
  { id: 903, name: 'Bajaj Allianz', channel: 'offline' },
  { id: 904, name: 'Tata AIA', channel: 'online' },
  { id: 905, name: 'Shriram General', channel: 'offline' },
];

/** Where the policies of an application stand: insurers are not all equally quick. */
const progress: Partial<Record<number, number[]>> = {
  [Status.AUTHORIZATION_PENDING]: [Status.AUTHORIZATION_PENDING],
  [Status.APPLICATION_FULFILLMENT]: [Status.AUTHORIZATION_PENDING],
  [Status.ALLOCATED_TO_DMA]: [Status.ALLOCATED_TO_DMA, Status.ALLOCATED_TO_DMA],
  [Status.RESENT_TO_IFA]: [Status.RESENT_TO_IFA],
  [Status.PAYMENT_PENDING]: [Status.PAYMENT_PENDING, Status.PAYMENT_DONE],
  [Status.APPROVED]: [Status.PAYMENT_VERIFIED, Status.APPROVED, Status.PLVC_ACCEPTED],
  [Status.CLOSED]: [Status.CLOSED],
};

/**
 * Application 12, if approved, gets policies 120, 121 and 122 with insurers 901, 902 and 903. A
 * status without an entry in `progress` gives no policies.
 */
export const policiesOf = ({ id, statusId }: { id: number; statusId: number }): Values[] =>
  (progress[statusId] ?? []).map((status, at) => {
    // In these two statuses the insurer has given no number yet; otherwise the first policy of
    // application 12 has AP121.
    const isApplied = status !== Status.AUTHORIZATION_PENDING && status !== Status.ALLOCATED_TO_DMA;
    return {
      policyId: id * 10 + at,
      applicationId: id,
      insurerId: insurers[at]?.id,
      statusId: status,
      planName: null,
      policyNumber: null,
      sumAssured: 5_000_000,
      premiumAmount: 24_500,
      insurerApplicationNo: isApplied ? `AP${id}${at + 1}` : null,
    };
  });

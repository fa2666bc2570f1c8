import type { Id } from '../../core/records/common';
import type { InsurancePolicy, OfferedInsurer } from '../../core/records/insurance';
import { InsuranceLeadStatusIds } from '../../core/tables/insurance';
import { toLower } from '../../core/text/words';

/** An offered insurer, ticked or not. */
export interface Insurer extends OfferedInsurer {
  checked?: boolean;
  /** Set for the insurers that were tapped. */
  is_insert?: 'true';
}

export const channelOf = ({ status }: OfferedInsurer) => (toLower(status) === 'online' ? 'online' : 'offline');

/** The insurers that say this anywhere. */
export const find = (insurers: readonly Insurer[], text: string) =>
  insurers.filter(insurer =>
    Object.values(insurer).some(value => typeof value === 'string' && value.toLowerCase().includes(text.toLowerCase())),
  );

export const toggle = (insurers: readonly Insurer[], tapped: Insurer) =>
  insurers.map(insurer =>
    insurer === tapped ? { ...insurer, checked: !insurer.checked, is_insert: 'true' as const } : insurer,
  );

/** The insurers that have no policy in the application yet: one that is sent again would be there twice. */
export const withoutPolicy = (insurers: readonly Insurer[], policies: readonly InsurancePolicy[]) =>
  insurers.filter(({ id }) => !policies.some(({ insurerId }) => String(insurerId) === String(id)));

/** What comes with the policy's later stages. The server wants to hear of all of it. */
const unknown = {
  expiryDate: null,
  issueDate: null,
  planName: null,
  policyId: null,
  policyNumber: null,
  closeReason: null,
  paymentReceipt: null,
  plvcRejectedReason: null,
  policyBondReceivedDate: null,
  postponementDate: null,
  remarks: null,
  welcomeCallDate: null,
  welcomeCallRemarks: null,
  renewalDate: null,
  sumAssured: null,
  verificationByMobOrEmail: null,
  verifiedOn: null,
  copsExecId: null,
  paymentVideo: null,
  policyTerm: null,
  premiumPaymentTerm: null,
  premiumAmount: null,
  insurerApplicationNo: null,
  premiumFrequency: null,
};

export const newPolicy = (applicationId: Id, { id: insurerId }: Insurer) => ({
  applicationId,
  insurerId,
  statusId: InsuranceLeadStatusIds.AUTHORIZATION_PENDING,
  ...unknown,
});

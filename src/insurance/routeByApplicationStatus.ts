import { go } from '../core/address';
import { insuranceAuth, insuranceRole } from '../core/http/moduleAuth';
import { rowsIn } from '../core/http/rowsIn';
import { type PathName, paths } from '../core/paths';
import type { InsuranceApplication } from '../core/records/insurance';
import { InsuranceLeadStatusIds as Status } from '../core/tables/insurance';
import { showAllocated } from './messages/showMessage';

/** Where each role goes on with an application. At any other status there is nothing left for it to do. */
const screens: Record<string, Record<number, PathName | undefined> | undefined> = {
  IFA: {
    [Status.DRAFT]: 'ifaApplication',
    [Status.RESENT_TO_IFA]: 'ifaApplication',
    [Status.INSURER_SELECTION]: 'insurerSelection',
    [Status.AUTHORIZATION_PENDING]: 'shareConsent',
    [Status.APPLICATION_FULFILLMENT]: 'insuranceDocumentUpload',
  },
  DMACOORD: { [Status.ALLOCATED_TO_DMA]: 'proposalReview' },
};

/** A partner is no adviser, but begins leads as one does, and goes on with them. */
const roleHere = () => insuranceRole(insuranceAuth.get()) || 'IFA';

/** The path of the screen on which the user goes on with the application. */
export const pathByStatus = ({ applicationMaster }: InsuranceApplication) =>
  paths[screens[roleHere()]?.[Number(applicationMaster.statusId)] ?? 'leads'];

/** Opens the screen on which the user goes on with the application in hand. */
export function routeByApplicationStatus(application: InsuranceApplication) {
  const { applicationId, statusId } = application.applicationMaster;
  const isAllocated = (status: unknown) => Number(status) === Status.ALLOCATED_TO_DMA;
  if (roleHere() === 'IFA' && isAllocated(statusId)) {
    // One that was sent back is moved before its documents: its policies follow with them.
    if (rowsIn(application.policyMaster).every(policy => isAllocated(policy.statusId)))
      return showAllocated(applicationId, { replace: false });
    return go(paths.insuranceDocumentUpload);
  }
  go(pathByStatus(application));
}

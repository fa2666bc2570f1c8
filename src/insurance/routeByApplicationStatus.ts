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

const beforeCoordinator: number[] = [
  Status.AUTHORIZATION_PENDING,
  Status.APPLICATION_FULFILLMENT,
  Status.RESENT_TO_IFA,
];

/** Whether policies still have to follow their application to the coordinator. If it was sent back, its documents come first. */
export const isHalfway = ({ policyMaster }: InsuranceApplication) =>
  rowsIn(policyMaster).some(({ statusId }) => beforeCoordinator.includes(Number(statusId)));

const isAllocated = ({ applicationMaster }: InsuranceApplication) =>
  roleHere() === 'IFA' && Number(applicationMaster.statusId) === Status.ALLOCATED_TO_DMA;

/** The path of the screen on which the user goes on with the application. */
export function pathByStatus(application: InsuranceApplication) {
  if (isAllocated(application) && isHalfway(application)) return paths.insuranceDocumentUpload;
  return paths[screens[roleHere()]?.[Number(application.applicationMaster.statusId)] ?? 'leads'];
}

/** Opens the screen on which the user goes on with the application in hand. */
export function routeByApplicationStatus(application: InsuranceApplication) {
  if (isAllocated(application) && !isHalfway(application))
    return showAllocated(application.applicationMaster.applicationId, { replace: false });
  go(pathByStatus(application));
}

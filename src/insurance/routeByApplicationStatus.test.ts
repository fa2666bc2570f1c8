/*
 * Checks where an application at status 5 leads, depending on its policies.
 */
import { expect, test } from 'vitest';
import { paths } from '../core/paths';
import { pathByStatus } from './routeByApplicationStatus';

test('an application goes on with its documents until its policies have followed it to the coordinator', () => {
  const at = (...policies: number[]) =>
    pathByStatus({
      applicationMaster: { applicationId: 1, statusId: 5 },
      policyMaster: policies.map(statusId => ({ statusId })),
    });
  // One policy still at 9 is enough to keep the application at its documents; 5, 3 and 14 hold
  // nothing back.
  expect([at(9, 5), at(5, 5), at(3, 14)]).toEqual([paths.insuranceDocumentUpload, paths.leads, paths.leads]);
});

/*
 * Lists the demo managers as DMI sales officers, numbering them from one behind the branch id:
 * branch 12 gives 121, then 122.
 */
import { fetchDmiSalesOfficers } from '../../../src/core/requests/lenders/dmi';
import { ok, on } from '../../backend';
import { rms } from '../../demo/managers';

export const answers = [
  on(fetchDmiSalesOfficers, ({ body }) =>
    ok({
      data: {
        responseObj: rms.map(({ rm_name, mobile }, at) => ({
          empID: `${body.branchId}${at + 1}`,
          employeeName: rm_name,
          contact: mobile,
        })),
      },
    }),
  ),
];

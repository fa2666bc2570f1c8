/*
 * Answers the request for the lender's contacts from the demo managers; reference codes count up
 * from LK301 by position, so reordering the managers changes them.
 */
import { fetchLendingkartRmList } from '../../../src/core/requests/lenders/lendingkart';
import { ok, on } from '../../backend';
import { rms } from '../../demo/managers';

export const answers = [
  on(fetchLendingkartRmList, () =>
    ok({
      data: rms.map(({ rm_name, mobile }, at) => ({
        name: rm_name,
        emailId: `${rm_name.toLowerCase().replace(' ', '.')}@lendingkart.example`,
        referenceCode: `LK${301 + at}`,
        contactNumber: mobile,
      })),
    }),
  ),
];

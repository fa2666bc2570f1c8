import {
  fetchMotilalBranchEmployees,
  fetchMotilalBranches,
  fetchMotilalLoanOptions,
} from '../../../src/core/requests/lenders/motilalOswal';
import { ok, on } from '../../backend';
import { rms } from '../../demo/managers';

const purposes: Record<string, string[] | undefined> = {
  'Purchase of a Flat': ['FRESH', 'BALANCE TRANSFER'],
  'Self Construction': ['FRESH'],
  'Repairs and Renovation': ['FRESH', 'TOP UP'],
};

const listOf = (values: string[]) => ok({ data: values.map(value => ({ value })) });

export const answers = [
  on(fetchMotilalLoanOptions, ({ query }) => {
    const type = query.get('LOANTYPE');
    if (type) return listOf([`${type} - SALARIED`, `${type} - SELF EMPLOYED`]);
    const purpose = query.get('LOANPURPOSE');
    return listOf(purpose ? (purposes[purpose] ?? []) : Object.keys(purposes));
  }),
  // The last one is listed twice.
  on(fetchMotilalBranches, () =>
    ok({ data: [...rms, ...rms.slice(-1)].map(({ id, branch: value }) => ({ id, value })) }),
  ),
  on(fetchMotilalBranchEmployees, ({ body }) =>
    ok({
      data: {
        Result: rms.map(({ emp_id, rm_name, email_id }) => ({
          EmployeeCode: `${body.branchCode}-${emp_id}`,
          EmployeeName: rm_name,
          Email: email_id,
        })),
      },
    }),
  ),
];

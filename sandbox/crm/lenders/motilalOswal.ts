/*
 * Answers the lender's form with loan options, branches and a branch's employees, built from fixed
 * purposes and the demo managers. One options request serves three lists, chosen by which query
 * parameters are filled.
 */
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
    // The type wins when both parameters are sent: FRESH gives "FRESH - SALARIED" and "FRESH -
    // SELF EMPLOYED".
    const type = query.get('LOANTYPE');
    if (type) return listOf([`${type} - SALARIED`, `${type} - SELF EMPLOYED`]);
    // Without a purpose the purposes themselves are listed; an unknown purpose gives an empty
    // list.
    const purpose = query.get('LOANPURPOSE');
    return listOf(purpose ? (purposes[purpose] ?? []) : Object.keys(purposes));
  }),
  // The first branch is listed again, under its new name.
  on(fetchMotilalBranches, () => {
    const [moved] = rms;
    // The copy keeps its code, so this id occurs twice in the answer.
    const listed = [{ ...moved, branch: 'Pune Cantonment' }, ...rms];
    return ok({ data: listed.map(({ code, branch }) => ({ id: code, value: branch })) });
  }),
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

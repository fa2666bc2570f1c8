/*
 * Answers the bank statement and branch requests. The customer is sent to an outside page, after
 * which the status is asked for by the form's id and the saved form counts how often that
 * happened.
 */
import {
  fetchTataBlBankStatementStatus,
  fetchTataBlBankStatementUrl,
  fetchTataBranches,
} from '../../../src/core/requests/lenders/tataCapital';
import { ok, on, refuse } from '../../backend';
import { outsidePage } from './outsidePage';
import { formById } from './savedForms';

export const answers = [
  on(fetchTataBlBankStatementUrl, call =>
    ok({ data: { redirectUrl: outsidePage(call, 'connect-Bank-Statement', call.body.sourceSystemURL) } }),
  ),
  // On the lender's page the customer has done what he was asked to: the second look finds it.
  on(fetchTataBlBankStatementStatus, call => {
    const form = formById(call);
    if (!form) return refuse('There is no such application');
    // The count is kept on the form, so each form has its own: the first look answers isValid
    // false, the second and later ones true.
    form.looks = Number(form.looks ?? 0) + 1;
    return ok({ data: { application_id: `BS${form.id}`, isValid: Number(form.looks) > 1 } });
  }),
  on(fetchTataBranches, ({ body }) =>
    ok({
      data: [
        { branch_code: '493', branch_name: 'Head Office' },
        { branch_code: '512', branch_name: `${body.city || 'Mumbai'} Main` },
        { branch_code: '527', branch_name: `${body.city || 'Mumbai'} West` },
      ],
    }),
  ),
];

import { sendLenderOtp, verifyLenderOtp } from '../../../src/core/requests/lenders/shared';
import {
  fetchTataBlBankStatementStatus,
  fetchTataBlBankStatementUrl,
  fetchTataBranches,
} from '../../../src/core/requests/lenders/tataCapital';
import { ok, on, refuse } from '../../backend';
import { isOtp, sendOtp } from '../../otp';

export const answers = [
  on(sendLenderOtp, ({ world, body }) => {
    const { lender_id, lead_id } = body;
    const key = String(body.lead_application_id);
    const anew = { id: 31001 + world.lenderForms.size, step: 'step1', lender_id, lead_id };
    const form = world.lenderForms.get(key) ?? anew;
    world.lenderForms.set(key, form);
    sendOtp(world, body.mobile_no, 6);
    return ok({ message: 'OTP sent', data: { otpRefNo: `OTP${form.id}`, lead_spf_detail_id: form.id } });
  }),
  on(verifyLenderOtp, ({ body }) => (isOtp(body.otp) ? ok({ message: 'OTP verified' }) : refuse('Invalid OTP'))),
  on(fetchTataBlBankStatementUrl, ({ body, headers }) =>
    ok({
      data: {
        redirectUrl: `http://${headers.host}/sandbox/pages/connect-Bank-Statement?back=${encodeURIComponent(body.sourceSystemURL)}`,
      },
    }),
  ),
  // On the lender's page the customer has done what he was asked to: the second look finds it.
  on(fetchTataBlBankStatementStatus, ({ world, body }) => {
    const form = [...world.lenderForms.values()].find(({ id }) => String(id) === String(body.lead_spf_detail_id));
    if (!form) return refuse('There is no such application');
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

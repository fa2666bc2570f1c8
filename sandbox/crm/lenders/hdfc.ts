/*
 * Plays HDFC's checks after the form is saved: PAN and GST, income, e-KYC, email OTP and pending
 * documents. Progress is kept on the saved form, through moveForm or a direct write, while income
 * and e-KYC send the customer to an outside page first.
 */
import {
  checkHdfcEkycStatus,
  fetchLenderConsentNotices,
  getPendingDocuments,
  sendHdfcEmailOtp,
  startHdfcEkyc,
  startHdfcIncomeVerification,
  submitPendingDocuments,
  verifyHdfcEmailOtp,
  verifyHdfcPanGst,
} from '../../../src/core/requests/lenders/hdfc';
import { ok, on, refuse } from '../../backend';
import { notices, pendingDocuments } from '../../demo/hdfc';
import { isOtp, sendOtp } from '../../otp';
import { outsidePage } from './outsidePage';
import { formOf, moveForm } from './savedForms';

export const answers = [
  on(fetchLenderConsentNotices, () => ok({ data: notices })),
  on(verifyHdfcPanGst, call => ok({ body: { lender_spf_details: moveForm(call, { panEnquiryFlag: true }) } })),
  on(startHdfcIncomeVerification, call =>
    ok({
      data: { responseString: { perfiosURL: outsidePage(call, 'visit-Income-verification', call.body.return_url) } },
    }),
  ),
  on(startHdfcEkyc, call => {
    // The value holds +, / and =, so it is encoded; a bare + would be read back as a space from
    // the query.
    const back = `${call.body.return_url}?pay=${encodeURIComponent('RU5D+2026/result==')}`;
    return ok({ data: { responseString: { url: outsidePage(call, 'visit-E-KYC', back) } } });
  }),
  on(checkHdfcEkycStatus, call => ok({ body: { lender_spf_details: moveForm(call, { ekyc_name_match: 'Y' }) } })),
  on(sendHdfcEmailOtp, ({ world, body }) => {
    sendOtp(world, body.email, 6);
    return ok();
  }),
  on(verifyHdfcEmailOtp, call => {
    // A wrong code is refused before moveForm, so the form stays where it was.
    if (!isOtp(call.body.otp)) return refuse('Invalid OTP');
    moveForm(call);
    return ok();
  }),
  on(getPendingDocuments, ({ world, body }) =>
    ok({ data: formOf(world, body.lead_application_id)?.documents ? [] : pendingDocuments }),
  ),
  on(submitPendingDocuments, ({ world, body: { lead_application_id, document } }) => {
    const form = formOf(world, lead_application_id);
    // Without a stored number one is made from the application id: 42 gives HDF42.
    const applicationId = form?.lender_lead_id ?? `HDF${lead_application_id}`;
    // Storing `documents` is what makes getPendingDocuments return an empty list afterwards.
    world.lenderForms.set(String(lead_application_id), { ...form, step: 'step9', documents: document });
    return ok({ message: 'Documents submitted successfully', data: { applicationId } });
  }),
];

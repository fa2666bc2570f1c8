/*
 * Takes the code from the agent, records the customer's consent and goes on to the document
 * upload. `verify` runs its steps strictly in turn: status check, code, recording, reloading the
 * application. The first that fails ends it with false, and the page stays open for another try.
 */
import { useRef } from 'react';
import { go, whileHere } from '../../core/address';
import { ask, askHere } from '../../core/http/ask';
import { paths } from '../../core/paths';
import { recordConsent, sendInsuranceOtp, verifyInsuranceOtp } from '../../core/requests/modules/insuranceConsent';
import { InsuranceLeadStatusIds } from '../../core/tables/insurance';
import { CustomerOtp } from '../../modules/CustomerOtp';
import { useRecord } from '../../modules/record';
import { applicationInHand } from '../applicationInHand';
import { loadApplication } from '../loadApplication';
import { noteStatus, unmoved } from '../moveOn';
import { useStretch } from '../useStretch';
import { consentMobile } from './shareConsent';

/** The customer reads his code out to the agent: that is his consent. */
export default function InsurerOtpVerificationScreen() {
  const application = useRecord(applicationInHand);
  const { applicationId } = application.applicationMaster;
  const mobileNumber = consentMobile(application);
  // Holds the last code that was accepted. If 1234 passed but the recording failed, 1234 skips the
  // check next time, while 5678 would be sent to the server.
  const verified = useRef('');
  useStretch('consent');

  const verify = async (otp: string) => {
    if (!(await unmoved(application, InsuranceLeadStatusIds.APPLICATION_FULFILLMENT))) return false;
    // Where only a later step failed, the code is used up and still good.
    if (
      verified.current !== otp &&
      !(await askHere(verifyInsuranceOtp, { data: { otp, mobileNumber, applicationId } }))
    )
      return false;
    verified.current = otp;
    const consent = {
      applicationId,
      statusId: InsuranceLeadStatusIds.APPLICATION_FULFILLMENT,
      veribymoboremail: 'mobile',
    };
    // The status is noted in the request's own chain, so it does not depend on what `whileHere`
    // makes of the reply.
    const recording = ask(recordConsent, { data: consent }).then(reply => {
      if (reply) noteStatus(applicationId, consent.statusId);
      return reply;
    });
    // Loading waits for the recording, so that the application is fetched with its new status.
    const loaded = (await whileHere(recording)) && (await loadApplication(applicationId));
    if (loaded) go(paths.insuranceDocumentUpload);
    return Boolean(loaded);
  };

  return (
    <CustomerOtp
      mobile={mobileNumber}
      send={sendInsuranceOtp}
      about={{ mobileNumber, applicationId }}
      wait={119}
      verify={verify}
      back={() => go(paths.leads)}
    />
  );
}

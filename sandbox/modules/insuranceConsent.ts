/*
 * Answers the consent steps of an insurance application: a one-time password is sent, then
 * checked, then the status is moved through the shared `moveTo`. The first two steps leave the
 * record untouched.
 */
import { recordConsent, sendInsuranceOtp, verifyInsuranceOtp } from '../../src/core/requests/modules/insuranceConsent';
import { refuse } from '../backend';
import { isOtp, sendOtp } from '../otp';
import { accept, onConsent } from './common';
import { records } from './insurance';
import { moveTo } from './keeper';

export const insurance = [
  onConsent(sendInsuranceOtp, ({ world, body }) => {
    sendOtp(world, body.mobileNumber);
    return accept('OTP sent successfully');
  }),
  onConsent(verifyInsuranceOtp, ({ body }) =>
    isOtp(body.otp) ? accept('OTP verified successfully') : refuse('Invalid OTP'),
  ),
  onConsent(recordConsent, moveTo(records)),
];

/*
 * Sends an OTP to an email address and, once it is verified, records that on a person or on a
 * registration, with the type choosing between the firm's address and the personal one.
 */
import { sendEmailOtp, verifyEmailOtp } from '../../src/core/requests/registration';
import { Regex } from '../../src/core/tables/patterns';
import { ok, on, refuse } from '../backend';
import { isOtp, sendOtp } from '../otp';

/** For the addresses of users (`userExists`), and of partners who are being registered. */
export const emailOtp = [
  on(sendEmailOtp, ({ world, body }) => {
    if (!Regex.EMAIL.test(body.email)) return refuse('Please enter a valid email address');
    sendOtp(world, body.email);
    return ok({ message: 'OTP sent to your email address' });
  }),
  on(verifyEmailOtp, ({ world, body }) => {
    if (!isOtp(body.otp)) return refuse('Invalid OTP');
    // Without userExists, or with an id that nobody has, person is falsy and the registration is
    // marked instead.
    const person = body.userExists && world.people.find(({ id }) => id === body.id);
    if (person) {
      const verified =
        body.type === 'firm'
          ? { firm_email: body.email, is_firm_email_verified: true }
          : { email: body.email, is_email_verified: true };
      // Merging keeps the other address: verifying the firm's email leaves is_email_verified as it
      // was.
      person.email_verification = { ...person.email_verification, ...verified };
    } else {
      const flag = body.type === 'firm' ? 'is_firm_email_verified' : 'is_email_verified';
      // Spreading undefined adds nothing, so the first verified address can start the entry.
      world.registrations[body.id] = { ...world.registrations[body.id], [flag]: true };
    }
    return ok({ message: 'Email verified successfully' });
  }),
];

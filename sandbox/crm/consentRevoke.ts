/*
 * Plays the revocation of a customer's bureau consent against world.revocations. Raising a request
 * stores it and puts a message with a link before the customer, who then opens the link, verifies
 * an OTP and revokes. Each step relies on marks of the earlier ones: verification sets confirmed,
 * which revokeConsent demands, and revoked closes the link for good. Tracking and resending find
 * the same record through named.
 */
import {
  checkRevokeLink,
  raiseConsentRevokeRequest,
  resendRevokeLink,
  revokeConsent,
  sendCommonOtp,
  trackRevokeRequest,
  verifyCommonOtp,
} from '../../src/core/requests/consentRevoke';
import { type Call, ok, on, refuse } from '../backend';
import { revokeLink } from '../demo/messages';
import type { Revocation } from '../demo/revocations';
import { isOtp, sendOtp } from '../otp';
import type { World } from '../world';

/** The revocation that the request names, by the id of its link or by the one that it is tracked by. */
const named = ({ world, tail }: Call) => {
  // One leading slash is cut off, so "/rv-9042" and "rv-9042" name the same revocation.
  const name = tail.replace(/^\//, '');
  return world.revocations.find(({ id, trackingId }) => name === id || name === trackingId);
};

/**
 * Runs for a new request and for each resend, so a resend adds another message on top and leaves
 * the earlier one in place.
 */
const tellCustomer = (world: World, revocation: Revocation) =>
  world.messages.unshift({
    to: revocation.mobile,
    text: `Please confirm that your bureau consent is revoked (tracking id ${revocation.trackingId}):`,
    link: revokeLink(revocation),
  });

const open = { open: true };

export const answers = [
  on(raiseConsentRevokeRequest, ({ world, body }) => {
    const { fullName, pan, mobile, email } = body;
    // A PAN may have one unrevoked request at a time. A revoked one does not count, so the same
    // customer can be raised again later.
    const isAsked = world.revocations.some(other => other.pan === pan && !other.revoked);
    if (isAsked) return refuse('A revoke request for this customer is already in progress.');
    // With 3 revocations stored the next number is 9045, which gives rv-9045 and VR9045. The
    // number follows the length of the list, so taking entries out would let one come twice.
    const number = 9042 + world.revocations.length;
    const date = new Date().toISOString().slice(0, 10);
    // Neither confirmed nor revoked is set yet; the later steps read their absence as "no".
    const revocation = { id: `rv-${number}`, trackingId: `VR${number}`, fullName, pan, mobile, email, date };
    world.revocations.unshift(revocation);
    tellCustomer(world, revocation);
    return ok({ message: 'Revoke request raised', data: { trackingId: revocation.trackingId } });
  }),
  on(
    trackRevokeRequest,
    call => {
      const found = named(call);
      if (!found) return refuse('Not found');
      const { trackingId, date, revoked } = found;
      return ok({ data: { trackingId, date, status: revoked ? 'Consent revoked' : 'Revoke initiated' } });
    },
    open,
  ),
  on(
    resendRevokeLink,
    call => {
      const found = named(call);
      // An unknown name and a revocation already carried out get the same answer.
      if (!found || found.revoked) return refuse('This request is closed.');
      tellCustomer(call.world, found);
      return ok({ message: 'Sent' });
    },
    open,
  ),
  on(
    checkRevokeLink,
    call => {
      const found = named(call);
      // Opening the link does not use it up: it works until revokeConsent sets revoked.
      if (!found || found.revoked) return refuse('This link has expired or was already used.');
      const { fullName, pan, mobile, email } = found;
      return ok({ data: { fullName, pan, mobile, email } });
    },
    open,
  ),
  on(
    sendCommonOtp,
    ({ world, body }) => {
      sendOtp(world, body.mobile);
      return ok({ message: 'OTP sent successfully' });
    },
    open,
  ),
  on(
    verifyCommonOtp,
    ({ world, body }) => {
      if (!isOtp(body.otp)) return refuse('Invalid OTP');
      // The OTP belongs to a mobile number and not to one request, so each revocation with that
      // number becomes confirmed. String() lets the body bring the number as digits or as text.
      for (const one of world.revocations) if (one.mobile === String(body.mobile)) one.confirmed = true;
      return ok({ message: 'OTP verified successfully' });
    },
    open,
  ),
  on(
    revokeConsent,
    call => {
      const found = named(call);
      // The OTP step must have come first, and the PAN must equal that of the request. An unknown
      // link fails in the same test, since confirmed is then undefined.
      if (!found?.confirmed || found.pan !== call.body.pan) return refuse('The request could not be confirmed.');
      found.revoked = true;
      return ok({ message: 'Consent revoked successfully' });
    },
    open,
  ),
];

/*
 * Answers the request for an insurance consent link by putting a message for the customer on top
 * of world.messages, with a link to the terms page that carries the token, user, application and
 * mobile number.
 */
import { pageAddress } from '../../src/core/http/url';
import { paths } from '../../src/core/paths';
import { sendConsentLink } from '../../src/core/requests/modules/insuranceConsent';
import { ok, on } from '../backend';

export const answers = [
  on(sendConsentLink, ({ world, body }) => {
    const { applicationId, mobile, userId, token } = body;
    // The recipient is turned into text, while the link gets the number as it was sent.
    world.messages.unshift({
      to: String(mobile),
      text: 'Please consent to your insurance application:',
      link: pageAddress(paths.insuranceConsentTerms, { cleanedToken: token, userId, applicationId, mobile }),
    });
    return ok({ data: { status_code: 200, message: 'Link sent to the customer' } });
  }),
];

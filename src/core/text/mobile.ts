import { url } from '../http/url';
import { settings } from '../settings';
import { textOf } from './words';

/**
 * The digits of a typed or pasted mobile number. A country code or a zero goes when ten digits follow it, so that
 * "+91 98765 43210" is understood.
 */
export const digitsOfMobile = (text: string) => text.replace(/\D/g, '').replace(/^(0*91|0+)(?=\d{10})/, '');

/** How many digits there may be while a number is typed behind its country code or a zero, which go with the last one. */
export const roomForMobile = (digits: string) => 10 + (/^(0*91(?=[6-9])|0+)/.exec(digits)?.[0].length ?? 0);

/** The servers know a number that nobody gave as 0. */
export const givenMobile = (mobile: unknown) => (Number(mobile) ? mobile : undefined);

/** A mobile number of which only the last four digits show, all on one line. */
export const maskMobile = (mobile: string | number = '') => `+91\u00a0XXXXXX${String(mobile).slice(6)}`;

/** "9822014477" as "******4477". */
export const maskAllButLast4 = (text: unknown) => textOf(text).replace(/.(?=.{4})/g, '*');

/** Opens a chat with a mobile of India. */
export const whatsAppLink = (mobile: string | number) =>
  settings.WHATSAPP_SEND_URL + url`?phone=${mobile && `91${mobile}`}`;

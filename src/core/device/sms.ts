import { hasPlugin } from './shell';

const quiet = () => undefined;

/** What Android must find in an SMS to hand it to this app; nothing elsewhere. */
export async function smsHash() {
  if (!hasPlugin('SmsRetriever')) return undefined;
  const { SmsRetriever } = await import('./ownPlugins');
  return (await SmsRetriever.getAppHash().catch(quiet))?.hash;
}

/** The code in the next SMS for this app; nothing where the phone can't read one. */
export async function nextSmsCode(digits: 4 | 6) {
  if (!hasPlugin('SmsRetriever')) return undefined;
  const { SmsRetriever } = await import('./ownPlugins');
  const sms = await SmsRetriever.startWatching().catch(quiet);
  return sms && codeIn(sms.Message, digits);
}

/** The last number of so many digits that stands alone: the app's hash at the end of the SMS may hold digits too. */
export const codeIn = (message: string, digits: 4 | 6) =>
  message.match(new RegExp(`(?<![\\w+/])\\d{${digits}}(?![\\w+/])`, 'g'))?.at(-1);

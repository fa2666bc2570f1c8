import { people } from '../sandbox/people';
import { tokenFor } from '../sandbox/tokens';
import { encryptText } from '../src/core/cipher';
import { settings } from '../src/core/settings';
import type { RootState } from '../src/core/store/store';
import type { Page } from './app';

type Left = { [Root in keyof RootState]?: Partial<RootState[Root]> };

// The sandbox's own, of `.env.sandbox`.
settings.STATE_ENCRYPTION_KEY = 'sandbox-device-key';

/** Gives the device what an earlier visit of this demo user left on it: the session, and what the test adds. */
export async function visitedBy(page: Page, mobile: string, { users, ...roots }: Left = {}) {
  const person = people().find(one => one.mobile === mobile);
  if (!person) throw new Error(`No demo user has the number ${mobile}`);
  const { user_status: userStatus, ...user } = person;
  const left = {
    oneTimeScreen: { language: { id: 1, code: 'en', name: 'English' }, gettingStarted: true },
    users: { user_details: { ...user, access_token: tokenFor(user.id) }, userStatus, ...users },
    ...roots,
  };
  const entries = Object.entries(left).map(([root, value]) => [`root.v1.${root}`, encryptText(JSON.stringify(value))]);
  await page.addInitScript(given => {
    if (sessionStorage.getItem('visited')) return;
    sessionStorage.setItem('visited', 'yes');
    for (const [key = '', value = ''] of given) localStorage.setItem(key, value);
  }, entries);
}

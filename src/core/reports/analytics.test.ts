/*
 * Sends two page reports through the real store to a recording `window.nv`, one before and one
 * after signing in, and checks whose id goes with each.
 */
import { expect, test, vi } from 'vitest';
import { store } from '../store/store';
import { setUserDetails } from '../store/users';
import { reportPage } from './analytics';

test('a page is reported under the signed-in user, whoever got an OTP last', async () => {
  const nv = vi.fn();
  window.nv = nv;
  // The reply to an OTP that a manager had sent to a new partner.
  store.dispatch({ type: 'user/login/fulfilled', payload: { id: 900, mobile: '9000000000' } });
  await reportPage('add_DMA_otp_page');
  store.dispatch(setUserDetails({ id: 201, mobile: '9876500011', entityType: 'BTM' }));
  await reportPage('homepage');
  // The user has to be named before the page's event. Id 201 arrives as text, "BTM" becomes
  // "employee", and any status but "80" gives "inactive".
  expect(nv.mock.calls).toEqual([
    ['user', '900', expect.objectContaining({ mobile: '9000000000' })],
    ['event', 'add_DMA_otp_page', 10, 1],
    ['user', '201', expect.objectContaining({ id: 201, entityType: 'employee', user_status: 'inactive' })],
    ['event', 'homepage', 10, 1],
  ]);
});

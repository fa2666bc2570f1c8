/*
 * Sends four toasts into one shared list, each expectation resting on the toast left before.
 */
import { expect, test } from 'vitest';
import { showToast, toasts } from './toast';

test('one toast shows at a time, and a failure takes the place of a success', () => {
  // No `toastId` is given, so all calls share the default 1 and compete.
  const say = (type: 'success' | 'error', message: string) => {
    showToast({ type, message });
    return toasts.get().map(toast => toast.message);
  };
  expect(say('success', 'Saved')).toEqual(['Saved']);
  expect(say('success', 'Saved again')).toEqual(['Saved']);
  expect(say('error', 'No OTP could be sent')).toEqual(['No OTP could be sent']);
  expect(say('error', 'Network Error')).toEqual(['No OTP could be sent']);
});

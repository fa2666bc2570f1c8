/*
 * Walks one record through a session: set, patched, replaced, and gone once the token is null.
 */
import { expect, test } from 'vitest';
import { signal } from '../core/base/signal';
import type { ModuleAuth } from '../core/http/moduleAuth';
import { recordInHand } from './record';

test('a record is changed only while it is in hand, and ends with the session', () => {
  const session = signal({ token: 'bearer 1', userId: 301, mobile: '9876500301', roleType: [] } as ModuleAuth);
  const record = recordInHand<{ id: number; name?: string }>('application', ({ id }) => id, session);
  record.set({ id: 1 });
  // Ids are compared as text, so '1' finds the record whose id is the number 1.
  record.patch('1', known => ({ ...known, name: 'Rahul' }));
  expect(record.get()).toEqual({ id: 1, name: 'Rahul' });
  record.set({ id: 2 });
  // A patch for 1 that comes while 2 is in hand is dropped.
  record.patch(1, known => ({ ...known, name: 'Rahul' }));
  expect(record.get()).toEqual({ id: 2 });
  session.set({ ...session.get(), userId: 17 });
  expect(record.id()).toBe('2');
  session.set({ ...session.get(), token: null });
  expect(record.id()).toBeUndefined();
});

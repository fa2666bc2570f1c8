/*
 * Loads the slice anew over each stored text, sound or broken, and checks its start state and what
 * stays on the device.
 */
import { expect, test, vi } from 'vitest';

test('whatever the device holds as page states, the app starts and takes new ones', async () => {
  for (const stored of ['null', '[]', '7', '{"a', '{"lead":{"id":1},"getCommentsRealEstate":{}}']) {
    localStorage.setItem('pageState', stored);
    vi.resetModules();
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const { ownPages, pageState } = await import('./pageState');
    const start = pageState.getInitialState();
    expect(start, stored).toEqual(stored.includes('lead') ? { lead: { id: 1 } } : {});
    expect(localStorage.getItem('pageState')).not.toContain('Comments');
    // No start state has an `owner`, so `ownPages(7)` replaces it whole, `lead` included.
    expect(pageState.reducer(start, ownPages(7))).toEqual({ owner: { id: 7 } });
  }
});

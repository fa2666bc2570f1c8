import type { Page } from './app';

/** The screen that the user sees. Those that it has covered are still there. */
export const shown = (page: Page) => page.locator('.screen.shown');
export const button = (page: Page, name: string | RegExp) =>
  shown(page).getByRole('button', { name, exact: typeof name === 'string' });
export const field = (page: Page, label: string) => shown(page).getByLabel(label, { exact: true });

/** Opens an address with what the screen before it would have handed over. */
export async function openWith(page: Page, address: string, state: object) {
  await page.goto('/dashboard/lead');
  await page.evaluate(([to, given]) => history.replaceState({ position: 0, state: given }, '', to), [
    address,
    state,
  ] as const);
  await page.reload();
}

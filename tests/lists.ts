import { expect, type Page } from './app';

/** The cards of the list in sight. */
export const cards = (page: Page) => page.locator('.screen.shown .record-card');
export const card = (page: Page, text: string) => cards(page).filter({ hasText: text });

/** Further pages come while the list is scrolled. */
export async function scrollTo(page: Page, text: string) {
  await cards(page).first().hover();
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    await expect(card(page, text).first()).toBeVisible({ timeout: 300 });
  }).toPass();
}

export const choice = (page: Page, name: string) => page.getByRole('combobox', { name, exact: true });

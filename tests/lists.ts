import { expect, type Page } from './app';
import { button, shown } from './shown';

/** On the Leads and the Teams tab: how many there are of a kind, and the way to their list. */
export const countCard = (page: Page, kind: string) => shown(page).locator('.count-card', { hasText: kind });

/** From the Leads tab to the list behind a card, of the product that it begins with or another one. */
export async function openLeads(page: Page, stage: string, product?: 'Insurance' | 'Real Estate') {
  await page.goto('/dashboard/lead');
  if (product) await button(page, product).click();
  await countCard(page, stage).click();
}

/** The cards of the list in sight. */
export const cards = (page: Page) => shown(page).locator('.record-card');
export const card = (page: Page, text: string) => cards(page).filter({ hasText: text });

/** Further pages come while the list is scrolled. */
export async function scrollTo(page: Page, text: string) {
  await cards(page).first().hover();
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    await expect(card(page, text).first()).toBeVisible({ timeout: 300 });
  }).toPass();
}

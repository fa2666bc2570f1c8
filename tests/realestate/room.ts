/*
 * Helpers of the real estate tests: they choose from a sheet, make a call come back refused, and
 * tap a button once it is unlocked.
 */
import type { Locator } from '@playwright/test';
import { expect, type Page, type Sandbox } from '../app';

export async function pick(page: Page, label: string, option: string) {
  // A locator is resolved when it is used, so this finds the sheet that the next click opens.
  const sheet = page.getByRole('dialog').last();
  await page.getByRole('button', { name: label }).last().click();
  await sheet.getByRole('button', { name: option }).click();
}

export const refuse = (sandbox: Sandbox, method: string, path: string, message: string) =>
  sandbox.reply({ backend: 'realestate', method, path, body: { status: false, code: 400, message } });

/** After its last tap a button is locked for a while. */
export async function tapAgain(button: Locator) {
  await expect(button).toHaveAttribute('aria-disabled', 'false');
  await button.click();
}

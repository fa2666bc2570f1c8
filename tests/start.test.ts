/*
 * Starts at the root without signing in and follows the redirects; the second visit proves that
 * the choice was kept, as the heading is now in Hindi.
 */
import { expect, test } from './app';

test('a first start asks for the language and goes on to signing in', async ({ page, sandbox }) => {
  await page.goto(`${sandbox.url}/`);
  await expect(page).toHaveURL('/choose-language');
  await page.getByRole('button', { name: 'हिन्दी' }).click();
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(page).toHaveURL('/login');

  await page.goto('/choose-language');
  await expect(page.getByRole('heading', { name: 'ऐप की भाषा चुनें' })).toBeVisible();
});

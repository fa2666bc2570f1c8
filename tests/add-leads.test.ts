/*
 * Walks through the choice of product, category and purpose in the browser and checks where
 * Proceed leads, what is handed to the next screen, and when Proceed stays locked. `signIn` only
 * prepares what the device will hold, so each test opens the page after it.
 */
import { expect, type Page, signIn, test } from './app';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('each kind of product has its own road', async ({ page }) => {
  const pageState = () => page.evaluate(() => JSON.parse(localStorage.getItem('pageState') ?? '{}'));
  const roads = [
    ['Loans 5 Categories', 'Home Loan', 'Construction', '/loan-lead-info-steps'],
    ['Insurance 3 Categories', 'Life Insurance', 'Pension', '/managerSelection'],
    ['Real Estate 2 Categories', 'Commercial', 'Lease', '/real-estate-lead-owner-selection'],
  ] as const;
  await signIn(page, 'DMA');
  for (const [product, category, purpose, road] of roads) {
    await page.goto('/select-lead-product');
    await button(page, product).click();
    await button(page, category).click();
    // The category alone isn't enough: Proceed opens only with a purpose.
    await expect(button(page, 'Proceed')).toBeDisabled();
    await page.getByLabel(purpose).check();
    await button(page, 'Proceed').click();
    await expect(page).toHaveURL(road);
    if (road === '/managerSelection')
      expect(await page.evaluate(() => history.state)).toEqual({ managerProps: { insuranceTypeId: 53 } });
  }
  // The last road is the real estate one, so its choices are read after the loop. `toMatchObject`
  // leaves room for whatever else the page state holds.
  const leadOwnerProps = { propertyPurposeId: 72, propertyTypeId: 42 };
  expect(await pageState()).toMatchObject({ RealEstateLeadOwnerSelection: { leadOwnerProps } });
});

test('only what the app can start a lead for may proceed', async ({ page }) => {
  await signIn(page, 'DMA');
  await page.goto('/select-lead-product');
  await button(page, 'Loans 5 Categories').click();
  await button(page, 'Personal Loan').click();
  await page.getByLabel('Others').check();
  const ownWords = page.getByRole('textbox', { name: 'Others' });
  // Blanks alone don't count as an answer.
  await ownWords.fill('   ');
  await expect(button(page, 'Proceed')).toBeDisabled();
  await ownWords.fill('A coaching class for the twins');
  // Thirty characters are typed and the first twenty stay.
  await expect(ownWords).toHaveValue('A coaching class for');
  await expect(button(page, 'Proceed')).toBeEnabled();
  // A purpose belongs to its category.
  await button(page, 'Business Loan').click();
  await expect(button(page, 'Proceed')).toBeDisabled();
  await button(page, 'Insurance 3 Categories').click();
  await button(page, 'Health Insurance').click();
  await page.getByLabel('Family Floater').check();
  // The next choice in the same category unlocks Proceed, so it is the purpose that locks it here,
  // not Health Insurance.
  await expect(button(page, 'Proceed')).toBeDisabled();
  await page.getByLabel('Individual').check();
  await expect(button(page, 'Proceed')).toBeEnabled();
});

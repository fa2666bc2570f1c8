/*
 * Walks through the catalogue as a user does: from products to sub-products, lenders and their
 * details, or from a lender to its loan types and consultants, and back again. Besides the
 * headings, the tests compare the query strings that the sandbox received, which show whether a
 * search or filter was applied, kept or discarded. Some tests click their way to a page, others
 * sign in with the state it needs and open it directly. The last test covers the static pages,
 * taking their list from the route table itself.
 */
import { catalogueRoutes } from '../../src/catalogue/routes';
import { type PathName, paths } from '../../src/core/paths';
import { byLender } from '../../src/core/tables/products';
import { button, expect, type Page, signIn, test } from '../app';

/**
 * Level 1 and an exact name keep a card or section with a similar title from passing for the
 * page's own heading.
 */
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true, level: 1 });
const back = (page: Page) => button(page, 'Back').click();

/** The Home tab's cards come as they are scrolled to. */
async function exploreLenders(page: Page) {
  const explore = button(page, 'Explore All Principal Partners');
  // Wheel events go to what lies under the pointer, so it is moved over the page first.
  await page.mouse.move(195, 420);
  // Scrolls and looks again until the button is there. The short timeout ends an attempt after
  // half a second so that the next scroll can follow; with the default one, a single miss would
  // use up far more of the test's time.
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(explore).toBeVisible({ timeout: 500 });
  }).toPass();
  await explore.click();
}

const lenders = 'user/lenders_by_subprod';

test('a product leads to its lenders, to what one of them says of it, and back', async ({ page, sandbox }) => {
  await signIn(page, 'DMA');
  await page.goto('/dashboard/home');
  // What was looked up from the other side leaves no trace.
  await exploreLenders(page);
  await expect(heading(page, 'All Lenders')).toBeVisible();
  // The request has to arrive before the page is left, as it is expected to be first in the list
  // compared below.
  await expect.poll(() => sandbox.received(lenders)).toHaveLength(1);
  await page.goBack();
  await page.getByRole('navigation').getByRole('button', { name: 'Products' }).click();
  await expect(button(page, 'Credit Cards')).toBeDisabled();
  await button(page, 'Loans 5 Categories').click();
  await button(page, 'Personal Loan').click();
  await expect(heading(page, 'Personal Loan Lenders')).toBeVisible();

  const search = page.getByPlaceholder('Search Lender by “Name”');
  // The two entries follow at once, and only 'tata' may reach the server: the list below has no
  // request for 'ta'.
  await search.fill('ta');
  await search.fill('tata');
  await expect(button(page, 'HDFC Bank')).toHaveCount(0);
  await search.fill('');
  // The letters narrow the lenders already loaded. Neither B nor H adds a request to the list
  // below.
  await button(page, 'B').click();
  await expect(button(page, 'HDFC Bank')).toHaveCount(0);
  await expect(button(page, 'Bajaj Finance Growth')).toBeVisible();
  await expect(button(page, 'Prefr')).toBeVisible();
  await button(page, 'H').click();
  await button(page, 'HDFC Bank').click();
  await expect(heading(page, 'HDFC Bank')).toBeVisible();
  await expect(page.getByText('Processing Fees')).toBeVisible();
  await button(page, 'Documents').click();
  await expect(page.getByText('PAN and Aadhaar')).toBeVisible();

  // The four requests are the visit from the Home tab, the sub-product's lenders, the search, and
  // the full list once the search is emptied. The sub-product's requests carry lender_show=0, so
  // nothing of the first visit is left in them.
  expect((await sandbox.received(lenders)).map(({ path }) => path.replace(lenders, ''))).toEqual([
    '?lender_show=1',
    '?subproduct_id=1&lender_show=0',
    '?subproduct_id=1&lender_show=0&searchItem=tata',
    '?subproduct_id=1&lender_show=0',
  ]);
  // Two steps lead from the lender's details to its list and on to the sub-products. The search
  // and the letters have added no steps of their own.
  await back(page);
  await back(page);
  await expect(heading(page, 'Sub Product')).toBeVisible();
  // Another sub-product begins with all of its lenders.
  await button(page, 'Home Loan').click();
  await expect(button(page, 'Tata Capital')).toBeVisible();
  await back(page);
  await back(page);
  await expect(page).toHaveURL('/dashboard/products');
});

test('on a wide screen the lenders open beside the sub-products', async ({ page }) => {
  // Set before the page loads. At this width the lenders come in a dialog named after the
  // sub-product, so the search and the buttons are looked up inside it.
  await page.setViewportSize({ width: 1200, height: 800 });
  await signIn(page, 'DMA');
  await page.goto('/dashboard/products');
  await button(page, 'Insurance 3 Categories').click();
  await button(page, 'Life Insurance').click();
  const sheet = page.getByRole('dialog', { name: 'Life Insurance Insurers' });
  await sheet.getByPlaceholder('Search Lender').fill('hdfc');
  await expect(sheet.getByRole('button', { name: 'Kotak Life' })).toHaveCount(0);
  await sheet.getByRole('button', { name: 'Close' }).click();
  await button(page, 'Health Insurance').click();
  await button(page, 'Care Health').click();
  await expect(heading(page, 'Care Health')).toBeVisible();
  // One step back from the lender ends at the sub-products with the dialog closed, and the next
  // one at the products.
  await back(page);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await back(page);
  await expect(page).toHaveURL('/dashboard/products');
});

test('a partner leads to its loan types, to the consultants for one, and back', async ({ page, sandbox }) => {
  await signIn(page, 'BM');
  await page.goto('/dashboard/home');
  await exploreLenders(page);
  await button(page, 'Tata Capital').click();
  await page.getByRole('article').filter({ hasText: 'Home Loan' }).getByRole('button').click();
  await expect(heading(page, 'Home Loan Consultants')).toBeVisible();
  await expect(page.getByRole('link', { name: 'Email' }).first()).toHaveAttribute('href', /^mailto:aarti\.pawar@/);

  // Gives what the latest consultant request has after its lender id: '&city=pune' when narrowed
  // to that city, '' without a filter. It is undefined while no request for lender 580 has been
  // made, so a missing request cannot pass for an unfiltered one.
  const narrowedBy = async () => {
    const [asked] = (await sandbox.received('user/consultant_list')).slice(-1);
    return asked?.path.split('&lender_id=580')[1];
  };
  // Each city once, however often the server has it.
  const data = ['New Delhi', 'Pune', null, 'Pune'].map(location => ({ location }));
  await sandbox.reply({ method: 'GET', path: 'user/location/get_location', body: { status: true, data } });
  await button(page, 'Filter').click();
  await page.getByLabel('New Delhi').check();
  // getByLabel must match a single box here. If the repeated Pune were listed twice, this check
  // would fail.
  await page.getByLabel('Pune').check();
  await button(page, 'Designation').click();
  await page.getByLabel('Regional Head').check();
  await button(page, 'Apply').click();
  await expect(heading(page, 'Home Loan Consultants')).toBeVisible();
  // The values go out in lower case, two cities joined by '::' and spaces written as %20. The
  // check is polled because the request follows the return to the list.
  await expect.poll(narrowedBy).toBe('&city=new%20delhi::pune&designation=regional%20head');
  await expect(page.getByText('Mumbai')).toHaveCount(0);
  // Left by the arrow, the page of filters discards them.
  await button(page, 'Filter').click();
  // The two cities are still chosen when the filters are opened again, so the empty query after
  // the arrow comes from discarding them.
  await expect(button(page, 'City 2')).toBeVisible();
  await back(page);
  await expect.poll(narrowedBy).toBe('');
  // Another loan discards the filters, too, whichever way the user has left the last one.
  await button(page, 'Filter').click();
  await page.getByLabel('Pune').check();
  await button(page, 'Apply').click();
  await expect.poll(narrowedBy).toBe('&city=pune');
  // The browser's own step back is used this time instead of the arrow. The last request was
  // narrowed to Pune, so the '' expected below can only come from a new one.
  await page.goBack();
  await page.getByRole('article').filter({ hasText: 'Personal Loan' }).getByRole('button').click();
  await expect.poll(narrowedBy).toBe('');

  await page.getByPlaceholder('Search Consultants').fill('kapoor');
  // The search is done by the servers: the text is sent as searchItem, after the lender id and
  // without the filters chosen for the loan before.
  await expect.poll(narrowedBy).toBe('&searchItem=kapoor');
  await expect(page.getByRole('heading', { level: 3 }).first()).toHaveText('Bhavesh Kapoor');
  await back(page);
  await expect(heading(page, 'Tata Capital')).toBeVisible();
  await back(page);
  await expect(heading(page, 'All Lenders')).toBeVisible();
  await back(page);
  await expect(page).toHaveURL('/dashboard/home');
});

test('partners see the loan types alone, and nobody sees those of a lender that he was done with', async ({ page }) => {
  // The lender is put straight into the kept state, so the page can be opened without going
  // through the lists.
  const productFlowData = { title: 'All', ...byLender, lenderId: 580, bankTitle: 'Tata Capital' };
  await signIn(page, 'DMA', { lead: { productFlowData } });
  await page.goto('/lender-loan-types');
  await expect(page.getByRole('article')).toHaveCount(4);
  // The same page offers BM a way to the consultants; DMA gets the four loan types without it.
  await expect(button(page, 'Find Consultants')).toHaveCount(0);
  await back(page);
  await expect(heading(page, 'All Lenders')).toBeVisible();
  // The arrow has discarded the lender, so the browser's step back cannot bring his loan types up
  // again and ends at the list of lenders.
  await page.goBack();
  await expect(heading(page, 'All Lenders')).toBeVisible();
});

test('what a lender writes runs nothing, and its facts show to those for whom they are', async ({ page, sandbox }) => {
  // The flags come both as numbers and as strings, 1 beside '0'. Of the two facts, one is marked
  // for the lender and one for the product; of the two texts, only the second has status 1.
  const data = {
    lender_content: [
      { label: 'Rate', content: '9 %', is_lender: 1, is_product: '0', icon_url: '5' },
      { label: 'Payout', content: '2 %', is_lender: 0, is_product: '1' },
    ],
    update_content: [
      { tabId: 1, title: 'Old', body: 'Old terms', status: 0 },
      { tabId: 2, title: 'Terms', body: '<b>New</b> terms<img src=x onerror="document.title=1">', status: 1 },
    ],
  };
  await sandbox.reply({
    method: 'GET',
    path: 'user/get_lender_details?lender_prod_id=7',
    body: { status: true, data },
  });
  // is_product: 1 selects the facts marked is_product, so Payout is shown and Rate is not.
  await signIn(page, 'DMA', { lead: { productFlowData: { is_product: 1, lender_prod_id: 7, bankTitle: 'A Bank' } } });
  await page.goto('/lender-product-detail');
  // The text with status 0 is left out. Of the other's markup the bold remains, while the image is
  // removed together with its onerror handler.
  await expect(page.locator('.lender-text')).toHaveText('New terms');
  await expect(page.locator('.lender-text b')).toHaveText('New');
  await expect(page.locator('.lender-text img')).toHaveCount(0);
  // A list demands exactly these elements, so a second fact would fail the check. Label and value
  // stand in separate elements, hence no space between them.
  await expect(page.locator('.lender-fact')).toHaveText(['Payout2 %']);
  await page.goto('/bank-details');
  await expect(page.getByRole('heading', { name: 'A Bank', level: 2 })).toBeVisible();
  // Still one request after both pages: /bank-details shows the lender's name without asking for
  // his details again.
  expect(await sandbox.received('user/get_lender_details')).toHaveLength(1);
});

test('every static page shows, and leads where it should', async ({ page }) => {
  await signIn(page, 'DMA');
  // The static pages are recognised by sharing one screen, compared by identity with that of
  // myEarnings. The count of 12 keeps the loop from passing with an empty or shortened list; it
  // has to change when such a page is added or removed.
  const all = Object.entries(catalogueRoutes).filter(([, { screen }]) => screen === catalogueRoutes.myEarnings.screen);
  expect(all).toHaveLength(12);
  for (const [name] of all) {
    // Puts a value in place of the one route parameter expected here; paths without it stay as
    // they are.
    await page.goto(paths[name as PathName].replace(':bankname', 'any-bank'));
    await expect(page.locator('.shown .static-page main')).not.toBeEmpty();
  }
  await page.goto('/disbursement-details');
  await button(page, 'Add Disbursement').click();
  await button(page, 'Submit').click();
  await expect(button(page, 'Go to Details')).toBeVisible();
  // Once submitted, the button to add is replaced by the one to the details, so it cannot be used
  // twice.
  await expect(button(page, 'Add Disbursement')).toHaveCount(0);

  await page.goto('/comman-info');
  await button(page, 'Proceed').click();
  // A step back and forward again checks that the first page still leads on after it has been left
  // once.
  await button(page, 'Back').click();
  await button(page, 'Proceed').click();
  await button(page, 'Canara Bank Online . 8.5% p.a').click();
  await expect(heading(page, 'SBI Bank')).toBeVisible();
  await button(page, 'Mark as Closed').click();
  await button(page, 'Confirm').click();
  await button(page, 'Cancel').click();
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/all-lenders');
});

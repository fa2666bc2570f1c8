import { button, expect, signIn, test } from '../app';

test('a list comes page by page, is searched from three letters on, and counts what is chosen over its pages', async ({
  page,
}) => {
  await page.goto('/kit/list');
  const cards = page.locator('.record-card');
  const chosen = page.getByText(/^\d+ selected$/);
  await expect(cards.first()).toContainText('L9999');

  // A tap on the card opens it, one on its box or its links does not.
  const opened = page.locator('.toast-info');
  await page.getByRole('checkbox', { name: 'Ramesh Pawar' }).first().check();
  await expect(chosen).toHaveText('1 selected');
  await expect(opened).toHaveCount(0);
  await cards.first().getByText('Pune').click();
  await expect(opened).toHaveText('kavita sawant');

  await page.getByLabel('Select All').check();
  const atStart = Number.parseInt(await chosen.innerText(), 10);
  await cards.first().hover();
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(page.getByText('# L9960')).toBeVisible({ timeout: 500 });
  }).toPass();
  await expect(async () => expect(Number.parseInt(await chosen.innerText(), 10)).toBeGreaterThan(atStart)).toPass();
  const place = () => page.locator('.screen.shown .page-scroll').evaluate(frame => frame.scrollTop);
  const left = await place();
  await page.evaluate(() => {
    history.pushState({ position: 1 }, '', '/kit/filters');
    dispatchEvent(new PopStateEvent('popstate'));
  });
  await expect(button(page, 'Apply')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('# L9960')).toBeVisible();
  expect(await place()).toBe(left);

  await page.mouse.wheel(0, -100_000);
  const search = page.getByRole('searchbox');
  await search.fill('im');
  await page.waitForTimeout(700);
  await expect(cards.first()).toContainText('L9999');
  await search.fill('imr');
  await expect(cards.first()).toContainText('L9996');
  await expect(page.getByText('Ramesh Pawar')).toHaveCount(0);
  await search.fill('nobody');
  await expect(page.getByText('No Data Found')).toBeVisible();
});

test('filters: choices are counted, half a range holds back, a day that cannot be is taken back', async ({ page }) => {
  await page.goto('/kit/filters');
  const apply = button(page, 'Apply');
  const entry = (name: string) => page.getByRole('navigation').getByRole('button', { name });
  await expect(entry('Status')).toHaveText('Status1');

  await entry('Locations').click();
  await page.getByLabel('Pune').check();
  await page.getByLabel('Nagpur').check();
  await expect(entry('Locations')).toContainText('2');
  await button(page, 'Pune').click();
  await expect(page.getByLabel('Pune')).not.toBeChecked();

  await entry('Last Updated').click();
  await page.getByLabel('From Date').fill('2026-03-05');
  await entry('Status').click();
  await expect(page.getByLabel('To Date')).toBeFocused();
  await expect(apply).toBeDisabled();
  await page.getByLabel('To Date').fill('2026-03-04');
  await button(page, 'Future date not allowed').click();
  await expect(page.getByLabel('To Date')).toHaveValue('');
  await page.getByLabel('To Date').fill('2026-03-05');
  await apply.click();
  const changed = { fromDate: '2026-03-05', toDate: '2026-03-05', locationType: '3' };
  await expect(page.getByText(JSON.stringify(changed))).toBeVisible();

  await button(page, 'Clear Filter').click();
  await expect(entry('Follow Up Date')).toHaveAttribute('aria-pressed', 'true');
  await expect(page.getByRole('navigation').locator('.badge')).toHaveCount(0);
});

test('somebody is handed a lead: found by name, asked for again after a failure, told only once it worked', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'DMA');
  await page.goto('/kit');
  const people = [{ id: 7, full_name: 'Rohan Deshpande' }, { id: 8, full_name: 'Ananya <b>Iyer</b>' }, { id: 9 }];
  await sandbox.reply({ method: 'GET', path: 'user/central_childlist', status: 500 });
  await button(page, 'Hand a lead over').click();
  const sheet = page.getByRole('dialog', { name: 'Select Assignee' });
  await sandbox.reply({
    method: 'GET',
    path: 'user/central_childlist',
    body: { status: true, central_exec_list: people },
    times: 0,
  });
  await button(page, 'Try again').click();
  await sheet.getByRole('searchbox').fill('iye');
  await expect(sheet.getByText('Rohan')).toHaveCount(0);
  await sheet.getByRole('button', { name: 'Ananya' }).click();

  const question = page.getByRole('dialog').filter({ hasText: 'allocate this Lead to Ananya <b>Iyer</b> ?' });
  await sandbox.reply({ path: 'lead/update_assignee/', body: { status: false, message: 'Not yours to give' } });
  await button(page, 'Confirm').click();
  await expect.poll(() => sandbox.received('lead/update_assignee/5002')).toHaveLength(1);
  await expect(question).toBeVisible();
  await sandbox.reply({ path: 'lead/update_assignee/', body: { status: true } });
  await expect(question.getByRole('button', { name: /^Confirm$/ })).toBeEnabled();
  await button(page, 'Confirm').click();
  await expect(page).toHaveURL(/dashboard\/lead$/);
  const sent = await sandbox.received('lead/update_assignee/5002');
  expect(sent.map(({ body }) => body)).toEqual([{ user_id: 8 }, { user_id: 8 }]);
});

test('a partner’s card shows business his assignee, and central operations the end of his number', async ({ page }) => {
  await page.goto('/kit');
  const cards = page.locator('#Records .record-card');
  await expect(cards.nth(0)).toContainText('Rejected on05 January 2027');
  await expect(cards.nth(0)).toContainText('Neha Sharma');
  await expect(cards.nth(1)).toContainText('*****2345');
  await expect(cards.nth(1)).not.toContainText('Neha Sharma');
  await expect(cards.nth(1).getByRole('link')).toHaveCount(0);
});

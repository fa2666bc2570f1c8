/*
 * Follows a lead from the choice of an assignee to the request that hands it over, and checks what
 * a record card shows to two kinds of users. The first test puts a failure before each success,
 * once for the list and once for the handover, and expects the user to stay where he can try
 * again. The sandbox plays the server and records what it receives.
 */
import { button, expect, signIn, test } from '../app';

test('somebody is handed a lead: found by name, asked for again after a failure, told only once it worked', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'DMA');
  await page.goto('/kit');
  // The awkward entries are meant: one name contains markup that must show letter for letter, and
  // one person has no name, which the search has to survive.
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
  // The anchored name does not fit a label with a countdown, so the second tap waits until the
  // lock of the first is over.
  await expect(question.getByRole('button', { name: /^Confirm$/ })).toBeEnabled();
  await button(page, 'Confirm').click();
  await expect(page).toHaveURL(/dashboard\/lead$/);
  const sent = await sandbox.received('lead/update_assignee/5002');
  // The refused request and the repeated one both carry the id of the chosen person.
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

/*
 * Checks that one tap has one effect: it does not answer a dialog it has just opened, open a page
 * twice, or hit a button hidden by a message. Some tests measure boxes and act on coordinates,
 * since the ordinary click waits until an element is ready and would hide such cases. The others
 * use the browser's or the phone's way back and check that it closes what lies open before it
 * leaves the page.
 */
import { button, expect, type Page, signIn, test } from '../app';
import { asPhone } from '../phone';

/**
 * Goes through the menu rather than by address, so that the dashboard lies behind the settings in
 * the history. The last step back of the first test relies on it.
 */
async function openSettings(page: Page) {
  await signIn(page, 'DMA');
  await page.goto('/dashboard/home');
  await button(page, 'Menu').click();
  await button(page, 'Settings & Privacy').click();
  await button(page, 'Settings').click();
}

test('a step back closes the open dialog, and the tap that opened it cannot answer it', async ({ page, sandbox }) => {
  await openSettings(page);
  const question = page.getByRole('dialog');
  const deletion = page.getByRole('switch', { name: 'Delete Account' });
  await deletion.click();
  // The place of the answer is measured while the dialog is open. It is used again after closing,
  // because the dialog will reappear at the same spot.
  const { x = 0, y = 0 } = (await button(page, 'Yes').boundingBox()) ?? {};
  await page.goBack();
  await expect(question).toHaveCount(0);
  await expect(deletion).not.toBeChecked();
  // The step back is spent on the dialog and leaves the page where it is.
  await expect(page).toHaveURL('/settings');

  // Faster than any finger: as soon as the answer stands there.
  await deletion.evaluate(
    async (opener: HTMLElement, [left, top]) => {
      // Lists the elements under a point, topmost first. Adding 10 to the corner moves the point
      // inside the button.
      const at = () => document.elementsFromPoint(left + 10, top + 10) as HTMLElement[];
      opener.click();
      // Looks once per frame until the answer is anywhere under the point. The click then goes to
      // the topmost element, which need not be the answer; this is what a finger would hit.
      while (!at().some(element => element.textContent === 'Yes')) await new Promise(requestAnimationFrame);
      at()[0]?.click();
    },
    [x, y] as const,
  );
  // Works just if the dialog is still open, so the early click has not answered it.
  await button(page, 'No').click();
  await expect(question).toHaveCount(0);
  expect(await sandbox.received('user/delete')).toHaveLength(0);
  // One step is enough to leave the settings, so neither dialog has left an entry in the history.
  await page.goBack();
  await expect(page).toHaveURL('/dashboard/home');
});

test('the phone’s back button closes what lies open, and does nothing else', async ({ page }) => {
  const phone = await asPhone(page);
  await openSettings(page);
  await page.getByRole('switch', { name: 'Delete Account' }).click();
  await expect(button(page, 'Yes')).toBeVisible();
  // The first press finds the dialog open and closes it, the second finds nothing open and must
  // leave the page alone. The two labels are for the reader.
  for (const _ of ['the dialog', 'nothing']) {
    await phone.tell('App', 'backButton', {});
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(page).toHaveURL('/settings');
  }
});

test('what opens another page opens it once on a double tap', async ({ page, context }) => {
  await signIn(page, 'DMA');
  await page.goto('/dashboard/home');
  await button(page, 'Menu').click();
  const [opened] = await Promise.all([context.waitForEvent('page'), button(page, 'Rate Us').dblclick()]);
  await opened.waitForLoadState();
  // The page itself and one more; a second opened page would make it three.
  expect(context.pages()).toHaveLength(2);
});

test('a message covers no button, however many a page has at its foot', async ({ page, sandbox }) => {
  const covered = async (message: string) => {
    const toast = page.locator('.toast-msg', { hasText: message });
    await expect(toast).toBeVisible();
    return toast.evaluate(({ parentElement }) => {
      const { top = 0, bottom = 0 } = parentElement?.getBoundingClientRect() ?? {};
      // Two boxes share a strip of the screen if each begins above the end of the other. With a
      // message from 500 to 560, a button from 550 to 600 counts, and one from 560 to 610 does
      // not. Sideways position is ignored, and a height of zero means that the button is not
      // displayed.
      const isBelow = (button: Element) => {
        const box = button.getBoundingClientRect();
        return box.height > 0 && box.top < bottom && box.bottom > top;
      };
      return [...document.querySelectorAll('ion-modal .button, .page-footer .button')].filter(isBelow).length;
    });
  };
  const checkScoreBody = { first_name: 'Savita', pan: 'BQWPS1234K', mobile_no: '9822011223', email: 'a@b.in' };
  const lead = { leadBureauCustomerData: { leadId: 4999, scoreType: 'CIBIL' as const, checkScoreBody } };
  // The failing requests produce the message that is measured. They have to fail on both pages of
  // the loop, not just on the first.
  await sandbox.reply({ method: 'GET', path: 'user', status: 500, body: {}, times: 0 });
  await signIn(page, 'DMA', { lead });
  for (const [path, name] of Object.entries({
    '/dashboard/teams': 'Invite Team Member',
    '/add-cibil-details': 'Continue Without Payment',
  })) {
    await page.goto(path);
    await expect(button(page, name)).toBeVisible();
    expect(await covered('Our servers are having trouble'), path).toBe(0);
  }
});

test('a click closes a message, though the mouse moves a little with it', async ({ page }) => {
  await signIn(page, 'DMA');
  await page.goto('/settings');
  await expect(page.getByRole('switch').first()).toBeVisible();
  await page.context().setOffline(true);
  const message = page.getByText('Internet Not Available');
  // Hovering waits until the message has stopped moving, so the box read next is its final place.
  await message.hover();
  const { x, y } = (await message.boundingBox()) ?? { x: 0, y: 0 };
  await page.mouse.move(x + 20, y + 10);
  await page.mouse.down();
  // Two pixels between press and release make this a tiny drag, which still has to count as a
  // click.
  await page.mouse.move(x + 22, y + 10);
  await page.mouse.up();
  await expect(message).toHaveCount(0);
});

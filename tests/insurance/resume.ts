import type { Page } from '../app';
import { button, openWith } from '../shown';

/** From the lead to wherever its application goes on. */
export async function resume(page: Page, id: number) {
  await openWith(page, '/insurance-lead-details', { id });
  await button(page, 'Proceed').click();
}

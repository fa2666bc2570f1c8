import type { Locator } from '@playwright/test';
import { button, choice, drawn, expect, field, giveFile, type Page, signIn } from '../app';

export const application = (lender_id: number, lender_name: string) => ({
  id: 8921,
  lead_id: 4992,
  lender_id,
  lender_name,
});

/** The lender's form for a customer of the demo trade; `more` is what its record holds already. */
export const open = async (
  page: Page,
  lender: ReturnType<typeof application>,
  step = 'step1',
  product_category_id = 3,
  more: object = {},
) => {
  const lead = {
    leadFlowData: { leadId: 4992, category_name: 'Home Loan', selectedProductData: { product_category_id } },
    selectedLender: [lender],
    lenderSpecificDetails: { step, ...more },
  };
  await signIn(page, 'DMA', { lead });
  await page.goto('/lead-lender-specific-form-steps');
};

/** Answers by their labels: a text, an option's text, or a tick. */
export async function fill(page: Page, answers: Record<string, string | boolean>) {
  await field(page, Object.keys(answers)[0] ?? '')
    .or(choice(page, Object.keys(answers)[0] ?? ''))
    .first()
    .waitFor();
  for (const [label, answer] of Object.entries(answers)) {
    const asked = field(page, label);
    if (typeof answer === 'boolean') await asked.setChecked(answer);
    else if (await choice(page, label).count()) await choice(page, label).selectOption(answer);
    else if ((await asked.getAttribute('aria-haspopup')) === 'dialog') {
      await asked.click();
      await page.getByRole('searchbox').fill(answer);
      await page.getByRole('dialog').getByRole('button', { name: answer }).first().click();
      // The list gives the focus back once it has gone, which would take it from the next field.
      await expect(page.getByRole('dialog')).toHaveCount(0);
    } else await asked.fill(answer);
  }
}

const pdf = { name: 'paper.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };

export async function choose(tile: Locator, file = pdf) {
  const page = tile.page();
  await tile.click();
  await giveFile(page.getByRole('dialog').getByRole('button', { name: 'Upload Document' }), file);
}

export const onward = (page: Page) => button(page, 'Save & Continue').click();

/** Puts each document into the last place that the form has for it. */
export async function upload(page: Page, labels: string[]) {
  for (const label of labels) {
    const held = await page.locator('.upload-tile.held').count();
    await choose(button(page, label).last());
    await expect(page.locator('.upload-tile.held')).toHaveCount(held + 1);
  }
}

/** Waits for the reply to an upload under way, and for what the app makes of it. */
export async function stored(page: Page) {
  await page.waitForResponse('**/lead/upload_lender_document');
  await drawn(page);
}

/** Leaves the form for later. */
export async function later(page: Page) {
  await button(page, 'Continue Later').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Continue Later' }).click();
}

/*
 * Walks back and forth through the browser history and checks which pages a step may reach once
 * the lead in hand or the user has changed. The tests seed a lead through signIn, open pages, and
 * then compare the address after each goBack. A page that belongs to one lead must not reappear
 * while another is in hand, whereas the same lead finds its page as it was left. The order of the
 * visits is what each test is about, since it builds the history that is walked back afterwards.
 */
import { serviceLink } from '../../sandbox/demo/messages';
import type { LeadState } from '../../src/core/store/lead';
import { expect, type Page, signIn, test } from '../app';
import { card, openLeads } from '../lists';
import { button, shown } from '../shown';

const about = { lead_status: '30', product_category_id: 3 };
/**
 * The lead in hand at the start; opening Vinod's card later puts another one in its place.
 */
const kavita = { leadId: 4999, leadMobile: '9822100413', leadStatus: 'all', ...about } as const;

async function openVinod(page: Page) {
  await openLeads(page, 'All Leads');
  await card(page, 'Vinod Bhosale').click();
  await expect(shown(page).getByRole('heading', { name: 'Vinod Bhosale' })).toBeVisible();
}

/**
 * Pages that work on the lead in hand, each with the lead state it needs beyond leadFlowData. The
 * last one also needs the customer data of the same lead, number 4999.
 */
const pages: Record<string, Partial<LeadState>> = {
  '/professional-info': {},
  '/select-lead-product': {},
  '/selected-lender-list': {},
  '/bureau-report': {},
  '/add-cibil-details': { leadBureauCustomerData: { leadId: 4999, leadMobile: '9822100413' } },
};

for (const [path, more] of Object.entries(pages))
  test(`with another lead in hand, no step back leads to ${path}`, async ({ page }) => {
    await signIn(page, 'DMA', { lead: { leadFlowData: kavita, ...more } });
    await page.goto(path);
    await expect(shown(page).getByRole('button').first()).toBeVisible();
    await openVinod(page);
    // These two entries come from openVinod, which reaches the lead through the list, and belong
    // to no single lead.
    for (const place of ['/lead-list', '/dashboard/lead']) {
      await page.goBack();
      await expect(page).toHaveURL(place);
    }
    await page.goBack();
    // The third step would reach the first lead's page. Four of the paths give way to the leads
    // tab, while /add-cibil-details gives way to the page where a credit check begins.
    await expect(page).toHaveURL(path === '/add-cibil-details' ? '/check-bureau-score' : '/dashboard/lead');
    await expect(shown(page).first()).toBeVisible();
  });

test('from the applications of a new lead, steps back show its page once', async ({ page }) => {
  const sachin = { leadId: 4998, leadMobile: '9822108332', product_category_id: 1 };
  await signIn(page, 'DMA', { lead: { leadFlowData: sachin } });
  // Written beside the running app, which would go by its own.
  await page.goto('/sandbox');
  await page.evaluate(() => {
    // Two entries are laid down with their positions, 0 for the page where a lead is added and 1
    // for the list of lenders. The reload then starts the app on the second with the first behind
    // it.
    history.replaceState({ position: 0 }, '', '/dashboard/add-lead');
    history.pushState({ position: 1 }, '', '/selected-lender-list');
  });
  await page.reload();
  await button(page, 'Add More Lenders').click();
  await shown(page).getByRole('listitem').filter({ hasText: 'HDFC Bank' }).click();
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/selected-lender-list');
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/lender-specific-info');
  // The lender list was visited twice on the way here. Going back from /lender-specific-info skips
  // those visits, shows the lead's own page once and then reaches the entry at position 0.
  for (const place of ['/lead-details', '/dashboard/add-lead']) {
    await page.goBack();
    await expect(page).toHaveURL(place);
  }
});

test('with the same lead in hand a step back finds the page as it was', async ({ page }) => {
  await signIn(page, 'DMA', { lead: { leadFlowData: kavita } });
  await page.goto('/professional-info');
  await page.getByLabel('Employment Type *').selectOption('Self Employed');
  // A goto leaves the document, so the step back has to bring the choice back rather than find the
  // form still open.
  await page.goto('/settings');
  await page.goBack();
  await expect(page.getByLabel('Employment Type *')).toHaveValue('Self Employed');
});

test('no step back leads a customer from his link to the pages of whoever used the device before', async ({ page }) => {
  await signIn(page, 'DMA', { lead: { leadList: { stage: 'all' } } });
  await page.goto('/lead-list');
  await expect(card(page, 'Vinod Bhosale')).toBeVisible();
  // The link opens a customer's visit on top of the list that the signed-in user has left in the
  // history.
  await page.goto(serviceLink('check_score=true&score_type=Equifax'));
  await expect(page).toHaveURL('/add-bureau-score');
  await page.goBack();
  // The entry behind the link still exists, but shows this notice in place of the leads.
  await expect(page.getByText('Your visit ends here.')).toBeVisible();
  await page.goForward();
  // Stepping back must not spoil the visit itself: going forward finds the customer's form again.
  await expect(page.getByLabel('PAN *')).toBeVisible();
});

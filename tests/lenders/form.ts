import { type Page, signIn } from '../app';

export const choice = (page: Page, name: string) => page.getByRole('combobox', { name, exact: true });

export const application = (lender_id: number, lender_name: string) => ({
  id: 8921,
  lead_id: 4992,
  lender_id,
  lender_name,
});

/** The lender's form for a customer of the demo trade. */
export const open = async (page: Page, lender: ReturnType<typeof application>, step = 'step1') => {
  const lead = {
    leadFlowData: { leadId: 4992, category_name: 'Home Loan', selectedProductData: { product_category_id: 3 } },
    selectedLender: [lender],
    lenderSpecificDetails: { step },
  };
  await signIn(page, 'DMA', { lead });
  await page.goto('/lead-lender-specific-form-steps');
};

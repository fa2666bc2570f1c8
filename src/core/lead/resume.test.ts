/*
 * Runs `nextOf` over a table of lead records, once for a partner and once for a customer, and
 * compares the path and step it gives with the expected ones.
 */
import { expect, test } from 'vitest';
import { paths } from '../paths';
import type { LeadRecord } from '../records/lead';
import { nextOf } from './resume';

test('a lead goes on where it stopped, from its page as by a customer’s link, and offers nothing where it can’t', () => {
  // Null and not undefined: an undefined entry would take the default below, and "nowhere" for the
  // customer would turn into the partner's page.
  const none = null;
  type Next = [path: string, step: string] | null;
  /** Where a partner goes on, and the customer if that is somewhere else. */
  const cases: [Partial<LeadRecord>, ...next: Next[]][] = [
    [{ lead_status: '1' }, [paths.loanLeadInfoSteps, 'step2']],
    [{ lead_status: '1', product_id: undefined }, [paths.selectLeadProduct, 'step2']],
    [{ lead_status: '10', product_id: undefined }, [paths.selectLeadProduct, ''], none],
    [{ lead_status: '30', product_id: undefined, scope_type: 'Both' }, none],
    [
      { lead_status: '10', scope_type: 'CIBIL' },
      [paths.loanLeadInfoSteps, 'step5'],
      [paths.loanLeadInfoSteps, 'step4'],
    ],
    [{ lead_status: '10', scope_type: 'equifax' }, [paths.loanLeadInfoSteps, 'step3']],
    [{ lead_status: '10', scope_type: 'Both' }, [paths.loanLeadInfoSteps, 'step3']],
    [{ lead_status: '10' }, none],
    [{ lead_status: '30', product_id: '1' }, [paths.professionalInfo, 'step6']],
    [
      { lead_status: '30', product_category_id: 7 },
      [paths.custodianSelection, 'step6'],
      [paths.professionalInfo, 'step6'],
    ],
    [{ lead_status: '40' }, [paths.lenderSelection, 'step7']],
    [{ lead_status: '40', isLenderSelected: true }, [paths.selectedLenders, 'step7']],
    [{ lead_status: '70' }, [paths.lenderSpecificInfo, 'step8']],
    [{ lead_status: '51', application_status: '71', lender_name: 'HDFC Bank' }, [paths.lenderSpecificInfo, 'step8']],
    [{ lead_status: '51', application_status: '71', lender_name: 'Tata Capital' }, none],
    [{ lead_status: '71' }, [paths.lenderSpecificInfo, 'step8']],
    [{ lead_status: '50' }, none, [paths.lenderSpecificInfo, 'step8']],
    [{ lead_status: '30', product_id: 2 }, [paths.professionalInfo, 'step6']],
    [
      { lead_status: '70', product_id: 2 },
      [paths.insuranceLeadSteps, 'step8'],
      [paths.insuranceManagerSelection, 'step8'],
    ],
    [{ lead_status: '90', product_id: 2 }, none, [paths.insuranceManagerSelection, '']],
    [{ lead_status: '30', product_id: 4 }, none],
  ];
  for (const [about, ...expected] of cases) {
    // The case is spread last, so `product_id: undefined` removes the product 1 that the other
    // cases start with.
    const record = { id: 5002, product_id: 1, product_category_id: 1, ...about };
    const found = (['partner', 'customer'] as const).map(by => nextOf(record, by));
    // A row with one entry expects the same for both. For status '50' the partner has `none` and
    // the customer a page of his own; for status '10' without a product it is the other way round.
    const [partner, customer = partner] = expected;
    // `nextOf` answers undefined where there is nowhere to go on, so null is translated before
    // comparing.
    const said = [partner, customer].map(next => (next ? { path: next[0], step: next[1] } : undefined));
    // The record is given as the message, as otherwise a failure wouldn't tell which row it came
    // from.
    expect(found, JSON.stringify(about)).toEqual(said);
  }
});

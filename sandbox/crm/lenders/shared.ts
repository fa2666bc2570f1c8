import {
  checkLenderPincode,
  fetchLenderLoanPurposes,
  fetchLenderProductTypes,
  fetchLenderSubProducts,
} from '../../../src/core/requests/lenders/shared';
import { ok, on, refuse } from '../../backend';
import { places, unserved } from '../../demo/places';

const products: Record<string, [code: string, subProducts: string[]]> = {
  'Home Loans (Resident Indian)': ['HLRI', ['Purchase of a Flat', 'Self Construction', 'Plot and Construction']],
  'Home Loans (Informal Income)': ['HLII', ['Purchase of a Flat', 'Resale']],
  'Non-Home Loans (Resident Indian)': ['NHRI', ['Loan Against Property', 'Commercial Purchase']],
};

const purposes = ['Own Use', 'Investment', 'Repairs and Renovation'];

export const answers = [
  on(fetchLenderProductTypes, () =>
    ok({ data: Object.entries(products).map(([product_type, [product_code]]) => ({ product_code, product_type })) }),
  ),
  on(fetchLenderSubProducts, ({ body }) => {
    const [code, names] = Object.values(products).find(([known]) => known === body.product_code) ?? ['', []];
    return ok({ data: names.map((name, at) => ({ sub_product_code: `${code}${at + 1}`, sub_product_type: name })) });
  }),
  on(fetchLenderLoanPurposes, ({ body }) =>
    ok({
      data: purposes.map((name, at) => ({
        loan_purpose_code: `${body.sub_product_code}P${at + 1}`,
        loan_purpose: name,
      })),
    }),
  ),
  on(checkLenderPincode, ({ body: { pincode } }) =>
    pincode === unserved
      ? refuse('The lender does not serve this pin code')
      : ok({ data: { responseObj: pincode in places ? [{ pincode }] : [] } }),
  ),
];

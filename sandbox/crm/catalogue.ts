import {
  getConsultantCities,
  getConsultantDesignations,
  getConsultants,
  getFilterSubProducts,
  getLenderProduct,
  getLenders,
  getLoanCategories,
  getProducts,
} from '../../src/core/requests/catalogue';
import { ProductTypeIds } from '../../src/core/tables/products';
import { ok, on, refuse } from '../backend';
import { branches, consultants, designations, lenderProduct, lendersBy, loanCategories } from '../demo/catalogue';
import { products } from '../demo/products';
import { pageOf } from '../lists';

const loans = products.find(({ id }) => id === ProductTypeIds.LOAN)?.category ?? [];

/** One of "pune::new delhi"; without any, everything fits. */
const isAmong = (asked: string | null, text: string) => !asked || asked.split('::').includes(text.toLowerCase());

export const answers = [
  on(getProducts, () => ok({ product_list: products })),
  on(getFilterSubProducts, () => ok({ list: loans.map(({ cat_id, name }) => ({ id: cat_id, category_name: name })) })),
  on(getLenders, ({ query }) =>
    ok(
      lendersBy(
        Number(query.get('subproduct_id')) || undefined,
        query.get('searchItem') ?? query.get('searchLender') ?? '',
      ),
    ),
  ),
  on(getLenderProduct, ({ query }) => {
    const data = lenderProduct(Number(query.get('lender_prod_id')));
    return data ? ok({ data }) : refuse('This product is no longer offered');
  }),
  on(getLoanCategories, ({ tail }) => ok({ data: loanCategories(Number(tail)) })),
  on(getConsultants, ({ query }) => {
    const found = consultants.filter(
      ({ location, designation }) =>
        isAmong(query.get('city'), location) && isAmong(query.get('designation'), designation),
    );
    return ok({ data: pageOf(found, query, ({ full_name }) => full_name) });
  }),
  on(getConsultantCities, () => ok({ data: branches.map(location => ({ location })) })),
  on(getConsultantDesignations, () => ok({ data: designations.map(designation => ({ designation })) })),
];

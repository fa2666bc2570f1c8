/*
 * Answers catalogue requests from demo tables: products, lenders, loan categories, consultants and
 * the choices of their filters. Each entry pairs a request with a function that reads the query or
 * the path's tail and wraps what it finds in ok or refuse. No handler here touches the world. Only
 * the consultants are filtered and paged, through narrowing, isAsked and pageOf.
 */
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
import type { consultantFilters } from '../../src/core/store/filters';
import { ProductTypeIds } from '../../src/core/tables/products';
import { ok, on, refuse } from '../backend';
import { branches, consultants, designations, lenderProduct, lendersBy, loanCategories } from '../demo/catalogue';
import { products } from '../demo/products';
import { isAsked, type Narrowing, pageOf } from '../lists';

/**
 * Without a loan product this is an empty list, so the sub-product filter comes out empty instead
 * of failing at load.
 */
const loans = products.find(({ id }) => id === ProductTypeIds.LOAN)?.category ?? [];

/** Whether a text is one of several, such as "pune::new delhi". */
const among = (text: string) => (asked: string) => asked.split('::').includes(text.toLowerCase());

/**
 * Only the record's side is lowercased, so the asked text must be lower case already: "pune::new
 * delhi" finds New Delhi, "New Delhi" does not.
 */
const narrowing = ({ location, designation }: (typeof consultants)[number]): Narrowing<typeof consultantFilters> => ({
  city: among(location),
  designation: among(designation),
});

/**
 * For lenders, a sub-product that is missing, zero or not a number becomes undefined. An empty
 * searchItem still wins over searchLender, because ?? passes over null alone.
 */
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
    // A missing id becomes 0 here, since Number(null) is 0.
    const data = lenderProduct(Number(query.get('lender_prod_id')));
    return data ? ok({ data }) : refuse('This product is no longer offered');
  }),
  on(getLoanCategories, ({ tail }) => ok({ data: loanCategories(Number(tail)) })),
  on(getConsultants, ({ query }) => {
    const found = consultants.filter(one => isAsked(narrowing(one), query));
    // Paging comes after the filter, so that pages are cut from the matches alone.
    return ok({ data: pageOf(found, query, ({ full_name }) => full_name) });
  }),
  on(getConsultantCities, () => ok({ data: branches.map(location => ({ location })) })),
  on(getConsultantDesignations, () => ok({ data: designations.map(designation => ({ designation })) })),
];

import { getFilterSubProducts, getProducts } from '../../src/core/requests/catalogue';
import { ProductTypeIds } from '../../src/core/tables/products';
import { ok, on } from '../backend';
import { products } from '../demo/products';

const loans = products.find(({ id }) => id === ProductTypeIds.LOAN)?.category ?? [];

export const answers = [
  on(getProducts, () => ok({ product_list: products })),
  on(getFilterSubProducts, () => ok({ list: loans.map(({ cat_id, name }) => ({ id: cat_id, category_name: name })) })),
];

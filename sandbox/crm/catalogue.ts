import { getProducts } from '../../src/core/requests/catalogue';
import { ok, on } from '../backend';
import { products } from '../demo/products';

export const answers = [on(getProducts, () => ok({ product_list: products }))];

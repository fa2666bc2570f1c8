/*
 * Draws a button for each product, which opens the page of its sub-products, and below them one
 * for the products tab. The list is taken from the store; of the request only `waiting` is used,
 * to tell a list that is still to come from one that did not come.
 */
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import type { ProductRow } from '../../core/records/products';
import { getProducts } from '../../core/requests/catalogue';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { setProductCard } from '../../core/store/users';
import { cardGradient } from '../../core/tables/colours';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Skeleton } from '../../ui/kit/page/Skeleton';
import { openTab } from '../../ui/parts/dashboard/dashboardTabs';
import { useReply } from '../../ui/screens/useReply';
import './StartSellingProductsCard.css';

/**
 * The address of the background goes through `JSON.stringify` to get its quotes, so that brackets
 * or blanks in it don't end the CSS `url()` early.
 */
export function StartSellingProductsCard() {
  const t = useT();
  const dispatch = useAppDispatch();
  const { waiting } = useReply(getProducts, { loader: false, once: true });
  // A list in the store shows at once, even while a request runs. No list during the waiting gives
  // undefined, and so placeholders; no list after it gives an empty one, so that the placeholders
  // don't stay for ever.
  const products = useAppSelector(state => state.users.productList) ?? (waiting ? undefined : []);

  // The choice goes into the store before the page changes, since the path names no product. A
  // product without categories does not get here: its button is disabled.
  const open = ({ id, name }: ProductRow) => {
    dispatch(setProductCard({ id, productName: name, isHome: true }));
    go(paths.subProduct);
  };

  return (
    <section className="card selling">
      <h3>{t('Start Selling Our Products')}</h3>
      <div>
        {products
          ? products.map((product, place) => (
              <button key={product.id} type="button" disabled={!product.category?.length} onClick={() => open(product)}>
                {product.label && <small className="badge">{t(product.label)}</small>}
                <span style={{ backgroundImage: product.bg && `url(${JSON.stringify(product.bg)})` }}>
                  <i style={{ background: cardGradient(place) }}>
                    <img src={product.icon} alt="" width={40} height={40} />
                  </i>
                </span>
                {t(product.name)}
              </button>
            ))
          : [1, 2, 3, 4].map(place => <Skeleton key={place} height={104} />)}
      </div>
      <CooldownButton
        noTimer
        expand="block"
        fill="outline"
        title="Explore All Products"
        onClick={() => dispatch(openTab(paths.products))}
      />
    </section>
  );
}

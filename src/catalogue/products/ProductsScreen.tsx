/*
 * Lists the products held in the store as tiles and opens the kinds of the tapped one. The reply
 * to the request is not drawn from directly: the tiles come from `productList`, and the reply only
 * decides what stands there while that list is empty.
 */
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import type { ProductRow } from '../../core/records/products';
import { getProducts } from '../../core/requests/catalogue';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { setProductCard } from '../../core/store/users';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { DashboardPage } from '../../ui/parts/dashboard/DashboardPage';
import { ProductTile } from '../../ui/parts/ProductTile';
import { Awaited } from '../../ui/screens/Awaited';
import { usePageReport } from '../../ui/screens/usePageReport';
import { useReply } from '../../ui/screens/useReply';
import './products.css';

/** The Products tab: what the firm sells. */
export default function ProductsScreen() {
  const dispatch = useAppDispatch();
  const answer = useReply(getProducts, { loader: false });
  const products = useAppSelector(state => state.users.productList) ?? [];
  usePageReport('product_page');

  // The id and name are stored before the move, because the next screen looks up its product by
  // that id. Products without categories never get here, as their tiles are disabled.
  const open = ({ id, name }: ProductRow) => {
    dispatch(setProductCard({ id, productName: name }));
    go(paths.subProduct);
  };

  return (
    <DashboardPage title="Products">
      {!products.length && <Awaited answer={answer}>{() => <NoDataFound />}</Awaited>}
      <div className="product-tiles">
        {products.map((product, place) => (
          <ProductTile
            key={product.id}
            product={product}
            place={place}
            disabled={!product.category?.length}
            onClick={() => open(product)}
          />
        ))}
      </div>
    </DashboardPage>
  );
}

/*
 * Lets the user tick a product, then a category, then a purpose, and starts the lead's journey
 * from them. The ticks are ids in the store's `leadFlowData`; each render finds their rows again
 * with `pickedIn`, and `readyToProceed` tells whether they suffice. A choice at one level clears
 * those below it, so that no purpose stays behind from another category. Only the folding of a
 * category is local state.
 */
import { Fragment, useState } from 'react';
import { go } from '../../core/address';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { type Picked, pickedIn } from '../../core/lead/pickedIn';
import type { Id } from '../../core/records/common';
import type { ProductRow } from '../../core/records/products';
import { getProducts } from '../../core/requests/catalogue';
import { patchLeadFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { RadioGroup } from '../../ui/kit/fields/RadioOption';
import { TextField } from '../../ui/kit/fields/TextField';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Icon } from '../../ui/kit/pictures/Icon';
import { useUnsettled } from '../../ui/parts/leads/useUnsettled';
import { CategoryTile, ProductTile } from '../../ui/parts/ProductTile';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';
import { isOthers, productsFor, readyToProceed, startJourney } from './pickedProduct';
import './SelectLeadProductScreen.css';

/**
 * One shared array, so that the fallback keeps its identity from render to render.
 */
const noProducts: ProductRow[] = [];

/** Where each lead begins. What is ticked lies in the lead itself, so that another lead finds nothing of it. */
export default function SelectLeadProductScreen() {
  const dispatch = useAppDispatch();
  const known = useAppSelector(state => state.users.productList) ?? noProducts;
  const lead = useAppSelector(state => state.lead.leadFlowData) ?? {};
  const products = productsFor(lead, known);
  const back = useAppSelector(leadExitPath);
  // Tiles are compared with the picked rows by `===`, so the rows have to be looked up in the very
  // list that is drawn.
  const picked = pickedIn(products, lead);
  // Either undefined or the complete choice, so the same value enables the button and is handed to
  // `startJourney`. With the purpose "Others", a text of blanks alone leaves it undefined.
  const ready = readyToProceed(picked, lead.others);

  // The rows are drawn from the store, not from this reply. The reply matters only while the list
  // is empty: it then decides between waiting and "no data".
  const answer = useReply(getProducts, { loader: false });
  useUnsettled();

  // Called without an id it clears the whole choice, which `leave` relies on. Tapping the product
  // that is already picked also clears its category and purpose.
  const pickProduct = (productId?: Id) =>
    dispatch(patchLeadFlow({ productId, subProductId: undefined, purposeId: undefined, others: '' }));

  // The choice lives in the store and would outlast this page, so it is cleared before going back.
  const leave = () => {
    pickProduct();
    go(back);
  };

  return (
    <Page
      header={<PageHeader name="Select Product" back={lead.from !== 'customer' && leave} />}
      footer={
        <CooldownButton
          expand="block"
          title="Proceed"
          disabled={!ready}
          onClick={() => ready && dispatch(startJourney(ready))}
        />
      }
    >
      {!products.length && <Awaited answer={answer}>{() => <NoDataFound />}</Awaited>}
      <div className="lead-products">
        {products.map((product, place) => (
          <Fragment key={product.id}>
            <ProductTile
              product={product}
              place={place}
              aria-pressed={product === picked.product}
              onClick={() => pickProduct(product.id)}
            />
            {product === picked.product && Boolean(product.category?.length) && (
              <Categories {...picked} others={lead.others} />
            )}
          </Fragment>
        ))}
      </div>
    </Page>
  );
}

/**
 * Drawn only beneath the picked product, so picking another one mounts it anew with nothing
 * folded.
 */
function Categories({ product, category: picked, purpose, others = '' }: Picked & { others?: string }) {
  const t = useT();
  const dispatch = useAppDispatch();
  const [folded, setFolded] = useState(false);

  // A tap on the picked category only folds or unfolds it and keeps the purpose. With category 7
  // open, tapping 7 folds it and tapping 7 again opens it; tapping 9 then picks 9, unfolded, and
  // clears the purpose and the text for "Others".
  const pickCategory = (subProductId: Id) => {
    const again = subProductId === picked?.cat_id;
    setFolded(again && !folded);
    if (!again) dispatch(patchLeadFlow({ subProductId, purposeId: undefined, others: '' }));
  };

  return (
    <div className="lead-categories">
      {product?.category?.map(category => {
        // At most the picked category is open, so the purposes on show belong to the stored
        // `subProductId`.
        const open = category === picked && !folded;
        return (
          <Fragment key={category.cat_id}>
            <CategoryTile category={category} aria-expanded={open} onClick={() => pickCategory(category.cat_id)}>
              <Icon name="down" size={20} />
            </CategoryTile>
            {open && (
              <div className="lead-purposes">
                <RadioGroup
                  title={t(textOf(category.name).trim())}
                  data={category.purpose?.map(({ purpose_id, name }) => ({
                    value: purpose_id,
                    label: textOf(name).trim(),
                  }))}
                  value={purpose?.purpose_id}
                  onSelectionChange={purposeId => dispatch(patchLeadFlow({ purposeId, others: '' }))}
                />
                {isOthers(purpose) && (
                  <TextField
                    placeholder="Others"
                    maxLength={20}
                    value={others}
                    onChange={event => dispatch(patchLeadFlow({ others: event.target.value }))}
                  />
                )}
              </div>
            )}
          </Fragment>
        );
      })}
    </div>
  );
}

/*
 * Shows the categories of the product chosen before and opens the lenders of the tapped one. The
 * product's id lives in `users.productFlow` and its row is looked up in the shared product list,
 * while the choice made here goes into `lead.productFlowData`. A tap reports an event, writes that
 * record and then opens the sheet or moves on, in this order, since the sheet's title is read from
 * the record.
 */
import { useState } from 'react';
import { go } from '../../core/address';
import { inShell } from '../../core/device/shell';
import { paths } from '../../core/paths';
import type { CategoryRow } from '../../core/records/products';
import { type PageEvent, reportPage } from '../../core/reports/analytics';
import { getProducts } from '../../core/requests/catalogue';
import { patchProductFlow } from '../../core/store/flows';
import { setProductFlow } from '../../core/store/lead';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { setProductCard } from '../../core/store/users';
import { byProduct, ProductCategory, ProductTypeIds } from '../../core/tables/products';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';
import { useWide } from '../../ui/kit/useWide';
import { CategoryTile } from '../../ui/parts/ProductTile';
import { Awaited } from '../../ui/screens/Awaited';
import { useExitWithout } from '../../ui/screens/useExitWithout';
import { usePageReport } from '../../ui/screens/usePageReport';
import { useReply } from '../../ui/screens/useReply';
import { LenderListPanel } from '../lenders/LenderListPanel';
import './products.css';

/**
 * A category that is not listed here gives undefined, and `open` then picks the event by where the
 * app runs.
 */
const events: Record<number, PageEvent | undefined> = {
  [ProductCategory.PERSONAL_LOAN]: 'personal_loan_lenders',
  [ProductCategory.BUSINESS_LOAN]: 'business_loan_lenders',
  [ProductCategory.HOME_LOAN]: 'home_loan_lenders',
  [ProductCategory.LOAN_AGAINST_PROPERTY]: 'loan_property_lenders',
};

/** The kinds of a product. Each leads to its lenders: beside them where there is room, else on a page of their own. */
export default function SubProductScreen() {
  const dispatch = useAppDispatch();
  const wide = useWide();
  const { id, isHome } = useAppSelector(state => state.users.productFlow) ?? {};
  // Undefined until the list has come, and also when no row has this id. Then the state of the
  // reply is drawn in place of the tiles.
  const product = useAppSelector(state => state.users.productList)?.find(product => product.id === id);
  const answer = useReply(getProducts, { loader: false, once: true });
  const [listing, setListing] = useState(false);
  usePageReport('sub_product');

  useExitWithout(id, paths.products);

  // The goal is settled and the move asked for before the card is emptied, as this screen still
  // leans on the card's id.
  const leave = () => {
    go(isHome ? paths.home : paths.products);
    dispatch(setProductCard({}));
  };

  const open = ({ cat_id, name }: CategoryRow) => {
    // A home loan reports `home_loan_lenders` everywhere. A category without an event of its own
    // reports `sub_product` outside the shell and nothing inside it.
    const event = events[cat_id] ?? (inShell() ? undefined : 'sub_product');
    if (event) reportPage(event);
    // Whichever way the user came last, nothing of another lender stays.
    dispatch(setProductFlow({ ...byProduct, subProductId: cat_id, title: name }));
    // With room, the lenders open in a sheet over this page and the address stays as it is.
    if (wide) setListing(true);
    else go(paths.allLenders);
  };

  // Only the search term is emptied. The category's title stays in the record, so the sheet's
  // heading does not change while it closes.
  const close = () => {
    setListing(false);
    dispatch(patchProductFlow({ searchTerm: '' }));
  };

  return (
    <Page header={<PageHeader name="Sub Product" back={leave} />}>
      {!product && <Awaited answer={answer}>{() => <NoDataFound />}</Awaited>}
      <div className="sub-products">
        {product?.category?.map(category => (
          <CategoryTile key={category.cat_id} category={category} onClick={() => open(category)} />
        ))}
      </div>
      <LenderSheet isOpen={listing} close={close} />
    </Page>
  );
}

/**
 * The heading is made of two texts translated apart: a title of `Home Loan ` under the loan
 * product becomes `Home Loan Lenders`, under another product it ends in `Insurers`. The title is
 * trimmed first, so stray blanks neither spoil the lookup nor double the gap.
 */
function LenderSheet({ isOpen, close }: { isOpen: boolean; close: () => void }) {
  const t = useT();
  const title = useAppSelector(state => state.lead.productFlowData?.title);
  // The id is made a number first, because strict equality would fail for an id kept as text.
  const isLoans = useAppSelector(state => Number(state.users.productFlow?.id) === ProductTypeIds.LOAN);
  return (
    <SheetModal
      isOpen={isOpen}
      close={close}
      isList
      title={`${t(textOf(title).trim())} ${t(isLoans ? 'Lenders' : 'Insurers')}`}
    >
      <LenderListPanel />
    </SheetModal>
  );
}

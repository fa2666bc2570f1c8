/*
 * Fetches the lenders for the current catalogue flow and shows them as top lenders and a long list
 * of others, with a search above. The store's flow data drives it all: it shapes the query, holds
 * the search term and receives the lender that is picked. Picking one stores it first and then
 * opens the next page, which depends on the way the user came.
 */
import { go } from '../../core/address';
import { url, urlWhenSet } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { ProductFlowData } from '../../core/records/products';
import { type CatalogueLender, getLenders, lendersOf } from '../../core/requests/catalogue';
import { patchProductFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { byLender } from '../../core/tables/products';
import { isOn } from '../../core/text/numbers';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { SearchBar } from '../../ui/kit/fields/SearchBar';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { VirtualList } from '../../ui/kit/page/VirtualList';
import { LenderLogo } from '../../ui/parts/LenderLogo';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';
import './LenderListPanel.css';

/** Asks for the lenders of a sub-product, or for all. */
function lenderQuery({ from, subProductId, lender_show = '0', searchTerm }: ProductFlowData) {
  // Whoever looks up a lender's products may have picked one of them on the way.
  if (!subProductId || from === byLender.from)
    return url`?lender_show=${lender_show}` + urlWhenSet({ searchLender: searchTerm });
  // With sub-product 7 and nothing else set, this gives ?subproduct_id=7&lender_show=0. The search
  // term is named searchItem here but searchLender in the query above, so the two can't be merged
  // as they are.
  return url`?subproduct_id=${subProductId}&lender_show=${lender_show}` + urlWhenSet({ searchItem: searchTerm });
}

/**
 * Falls back from one id to the other, and at last to name and position, so that two lenders
 * without ids and of the same name still get different keys.
 */
const keyOf = ({ id, lender_id, name }: CatalogueLender, at: number) => id ?? lender_id ?? `${name} ${at}`;

/**
 * Only the lender's side is put in capitals, so the letter must be one already. An empty letter
 * matches every lender, which is how the unfiltered list comes about.
 */
const beginsWith = (letter: string) => (lender: CatalogueLender) =>
  textOf(lender.bank_name).toUpperCase().startsWith(letter);

/** The lenders for what was picked in the catalogue, with their search. A letter leaves those top lenders that begin with it. */
export function LenderListPanel({ letter = '' }: { letter?: string }) {
  const t = useT();
  const dispatch = useAppDispatch();
  const flow = useAppSelector(state => state.lead.productFlowData) ?? {};
  // The term typed in the search is part of the flow, so each accepted change of it alters this
  // query.
  const answer = useReply(getLenders, { param: lenderQuery(flow), loader: false });

  const open = ({ id, lender_id, lender_prod_id, name, icon }: CatalogueLender) => {
    const lenderId = id ?? lender_id;
    // The same order of ids as in the key above. The search term is emptied because the flow
    // outlives this panel, and the old term would otherwise still narrow the list on return.
    dispatch(patchProductFlow({ lenderId, lender_prod_id, bankTitle: name, bankIcon: icon, searchTerm: '' }));
    // The store is filled before the address changes, so the next page finds its lender there.
    go(flow.from === byLender.from ? paths.lenderLoanTypes : paths.lenderProductDetail);
  };

  /** Among the lenders the servers list one that is a way to all of them. */
  const openOther = (lender: CatalogueLender) => (lender.name === 'Home Loan' ? go(paths.allLenders) : open(lender));

  // Rows of the long list go through the check for the special entry; the top lenders open
  // directly.
  const row = (lender: CatalogueLender) => (
    <button type="button" className="plain lender-row" onClick={() => openOther(lender)}>
      <LenderLogo name={lender.name} src={lender.icon} />
      {textOf(lender.name)}
    </button>
  );

  return (
    <div className="stack lender-panel">
      <SearchBar
        placeholder="Search Lender by “Name”"
        least={3}
        value={flow.searchTerm}
        onChange={searchTerm => dispatch(patchProductFlow({ searchTerm }))}
      />
      <Awaited answer={answer}>
        {reply => {
          const { top, others } = lendersOf(reply);
          // Lenders that are switched off are dropped here, before the letter is applied. The
          // heading depends on this list, so it stays when no top lender begins with the chosen
          // letter. With H chosen, “Hill Bank” remains among the top ones, while the other lenders
          // are not filtered by letter at all.
          const shown = top.filter(({ status }) => isOn(status));
          return (
            <>
              {shown.length > 0 && <h3>{t('Top Lenders')}</h3>}
              <div className="top-lenders">
                {shown.filter(beginsWith(letter)).map((lender, at) => (
                  <button key={keyOf(lender, at)} type="button" className="plain" onClick={() => open(lender)}>
                    <LenderLogo name={lender.name} src={lender.icon} />
                    {textOf(lender.name)}
                  </button>
                ))}
              </div>
              {others.length > 0 && (
                <>
                  <h3>{t('Other Lenders')}</h3>
                  <VirtualList items={others.filter(({ status }) => isOn(status))} keyOf={keyOf} rowHeight={65}>
                    {row}
                  </VirtualList>
                </>
              )}
              {!top.length && !others.length && <NoDataFound />}
            </>
          );
        }}
      </Awaited>
    </div>
  );
}

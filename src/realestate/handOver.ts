import { go, thenHere } from '../core/address';
import { url } from '../core/http/url';
import { paths } from '../core/paths';
import type { Id } from '../core/records/common';
import { clearPageState, setPageState } from '../core/store/pageState';
import { store, useAppSelector } from '../core/store/store';
import { ProductTypeIds } from '../core/tables/products';
import { textOf } from '../core/text/words';
import { type Outcome, tellOutcome } from '../modules/outcome';

/** What one screen leaves for the next, by its key. Stored on phones: add fields, never rename one. */
interface Pages {
  RealEstateLeadOwnerSelection: { leadOwnerProps?: { propertyTypeId?: Id; propertyPurposeId?: Id } };
  LeadDetailsRealEstate: { leadDetailsProps?: { inpLeadId?: Id; inpApplicationId?: Id } };
  UpdateRealEstateLeadStatus: {
    applicationStatusProps?: { inpApplicationId?: Id; inpCurrentStatus?: Id; inpCurrentStatusLabel?: string };
  };
  RealEstateMessage: { message?: string; redirectTo?: string };
}

export const handOver = <Page extends keyof Pages>(pageKey: Page, data: Pages[Page]) =>
  store.dispatch(setPageState({ pageKey, data }));

export const useHanded = <Page extends keyof Pages>(page: Page) =>
  useAppSelector(state => state.pageState[page]) as Pages[Page] | undefined;

/** The user's leads, where those of real estate are one kind: for who finds nothing to work on, or begins on a fresh page. */
export const leadsPath = `${paths.leads}${url`?productId=${ProductTypeIds.REAL_ESTATE}`}`;

/** Leads to the user's real-estate leads at the end of a road. */
export const toLeads = (replace = false) =>
  go(paths.leads, { replace, state: { productId: ProductTypeIds.REAL_ESTATE } });

/**
 * Shows the server's words for what it has changed in the place of the form that asked for it: no step back leads to one that
 * is sent. A list stays behind them. Gives whether it has changed anything, wherever the user is.
 */
export const showOutcome = async (changing: Promise<Outcome | undefined>, { replace = true } = {}) =>
  Boolean(
    await thenHere(
      changing,
      ({ message }) => {
        handOver('RealEstateMessage', { redirectTo: paths.leads, message: textOf(message) });
        go(paths.realEstateMessage, { replace });
      },
      tellOutcome,
    ),
  );

/** The work on a lead is done, and its pages with it. */
export function endWork() {
  toLeads(true);
  const done: (keyof Pages)[] = ['LeadDetailsRealEstate', 'UpdateRealEstateLeadStatus', 'RealEstateMessage'];
  for (const page of done) store.dispatch(clearPageState(page));
}

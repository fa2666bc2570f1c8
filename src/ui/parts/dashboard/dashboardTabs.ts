/*
 * Holds the dashboard's tabs in the order in which they are drawn, and the thunk that opens one.
 */
import { go, place } from '../../../core/address';
import { paths } from '../../../core/paths';
import { setProductFlow } from '../../../core/store/lead';
import type { AppDispatch } from '../../../core/store/store';
import { byProduct } from '../../../core/tables/products';

/**
 * The desktop menu tells 'Add' by its name, so renaming it here means changing it there.
 */
export const dashboardTabs = [
  { name: 'Home', path: paths.home, icon: 'home' },
  { name: 'Leads', path: paths.leads, icon: 'leads' },
  { name: 'Add', path: paths.addLeads, icon: 'plus' },
  { name: 'Products', path: paths.products, icon: 'products' },
  { name: 'Teams', path: paths.teams, icon: 'teams' },
] as const;

export const openTab = (path: (typeof dashboardTabs)[number]['path']) => (dispatch: AppDispatch) => {
  // The screen of the Products tab lists lenders when it is opened from elsewhere.
  if (path === paths.products) dispatch(setProductFlow(byProduct));
  // Tapping the current tab leaves the address alone, though Products still resets its flow.
  if (path !== place.get().path) go(path);
};

/*
 * Both screens sit behind the `auth` guard and load on demand; `satisfies` checks the routes but
 * keeps their exact keys.
 */
import { ApplicationInHand } from '../ui/parts/leads/ApplicationInHand';
import type { Routes } from '../ui/screens/route';

export const lendersRoutes = {
  lenderSpecificFormRouter: {
    screen: () => import('./LenderSpecificFormRouter'),
    guard: 'auth',
    forCustomers: true,
    wrap: ApplicationInHand,
  },
  lenderFormNotCreated: { screen: () => import('./LenderFormNotCreated'), guard: 'auth' },
} satisfies Routes;

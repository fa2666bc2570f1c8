import type { Routes } from '../ui/screens/route';

export const lendersRoutes = {
  lenderSpecificFormRouter: { screen: () => import('./LenderSpecificFormRouter'), guard: 'auth' },
  lenderFormNotCreated: { screen: () => import('./LenderFormNotCreated'), guard: 'auth' },
} satisfies Routes;

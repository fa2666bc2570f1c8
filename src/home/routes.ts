import type { Routes } from '../ui/screens/route';

export const homeRoutes: Routes = {
  home: { screen: () => import('./dashboardHome/DashboardHomeScreen'), guard: 'module', exact: true },
};

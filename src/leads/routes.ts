import type { Routes } from '../ui/screens/route';

export const leadsRoutes: Routes = {
  // Where a lead begins
  selectLeadProduct: {
    screen: () => import('./selectProduct/SelectLeadProductScreen'),
    guard: 'auth',
    next: ['loanLeadInfoSteps', 'insuranceManagerSelection', 'realEstateLeadOwnerSelection'],
  },
};

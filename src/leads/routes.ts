import type { Routes } from '../ui/screens/route';

export const leadsRoutes: Routes = {
  // Where a lead begins
  addLeads: { screen: () => import('./addLeads/AddLeadsScreen'), guard: 'module', next: ['selectLeadProduct'] },
  selectLeadProduct: {
    screen: () => import('./selectProduct/SelectLeadProductScreen'),
    guard: 'auth',
    next: ['loanLeadInfoSteps', 'insuranceManagerSelection', 'realEstateLeadOwnerSelection'],
  },
  addInviteLead: { screen: () => import('./AddInviteLeadScreen'), guard: 'auth' },
};

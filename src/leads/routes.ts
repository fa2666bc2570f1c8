import type { Routes } from '../ui/screens/route';

const loanLeadInfoSteps = () => import('./leadSteps/LoanLeadInfoStepsScreen');

export const leadsRoutes = {
  // Finding leads
  leads: {
    screen: () => import('./dashboard/LeadsDashboardScreen'),
    guard: 'servers',
    next: ['leadList'],
  },
  leadList: { screen: () => import('./list/LeadListScreen'), guard: 'auth', next: ['leadDetails'] },
  leadFilter: { screen: () => import('./list/LeadFilterScreen'), guard: 'auth' },
  // Where a lead begins
  addLeads: { screen: () => import('./addLeads/AddLeadsScreen'), guard: 'servers', next: ['selectLeadProduct'] },
  bulkUploadHistory: { screen: () => import('./addLeads/BulkUploadHistoryScreen'), guard: 'auth' },
  selectLeadProduct: {
    screen: () => import('./selectProduct/SelectLeadProductScreen'),
    guard: 'auth',
    next: ['loanLeadInfoSteps', 'insuranceManagerSelection', 'realEstateLeadOwnerSelection'],
  },
  addInviteLead: { screen: () => import('./AddInviteLeadScreen'), guard: 'auth' },
  loanLeadInfoSteps: { screen: loanLeadInfoSteps, guard: 'auth', next: ['leadBureauReport'] },
  bankSpecificDetails: { screen: loanLeadInfoSteps, guard: 'auth' },
  leadDetails: {
    screen: () => import('./details/LeadDetailsScreen'),
    guard: 'auth',
    next: ['updateLeadStage', 'lenderSpecificInfo'],
  },
  cibilConsentWaiting: { screen: () => import('./leadSteps/CibilConsentWaitingScreen'), guard: 'auth' },
} satisfies Routes;

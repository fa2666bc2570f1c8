/*
 * Lists the routes of the lead pages, each with the screen to import, its guard and, where needed,
 * a wrapper, a customer flag and the routes named as next. The screens are given as import
 * functions, so their code is fetched when such a function is called, while the wrappers are
 * imported together with the table.
 */
import { LeadInHand, LeadsBegun, StagesInHand } from '../ui/parts/leads/LeadInHand';
import type { Routes } from '../ui/screens/route';

/**
 * Two routes share this loader, `loanLeadInfoSteps` and `bankSpecificDetails`. They differ in
 * their settings: only the first is marked for customers and names a next route.
 */
const loanLeadInfoSteps = () => import('./leadSteps/LoanLeadInfoStepsScreen');

/**
 * `satisfies` checks the table against `Routes` and still keeps the exact route names in its type,
 * which an annotation would widen.
 */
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
    // The names in `next` are destinations of `startJourney`, which branches by the kind of
    // product.
    screen: () => import('./selectProduct/SelectLeadProductScreen'),
    guard: 'auth',
    forCustomers: true,
    wrap: LeadsBegun,
    next: ['loanLeadInfoSteps', 'insuranceManagerSelection', 'realEstateLeadOwnerSelection'],
  },
  addInviteLead: { screen: () => import('./AddInviteLeadScreen'), guard: 'auth' },
  loanLeadInfoSteps: {
    screen: loanLeadInfoSteps,
    guard: 'auth',
    forCustomers: true,
    wrap: LeadsBegun,
    next: ['leadBureauReport'],
  },
  bankSpecificDetails: { screen: loanLeadInfoSteps, guard: 'auth', wrap: LeadsBegun },
  professionalInfo: {
    // `lenderSelection` is no key of this table: `next` may name a route that is defined
    // elsewhere.
    screen: () => import('./professionalInfo/ProfessionalInfoScreen'),
    guard: 'auth',
    forCustomers: true,
    wrap: LeadInHand,
    next: ['lenderSelection'],
  },
  cibilConsentWaiting: {
    screen: () => import('./leadSteps/CibilConsentWaitingScreen'),
    guard: 'auth',
    forCustomers: true,
    wrap: LeadsBegun,
  },
  // Working a lead
  leadDetails: {
    screen: () => import('./details/LeadDetailsScreen'),
    guard: 'auth',
    next: ['updateLeadStage', 'lenderSpecificInfo'],
  },
  updateLeadStage: {
    // The one route here that is wrapped in `StagesInHand`.
    screen: () => import('./details/UpdateLeadStageScreen'),
    guard: 'auth',
    wrap: StagesInHand,
    next: ['sanctionDisbursement', 'closeAndDisposition'],
  },
  leadProfile: { screen: () => import('./details/LeadProfileScreen'), guard: 'auth', wrap: LeadInHand },
  addLeadDisposition: { screen: () => import('./details/AddLeadDispositionScreen'), guard: 'auth', wrap: LeadInHand },
  leadComments: { screen: () => import('./details/LeadCommentsScreen'), guard: 'auth', wrap: LeadInHand },
  dmaActivityList: { screen: () => import('./details/DmaActivityListScreen'), guard: 'auth', wrap: LeadsBegun },
  leadActivityList: { screen: () => import('./details/LeadActivityListScreen'), guard: 'auth', wrap: LeadsBegun },
} satisfies Routes;

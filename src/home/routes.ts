/*
 * Maps the names of the home area's routes to their screens and to the guard each one stands
 * behind. Every screen is a function around a dynamic import, so its code is loaded only when that
 * function is called. `satisfies` checks the table against `Routes` and still keeps the exact
 * route names in its type.
 */
import type { Routes } from '../ui/screens/route';

export const homeRoutes = {
  home: { screen: () => import('./dashboardHome/DashboardHomeScreen'), guard: 'servers', exact: true },
  // The side menu's pages
  settings: { screen: () => import('./SettingsScreen'), guard: 'auth' },
  notifications: { screen: () => import('./NotificationsScreen'), guard: 'auth' },
  contactUs: { screen: () => import('./contactUs/ContactUsScreen'), guard: 'auth' },
  writeToUs: { screen: () => import('./WriteToUsScreen'), guard: 'auth' },
  trainingSessions: { screen: () => import('./TrainingSessionsScreen'), guard: 'auth' },
  idCard: { screen: () => import('./idCard/IdCardScreen'), guard: 'auth' },
  viewProfile: { screen: () => import('./profile/ViewProfileScreen'), guard: 'auth' },
  misReports: { screen: () => import('./misReports/MisReportsScreen'), guard: 'auth' },
  leadMigration: { screen: () => import('./LeadMigrationScreen'), guard: 'auth' },
  // What else customers may need
  crossSellInsights: {
    // `next` holds route names, not paths; this one is the key of the entry below.
    screen: () => import('./crossSell/CrossSellInsightsScreen'),
    guard: 'auth',
    next: ['crossSellAlertList'],
  },
  crossSellAlertList: {
    // Neither of the names in `next` is a key of this table.
    screen: () => import('./crossSell/CrossSellAlertListScreen'),
    guard: 'auth',
    next: ['loanLeadInfoSteps', 'insuranceManagerSelection'],
  },
  ocrTest: { screen: () => import('./OcrTestScreen'), guard: 'open' },
} satisfies Routes;

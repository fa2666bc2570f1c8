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
  ocrTest: { screen: () => import('./OcrTestScreen'), guard: 'open' },
} satisfies Routes;

import type { Routes } from '../ui/screens/route';

export const teamsRoutes = {
  // The tab and its lists
  // One partner
  // Payouts
  // Adding and inviting
} satisfies Routes;

/*
 * Lists the pages for real estate, with what each needs around it before it can show. A new lead's
 * details work on the newLead record, and the pages after that on applicationInHand, which can be
 * fetched again through reloadLead. The pages for working leads have no wrapper here; the ones
 * that need a lead find it by the ids handed over to them.
 */
import type { ReactNode } from 'react';
import { paths } from '../core/paths';
import { useAppSelector } from '../core/store/store';
import { WithRecord } from '../modules/WithRecord';
import type { Routes } from '../ui/screens/route';
import { leadsPath } from './handOver';
import { applicationInHand, newLead } from './inHand';

interface WrapProps {
  children: ReactNode;
}

/**
 * Shared by both wrappers, so that a page without its record has the same ways out: the list of
 * leads, or the choice of an owner for customers.
 */
const exits = { exit: leadsPath, customersExit: paths.realEstateLeadOwnerSelection };

const WithNewLead = ({ children }: WrapProps) => (
  <WithRecord record={newLead} {...exits}>
    {children}
  </WithRecord>
);
WithNewLead.ofLead = false;

function WithApplication({ children }: WrapProps) {
  // The id that the store keeps of the application begun in this flow; undefined while there is no
  // flow. reloadLead uses the id it is given only where no application is in hand, and tells
  // whether the lead could be had. It is imported when the fetch runs, not along with the routes.
  const begun = useAppSelector(({ lead }) => lead.leadFlowData?.realEstateApplicationId);
  return (
    <WithRecord
      record={applicationInHand}
      {...exits}
      begun={begun}
      fetch={async applicationId => (await import('./reloadLead')).reloadLead({ applicationId })}
    >
      {children}
    </WithRecord>
  );
}
WithApplication.ofLead = false;

/**
 * Each screen is a function around import(), so its code is loaded when the function is called.
 * With satisfies, the entries are checked against Routes and the object still keeps its own exact
 * keys.
 */
export const realEstateRoutes = {
  // A lead begins
  realEstateLeadOwnerSelection: {
    screen: () => import('./create/RealEstateLeadOwnerSelectionScreen'),
    guard: 'servers',
    forCustomers: true,
    next: ['realEstateApplicationBasicDetails', 'realEstateOtp', 'realEstateApplication'],
  },
  realEstateApplicationBasicDetails: {
    // No application exists yet at this step, hence the wrapper for newLead instead of the one for
    // applicationInHand.
    screen: () => import('./create/RealEstateApplicationBasicDetailsScreen'),
    guard: 'servers',
    forCustomers: true,
    wrap: WithNewLead,
  },
  realEstateOtp: {
    screen: () => import('./create/RealEstateOtpScreen'),
    guard: 'servers',
    forCustomers: true,
    wrap: WithApplication,
  },
  // What is known of the customer and his wish
  realEstateApplication: {
    screen: () => import('./editor/RealEstateApplicationScreen'),
    guard: 'servers',
    forCustomers: true,
    exact: true,
    below: '/realestate/tabs',
    wrap: WithApplication,
    next: ['realEstateCrossSellRequest', 'realEstateMessage'],
  },
  realEstateCrossSellRequest: {
    screen: () => import('./RealEstateCrossSellRequestScreen'),
    guard: 'servers',
    forCustomers: true,
    wrap: WithApplication,
  },
  realEstateMessage: { screen: () => import('./RealEstateMessageScreen'), guard: 'servers', forCustomers: true },
  // Working leads
  realEstateLeadList: {
    // From here on no route is marked forCustomers, unlike the ones above; all of them share the
    // guard 'servers'.
    screen: () => import('./leads/RealEstateLeadListScreen'),
    guard: 'servers',
    next: ['realEstateLeadDetails'],
  },
  realEstateLeadFilters: { screen: () => import('./leads/RealEstateLeadFiltersScreen'), guard: 'servers' },
  realEstateLeadDetails: {
    // Of the pages that may come next, realEstateOtp and realEstateApplication are wrapped in
    // WithApplication. They work on applicationInHand, which is a different record from the
    // openedLead of the profile and its neighbours.
    screen: () => import('./leads/RealEstateLeadDetailsScreen'),
    guard: 'servers',
    next: ['realEstateUpdateStage', 'realEstateOtp', 'realEstateApplication', 'realEstateMessage'],
  },
  realEstateUpdateStage: { screen: () => import('./leads/RealEstateUpdateStageScreen'), guard: 'servers' },
  realEstateLeadProfile: { screen: () => import('./leads/RealEstateLeadProfileScreen'), guard: 'servers' },
  realEstateLeadComments: { screen: () => import('./leads/RealEstateLeadCommentsScreen'), guard: 'servers' },
  realEstateLeadActivities: { screen: () => import('./leads/RealEstateLeadActivitiesScreen'), guard: 'servers' },
} satisfies Routes;

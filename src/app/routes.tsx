import { useEffect } from 'react';
import { applicationsRoutes } from '../applications/routes';
import { authRoutes } from '../auth/routes';
import { bureauRoutes } from '../bureau/routes';
import { catalogueRoutes } from '../catalogue/routes';
import { mishaps } from '../core/http/client';
import { cameByLink } from '../core/lead/customerPage';
import { whenQuiet } from '../core/page/whenQuiet';
import { type PathName, paths } from '../core/paths';
import { useAppSelector } from '../core/store/store';
import { homeRoutes } from '../home/routes';
import { insuranceRoutes } from '../insurance/routes';
import { kycRoutes } from '../kyc/routes';
import { leadsRoutes } from '../leads/routes';
import { lendersRoutes } from '../lenders/routes';
import { realEstateRoutes } from '../realestate/routes';
import { teamsRoutes } from '../teams/routes';
import { CenteredMessage } from '../ui/kit/page/CenteredMessage';
import { fetchScreen, Later } from '../ui/screens/Later';
import { match } from '../ui/screens/match';
import type { Guard, Route, Routes } from '../ui/screens/route';
import { type Entry, useHere, useShown } from '../ui/screens/ScreenStack';
import { useExitWithout } from '../ui/screens/useExitWithout';
import { DashboardTabsShell } from './DashboardTabsShell';
import { AuthGuard, GuestGuard, VisitOver } from './guards';
import { SplashScreen } from './SplashScreen';

const appRoutes = {
  splash: { screen: { now: SplashScreen }, guard: 'open' },
  successRedirect: { screen: () => import('./SuccessRedirectScreen'), guard: 'auth' },
  customSuccess: { screen: () => import('./CustomSuccessScreen'), guard: 'auth' },
  externalLeadEntry: { screen: () => import('./ExternalLeadEntryScreen'), guard: 'open' },
  dashboard: {
    screen: { now: () => <DashboardTabsShell tabs={tabEntries} /> },
    guard: 'servers',
    next: ['leads', 'addLeads', 'products', 'teams', 'customSuccess'],
  },
} satisfies Routes;

/** Every address has its screen. */
export const routes: Record<PathName, Route> = {
  ...appRoutes,
  ...authRoutes,
  ...homeRoutes,
  ...catalogueRoutes,
  ...leadsRoutes,
  ...bureauRoutes,
  ...applicationsRoutes,
  ...lendersRoutes,
  ...kycRoutes,
  ...insuranceRoutes,
  ...teamsRoutes,
  ...realEstateRoutes,
};

/** Fetches the screens that usually follow, ahead of their first visit. */
function fetchNext(name: PathName) {
  for (const next of routes[name].next ?? []) {
    const screen = routes[next].screen;
    if (typeof screen === 'function') fetchScreen(screen).catch(() => {});
  }
}

function Content({ name }: { name: PathName }) {
  const { screen, wrap: Wrap } = routes[name];
  const shown = useShown();
  useEffect(() => {
    if (shown) whenQuiet(() => fetchNext(name));
  }, [shown, name]);
  const content = 'now' in screen ? <screen.now /> : <Later load={screen} />;
  return Wrap ? <Wrap>{content}</Wrap> : content;
}

function Guarded({ name }: { name: PathName }) {
  const { guard, forCustomers } = routes[name];
  const isCustomer = useAppSelector(cameByLink);
  // No step back leads to what somebody else has left open here.
  const { place } = useHere();
  const isOver = guard !== 'open' && place.isOver;
  useExitWithout(!isOver, paths.splash);
  if (isOver) return null;
  if (isCustomer && guard !== 'open' && !forCustomers) return <VisitOver />;
  const content = <Content name={name} />;
  if (guard === 'auth') return <AuthGuard>{content}</AuthGuard>;
  return guard === 'guest' ? <GuestGuard>{content}</GuestGuard> : content;
}

interface GuardedEntry extends Entry {
  guard: Guard;
  ofLead?: boolean;
}

const entry = (name: PathName, path: string = paths[name]): GuardedEntry => ({
  path,
  guard: routes[name].guard,
  exact: routes[name].exact,
  below: routes[name].below,
  // A lead's own page says itself what it is about.
  ofLead: routes[name].wrap?.ofLead || name === 'leadDetails',
  element: <Guarded name={name} />,
});

/** The tabs that the dashboard shows itself, above its tab bar. */
const tabNames: PathName[] = ['home', 'leads', 'addLeads', 'products', 'teams'];

const tabEntries = tabNames.map(name => ({ ...entry(name), exact: true }));

const screenNames = (Object.keys(paths) as PathName[]).filter(name => !tabNames.includes(name));

/** What an SMS may leave of a link: the address of a page for everybody without all of its parameters. */
const cutLinks = screenNames
  .filter(name => routes[name].guard === 'open' && paths[name].includes('/:'))
  .map(
    (name): GuardedEntry => ({
      path: paths[name].replace(/\/:.*/, ''),
      guard: 'open',
      element: <CenteredMessage message={mishaps.closedLink} />,
    }),
  );

declare const __SANDBOX__: boolean;

const loadKit = () => import('./kit/KitPage');

const kit: GuardedEntry[] = __SANDBOX__
  ? [{ path: '/kit', exact: true, guard: 'open', element: <Later load={loadKit} /> }]
  : [];

/** The last entry covers every address that no other does: there the app begins as usual. */
export const entries: GuardedEntry[] = [
  { ...entry('splash', '/'), exact: true },
  ...screenNames.map(name => entry(name)),
  ...cutLinks,
  ...kit,
  entry('splash', '/'),
];

/** Whether the page at this address is about the lead in hand. */
export const isOfLead = (path: string) => Boolean(entries.find(candidate => match(candidate, path))?.ofLead);

/** Whether the page at this address is for signed-in users, guarded or not. */
export function needsSignIn(path: string) {
  const guard = entries.find(candidate => match(candidate, path))?.guard;
  return guard === 'auth' || guard === 'servers';
}

import { useEffect, useEffectEvent } from 'react';
import { go, place } from '../core/address';
import { paths } from '../core/paths';
import { useAppDispatch, useAppSelector } from '../core/store/store';
import { isInactiveDma } from '../core/tables/dmaStatus';
import { shortcutPaths } from '../core/tables/shortcuts';
import { useT } from '../core/text/text';
import { Icon } from '../ui/kit/pictures/Icon';
import { useWide } from '../ui/kit/useWide';
import { DesktopNavMenu } from '../ui/parts/dashboard/DesktopNavMenu';
import { dashboardTabs, openTab } from '../ui/parts/dashboard/dashboardTabs';
import { match } from '../ui/screens/match';
import { type Entry, ScreenStack, useEnter, useHere, useShown } from '../ui/screens/ScreenStack';
import './DashboardTabsShell.css';

/** The home of a signed-in user. Its tabs keep what was typed and loaded, also while other screens lie over them. */
export function DashboardTabsShell({ tabs }: { tabs: readonly Entry[] }) {
  const { path, search } = useHere().place;
  useTappedShortcut();
  useEnter(() => {
    if (match({ path: paths.dashboard, exact: true }, path)) go(paths.home + search, { replace: true });
  });
  return (
    <div className="dashboard">
      <DesktopNavMenu />
      <div className="dashboard-content">
        <ScreenStack entries={tabs} tabs />
      </div>
      {!useWide() && <TabBar path={path} />}
    </div>
  );
}

function TabBar({ path }: { path: string }) {
  const t = useT();
  const dispatch = useAppDispatch();
  const inactive = useAppSelector(state => isInactiveDma(state.users));
  return (
    <nav className="tab-bar">
      {dashboardTabs.map(tab => (
        <button
          key={tab.name}
          type="button"
          aria-current={match(tab, path) ? 'page' : undefined}
          disabled={tab.name === 'Add' && inactive}
          onClick={() => dispatch(openTab(tab.path))}
        >
          <Icon name={tab.icon} />
          {t(tab.name)}
        </button>
      ))}
    </nav>
  );
}

/** The dashboard may be closed and drawn anew while the app runs: that must not lead away from it once more. */
let followed: string | undefined;

/** The last shortcut is stored, so it opens again at each start. */
function useTappedShortcut() {
  const tapped = useAppSelector(state => state.users.shortcutData?.shortcutId);
  const shown = useShown();

  const follow = useEffectEvent(() => {
    if (!tapped || tapped === followed) return;
    followed = tapped;
    const target = shortcutPaths[tapped] ?? paths.home;
    if (target === place.get().path) return;
    // Replacing a screen that lies over the dashboard would throw away what was typed there.
    go(target, { replace: shown && target === paths.addLeads });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each newly tapped one
  useEffect(() => follow(), [tapped]);
}

/*
 * Draws the dashboard's tabs as navigation buttons on wide screens and nothing on others. A tap
 * dispatches `openTab`, which changes the address; the new path comes back through the `place`
 * signal and marks the current tab. 'Add' is skipped in the list and drawn last as a button of its
 * own, disabled for an inactive user.
 */
import { place } from '../../../core/address';
import { useSignal } from '../../../core/base/signal';
import { paths } from '../../../core/paths';
import { useAppDispatch, useAppSelector } from '../../../core/store/store';
import { isInactiveDma } from '../../../core/tables/dmaStatus';
import { useT } from '../../../core/text/text';
import { CooldownButton } from '../../kit/buttons/CooldownButton';
import { Icon } from '../../kit/pictures/Icon';
import { useWide } from '../../kit/useWide';
import { dashboardTabs, openTab } from './dashboardTabs';
import './DesktopNavMenu.css';

/** Stands beside the content of the dashboard's tabs where there is room for it. */
export function DesktopNavMenu() {
  const t = useT();
  const dispatch = useAppDispatch();
  const { path } = useSignal(place);
  const inactive = useAppSelector(state => isInactiveDma(state.users));
  // Stays below the other hooks: React needs the same ones on each render, also when a change of
  // width makes this return null.
  if (!useWide()) return null;
  return (
    <nav className="desktop-nav">
      {dashboardTabs.map(tab =>
        tab.name === 'Add' ? null : (
          <button
            key={tab.name}
            type="button"
            aria-current={tab.path === path ? 'page' : undefined}
            onClick={() => dispatch(openTab(tab.path))}
          >
            <Icon name={tab.icon} />
            {t(tab.name)}
          </button>
        ),
      )}
      <CooldownButton expand="block" disabled={inactive} routerLink={paths.addLeads}>
        <Icon name="plus" size={20} />
        {t('Add')}
      </CooldownButton>
    </nav>
  );
}

/*
 * Draws the side menu as a dialog over the dashboard and holds the screen behind it still
 * meanwhile. The drawer is open only while `sideMenuOpen` is true and this tab's screen is the one
 * shown. The cover, the Escape key and the overlay's callback all close it by setting the signal;
 * the effect's cleanup then gives the screen and the focus back.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { go } from '../../../core/address';
import { useSignal } from '../../../core/base/signal';
import { layOver } from '../../../core/page/overlays';
import { paths } from '../../../core/paths';
import { settings } from '../../../core/settings';
import { useRole } from '../../../core/store/store';
import { Role } from '../../../core/tables/roles';
import { useT } from '../../../core/text/text';
import { Icon } from '../../kit/pictures/Icon';
import { useShown } from '../../screens/ScreenStack';
import { SideMenuEntries } from './SideMenuEntries';
import { SignOutDialog } from './SignOutDialog';
import { sideMenuOpen } from './sideMenuOpen';
import './SideMenu.css';

interface SideMenuProps {
  name?: string;
  /** The profile photo. */
  imgSrc?: string;
}

/** Slides over the dashboard, and leaves with the tab that it was opened on. */
export function SideMenu(props: SideMenuProps) {
  const open = useSignal(sideMenuOpen);
  const shown = useShown();
  const [used, setUsed] = useState(false);
  // Setting state while rendering makes React render again at once, and `!used` keeps that from
  // repeating. From the first opening on the drawer stays mounted and only `open` changes; a tab
  // whose menu was never opened mounts none.
  if (open && shown && !used) setUsed(true);
  // The portal puts the drawer outside `#root`, so making the screen inert doesn't reach it.
  return used ? createPortal(<Drawer {...props} open={open && shown} />, document.body) : null;
}

const close = () => sideMenuOpen.set(false);

function Drawer({ name, imgSrc, open }: SideMenuProps & { open: boolean }) {
  const t = useT();
  const role = useRole();
  const menu = useRef<HTMLElement>(null);
  const [leaving, setLeaving] = useState(false);

  // A key or a tap may come as soon as the menu is drawn.
  useLayoutEffect(() => {
    const screen = document.querySelector<HTMLElement>('#root > .screen.shown');
    if (!open || !screen) return;
    // Read before the screen turns inert and the menu takes the focus; afterwards the element to
    // return to would be lost.
    const opener = document.activeElement as HTMLElement | null;
    screen.inert = true;
    const lift = layOver(close);
    menu.current?.focus();
    // Runs when `open` turns false and when the drawer unmounts. `close` matters when only `shown`
    // changed: the signal would still be true, and the next tab's menu would open by itself.
    // `inert` has to go before `focus`, because an inert element can't take it.
    return () => {
      lift();
      close();
      screen.inert = false;
      opener?.focus();
    };
  }, [open]);

  return (
    <>
      <button type="button" className="side-menu-cover" hidden={!open} aria-label={t('Close')} onClick={close} />
      <aside
        ref={menu}
        className={open ? 'side-menu open' : 'side-menu'}
        role="dialog"
        aria-modal="true"
        aria-label={t('Menu')}
        tabIndex={-1}
        onKeyDown={({ key }) => key === 'Escape' && close()}
      >
        <header>
          {imgSrc && <img src={imgSrc} alt="" width={72} height={72} />}
          <h2>
            {name} {name && <Icon name="verified" size={18} title={t('Verified')} />}
          </h2>
          {role !== Role.DMAUL && (
            <button type="button" className="plain link" onClick={() => go(paths.viewProfile)}>
              {t('View Profile')}
            </button>
          )}
        </header>
        <SideMenuEntries />
        <footer>
          <span className="muted small">
            {t('Version')} {settings.APP_VERSION}
          </span>
          <button type="button" className="plain side-menu-sign-out" onClick={() => setLeaving(true)}>
            <Icon name="signOut" />
            {t('Sign Out')}
          </button>
        </footer>
      </aside>
      <SignOutDialog isOpen={leaving} close={() => setLeaving(false)} />
    </>
  );
}

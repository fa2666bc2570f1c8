/*
 * Draws the header bar with the menu button, the heading and the buttons for the tour, the
 * notifications and help. The menu button flips the shared `sideMenuOpen` signal, which the side
 * menu listens to, so neither needs a reference to the other. The tour's address comes from the
 * homepage data in the store, while the unread count and the state of the tour's pop-up are kept
 * here.
 */
import { useState } from 'react';
import { go } from '../../../core/address';
import { useSignal } from '../../../core/base/signal';
import { hasInbox, inboxCount, showInbox } from '../../../core/device/inbox';
import { theme } from '../../../core/page/theme';
import { paths } from '../../../core/paths';
import { useAppSelector } from '../../../core/store/store';
import { useT } from '../../../core/text/text';
import { IconButton } from '../../kit/buttons/IconButton';
import { Animation } from '../../kit/pictures/Animation';
import { Icon } from '../../kit/pictures/Icon';
import { Logo } from '../../kit/pictures/Logo';
import { useWide } from '../../kit/useWide';
import { useEnter } from '../../screens/ScreenStack';
import { useSpokenHeading } from '../../screens/useSpoken';
import { VideoPopUp } from '../VideoPopUp';
import { sideMenuOpen } from './sideMenuOpen';
import './DashboardHeader.css';

interface DashboardHeaderProps {
  /** The user's name, or with `hideWelecomeText` the tab's title. Shown as given. */
  name?: string;
  /** The profile photo. */
  src?: string;
  /**
   * True makes `name` a plain title: both the welcome line and the verified mark are dropped.
   */
  hideWelecomeText?: boolean;
}

/** The header of the dashboard's tabs: the way to the menu, the tour, the inbox and help. */
export function DashboardHeader({ name, src, hideWelecomeText = false }: DashboardHeaderProps) {
  const t = useT();
  const wide = useWide();
  // Undefined until the homepage data is there. The tour button is left out then, so the pop-up
  // isn't opened without an address.
  const tour = useAppSelector(state => state.users.homepage?.header_video_link);
  const [tourOpen, setTourOpen] = useState(false);
  const [unread, setUnread] = useState(0);

  useEnter(async () => {
    const count = await inboxCount();
    // Undefined is not the same as 0: it leaves the last number, say 3, in place, whereas 0 takes
    // the badge away.
    if (count !== undefined) setUnread(count);
  });

  // Two hooks are called inside this markup. They must stay outside conditions, with no early
  // return above them, or React's order of hooks breaks.
  return (
    <header className="page-header dashboard-header" style={{ background: useSignal(theme).header }}>
      <button
        type="button"
        className="dashboard-menu"
        aria-label={t('Menu')}
        onClick={() => sideMenuOpen.set(!sideMenuOpen.get())}
      >
        {src ? <img src={src} alt="" width={36} height={36} /> : <Icon name="person" />}
        <Icon name="menu" size={20} />
      </button>
      {wide && <Logo width={110} />}
      <h1 ref={useSpokenHeading()}>
        {!hideWelecomeText && <small>{t('Welcome')},</small>}
        <span>{name}</span>
        {name && !hideWelecomeText && <Icon name="verified" size={18} title={t('Verified')} />}
      </h1>
      <div className="header-end">
        {tour && <IconButton title="Home tour" icon="video" onClick={() => setTourOpen(true)} />}
        <IconButton title="Notifications" onClick={() => (hasInbox() ? showInbox() : go(paths.notifications))}>
          <Animation name="bell" size={26} loop />
          {unread > 0 && <b className="unread">{unread}</b>}
        </IconButton>
        <IconButton title="Help" onClick={() => go(paths.contactUs)}>
          <Animation name="support" size={26} loop />
        </IconButton>
      </div>
      <VideoPopUp
        isOpen={tourOpen}
        close={() => setTourOpen(false)}
        title={t('Home tour')}
        frameTitle="header_video_link"
        src={tour}
      />
    </header>
  );
}

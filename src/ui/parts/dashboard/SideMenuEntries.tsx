/*
 * Builds the side menu's list from the user's data and draws it. `entriesFor` turns the users
 * state into plain entries and settles there which are hidden, disabled or without an action.
 * `Entries` and `Entry` then call each other, so an entry with children of its own opens a list of
 * the same kind below it.
 */
import { useState } from 'react';
import { go } from '../../../core/address';
import { openOutside } from '../../../core/device/browser';
import { paths } from '../../../core/paths';
import { settings } from '../../../core/settings';
import { store, useAppSelector } from '../../../core/store/store';
import { setNeedFooter, type UsersState } from '../../../core/store/users';
import { DmaStatus, isInactiveDma } from '../../../core/tables/dmaStatus';
import { Role } from '../../../core/tables/roles';
import { useT } from '../../../core/text/text';
import { mayMigrate } from '../../../core/user/mayMigrate';
import { shareApp } from '../../../core/user/shareApp';
import { openRewards, openTraining } from '../../../core/user/userSites';
import { Animation } from '../../kit/pictures/Animation';
import { Icon, type IconName } from '../../kit/pictures/Icon';
import { sideMenuOpen } from './sideMenuOpen';

interface MenuEntry {
  title: string;
  icon?: IconName | 'coin';
  /**
   * Ignored where there are `entries`, since a tap then only opens or closes those. The result
   * isn't used, so an async function fits too.
   */
  onClick?: () => unknown;
  disabled?: boolean;
  /**
   * Leaves the entry out altogether, whereas `disabled` shows it but takes no taps.
   */
  hidden?: boolean;
  /** Entries that show below this one once it is tapped. */
  entries?: MenuEntry[];
}

/** Leaving the dashboard closes the menu. */
const to = (path: string) => () => go(path);

/** Opens a policy to be read: in the registration it asks to be accepted. */
const toPolicy = (path: string) => () => {
  // Comes before the move, so the store already holds false when the policy is drawn.
  store.dispatch(setNeedFooter(false));
  go(path, { state: { needFooter: false } });
};

const train = async () => {
  await openTraining();
  // This entry closes the menu itself, once `openTraining` has finished, and doesn't count on a
  // change of screen.
  sideMenuOpen.set(false);
};

function entriesFor(users: UsersState): MenuEntry[] {
  // The `{}` keeps this from throwing while there are no user details; `roleType` is undefined
  // then.
  const { user_details: { entityType = '', roleType } = {}, userStatus } = users;
  const disabled = isInactiveDma(users);
  // Only the first role counts: a `DMAUL` further back in the list hides nothing.
  const hidden = roleType?.[0] === Role.DMAUL;
  // The pattern matches anywhere in the type and minds case: 'partnership firm' passes, 'Firm'
  // does not.
  const mayRevoke = userStatus === DmaStatus.ACTIVE && /individual|firm|BTM/.test(entityType);
  // Without the right to revoke, the entry is still listed but has no action, so tapping it does
  // nothing.
  const revoke = (path: string) => (mayRevoke ? to(path) : undefined);
  return [
    { title: 'My Vantisel ID', icon: 'idCard', onClick: to(paths.idCard), hidden },
    { title: 'My Rewards', icon: 'coin', onClick: openRewards, hidden, disabled },
    { title: 'Training Sessions', icon: 'video', onClick: train },
    { title: 'MIS Reports', icon: 'report', onClick: to(paths.misReports), disabled },
    { title: 'Lead Migration', icon: 'migrate', onClick: to(paths.leadMigration), hidden: !mayMigrate(users) },
    {
      title: 'Bureau Consent Revoke',
      icon: 'revoke',
      disabled,
      entries: [
        { title: 'Initiate Revoke Request', onClick: revoke(paths.consentWithdrawalInfo) },
        { title: 'Track Revoke Request', onClick: revoke(paths.trackRevokeRequest) },
      ],
    },
    { title: 'Contact Us', icon: 'phone', onClick: to(paths.contactUs) },
    {
      title: 'Settings & Privacy',
      icon: 'settings',
      entries: [
        { title: 'Settings', onClick: to(paths.settings) },
        { title: 'Privacy Policy', onClick: toPolicy(paths.privacyPolicy) },
        { title: 'Terms and Conditions', onClick: toPolicy(paths.termsConditions) },
      ],
    },
    { title: 'Share App', icon: 'share', onClick: shareApp },
    { title: 'Rate Us', icon: 'star', onClick: () => openOutside(settings.RATE_US_URL), hidden },
  ];
}

function Entries({ of }: { of: MenuEntry[] }) {
  // Titles serve as keys, so they must differ within one list.
  return <ul>{of.map(entry => !entry.hidden && <Entry key={entry.title} {...entry} />)}</ul>;
}

function Entry({ title, icon, onClick, disabled, entries }: MenuEntry) {
  const t = useT();
  // Each entry keeps its own state: opening one leaves the others as they are.
  const [open, setOpen] = useState(false);
  return (
    <li>
      <button
        type="button"
        disabled={disabled}
        aria-expanded={entries && open}
        onClick={entries ? () => setOpen(!open) : onClick}
      >
        {icon === 'coin' ? <Animation name="coin" size={24} loop /> : icon && <Icon name={icon} />}
        {t(title)}
        {entries && <Icon name="down" size={18} />}
      </button>
      {entries && open && <Entries of={entries} />}
    </li>
  );
}

/**
 * Selects the whole users state, so a change to any part of it builds the entries anew.
 */
export const SideMenuEntries = () => <Entries of={entriesFor(useAppSelector(state => state.users))} />;

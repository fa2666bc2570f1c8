/*
 * Lists the user's settings: notifications, language, theme and, for one role, deleting the
 * account. Each row keeps its own state in a different place: the notification switch follows the
 * server's reply, the swatches follow the shared theme signal, and the delete switch merely
 * mirrors its dialog.
 */
import { useState } from 'react';
import { go } from '../core/address';
import { useSignal } from '../core/base/signal';
import { ask } from '../core/http/ask';
import { chooseTheme, theme } from '../core/page/theme';
import { paths } from '../core/paths';
import { deleteUserAccount, notificationSetting } from '../core/requests/home';
import { logoutAndReset } from '../core/session';
import { useRole } from '../core/store/store';
import { ThemeColourPairs } from '../core/tables/colours';
import { Role } from '../core/tables/roles';
import { useT } from '../core/text/text';
import { Switch } from '../ui/kit/fields/Switch';
import { Icon } from '../ui/kit/pictures/Icon';
import { ConfirmDialogContent } from '../ui/kit/sheets/ConfirmDialogContent';
import { DialogPopUp } from '../ui/kit/sheets/DialogPopUp';
import { useReply } from '../ui/screens/useReply';
import { MenuPage } from './MenuPage';
import './SettingsScreen.css';

export default function SettingsScreen() {
  const t = useT();
  // Decides whether the row for deleting the account is there at all.
  const role = useRole();
  return (
    <MenuPage name="Settings">
      <ul className="settings card rows narrow">
        <li>
          <NotificationSwitch />
        </li>
        <li>
          <button
            type="button"
            className="plain"
            onClick={() => go(paths.changeLanguage, { state: { nextPage: paths.settings } })}
          >
            {t('Choose Language')}
            <Icon name="next" />
          </button>
        </li>
        <li>
          <ThemeChoice />
        </li>
        {role === Role.DMA && (
          <li>
            <DeleteAccountSwitch />
          </li>
        )}
      </ul>
    </MenuPage>
  );
}

/** Shows what the server keeps, never what was merely tapped. */
function NotificationSwitch() {
  // One request both reads and writes. With `isChange` "false" it is sent to learn the present
  // state, with "true" to change it.
  const { reply, put } = useReply(notificationSetting, { data: { isChange: 'false', isNotificationVisible: 1 } });
  // Off until the first reply has come, and for a status of 0.
  const on = Boolean(reply?.notification_status);

  const change = async () => {
    // Sends the opposite of what is shown: 0 while the switch is on, 1 while it is off.
    const data = { isChange: 'true', isNotificationVisible: on ? 0 : 1 };
    const changed = await ask(notificationSetting, { data });
    // Putting the answer in place of the earlier reply is what moves the switch. Without an answer
    // it stays where it was.
    if (changed) put(changed);
  };

  return (
    <Switch
      label="App Notifictions"
      hint="Keep notifications turned on to never miss important alerts"
      checked={on}
      onChange={change}
    />
  );
}

function ThemeChoice() {
  const t = useT();
  // The header colour alone tells which pair is chosen, and it is the key of each swatch too, so
  // no two pairs may share one. Choosing a pair sets the signal, which marks the new swatch as
  // pressed.
  const { header } = useSignal(theme);
  return (
    <>
      {t('Theme')}
      <div className="theme-swatches">
        {ThemeColourPairs.map(pair => (
          <button
            key={pair.header}
            type="button"
            className="plain theme-swatch"
            aria-label={t(pair.name)}
            aria-pressed={pair.header === header}
            onClick={() => chooseTheme(pair)}
          >
            <span style={{ backgroundColor: pair.header }} />
          </button>
        ))}
      </div>
    </>
  );
}

/** The switch is on only while the user is asked. */
function DeleteAccountSwitch() {
  // Turning the switch on opens the dialog and sends nothing; the request waits for "Yes".
  const [asking, setAsking] = useState(false);
  const close = () => setAsking(false);

  const deleteAccount = async () => {
    // Closes first, so the switch is off again while the request runs and stays off if it fails.
    close();
    // Signs out only after a reply; without one the user remains signed in.
    if (await ask(deleteUserAccount, { param: 'delete?flag=1' })) logoutAndReset();
  };

  return (
    <>
      <Switch
        label="Delete Account"
        hint="Keep it turned off to save your data."
        checked={asking}
        onChange={setAsking}
      />
      <DialogPopUp isOpen={asking} close={close}>
        <ConfirmDialogContent
          title="Are you sure you want Delete your account?"
          message="This will delete your account permanently. You will lose all data!"
          buttons={[
            { label: 'Yes', onClick: deleteAccount },
            { label: 'No', onClick: close },
          ]}
        />
      </DialogPopUp>
    </>
  );
}

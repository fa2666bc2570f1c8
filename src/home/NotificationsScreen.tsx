/*
 * Fetches the notifications for the user's id and lists each message with its date on a menu page.
 * On mounting it also opens the push service's inbox, independently of that request.
 */
import { useEffect } from 'react';
import { showInbox } from '../core/device/inbox';
import { url } from '../core/http/url';
import { getNotifications } from '../core/requests/home';
import { useAppSelector } from '../core/store/store';
import { formatDate } from '../core/text/dates';
import { useT } from '../core/text/text';
import { textOf } from '../core/text/words';
import { Animation } from '../ui/kit/pictures/Animation';
import { useReply } from '../ui/screens/useReply';
import { MenuPage } from './MenuPage';
import './NotificationsScreen.css';

export default function NotificationsScreen() {
  const t = useT();
  // Undefined while the store has no user details.
  const id = useAppSelector(state => state.users.user_details?.id);
  const { reply, waiting } = useReply(getNotifications, { param: url`?${id}` });
  // A missing reply and one without a list both become an empty list, so the markup below needs no
  // further checks.
  const notifications = reply?.userNotification ?? [];

  // The push service's own inbox lies over the page.
  useEffect(() => void showInbox({ label_three: 'test', name_three: 'Test' }), []);

  // The note about no notifications needs `waiting` to be over as well; otherwise it would flash
  // up before the first reply.
  return (
    <MenuPage name="Notifications">
      {!waiting && !notifications.length && (
        <div className="no-notifications">
          <Animation name="bell" size={120} />
          {t('No Notifications')}
        </div>
      )}
      <ul className="notifications card rows narrow" hidden={!notifications.length}>
        {notifications.map(({ message, createdAt }, at) => (
          <li key={String(at)}>
            {textOf(message)}.<time dateTime={textOf(createdAt)}>{formatDate(createdAt, 'dS mmmm yyyy h:MM TT')}</time>
          </li>
        ))}
      </ul>
    </MenuPage>
  );
}

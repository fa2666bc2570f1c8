import { useEffect, useState } from 'react';
import { showInbox } from '../core/device/inbox';
import { url } from '../core/http/url';
import { getNotifications, type Notification } from '../core/requests/home';
import { useAppDispatch, useAppSelector } from '../core/store/store';
import { formatDate } from '../core/text/dates';
import { useT } from '../core/text/text';
import { Animation } from '../ui/kit/Animation';
import { useEnter } from '../ui/screens/ScreenStack';
import { MenuPage } from './MenuPage';
import './NotificationsScreen.css';

export default function NotificationsScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const id = useAppSelector(state => state.users.user_details?.id);
  const [notifications, setNotifications] = useState<Notification[]>();

  // The push service's own inbox lies over the page.
  useEffect(() => void showInbox({ label_three: 'test', name_three: 'Test' }), []);

  useEnter(async () => {
    const reply = await dispatch(getNotifications({ param: url`?${id}` })).unwrap();
    setNotifications(last => (reply?.status && reply.userNotification) || last || []);
  });

  return (
    <MenuPage name="Notifications">
      {notifications?.length === 0 && (
        <div className="no-notifications">
          <Animation name="bell" size={120} />
          {t('No Notifications')}
        </div>
      )}
      <ul className="notifications card rows narrow" hidden={!notifications?.length}>
        {notifications?.map(({ message, createdAt }, at) => (
          <li key={String(at)}>
            {message}.<time dateTime={createdAt}>{formatDate(createdAt, 'dS mmmm yyyy h:MM TT')}</time>
          </li>
        ))}
      </ul>
    </MenuPage>
  );
}

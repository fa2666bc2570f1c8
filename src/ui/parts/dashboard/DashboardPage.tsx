import type { ReactNode } from 'react';
import { ask } from '../../../core/http/ask';
import { getAccountStatus } from '../../../core/requests/home';
import { logoutAndReset } from '../../../core/session';
import { useAppSelector } from '../../../core/store/store';
import { useT } from '../../../core/text/text';
import { textOf } from '../../../core/text/words';
import { Page } from '../../kit/page/Page';
import { PageHeader } from '../../kit/page/PageHeader';
import { useWide } from '../../kit/useWide';
import { useEnter } from '../../screens/ScreenStack';
import { usePhotoUrl } from '../documents/usePhotoUrl';
import { DashboardHeader } from './DashboardHeader';
import { SideMenu } from './SideMenu';

interface DashboardPageProps {
  /** The tab's name. Without it the header greets the user. */
  title?: string;
  /** False where the content begins with a heading of its own: phones then show it alone. */
  phoneHeader?: boolean;
  /** Stands at the end of the header that phones show above a title. */
  endItem?: ReactNode;
  /** Nothing around the content: it draws up to the edges. */
  bare?: boolean;
  className?: string;
  /** Buttons that stay in reach, above the tab bar. */
  footer?: ReactNode;
  children: ReactNode;
}

/** The frame of each dashboard tab, with header, side menu and account check: `<DashboardPage title="Leads">…`. */
export function DashboardPage({ title, phoneHeader = true, endItem, children, ...page }: DashboardPageProps) {
  const t = useT();
  const wide = useWide();
  const profile = useAppSelector(state => state.users.homepage?.profile);
  const name = textOf(profile?.name);
  const photoUrl = usePhotoUrl(textOf(profile?.url));
  const photo = profile && photoUrl;
  useAccountCheck();
  return (
    <>
      <Page
        {...page}
        header={
          title && !wide ? (
            phoneHeader && <PageHeader name={title} endItem={endItem} />
          ) : (
            <DashboardHeader name={title ? t(title) : name} src={photo} hideWelecomeText={Boolean(title)} />
          )
        }
      >
        {children}
      </Page>
      <SideMenu name={name} imgSrc={photo} />
    </>
  );
}

/** An account that was closed meanwhile ends here. */
function useAccountCheck() {
  useEnter(async () => {
    const reply = await ask(getAccountStatus, { loader: false });
    if (Number(reply?.data?.status) === 1) logoutAndReset();
  });
}

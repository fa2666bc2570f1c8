/*
 * Finds the entry of `staticPages` that belongs to the current address and lays out its header,
 * blocks and footer. The table's keys are names in `paths`, so the routes that share this screen
 * differ only in their data.
 */
import { type PathName, paths } from '../../core/paths';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Icon } from '../../ui/kit/pictures/Icon';
import { DashboardHeader } from '../../ui/parts/dashboard/DashboardHeader';
import { SideMenu } from '../../ui/parts/dashboard/SideMenu';
import { match } from '../../ui/screens/match';
import { useEnter, useHere } from '../../ui/screens/ScreenStack';
import { BlockList, Buttons } from './BlockList';
import { staticPages } from './staticPages';

/** Draws the page of this address: see `staticPages`. */
export default function StaticPage() {
  const { path } = useHere().place;
  // The first match wins. Without one, the empty array lets the destructuring go through and
  // leaves `page` undefined.
  const [, page] = Object.entries(staticPages).find(([name]) => match({ path: paths[name as PathName] }, path)) ?? [];
  // This stands before the early return because hooks must run in the same order at each drawing.
  // `void` drops whatever `onEnter` returns, a promise included.
  useEnter(() => void page?.onEnter?.());
  if (!page) return null;
  const { title, back, leave, icon, onDashboard, blocks, footer } = page;
  return (
    <>
      <Page
        className="ground static-page"
        header={
          onDashboard ? (
            <DashboardHeader />
          ) : (
            <PageHeader
              name={title}
              back={back === 'arrow' && (leave ?? true)}
              close={back === 'cross'}
              endItem={icon && <Icon name={icon} />}
            />
          )
        }
        footer={footer && <Buttons buttons={footer} />}
      >
        <BlockList blocks={blocks} />
      </Page>
      {onDashboard && <SideMenu />}
    </>
  );
}

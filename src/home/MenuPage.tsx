import type { ReactNode } from 'react';
import { go } from '../core/address';
import { paths } from '../core/paths';
import { Page } from '../ui/kit/page/Page';
import { PageHeader } from '../ui/kit/page/PageHeader';

/** A page that the side menu opens. Its arrow leads to the Home tab, wherever the user came from. */
export const MenuPage = ({ name, children }: { name?: string; children: ReactNode }) => (
  <Page className="ground" header={<PageHeader name={name} back={() => go(paths.home)} />}>
    {children}
  </Page>
);

import { NoDataFound } from '../ui/kit/page/NoDataFound';
import { Page } from '../ui/kit/page/Page';
import { PageHeader } from '../ui/kit/page/PageHeader';

/** Stands in for a screen that is not built yet. */
export function GapScreen({ name }: { name: string }) {
  return (
    <Page header={<PageHeader name={name} backButton needArrow />}>
      <NoDataFound message="This screen is not built yet." />
    </Page>
  );
}

import { useT } from '../core/text/text';
import { NoDataFound } from '../ui/kit/NoDataFound';
import { Page } from '../ui/kit/Page';
import { PageHeader } from '../ui/kit/PageHeader';

/** Stands in for a screen that is not built yet. */
export function GapScreen({ name }: { name: string }) {
  const t = useT();
  return (
    <Page header={<PageHeader name={name} backButton needArrow />}>
      <NoDataFound message={t('This screen is not built yet.')} />
    </Page>
  );
}

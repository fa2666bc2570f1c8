import type { ReactNode } from 'react';
import { NoDataFound } from '../../kit/page/NoDataFound';
import { Page } from '../../kit/page/Page';
import { PageHeader } from '../../kit/page/PageHeader';

interface HistoryPageProps<Entry> {
  name: string;
  /** Without it the arrow goes a step back. */
  back?: () => void;
  entries: readonly Entry[];
  noDataMessage: string;
  /** Draws one entry. */
  children: (entry: Entry) => ReactNode;
}

/** Everything that was done or said, in the order in which it came. */
export const HistoryPage = <Entry,>({ name, back, entries, noDataMessage, children }: HistoryPageProps<Entry>) => (
  <Page className="ground" header={<PageHeader name={name} backButton needArrow needArrowOnClick={back} />}>
    {entries.length ? (
      <ul className="card rows narrow">
        {entries.map((entry, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids
          <li key={at}>{children(entry)}</li>
        ))}
      </ul>
    ) : (
      <NoDataFound message={noDataMessage} />
    )}
  </Page>
);

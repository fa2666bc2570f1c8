import type { ReactNode } from 'react';
import { NoDataFound } from '../../kit/page/NoDataFound';
import { Page } from '../../kit/page/Page';
import { PageHeader } from '../../kit/page/PageHeader';

interface HistoryPageProps {
  name: string;
  /** Without it the arrow goes a step back. */
  back?: () => void;
  /** A `History`, or what stands there until it has come. */
  children: ReactNode;
}

export const HistoryPage = ({ name, back, children }: HistoryPageProps) => (
  <Page className="ground" header={<PageHeader name={name} back={back ?? true} />}>
    <div className="narrow">{children}</div>
  </Page>
);

interface HistoryProps<Entry> {
  entries: readonly Entry[];
  /** Said of an empty history. Without it nothing shows there. */
  noDataMessage?: string;
  /** Draws one entry. */
  children: (entry: Entry) => ReactNode;
}

/** Everything that was done or said, in the order in which the server has it. */
export const History = <Entry,>({ entries, noDataMessage, children }: HistoryProps<Entry>) =>
  entries.length ? (
    <ul className="card rows">
      {entries.map((entry, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids
        <li key={at}>{children(entry)}</li>
      ))}
    </ul>
  ) : (
    noDataMessage && <NoDataFound message={noDataMessage} />
  );

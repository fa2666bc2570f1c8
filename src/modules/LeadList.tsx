import { type ReactNode, useCallback, useState } from 'react';
import { go } from '../core/address';
import { storage } from '../core/base/storage';
import type { RequestOptions, RequestRow } from '../core/http/createApiThunk';
import { paths } from '../core/paths';
import type { Id } from '../core/records/common';
import { LeadStage, normalizeLeadStage } from '../core/tables/leadStages';
import { InsuranceStage } from '../core/tables/moduleStages';
import { IconButton } from '../ui/kit/buttons/IconButton';
import { SearchBar } from '../ui/kit/fields/SearchBar';
import { Page } from '../ui/kit/page/Page';
import { PageHeader } from '../ui/kit/page/PageHeader';
import { PagedList } from '../ui/lists/PagedList';
import { RecordCard, type RecordCardProps } from '../ui/lists/RecordCard';
import { SelectAll, type Selection, useSelection } from '../ui/lists/Selection';
import { usePages } from '../ui/lists/usePages';
import { useHere } from '../ui/screens/ScreenStack';

/** What every listing is asked for, whatever else it is narrowed by. */
export interface Wanted {
  searchItem: string;
  /** As the card on the Leads tab names the stage. */
  lead_status: string;
}

interface LeadListProps<Row> {
  /** Whose leads the Leads tab shows after this list. */
  productId: Id;
  row: RequestRow<{ data: Row[] }>;
  ask: (wanted: Wanted, page: number) => RequestOptions;
  keyOf: (row: Row) => Id;
  /** Everything comes with the first reply. */
  unpaged?: boolean;
  /** What a card says. Defined outside the screen, it is not drawn for nothing. */
  cardOf: (row: Row) => Omit<RecordCardProps, 'onClick' | 'children' | 'chosen' | 'onChoose'>;
  open: (row: Row, stage: string) => void;
  filterPath: string;
  /** For lists in which several leads can be dealt with at once: what is ticked, and what can be done with it. */
  bulk?: { idOf: (row: Row) => Id | undefined; actions: (selection: Selection) => ReactNode };
}

/** What a list is called where its stage has another name. */
const titles: Record<string, string | undefined> = {
  [LeadStage.ALL]: 'All Leads',
  [InsuranceStage.POLICY_BOND_RECEIVED]: 'Policy Bond Received',
};

const noId = () => undefined;

/** The leads behind a card of the Leads tab. Each tap on one begins a new list; a step back finds the last as it was. */
export function LeadList<Row>(props: LeadListProps<Row>) {
  const { place } = useHere();
  const [visit, setVisit] = useState({ place, count: 0 });
  if (visit.place !== place) setVisit({ place, count: visit.count + Number(place.how === 'push') });
  return <Leads key={visit.count} {...props} />;
}

function Leads<Row>({ productId, row, ask, keyOf, unpaged, cardOf, open, filterPath, bulk }: LeadListProps<Row>) {
  // Another tab may show another stage by now: this list stays what it is.
  const [stage] = useState(() => storage.get('labelName') ?? ' ');
  const [searchItem, find] = useState('');
  const pages = usePages(row, page => ask({ searchItem, lead_status: stage }, page), {
    read: reply => reply.data,
    keyOf,
    size: unpaged ? Number.POSITIVE_INFINITY : undefined,
  });
  const selection = useSelection(pages.rows, bulk?.idOf ?? noId, { atHand: true });
  const { has, toggle } = selection;
  const idOf = bulk?.idOf;

  const drawCard = useCallback(
    (lead: Row) => {
      const id = idOf?.(lead);
      const show = () => open(lead, stage);
      return (
        <RecordCard
          {...cardOf(lead)}
          onClick={show}
          chosen={has(id)}
          onChoose={id === undefined ? undefined : () => toggle(id)}
        >
          <IconButton title="Open" icon="more" onClick={show} />
        </RecordCard>
      );
    },
    [cardOf, open, stage, idOf, has, toggle],
  );

  return (
    <Page
      className="ground"
      header={
        <PageHeader
          name={titles[stage] ?? (normalizeLeadStage(stage).label || stage)}
          back={() => go(paths.leads, { replace: true, state: { productId } })}
        />
      }
    >
      <div className="list-tools">
        <SearchBar
          placeholder="Search Lead by “Name”"
          value={searchItem}
          onChange={find}
          onClear={() => find('')}
          onFilterClick={() => go(filterPath)}
        />
        {bulk && (
          <div className="row">
            <SelectAll selection={selection} />
            {bulk.actions(selection)}
          </div>
        )}
      </div>
      <PagedList pages={pages}>{drawCard}</PagedList>
    </Page>
  );
}

/*
 * Lists the partners at one status and opens the one that is tapped. The status is `dmaCode` from
 * the store's `dmaFlow`; it settles the request, the page's title and the road that the cards lead
 * to. What is typed into the search becomes part of the request, too.
 */
import { useCallback, useState } from 'react';
import { go } from '../../core/address';
import { url } from '../../core/http/url';
import { centralRoads } from '../../core/partner/centralRoads';
import { paths } from '../../core/paths';
import type { Contact } from '../../core/records/contact';
import { fetchDmaList } from '../../core/requests/teams';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { openDma } from '../../core/store/users';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { textOf } from '../../core/text/words';
import { SearchBar } from '../../ui/kit/fields/SearchBar';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { PagedList } from '../../ui/lists/PagedList';
import { usePages } from '../../ui/lists/usePages';
import { ContactCard } from '../../ui/parts/ContactCard';

/**
 * A status without an entry here leaves the header without a name.
 */
const titles: Partial<Record<string, string>> = {
  [DmaStatus.VERIFICATION]: 'DMA Verification',
  [DmaStatus.REWORKCOMPLETED]: 'Rework Completed',
  [DmaStatus.APPROVED]: 'Approved',
  [DmaStatus.UNDERPROCESS]: 'Under Process',
};

/** All partners come at once. */
const size = Number.POSITIVE_INFINITY;
/**
 * Stands outside the component so that each render hands on the same function.
 */
const keyOf = ({ id }: Contact) => id;

/** The partners who wait for central operations, or are through with them. */
export default function DmaVerificationListScreen() {
  const dispatch = useAppDispatch();
  const { dmaCode = '', update } = useAppSelector(state => state.users.dmaFlow) ?? {};
  const [search, setSearch] = useState('');
  const road = centralRoads[dmaCode];
  // Typing "ann" ends the query in `searchItem=ann`, so a change of the search or of the status
  // makes another request parameter.
  const param = url`?pageId=1&size=50&status=${dmaCode}&searchItem=${search}`;
  const pages = usePages(fetchDmaList, () => ({ param }), { read: ({ list }) => list, keyOf, size, update });

  // `search` is no dependency because no card reads it: typing leaves this function the same.
  const drawCard = useCallback(
    (row: Contact) => {
      const open = () => {
        // A status without a road has cards that do nothing when tapped; the store stays untouched
        // as well.
        if (!road) return;
        // Must come before `go`: the screens that follow read the partner and his status from the
        // store.
        dispatch(openDma({ dmaId: row.id, dmaStatus: textOf(row.status) }));
        go(road);
      };
      return (
        <ContactCard contact={row} showStatus={dmaCode === DmaStatus.UNDERPROCESS} showTag={false} onClick={open} />
      );
    },
    [dispatch, road, dmaCode],
  );

  return (
    <Page className="ground" header={<PageHeader name={titles[dmaCode]} back={paths.teams} />}>
      <div className="stack">
        <SearchBar
          placeholder="Search DMA by “Name”"
          value={search}
          onChange={setSearch}
          onClear={() => setSearch('')}
        />
        <PagedList pages={pages}>{drawCard}</PagedList>
      </div>
    </Page>
  );
}

/*
 * Lists the partners of one bucket, with search, a filter and, where partners are allocated, a
 * selection. Which bucket it is comes from dmaFlow in the store, so openBucket has to set it
 * before going here. Rows come from one of two sources with the same shape: pages asked from the
 * servers, or the complete reply of useUnderProcess. Selection, cards and PagedList work on
 * whichever was picked.
 */
import { useCallback, useState } from 'react';
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import type { Contact } from '../../core/records/contact';
import { esignedDmaQuery, fetchEsignedDmaList, fetchTeamDmaList, teamDmaQuery } from '../../core/requests/teams';
import { patchDmaFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector, useRole } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { isCentralOps } from '../../core/tables/roles';
import { Segments } from '../../ui/kit/buttons/Segments';
import { SearchBar } from '../../ui/kit/fields/SearchBar';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { PagedList } from '../../ui/lists/PagedList';
import { SelectAll, useSelection } from '../../ui/lists/Selection';
import { usePages } from '../../ui/lists/usePages';
import { BulkAllocate } from '../../ui/parts/BulkAllocate';
import { ContactCard } from '../../ui/parts/ContactCard';
import { useLeave } from '../../ui/screens/ScreenStack';
import { useExitWithout } from '../../ui/screens/useExitWithout';
import { buckets } from '../buckets';
import { openListedDma } from './openListedDma';
import { useUnderProcess } from './useUnderProcess';

const { ACTIVE, ALLOCATOR, UNDERPROCESS } = DmaStatus;

const idOf = ({ id }: Contact) => id;

/** The partners for whom the same has to be done next, as a card of the Teams tab opens them. */
export default function TeamListScreen() {
  const dispatch = useAppDispatch();
  const dma = useAppSelector(state => state.dma);
  const role = useRole();
  const {
    dmaCode: code = '',
    dmaSelectedTab: tab,
    isPelto = false,
  } = useAppSelector(state => state.users.dmaFlow) ?? {};
  // The mark for colleagues counts in the ACTIVE list alone; with another code the list is treated
  // as one of partners.
  const ofColleagues = isPelto && code === ACTIVE;
  const forCentralOps = isCentralOps(role);
  // The code may have no entry, hence the optional chaining below: such a list has no title, shows
  // tag and foot, and uses the ordinary request.
  const bucket = buckets[code];
  // The visit and its search end when the user goes on to another screen.
  const [{ visit, search }, setState] = useState({ visit: 0, search: '' });

  const isUnderProcess = code === UNDERPROCESS;
  const underProcess = useUnderProcess(isUnderProcess, tab);
  // The query and the fetch function in usePages belong together and must be chosen by the same
  // test.
  const query = bucket?.signed ? esignedDmaQuery : teamDmaQuery;
  const asked = { code, role, isPelto: ofColleagues, search };
  const found = usePages(
    bucket?.signed ? fetchEsignedDmaList : fetchTeamDmaList,
    code !== '' && (!isUnderProcess || search !== '') && (page => ({ param: query(dma, asked, page) })),
    { read: reply => reply.list, keyOf: idOf },
  );
  // A search among those under process goes to the paged request, since the complete reply is only
  // split by tab. With the search 'Ann' the rows come from found; once it is emptied, from
  // underProcess again.
  const pages = isUnderProcess && !search ? underProcess.pages : found;
  const selection = useSelection(pages.rows, idOf);
  const { chosen, has, toggle, clear } = selection;
  const choosing = code === ALLOCATOR;

  useExitWithout(code, paths.teams);
  // A new visit number changes the key of the SearchBar, which is then built afresh and forgets
  // text that was typed but not yet searched for.
  useLeave(() => {
    clear();
    setState({ visit: visit + 1, search: '' });
  });

  // Emptying the search drops the selection, but going from one name to another keeps it, so
  // partners can be gathered over several searches.
  const find = (text: string) => {
    if (!text) clear();
    setState({ visit, search: text });
  };

  // The tab has no say while a search is on, so the search ends first. Then the complete list is
  // loaded again to bring rows and counts up to date.
  const showTab = (name: string) => {
    find('');
    dispatch(patchDmaFlow({ dmaSelectedTab: name }));
    underProcess.pages.load();
  };

  // Central operations see the status of partners under process in place of the tag and the foot.
  const hideFacts = forCentralOps && isUnderProcess;
  // Kept between renders until something that a card shows or does changes; has and toggle are
  // among the dependencies because the ticks depend on them.
  const drawCard = useCallback(
    (row: Contact) => (
      <ContactCard
        contact={row}
        from={forCentralOps ? 'COPS' : 'BOPS'}
        showTag={!bucket?.noTag && !hideFacts}
        foot={!bucket?.noFoot && !hideFacts}
        showStatus={hideFacts}
        chosen={choosing && has(row.id)}
        onChoose={choosing ? () => toggle(row.id) : undefined}
        onClick={() => dispatch(openListedDma(row, code, forCentralOps))}
      />
    ),
    [dispatch, bucket, code, forCentralOps, hideFacts, choosing, has, toggle],
  );

  return (
    <Page
      className="ground"
      header={
        <PageHeader
          name={ofColleagues ? 'My Pelto Team' : bucket?.title}
          back={paths.teams}
          endItem={
            choosing && (
              <BulkAllocate
                kind="Dma"
                chosen={chosen}
                onAllocated={() => {
                  // The allocated partners must leave both the selection and the list. After a
                  // search, emptying it already changes what is asked; without one the query stays
                  // the same, so the list has to be restarted by hand.
                  find('');
                  if (!search) pages.restart();
                }}
              />
            )
          }
        />
      }
    >
      <div className="list-tools">
        {isUnderProcess && <Segments segments={underProcess.segments} chosen={tab ?? 'All'} onChange={showTab} />}
        <SearchBar
          key={visit}
          placeholder={ofColleagues ? 'Search Team Member by “Name”' : 'Search DMA by “Name”'}
          least={3}
          value={search}
          onChange={find}
          onClear={() => find('')}
          onFilterClick={ofColleagues ? undefined : () => go(paths.dmaTeamFilter)}
        />
        {choosing && pages.rows.length > 0 && <SelectAll selection={selection} />}
      </div>
      <PagedList pages={pages}>{drawCard}</PagedList>
    </Page>
  );
}

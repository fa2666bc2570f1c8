/*
 * Lists leads page by page, with search, a filter kept in the store, and bulk actions on ticked
 * rows. The stored `leadList` says which leads are meant, and together with the search and the
 * disbursal half it shapes the query. `bulkActionOf` decides how ticking works: for allocation it
 * is on at once, for other actions the user turns it on. `startOver` ends search and ticking
 * together when the screen is left or the half changes.
 */
import { useCallback, useState } from 'react';
import { go, returnTo } from '../../core/address';
import { paths } from '../../core/paths';
import type { LeadList } from '../../core/records/lead';
import { getLeadList, type LeadListItem, leadListQuery } from '../../core/requests/leads';
import { resetLeadFilter } from '../../core/store/lead';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { LeadStage, LeadStageLabel, normalizeLeadStage } from '../../core/tables/leadStages';
import { DisbursalType } from '../../core/tables/products';
import { useT } from '../../core/text/text';
import { IconButton } from '../../ui/kit/buttons/IconButton';
import { Segments } from '../../ui/kit/buttons/Segments';
import { SearchBar } from '../../ui/kit/fields/SearchBar';
import { CountFoot } from '../../ui/kit/page/CountFoot';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Icon } from '../../ui/kit/pictures/Icon';
import { PagedList } from '../../ui/lists/PagedList';
import { SelectAll, useSelection } from '../../ui/lists/Selection';
import { usePages } from '../../ui/lists/usePages';
import { BulkAllocate } from '../../ui/parts/BulkAllocate';
import { ContactCard } from '../../ui/parts/ContactCard';
import { useLeave } from '../../ui/screens/ScreenStack';
import { bulkActionOf, isMixed, openListedLead, updateLeads } from './leadLists';

const { ALL, DISBURSED, CREDIT_BUREAU } = LeadStage;

/**
 * Kept outside the component so that it stays the same object: `fullyIn` is compared by identity,
 * and `drawCard` depends on it.
 */
const allLoans: LeadList = { stage: ALL };

const disbursals = [
  { name: DisbursalType.PARTIAL, title: LeadStageLabel.PARTIALDISBURSED },
  { name: DisbursalType.FULL, title: 'Fully Disbursed' },
];

/**
 * A lead may stand in several rows, one for each application: id 7 with application 31 gives '7
 * 31', and without one '7 '.
 */
const keyOf = ({ id, lead_app_id = '' }: LeadListItem) => `${id} ${lead_app_id}`;
/**
 * Ticking goes by the lead alone, so rows that share an id are ticked together.
 */
const leadOf = ({ id }: LeadListItem) => id;

/** The leads of one stage, as its card on the Leads tab opens them. */
export default function LeadListScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const lead = useAppSelector(state => state.lead);
  const { leadList: list = allLoans } = lead;
  const { stage } = list;
  // The list whose fully disbursed half was chosen: another one begins with the partly disbursed leads.
  const [fullyIn, showFully] = useState<LeadList>();
  // Compared by identity, so a newly stored list falls back to the partly disbursed half without
  // any reset.
  const half = fullyIn === list ? DisbursalType.FULL : DisbursalType.PARTIAL;
  // Undefined outside the `DISBURSED` stage, which also hides the two segments.
  const disbursal = stage === DISBURSED ? half : undefined;
  // What ends when the user goes on to another screen, or to the list's other half.
  const [{ visit, search, selecting }, setState] = useState({ visit: 0, search: '', selecting: false });

  // Search and half are laid over the stored list, while the filter comes with `lead`; the query
  // is worked out anew for each page.
  const pages = usePages(getLeadList, page => ({ param: leadListQuery(lead, { ...list, search, disbursal }, page) }), {
    read: reply => reply.LeadlistData,
    keyOf,
  });
  const { rows, restart } = pages;
  const selection = useSelection(rows, leadOf);
  const { chosen, has, toggle, clear } = selection;
  // Whole rows, for `updateLeads`; `BulkAllocate` is handed the selection's `chosen` instead.
  const ticked = rows.filter(row => has(row.id));
  const action = bulkActionOf(list);
  // Allocation needs no switch, so the button for bulk updates shows only for the other actions.
  const choosing = selecting || action === 'allocate';

  // `visit` stays the same here; a new one would remount the search bar while the user types.
  const find = (text: string) => setState({ visit, selecting, search: text });
  // Ticks are dropped both on entering and on leaving the selection, so none carry over into the
  // next one.
  const select = (on: boolean) => {
    clear();
    setState({ visit, search, selecting: on });
  };
  const startOver = () => {
    clear();
    // The higher `visit` is the search bar's key: it mounts anew and loses any text it still
    // holds.
    setState({ visit: visit + 1, search: '', selecting: false });
  };
  useLeave(startOver);

  // The filter is reset only after the return. Reset earlier, it would change `lead`, and with it
  // the query of the list still on screen.
  const leave = async () => {
    await returnTo(paths.leads);
    dispatch(resetLeadFilter());
  };

  // Kept between renders until something a card shows or does changes; a value newly used inside
  // must join the dependencies.
  const drawCard = useCallback(
    (row: LeadListItem) => {
      const open = () => dispatch(openListedLead(row, list, disbursal));
      return (
        <ContactCard
          contact={row}
          from="lead"
          stage={stage}
          showStage={isMixed(list)}
          chosen={choosing && has(row.id)}
          onChoose={choosing ? () => toggle(row.id) : undefined}
          onClick={open}
        >
          <IconButton title="Open" icon="more" onClick={open} />
        </ContactCard>
      );
    },
    [dispatch, list, stage, disbursal, choosing, has, toggle],
  );

  return (
    <Page
      className="ground"
      header={
        <PageHeader
          name={stage === ALL ? 'All Leads' : normalizeLeadStage(stage).label}
          back={leave}
          cancel={selecting && (() => select(false))}
          endItem={
            action === 'allocate' && (
              <BulkAllocate
                kind="Lead"
                chosen={chosen}
                onAllocated={() => {
                  // The ticks go first, as they stand for leads that have just been handed over;
                  // then the list is read again.
                  clear();
                  restart();
                }}
              />
            )
          }
        />
      }
      footer={
        selecting &&
        rows.length > 0 && <CountFoot count={ticked.length} onClick={() => dispatch(updateLeads(ticked, list))} />
      }
    >
      <div className="list-tools">
        {disbursal && (
          <Segments
            segments={disbursals}
            chosen={disbursal}
            onChange={name => {
              // Remembers the list itself rather than a flag, which is what ties the choice to
              // this one list. Ticks and search from the other half are dropped next.
              showFully(name === DisbursalType.FULL ? list : undefined);
              startOver();
            }}
          />
        )}
        <SearchBar
          key={visit}
          placeholder="Search Lead by “Name”"
          least={3}
          value={search}
          onChange={find}
          onClear={() => find('')}
          onFilterClick={stage === CREDIT_BUREAU ? undefined : () => go(paths.leadFilter)}
        />
        {choosing && rows.length > 0 && <SelectAll selection={selection} />}
        {action && !choosing && rows.length > 0 && (
          <button type="button" className="plain link row" onClick={() => select(true)}>
            <Icon name="check" size={20} />
            {t('Update Status in Bulk')}
          </button>
        )}
      </div>
      <PagedList pages={pages}>{drawCard}</PagedList>
    </Page>
  );
}

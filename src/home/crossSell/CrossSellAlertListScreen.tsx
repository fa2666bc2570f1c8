/*
 * Lists the alerts of one category page by page, with a search above them. The category's id and
 * title are handed over on the way here; without an id there is nothing to ask for, and the page
 * says that no data was found. The loaded rows belong to usePages, while this screen keeps the ids
 * dismissed since it opened and draws the rows that remain. Taps pass through useDoubleTap, which
 * ends in opening a lead or dismissing the alert, and a swipe dismisses without it.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { go } from '../../core/address';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { type CrossSellAlert, dismissAlert, fetchAlertsByCategory } from '../../core/requests/crossSell';
import { useAppDispatch } from '../../core/store/store';
import { formatDate } from '../../core/text/dates';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { SearchBar } from '../../ui/kit/fields/SearchBar';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { SwipeRow } from '../../ui/kit/page/SwipeRow';
import { PagedList } from '../../ui/lists/PagedList';
import { usePages } from '../../ui/lists/usePages';
import { useGiven } from '../../ui/screens/ScreenStack';
import type { AlertsState } from './categories';
import { openAlert } from './openAlert';
import './CrossSellAlertListScreen.css';

const toInsights = () => go(paths.crossSellInsights, { replace: true });

/** The customers who may need one thing. A tap begins a lead of that customer, a double tap or a swipe dismisses the alert. */
export default function CrossSellAlertListScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const { alertMainId, title } = useGiven<AlertsState>().showAlertsProps ?? {};
  const [search, setSearch] = useState('');
  const [dismissed, setDismissed] = useState<readonly Id[]>([]);
  // Category 3 with the search `home` asks for `/3?search=home&page=2&limit=10` as its second
  // page. An undefined id makes the whole argument false, so no address is built with a missing
  // id.
  const pages = usePages(
    fetchAlertsByCategory,
    alertMainId !== undefined && (page => ({ param: url`/${alertMainId}?search=${search}&page=${page}&limit=10` })),
    { read: reply => reply.data, keyOf: alert => alert.id },
  );
  const { rows, load } = pages;
  // Hides a dismissed alert even while `rows` still holds it: of the rows 4, 5 and 6, with 5
  // dismissed, 4 and 6 are left.
  const left = useMemo(() => rows.filter(({ id }) => !dismissed.includes(id)), [rows, dismissed]);

  const dismiss = useCallback(
    async ({ id }: CrossSellAlert) => {
      // The row is hidden only after the server has answered, so a dismissal without a reply
      // leaves the alert in the list.
      if (!(await ask(dismissAlert, { param: url`/${id}` }))) return;
      // Adds to the latest state and not to the one seen at render, so two dismissals that overlap
      // both stay hidden.
      setDismissed(last => [...last, id]);
      // The alerts of the next page have moved up by one.
      load();
    },
    [load],
  );

  const open = useCallback((alert: CrossSellAlert) => dispatch(openAlert(alert)), [dispatch]);
  const tap = useDoubleTap(open, dismiss);

  // Memoized like the callbacks it uses, so PagedList gets a new drawing function only when `load`
  // or `dispatch` has changed, not on each render.
  const drawAlert = useCallback(
    (alert: CrossSellAlert) => (
      <SwipeRow title="Delete" onDelete={() => dismiss(alert)}>
        <button type="button" className="card cross-sell-alert" data-double-tap onClick={() => tap(alert)}>
          <small className="muted">{formatDate(alert.alert_trigger_date, 'dd mmm yyyy')}</small>
          {textOf(alert.alert_template)}
        </button>
      </SwipeRow>
    ),
    [dismiss, tap],
  );

  return (
    <Page
      className="ground"
      header={<PageHeader name={`Cross-sell Alerts${title ? ` For ${title}` : ''}`} back={toInsights} />}
      footer={<CooldownButton fill="outline" title="Back" onClick={toInsights} />}
    >
      <div className="stack">
        {/* A text of less than three letters searches for nothing: all alerts are shown. */}
        <SearchBar onChange={text => setSearch(text.length < 3 ? '' : text)} />
        {alertMainId === undefined ? (
          <NoDataFound />
        ) : (
          <PagedList pages={{ ...pages, rows: left }} cardHeight={100}>
            {drawAlert}
          </PagedList>
        )}
        {pages.waiting && left.length > 0 && <p className="muted center">{t('Loading more data...')}</p>}
      </div>
    </Page>
  );
}

/**
 * How long a tap waits for a second one before it counts as a single tap.
 */
const milliseconds = 300;

/** Tells a tap from two on the same thing. After taps on two things the later one counts. */
function useDoubleTap<Item>(once: (item: Item) => void, twice: (item: Item) => void) {
  const last = useRef<{ item: Item; again: boolean; timer: ReturnType<typeof setTimeout> }>(undefined);
  // Drops a waiting tap when the screen goes away, so that no lead is begun after the user has
  // left.
  useEffect(() => () => clearTimeout(last.current?.timer), []);
  return useCallback(
    (item: Item) => {
      // Compared by reference: a second tap counts only if it brings the very same object, not an
      // equal copy.
      const again = last.current?.item === item;
      // A third tap says nothing new.
      if (again && last.current?.again) return;
      // Cancels what the last tap was waiting for. A tap on A and then on B within 300 ms never
      // opens A; B opens 300 ms after its own tap.
      clearTimeout(last.current?.timer);
      if (again) twice(item);
      // After a second tap nothing is left to run, but the record stays for another 300 ms to
      // swallow further taps. With taps at 0 and 200 ms, `twice` runs at 200 and taps on the same
      // item are ignored until 500; those ignored do not prolong the time.
      const end = () => {
        last.current = undefined;
        if (!again) once(item);
      };
      last.current = { item, again, timer: setTimeout(end, milliseconds) };
    },
    [once, twice],
  );
}

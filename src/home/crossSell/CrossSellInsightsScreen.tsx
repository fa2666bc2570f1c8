/*
 * Draws a tile for each entry of crossSellCategories, in the table's order, with the count that
 * the server gives for its id. A tile with a count opens the alert list and hands it the category
 * through the navigation state; a tile without one is disabled, which also covers the time before
 * the reply. If the request fails, a way to try again appears above the tiles.
 */
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { fetchAlertCategoryCounts } from '../../core/requests/crossSell';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Skeleton } from '../../ui/kit/page/Skeleton';
import { TryAgain } from '../../ui/screens/TryAgain';
import { useReply } from '../../ui/screens/useReply';
import { type AlertsState, crossSellCategories } from './categories';
import './CrossSellInsightsScreen.css';

/** How many customers may need what. */
export default function CrossSellInsightsScreen() {
  const { reply, waiting, failed, load } = useReply(fetchAlertCategoryCounts, { loader: false });
  // Both ids are compared as numbers, so a row with the id '3' matches category 3. A missing row
  // gives Number(undefined), which is NaN, and `|| 0` turns that into 0.
  const countOf = (id: number) => Number(reply?.data?.find(row => Number(row.id) === id)?.total_count) || 0;

  const open = ({ id, header }: (typeof crossSellCategories)[number]) => {
    // The list screen reads the same key, and the shared type keeps the two ends in step. Category
    // 1 gives the heading `Cross-sell Alerts For Home Loan BT`.
    const state: AlertsState = { showAlertsProps: { alertMainId: id, title: header } };
    go(paths.crossSellAlertList, { replace: true, state });
  };

  return (
    <Page className="ground" header={<PageHeader name="Insights" back={() => go(paths.home, { replace: true })} />}>
      {failed && <TryAgain load={load} />}
      <div className="insights" aria-busy={waiting}>
        {crossSellCategories.map(category => (
          <button
            key={category.id}
            type="button"
            className="card"
            disabled={!countOf(category.id)}
            onClick={() => open(category)}
          >
            <img src={`/images/alerts/${category.icon}.png`} alt="" width={48} height={48} />
            {category.title}
            {!reply && waiting ? <Skeleton width={24} height={24} /> : <b>{countOf(category.id)}</b>}
          </button>
        ))}
      </div>
    </Page>
  );
}

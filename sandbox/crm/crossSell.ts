import { dismissAlert, fetchAlertCategoryCounts, fetchAlertsByCategory } from '../../src/core/requests/crossSell';
import { ok, on } from '../backend';
import { alertKinds } from '../demo/alerts';
import { pageOf } from '../lists';

const numberIn = (tail: string) => Number(tail.replace('/', ''));

export const answers = [
  on(fetchAlertCategoryCounts, ({ world: { alerts } }) =>
    ok({
      data: Object.entries(alertKinds).map(([id, { name }]) => ({
        id: Number(id),
        alert_name: name,
        total_count: alerts.filter(({ category }) => category === Number(id)).length,
      })),
    }),
  ),
  on(fetchAlertsByCategory, ({ world: { alerts }, tail, query }) => {
    const page = new URLSearchParams({
      pageId: query.get('page') ?? '1',
      size: query.get('limit') ?? '10',
      searchItem: query.get('search') ?? '',
    });
    const own = alerts.filter(({ category }) => category === numberIn(tail));
    return ok({ data: pageOf(own, page, ({ alert_template = '' }) => alert_template) });
  }),
  on(dismissAlert, ({ world, tail }) => {
    world.alerts = world.alerts.filter(({ id }) => id !== numberIn(tail));
    return ok({ message: 'Alert dismissed' });
  }),
];

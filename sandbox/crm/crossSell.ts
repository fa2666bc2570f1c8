/*
 * Serves cross-sell alerts: a count for each category, a page of one category, and dismissal.
 * Counts and pages both read through alertsOf on each call, so a dismissal, which replaces
 * world.alerts, shows in both at once.
 */
import { dismissAlert, fetchAlertCategoryCounts, fetchAlertsByCategory } from '../../src/core/requests/crossSell';
import { type Call, ok, on } from '../backend';
import { alertKinds } from '../demo/alerts';
import { isDemoUser } from '../demo/people';
import { pageOf } from '../lists';

/**
 * The id stands in the path's tail: "/12" gives 12.
 */
const numberIn = (tail: string) => Number(tail.replace('/', ''));

/**
 * Users outside the demo people have no alerts, so each of their categories counts 0.
 */
const alertsOf = ({ world, user }: Call) => (isDemoUser(user) ? world.alerts : []);

export const answers = [
  on(fetchAlertCategoryCounts, call =>
    ok({
      data: Object.entries(alertKinds).map(([id, { name }]) => ({
        id: Number(id),
        alert_name: name,
        total_count: alertsOf(call).filter(({ category }) => category === Number(id)).length,
      })),
    }),
  ),
  on(fetchAlertsByCategory, call => {
    const { tail, query } = call;
    // Renames page, limit and search to the names that pageOf is given, with page 1 and ten rows
    // when they are missing.
    const page = new URLSearchParams({
      pageId: query.get('page') ?? '1',
      size: query.get('limit') ?? '10',
      searchItem: query.get('search') ?? '',
    });
    const own = alertsOf(call).filter(({ category }) => category === numberIn(tail));
    return ok({ data: pageOf(own, page, ({ alert_template = '' }) => alert_template) });
  }),
  on(dismissAlert, ({ world, tail }) => {
    // An id that no alert has leaves the list as it was and still succeeds.
    world.alerts = world.alerts.filter(({ id }) => id !== numberIn(tail));
    return ok({ message: 'Alert dismissed' });
  }),
];

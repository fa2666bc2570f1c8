import { apiGet, apiPut } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import type { Id } from '../records/common';

/** What else a customer may need, as the servers found out. */
export interface CrossSellAlert {
  id: Id;
  /** What the customer may need, in words. */
  alert_template?: string;
  alert_trigger_date?: string;
  /** The customer's number. */
  mobile?: Id;
  /** A `ProductTypeIds`. */
  product_id?: Id;
  sub_product_id?: Id;
  purpose_id?: Id;
  utm?: string;
}

export const fetchAlertCategoryCounts = createApiThunk<{
  data: { id: Id; alert_name: string; total_count: number }[];
}>('fetchAlertCategoryCounts', apiGet, 'lead/cross_sell_counts', { toasts: 'failures' });
export const fetchAlertsByCategory = createApiThunk<{ data: CrossSellAlert[] }>(
  'fetchAlertsByCategory',
  apiGet,
  'lead/cross_sell_alerts',
  { toasts: 'failures' },
);
export const dismissAlert = createApiThunk('dismissAlert', apiPut, 'lead/dismiss_cross_sell_alert');

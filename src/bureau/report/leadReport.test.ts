/*
 * Pins down what a late reply does to a lead's stage: a failure leaves it unset, a report still
 * moves it to processing.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { openLead } from '../../core/store/lead';
import { store } from '../../core/store/store';
import { LeadStage } from '../../core/tables/leadStages';
import { fetchLeadReport } from './leadReport';

afterEach(() => vi.unstubAllGlobals());

test.each([
  ['stays where it was', 'a failure', { status: false }, undefined],
  ['has its report', 'a report', { status: true, data: { score: 745 } }, LeadStage.PROCESSING],
])('a lead that has gone on %s after %s that came late', async (_, __, body, leadStatus) => {
  vi.stubGlobal('fetch', async () => Response.json(body));
  store.dispatch(openLead({ leadId: 4999 }));
  const late = store.dispatch(fetchLeadReport('Equifax'));
  // The thunk has noted its page by the time dispatch returns, so leaving now makes the reply
  // late.
  go(paths.professionalInfo);
  await late;
  expect(store.getState().lead.leadFlowData?.leadStatus).toBe(leadStatus);
});

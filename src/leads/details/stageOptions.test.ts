/*
 * Checks three rules about moving leads: which stages are offered, when a customer may be called
 * back, and which stage counts as the current one. The stage cases compare only the names of
 * options that stay enabled, in the order the menu gives them. The callback cases vary the number
 * of chosen ids against the number of applications. The last cases pit an application's stage
 * against the lead's own and against the list it came from.
 */
import { expect, test } from 'vitest';
import { currentStage } from '../../core/lead/currentStage';
import type { LoanApplication } from '../../core/records/application';
import type { LeadFlowData } from '../../core/records/lead';
import { mayCallBack, stageOptions } from './stageOptions';

const offered = (...asked: Parameters<typeof stageOptions>) =>
  stageOptions(...asked)
    .filter(({ disabled }) => !disabled)
    .map(({ name }) => name);

// Closed remains in every row, while the rest depends on progress. With '50' the reports are
// Sanctioned and Disbursed, but a reverse_status_flag of 1 empties them, as do isBulk and
// onlyClose.
test.each<[string, LeadFlowData, LoanApplication[], onlyClose: boolean, options: string[]]>([
  ['at fulfilment', { applicationStatus: '70' }, [{}], false, ['Login', 'Sanctioned', 'Disbursed', 'Closed']],
  ['logged in', { applicationStatus: '50' }, [{}], false, ['Sanctioned', 'Disbursed', 'Closed']],
  ['logged in, reversed', { applicationStatus: '50' }, [{ reverse_status_flag: 1 }], false, ['Closed']],
  ['sanctioned', { applicationStatus: '51' }, [{}], false, ['Disbursed', 'Closed']],
  ['a whole lead', { applicationStatus: '', leadStatus: '70' }, [], false, ['Closed']],
  ['ticked in a list', { applicationStatus: '50', isBulk: true }, [], false, ['Closed']],
  ['only to be closed', { applicationStatus: '70' }, [{}, {}], true, ['Closed']],
])('%s', (_, lead, selected, onlyClose, options) => {
  expect(offered(lead, selected, onlyClose)).toEqual(options);
});

// An id outside an array counts as 0, so a lone 17 passes the limit of one. Applications count by
// the larger of the two lists: two in appsToUpdate and none selected still make 2.
test('customers are called back about one lead, and one application', () => {
  expect(mayCallBack({ getLeadAllSelectedIds: 17, leadStatus: '10' }, [])).toBe(true);
  expect(mayCallBack({ getLeadAllSelectedIds: [17, 18] }, [])).toBe(false);
  for (const leadStatus of ['40', '50', '70'] as const) {
    expect(mayCallBack({ getLeadAllSelectedIds: [17], leadStatus }, [{}, {}])).toBe(false);
    expect(mayCallBack({ getLeadAllSelectedIds: [17], leadStatus, appsToUpdate: [1, 2] }, [])).toBe(false);
    expect(mayCallBack({ getLeadAllSelectedIds: [17], leadStatus }, [{}])).toBe(true);
  }
});

test('the stage is that of the application, else of the lead, whatever list it was found in', () => {
  expect(currentStage({ applicationStatus: '51', leadStatus: 'all' }, [{}])).toBe('Sanctioned');
  expect(currentStage({ leadStatus: 'all', lead_status: '10' }, [])).toBe('Bureau');
  expect(currentStage({ leadStatus: '60', lead_status: '10' }, [])).toBe('Bureau');
  expect(currentStage({ applicationStatus: '51' }, [{}, {}])).toBeUndefined();
});

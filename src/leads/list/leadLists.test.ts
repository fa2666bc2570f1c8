/*
 * Checks what the store holds after a list, a single lead or several ticked leads are opened, and
 * which address follows. Each test that needs a store gets a new one with the app's real reducer,
 * so nothing carries over between tests. Within a test the order of dispatches matters: the
 * earlier ones leave traces that the later ones must clear.
 */
import { configureStore } from '@reduxjs/toolkit';
import { expect, test, vi } from 'vitest';
import type { LeadFlowData } from '../../core/records/lead';
import { setLeadFilter, setSelectedLender } from '../../core/store/lead';
import { reducer } from '../../core/store/store';
import { bulkActionOf, openLeadList, openListedLead, updateLeads } from './leadLists';

const loans = { productId: 1, productName: 'Loans' };

/**
 * The status filter is set before the list is opened, so that a test can see it emptied. lead and
 * record are functions because the state has to be read again after each dispatch.
 */
function opened(stage: string) {
  const { dispatch, getState } = configureStore({ reducer });
  const list = { stage, ...loans };
  dispatch(setLeadFilter({ status: '50' }));
  dispatch(openLeadList(list));
  return { dispatch, list, lead: () => getState().lead, record: () => getState().lead.leadFlowData as LeadFlowData };
}

test('a lead keeps the fields of its list, and nothing of one that was open or ticked before', () => {
  const { dispatch, list, lead, record } = opened('all');
  expect(lead()).toMatchObject({ status: '', leadList: list });
  const [first, second] = [
    { id: 11, lead_app_id: 8 },
    { id: 12, mobile_no: '9822014477', lead_status: '54', cibil_id: 4 },
  ];
  // The bulk update goes first to leave its marks, among them application 8. The second lead has
  // no application, so an 8 found afterwards would be a leftover.
  dispatch(updateLeads([first], list));
  dispatch(openListedLead(second, list));
  expect(record()).toMatchObject({
    leadId: 12,
    leadStatus: '52',
    via: 'all',
    productType: 'Loans',
  });
  for (const field of ['isBulk', 'appsToUpdate', 'getLeadAllSelectedIds', 'lead_app_id'] as const)
    expect(record()[field], field).toBeUndefined();
  expect(lead().isMarkAsClose).toBeFalsy();
  expect(lead().leadBureauCustomerData).toMatchObject({ cibil_id: 4, lead_id: 12 });

  // The cast lets a number through where the type promises text.
  const numbered = { id: 13, lead_status: 51 as unknown as string };
  dispatch(openListedLead(numbered, list));
  expect(record().leadStatus, 'servers send codes as numbers, too').toBe('51');
});

test('a bulk update concerns each ticked lead once, with all its applications, and none that was open', () => {
  const { dispatch, list, lead, record } = opened('50');
  dispatch(openListedLead({ id: 9, lead_app_id: 3 }, list));
  dispatch(setSelectedLender([{ lead_id: 9 }]));
  // Ids '11' and 11 are the same lead and count once, as the number 11. Row 12 has no application
  // and leaves no gap in [8, 7].
  const rows = [{ id: '11', lead_app_id: 8 }, { id: 12 }, { id: 11, lead_app_id: 7 }];
  dispatch(updateLeads(rows, list));
  expect(record()).toMatchObject({ isBulk: true, getLeadAllSelectedIds: [11, 12], appsToUpdate: [8, 7] });
  expect(record()).toMatchObject({ leadStatus: '50', applicationStatus: '50' });
  expect(record().leadId).toBeUndefined();
  expect(lead().selectedLender).toBeUndefined();
  expect(lead().isMarkAsClose).toBe(true);
});

test('what can be done with many at once', () => {
  // Stages that are missing here give undefined when looked up, and so must allow no bulk action.
  const actions = { 40: 'update', 50: 'update', 71: 'update', 110: 'allocate' };
  for (const stage of ['all', 'CUSTOMER', '40', '50', '52', '60', '71', '90', '110'])
    expect(bulkActionOf({ stage }), stage).toBe(actions[stage as unknown as keyof typeof actions]);
});

test('a customer without a product leads to the credit report, or to its beginning', () => {
  const opens = vi.spyOn(history, 'pushState');
  const { dispatch, list } = opened('CUSTOMER');
  // The keys are values of otp_verified, where the empty one stands for a customer who has not
  // been asked. The address is the third argument of pushState.
  const roads = { '': '/add-bureau-score', YES: '/view-bureau-report', NO: '/lead-details' };
  for (const [otp_verified, address] of Object.entries(roads)) {
    const lead = { id: 4, first_name: 'Asmita', mobile_no: '9822014477', otp_verified };
    dispatch(openListedLead(lead, list));
    expect(opens.mock.lastCall?.[2]).toBe(address);
  }
  // The same YES leads elsewhere from a list of another stage: the credit report is for customers
  // without a product.
  dispatch(openListedLead({ id: 4, otp_verified: 'YES' }, { stage: '50' }));
  expect(opens.mock.lastCall?.[2]).toBe('/lead-details');
});

/*
 * Runs openAlert against the app's own store, whose state carries over from one test to the next,
 * so each test sets up or notes what it compares with.
 */
import { expect, test } from 'vitest';
import { setLeadCreationType, startLead } from '../../core/store/lead';
import { store } from '../../core/store/store';
import { openAlert } from './openAlert';

const alert = { id: 9, product_id: 1, sub_product_id: 3, purpose_id: 23, mobile: '9822300948', utm: 'alert' };
const lead = () => store.getState().lead.leadFlowData;

test('a lead that an alert begins has its own score type and product, and nothing of the lead before', () => {
  const category = [{ cat_id: 3, name: 'Home Loan', score_type: 'Cibil' }];
  const payload = { status: true, product_list: [{ id: 1, name: 'Loans', category }] };
  store.dispatch({ type: 'api/product-list/fulfilled', payload });
  // The earlier lead has another score type, an id and a mobile, so whatever survived of it would
  // be noticed below.
  store.dispatch(startLead({ leadId: 5002, leadMobile: '9890155620', scoreType: 'Both' }));
  store.dispatch(setLeadCreationType({ leadCreationtype: 1 }));
  store.dispatch(openAlert(alert));
  expect(store.getState().lead.leadcreatedthrough).toEqual({});
  expect(lead()).toMatchObject({
    scoreType: 'Cibil',
    selectedProductData: { product_category_id: 3 },
    product_id: 1,
    purpose_id: 23,
    mobile: '9822300948',
    step: 'step1',
  });
  // toMatchObject ignores extra properties, so the absence of old ones needs its own checks.
  expect(lead()).not.toHaveProperty('leadId');
  expect(lead()).not.toHaveProperty('leadMobile');
});

test('an alert about something that the app starts no lead for does nothing', () => {
  const before = lead();
  store.dispatch(openAlert({ ...alert, product_id: 4 }));
  // toBe compares references: even an equal copy of the lead would count as a change.
  expect(lead()).toBe(before);
});

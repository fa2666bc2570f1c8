/*
 * Checks under which names typed text is kept, who finds it again and when it goes. The tests
 * share one store and one set of forms, so each first sets the user whose name its forms begin
 * with.
 */
import { expect, test } from 'vitest';
import { forgetSession } from '../session';
import { openLead, startLead } from './lead';
import { store } from './store';
import { forgetTyped, formOf, keepTyped, leaveTypedTo, ofLead, typedInto, writeTyped } from './typedText';
import { setUserDetails } from './users';

const asha = { name: { typed: 'Asha', over: '' } };
const ravi = { name: { typed: 'Ravi', over: '' } };

test('what was typed is found by its lead and its user, also after a session that ran out', () => {
  store.dispatch(setUserDetails({ id: 201 }));
  store.dispatch(openLead({ leadId: 7 }));
  keepTyped(ofLead('step2'), () => asha);
  store.dispatch(openLead({ leadId: 8 }));
  expect(typedInto(ofLead('step2'))).toBeUndefined();
  store.dispatch(startLead());
  keepTyped(ofLead('step1'), () => ravi);
  // Without a lead id the name goes by `turn`, which this second start has to change.
  store.dispatch(startLead());
  expect(typedInto(ofLead('step1'))).toBeUndefined();

  // Form names are made from the store at the time of the call, so user and lead must be set
  // before `ofLead`.
  const open = (id: number) => {
    store.dispatch(setUserDetails({ id }));
    leaveTypedTo(id);
    store.dispatch(openLead({ leadId: 7 }));
    return typedInto(ofLead('step2'));
  };
  forgetSession(true);
  expect(localStorage.getItem('typed.v1')).not.toContain('Asha');
  expect(open(201)).toEqual(asha);
  forgetSession(true);
  expect(open(202)).toBeUndefined();
  // Signing in as 202 has dropped the forms whose names don't begin with `202 `, so 201 comes back
  // to nothing.
  expect(open(201)).toBeUndefined();
  keepTyped(ofLead('step2'), () => asha);
  forgetSession();
  expect(open(201)).toBeUndefined();
});

test('two customers never share what was typed, whatever their forms are called', () => {
  const open = (byLink: string | undefined, leadId: number) => {
    forgetSession(true);
    // With no id the name begins with the link, else with the lead: `visit 1 application undefined
    // kyc` or `lead 7 application undefined kyc`.
    store.dispatch(setUserDetails({ byLink }));
    store.dispatch(openLead({ leadId }));
    return formOf('application undefined', 'kyc');
  };
  keepTyped(open('visit 1', 0), () => asha);
  expect(typedInto(open('visit 2', 0))).toBeUndefined();
  keepTyped(open(undefined, 7), () => asha);
  expect(typedInto(open(undefined, 8))).toBeUndefined();
  expect(typedInto(open(undefined, 7))).toEqual(asha);
});

test('an application that is over takes its own along, and the oldest go first', () => {
  store.dispatch(setUserDetails({ id: 201 }));
  // These are 41 names, one above the limit. The empty form leaves a space after the id, so a name
  // for 89 is no beginning of one for 892.
  const pages = ['89', '892', ...Array.from({ length: 39 }, (_, at) => `1${at}`)].map(id =>
    formOf(`application ${id}`, ''),
  );
  const [first = '', second = '', third = ''] = pages;
  for (const page of pages.slice(0, 3)) keepTyped(page, () => asha);
  writeTyped();
  forgetTyped(second);
  expect([first, second, third].map(typedInto)).toEqual([asha, undefined, asha]);
  // Forty new forms fill the limit, and `slice(-most)` cuts off the older first one.
  for (const page of pages.slice(1)) keepTyped(page, () => ravi);
  writeTyped();
  expect([first, second, third].map(typedInto)).toEqual([undefined, ravi, ravi]);
});

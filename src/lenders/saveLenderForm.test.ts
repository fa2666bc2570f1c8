/*
 * Runs `endLenderForm` against the real store, first with a refusal, then with a result.
 */
import { expect, test } from 'vitest';
import { leadTyping } from '../core/store/keptTyping';
import { openLead } from '../core/store/lead';
import { store } from '../core/store/store';
import { endLenderForm } from './saveLenderForm';

test('what was typed for an application goes once its lender has it, and only that', () => {
  store.dispatch(openLead({ leadId: 1 }));
  // 89 is also how 892 begins: matching by the bare number would drop the other application's
  // text.
  const typed = { '89 step4': { name: 'Asha' }, '892 step4': { name: 'Ravi' } };
  store.dispatch(leadTyping.keep(typed));
  endLenderForm({ id: 89 }, 'Not served');
  expect(leadTyping.typed(store.getState())).toEqual(typed);
  endLenderForm({ id: 89 }, { number: 'TCL1' });
  expect(leadTyping.typed(store.getState())).toEqual({ '892 step4': { name: 'Ravi' } });
});

/*
 * Checks `stepHeader` against a table of leads, each paired with the words its header should
 * yield. The leads differ in step, in who opened them, in whether they are new and in whether a
 * report was chosen. The last row covers a lead without a step.
 */
import { expect, test } from 'vitest';
import type { LeadFlowData } from '../../core/records/lead';
import { stepHeader } from './stepHeader';

test('over a step stands how far the lead is, and a way out that goes by how the user has come', () => {
  const begun = { isNewLead: true };
  const takenUp = { isNewLead: false };
  const chosen = { ...begun, choseReport: true };
  const cases: [LeadFlowData, ...says: string[]][] = [
    [{ step: 'step1' }, 'Add Lead', 'counts'],
    [{ ...begun, step: 'step2' }, 'Add Lead', 'counts'],
    [{ ...takenUp, step: 'step2' }, 'Add Lead'],
    [{ ...takenUp, step: 'step2', from: 'customer' }, 'Add Lead', 'counts'],
    [{ ...begun, step: 'step3' }, 'OTP Verification', 'counts'],
    [{ ...takenUp, step: 'step3' }, 'OTP Verification', 'counts', 'cross'],
    [{ ...takenUp, step: 'step3', from: 'customer' }, 'OTP Verification', 'counts', 'cross'],
    [{ ...chosen, step: 'step3' }, 'OTP Verification', 'counts', 'cross'],
    [{ ...begun, step: 'step4' }, 'cross'],
    [{ ...begun, step: 'step5' }, 'cross'],
    [{ ...chosen, step: 'step5' }],
    [{ ...begun, step: 'step6' }],
    [{ ...takenUp, step: 'step6' }, 'cross'],
    [{}],
  ];
  for (const [lead, ...says] of cases) {
    // A missing part becomes an empty array, which `flat` removes: a title with `counts` alone
    // gives ['Add Lead', 'counts'], and an empty header gives [].
    const { title = [], counts, cross } = stepHeader(lead);
    const said = [title, counts ? 'counts' : [], cross ? 'cross' : []].flat();
    // The lead is the message, so a failure shows which row broke.
    expect(said, JSON.stringify(lead)).toEqual(says);
  }
});

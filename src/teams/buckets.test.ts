/*
 * Checks which partner cards each role gets to see and which signature buckets it has to deal
 * with. Both helpers run `cardsFor` on the real `partnerCards`, so a change to that table shows up
 * here.
 */
import { expect, test } from 'vitest';
import { cardsFor, centralCards, labelOf, partnerCards } from './buckets';

const seen = (...roles: string[]) => cardsFor(partnerCards, roles).map(labelOf);
/**
 * Keeps only the cards that count pending signatures and returns their buckets in table order.
 */
const signatures = (...roles: string[]) =>
  cardsFor(partnerCards, roles)
    .filter(card => card.count === 'total_esign_pending_count')
    .map(card => card.bucket);

test('each role has its own cards', () => {
  const approvals = ['New DMA Approval & Payout', 'Existing DMA Approval & Payout'];
  for (const role of ['BM', 'BUHOD', 'BUH']) expect(seen(role)).toEqual(expect.arrayContaining(approvals));
  for (const role of ['TC', 'BOPS']) for (const approval of approvals) expect(seen(role)).not.toContain(approval);
  // Of these five roles only BUH may see this card; the role is passed as the message so that a
  // failure names it.
  for (const role of ['BM', 'BUH', 'BUHOD', 'TC', 'BOPS'])
    expect(seen(role).includes('Blacklisted DMA For Approval'), role).toBe(role === 'BUH');
  expect(centralCards).toHaveLength(6);
});

// `toEqual` also compares order: TC with Manager must give '71' before '73'. BUH must get an empty
// list, not merely a shorter one.
test('whose turn it is to sign sees who waits for him, a second role included', () => {
  expect(signatures('TC')).toEqual(['71']);
  expect(signatures('BM', 'Junior Manager')).toEqual(['72']);
  expect(signatures('TC', 'Manager')).toEqual(['71', '73']);
  expect(signatures('BUHOD')).toEqual(['74']);
  expect(signatures('BUH')).toEqual([]);
});

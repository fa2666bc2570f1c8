/*
 * Checks the lookup tables against written-out cases. Stages, patterns and file types are plain
 * values in and out; lenders are compared with the pictures on disk, and a partner's status first
 * goes through the store's own reducer. The picture paths are relative, so the tests have to run
 * from the folder that holds `public`.
 */
import { existsSync } from 'node:fs';
import { expect, test } from 'vitest';
import { setUserStatus, users } from '../store/users';
import { isInactiveDma } from './dmaStatus';
import { FeatureId, hasFeature } from './features';
import { fileTypes, isAccepted } from './fileTypes';
import { normalizeLeadStage } from './leadStages';
import { lenderLogoPath } from './lenderLogos';
import { lenders } from './lenders';
import { Regex } from './patterns';

test('a stage is found by its code or its label', () => {
  // A code counts only as text: the number 52 finds nothing, just like the unknown code '4', while
  // an unknown word stays as its own label without an id. Codes and labels are not one to one:
  // '53' reads as 'Closed', yet 'Closed' leads to '90'.
  const cases: [unknown, string | undefined, string][] = [
    ['52', '52', 'Disbursed'],
    ['Raw Leads', '0', 'Raw Leads'],
    ['Closed', '90', 'Closed'],
    ['53', '53', 'Closed'],
    ['Generation', undefined, 'Generation'],
    ['all', 'all', 'all'],
    ['4', '', ''],
    [52, '', ''],
    [undefined, '', ''],
  ];
  for (const [stage, id, label] of cases) expect(normalizeLeadStage(stage)).toEqual({ id, label });
});

test('patterns hold for the whole value', () => {
  const cases: Partial<Record<keyof typeof Regex, [right: string[], wrong: string[]]>> = {
    INDIAN_MOBILE_NUMBERS: [['9876543210'], ['5876543210', '98765432100', '9876543210\n']],
    PAN: [
      ['ABCDE1234F', 'abcde1234f'],
      ['ABCD1234F', 'ABCDE1234FF'],
    ],
    AADHAAR: [['234567890123'], ['2345 6789 0123', '2345678901234', '123456789012', '012345678901']],
    GST: [['27ABCDE1234F1Z5'], ['27abcde1234f1z5', '27ABCDE1234F0Z5']],
    EMAIL: [['a.b-c@mail.example.in'], ['a@b', 'a b@c.in', 'a@b.']],
    ALLOWONLYCHAR: [['Asha'], ['Asha K', '']],
    FULLNAME: [['Asha K', ''], ['Asha K.']],
    ALLOWCHARANDNUMBER: [
      ['Flat 4 (B) + [*', ''],
      ['4]', '4-B'],
    ],
    GREATER_THAN_ZERO: [['10'], ['0', '010']],
    ROI_IRR: [
      ['', '9', '12.5', '12.75', '.5'],
      ['123', '12.755', '12.'],
    ],
  };
  for (const [name, [right, wrong]] of Object.entries(cases)) {
    const accepts = (text: string) => Regex[name as keyof typeof Regex].test(text);
    // Gathers the right texts that were refused and the wrong ones that were taken, so a failure
    // names the pattern and the very texts.
    expect(right.filter(text => !accepts(text)).concat(wrong.filter(accepts)), name).toEqual([]);
  }
});

test('lenders have their pictures, in any case', () => {
  for (const { name, logo } of lenders) {
    const path = lenderLogoPath(name);
    // A lender without a logo gives '' here, which any path contains; for it only the picture's
    // existence is tested.
    expect(path, name).toContain(logo?.[1] ?? '');
    expect(existsSync(`public${path}`), `public${path} is there`).toBe(true);
  }
  expect(lenderLogoPath('Bajaj Finance Ltd.')).toContain('bajaj');
  expect(lenderLogoPath('')).toContain('placeholder');
});

test('a field for audio takes what phones record', () => {
  const takes = (type: string) => isAccepted(fileTypes('pdf', 'audio'), type);
  expect(['application/pdf', 'audio/x-m4a', 'audio/amr', 'video/mp4', ''].map(takes)).toEqual([
    ...[true, true, true, false, false],
  ]);
});

test('an active partner may work, whether the server writes his status and his rights as numbers or as texts', () => {
  // Number and String turn 80 and the right's id into each form in turn, while the right is asked
  // for by the same constant both times.
  for (const write of [Number, String]) {
    const known = users.reducer({ user_details: { entityType: 'individual' } }, setUserStatus(write(80)));
    expect(isInactiveDma(known)).toBe(false);
    expect(hasFeature([{ id: write(FeatureId.ADD_LEAD) }], FeatureId.ADD_LEAD)).toBe(true);
  }
});

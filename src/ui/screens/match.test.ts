/*
 * Pins down which addresses a pattern covers and what it reads from them: an empty object means
 * covered without parameters, `undefined` means not covered.
 */
import { expect, test } from 'vitest';
import { match } from './match';

test('a path covers what lies below it, unless it is exact', () => {
  expect(match({ path: '/team' }, '/team/x')).toEqual({});
  expect(match({ path: '/team' }, '/team-list')).toBeUndefined();
  expect(match({ path: '/success' }, '/successfull')).toBeUndefined();
  expect(match({ path: '/insurance-lead-list', exact: true }, '/insurance-lead-list/17')).toBeUndefined();
  expect(match({ path: '/realestate', exact: true, below: '/realestate/tabs' }, '/realestate/tabs/owner')).toEqual({});
  expect(match({ path: '/realestate', exact: true, below: '/realestate/tabs' }, '/realestate/x')).toBeUndefined();
  expect(match({ path: '/customer-service/' }, '/customer-service')).toEqual({});
  expect(match({ path: '/revoke/:id/:mobile' }, '/revoke/1%202/98')).toEqual({ id: '1 2', mobile: '98' });
  expect(match({ path: '/revoke/:id/:mobile' }, '/revoke/12')).toBeUndefined();
  // `%5F` decodes to an underscore, so the fixed segment matches; `a%2Fb%` ends in a percent sign
  // that begins no escape, so the whole value stays as it came.
  expect(match({ path: '/corvane_service/:id/:token' }, '/corvane%5Fservice/17/a%2Fb%')).toEqual({
    id: '17',
    token: 'a%2Fb%',
  });
});

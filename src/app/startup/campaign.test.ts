/*
 * Pins down which parameters a web address and a store referrer must carry to count as a campaign,
 * and which of them are kept.
 */
import { expect, test } from 'vitest';
import { campaignOfAddress, campaignOfReferrer } from './campaign';

test('an address needs a source, a referrer source, medium and campaign', () => {
  expect(campaignOfAddress('?utm_medium=ad&utm_campaign=diwali')).toBeUndefined();
  expect(campaignOfAddress('?utm_source=mail')).toMatchObject({ utm_source: 'mail', utm_medium: null, type: 'web' });
  // Two of the three required names are not enough.
  expect(campaignOfReferrer('utm_source=store&utm_medium=organic')).toBeUndefined();
  expect(campaignOfReferrer()).toBeUndefined();
  // `utm_term` is dropped: a referrer yields three values and its type.
  expect(campaignOfReferrer('utm_source=store&utm_medium=ad&utm_campaign=diwali&utm_term=loan')).toEqual({
    utm_source: 'store',
    utm_medium: 'ad',
    utm_campaign: 'diwali',
    type: 'android',
  });
});

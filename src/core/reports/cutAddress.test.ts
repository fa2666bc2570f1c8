/*
 * Runs `cutAddress` over a table of pairs, each an address and the form in which a report may show
 * it. The pairs cover whole addresses as well as bare paths, and queries with and without a
 * campaign.
 */
import { expect, test } from 'vitest';
import { cutAddress } from './cutAddress';

// "secret" consists of letters only, so the check on segments would let it through:
// `/term-of-use/secret/5/6/9876500001` is cut right after `/term-of-use/` only because `paths`
// supplies that start.
test('a reported address holds no id, token or mobile number', () => {
  const cases: [address: string, reported: string][] = [
    ['/dashboard/home', '/dashboard/home'],
    ['https://crm.example/login?utm_source=mail&tkn=abc#top', 'https://crm.example/login?utm_source=mail'],
    ['/corvane_service/17/secret', '/corvane_service/…'],
    ['/lead-details/17/secret', '/lead-details/…'],
    ['/dma-details/17/secret', '/dma-details/…'],
    ['/customer-service/?d=c2VjcmV0&agent_id=5', '/customer-service/'],
    ['/lead-lender-customer-specific-form-steps?params=x&tkn=y', '/lead-lender-customer-specific-form-steps'],
    ['/term-of-use/secret/5/6/9876500001', '/term-of-use/…'],
    ['/otp-page/secret/5/6/9876500001', '/otp-page/…'],
    ['/revoke/5/9876500001', '/revoke/…'],
    ['/PiramalJourneyForm/secret?auth?lead', '/PiramalJourneyForm/…'],
    ['/crm/user/about/17', '/crm/user/about/…'],
    ['https://files.example/pan%20card.jpg?Signature=secret', 'https://files.example/…'],
    ['https://app.example/assets/index-B1c2.js', 'https://app.example/assets/index-B1c2.js'],
  ];
  // A failing `expect` throws, so the pairs after the first mismatch are not tried.
  for (const [address, reported] of cases) expect(cutAddress(address)).toBe(reported);
});

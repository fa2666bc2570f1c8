/*
 * Runs one report with nested objects, lists, text and bytes through the cutting and compares the
 * whole result.
 */
import { expect, test } from 'vitest';
import { withoutSecrets } from './withoutSecrets';

test('reports keep what finds a fault and lose tokens and names', () => {
  // Bytes are no plain object, so they must come back as they are and not be taken apart into
  // entries.
  const bytes = new Uint8Array([1]);
  const report = {
    request: { url: 'https://app.example/corvane_service/17/secret', agent: 'Mozilla/5.0 (Linux; Android 13)' },
    breadcrumbs: ['GET /crm/lead/details/17?token=secret', 'button.card[aria-label="Call Asha Kulkarni"]'],
    stack: 'at save (https://app.example/assets/index-B1c2.js:1:2345)',
    recording: bytes,
  };
  // The script's address in the stack stays whole, since its line and column locate the fault.
  expect(withoutSecrets(report)).toEqual({
    request: { url: 'https://app.example/corvane_service/…', agent: 'Mozilla/5.0 (Linux; Android 13)' },
    breadcrumbs: ['GET /crm/lead/details/…', 'button.card'],
    stack: 'at save (https://app.example/assets/index-B1c2.js:1:2345)',
    recording: bytes,
  });
});

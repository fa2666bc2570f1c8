/*
 * Puts together the rows that say who a partner is, with the rows for firms and proprietorships
 * ahead of those that all partners share.
 */
import { isFirm, isProprietorship } from '../../core/partner/isFirm';
import type { Profile } from '../../core/requests/verification';
import { textOf } from '../../core/text/words';
import type { ReadRow } from '../../ui/kit/page/ReadCard';
import { identityRows, reachRows } from '../../ui/parts/partners/partnerRows';

const row = (label: string, value: unknown): ReadRow => ({ label, value: textOf(value) });

/** Who the partner is that is to be verified. */
export function personRows(record: Profile) {
  const { basicInfo: known = {} } = record;
  // The two tests are separate, so either row can stand alone; an empty list spreads to nothing
  // and leaves no blank row.
  return [
    ...(isFirm(known) ? [row('Firm Name', known.name)] : []),
    ...(isProprietorship(known) ? [row('Authorised Signatory PAN', known.pan)] : []),
    ...identityRows(record),
    ...reachRows(record, 'Alternate Mobile Number'),
  ];
}

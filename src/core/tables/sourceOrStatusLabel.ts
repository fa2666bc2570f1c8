import { DmaStatus } from './dmaStatus';

/** How a lead was made. */
export const LeadSource = { CREATED: '1', BULK: '2', CAMPAIGN: '3' } as const;

const labels: Record<string, string | undefined> = {
  [LeadSource.CREATED]: 'Created',
  [LeadSource.BULK]: 'Bulk',
  [LeadSource.CAMPAIGN]: 'Campaign',
  [DmaStatus.VERIFICATION]: 'Verification Pending',
  [DmaStatus.VERIFICATION1]: 'Verification Pending',
  [DmaStatus.VERIFICATION2]: 'Verification Pending',
  [DmaStatus.REWORK]: 'Send for Rework',
  [DmaStatus.REWORKCOMPLETED]: 'Re-Verification Pending',
  [DmaStatus.REWORKVERIFICATION1]: 'Re-Verification Pending',
  [DmaStatus.REWORKVERIFICATION2]: 'Re-Verification Pending',
  [DmaStatus.REJECTED]: 'Rejected',
};

/** Cards show a lead's source and a DMA's status in the same place; a text without a label shows as it is. */
export const sourceOrStatusLabel = <Value extends string | null | undefined>(value: Value) =>
  labels[value ?? ''] ?? value;

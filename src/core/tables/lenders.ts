/** Lenders whose application form is part of this app, by the CRM's `lender_id`. */
export const LenderMasterId = {
  84: 'kotak',
  503: 'hdfc',
  568: 'abfl',
  576: 'indifi',
  578: 'lendingkart',
  580: 'tataCapital',
  581: 'bajaj',
  594: 'heroFincorp',
  595: 'incred',
  596: 'kreditbee',
  598: 'moneytap',
  599: 'moneyView',
  603: 'piramal',
  656: 'bajaj',
  657: 'bajaj',
  1049: 'lnt',
  1054: 'aadharHousing',
  1056: 'fibe',
  1283: 'pnbHousing',
  1301: 'dmi',
  1327: 'motilalOswal',
  1346: 'unity',
  1353: 'bhanix',
  1354: 'prefr',
  1359: 'dmi',
  2001: 'abhfl',
  2009: 'clix',
} as const;

export type LenderKey = (typeof LenderMasterId)[keyof typeof LenderMasterId];

/** The lender whose form serves this `lender_id`, if there is one. */
export const lenderKey = (lenderId?: string | number) =>
  (LenderMasterId as Record<string, LenderKey | undefined>)[String(lenderId)];

/** What those forms send as `lender_name`: the lender and, where it matters, the loan. */
export type LenderCode =
  | 'aadhar_hl'
  | 'abfl_bl'
  | 'abfl_pl'
  | 'abhfl'
  | 'bajaj'
  | 'bajaj_bl_lap'
  | 'bhanix_finance'
  | 'clix_lap'
  | 'dmi_bl'
  | 'dmi_hl_lap'
  | 'fibe_pl'
  | 'hdfc_pl_bl'
  | 'hfcl_pl'
  | 'incred'
  | 'indifi_bl'
  | 'kotak'
  | 'kreditbee'
  | 'lendingkart'
  | 'lnt_hl'
  | 'moneytap'
  | 'moneyview'
  | 'motilal_hl'
  | 'motilal_lap'
  | 'pnb_hl_lap'
  | 'prefr_pl'
  | 'tata_bl'
  | 'tata_hl_lap'
  | 'tata_pl'
  | 'unity_pl';

/** Lenders, in small letters, who go on with an application on a page of their own. */
export const RedirectLenders: readonly string[] = ['aditya birla finance ltd.', 'prefr'];

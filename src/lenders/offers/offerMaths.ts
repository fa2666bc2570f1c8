/** The terms of an offer that hold for the amount chosen. */
export interface Terms {
  months: number;
  /** Per cent a year. */
  rate: number;
  /** Per cent of the amount. */
  fee: number;
  /** Per cent of the fee. */
  gst: number;
}

/** The EMI, in whole rupees. */
export function instalmentOf(amount: number, { months, rate }: Pick<Terms, 'months' | 'rate'>) {
  if (!months) return 0;
  const monthly = rate / 12 / 100;
  if (!monthly) return Math.round(amount / months);
  const growth = (1 + monthly) ** months;
  return Math.round((amount * monthly * growth) / (growth - 1));
}

/**
 * What is kept back, and what is left, in whole rupees. The lenders take the GST of the rounded fee, and show that of the
 * exact one: the two may differ by a rupee.
 */
export function disbursalOf(amount: number, { fee: feeRate, gst: gstRate }: Pick<Terms, 'fee' | 'gst'>) {
  const fee = Math.round((feeRate * amount) / 100);
  const kept = fee + Math.round((gstRate * fee) / 100);
  return { fee, gst: Math.round((gstRate * feeRate * amount) / 10_000), kept, paid: amount - kept };
}

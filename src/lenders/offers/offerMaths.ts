/** The terms of an offer that hold for the amount chosen. */
export interface Terms {
  months: number;
  /** The interest, in per cent a year. */
  rate: number;
  /** The lender's fee, in per cent of the amount. */
  fee: number;
  /** The tax on the fee, in per cent of it. */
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
 * What is kept back of an amount, and what is paid out, in whole rupees. Lenders take the GST of the rounded fee, and show that
 * of the exact one: the two may differ by a rupee.
 */
export function disbursalOf(amount: number, { fee: feeRate, gst: gstRate }: Pick<Terms, 'fee' | 'gst'>) {
  const fee = Math.round((feeRate * amount) / 100);
  const kept = fee + Math.round((gstRate * fee) / 100);
  return { fee, gst: Math.round((gstRate * feeRate * amount) / 10_000), kept, paid: amount - kept };
}

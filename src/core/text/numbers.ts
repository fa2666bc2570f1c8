const grouped = new Intl.NumberFormat('en-IN');
const rounded = new Intl.NumberFormat('en-IN', { maximumSignificantDigits: 3 });

/** 1234567 as "12,34,567". A text is what somebody is typing and stays as it is; nothing stays nothing. */
export const formatIndianNumber = (value?: number | string | null) =>
  typeof value === 'number' ? grouped.format(value) : (value ?? undefined);

/** The same for amounts that servers write as text. */
export const formatNumber = (value: number | string = 0) => grouped.format(Number(value));

/** 123456 as "1,23,000": three digits count. */
export const formatCompactNumber = (value: number | string) => rounded.format(Number.parseInt(String(value), 10));

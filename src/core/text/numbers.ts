/** Keyboards and messages in Hindi may hold "९८२२". */
export const latinDigits = (text: string) => text.replace(/[०-९]/g, digit => `${digit.charCodeAt(0) - 0x966}`);

/** A formatter is made at its first use: on a cheap phone that takes a tenth of a second. */
const formatter = (options?: Intl.NumberFormatOptions) => {
  let made: Intl.NumberFormat | undefined;
  return (value: number) => {
    made ??= new Intl.NumberFormat('en-IN', options);
    return made.format(value);
  };
};

const grouped = formatter();
const rounded = formatter({ maximumSignificantDigits: 3 });

/** 1234567 as "12,34,567". A text is what somebody is typing and stays as it is; nothing stays nothing. */
export const formatIndianNumber = (value?: number | string | null) =>
  typeof value === 'number' ? grouped(value) : (value ?? undefined);

/** "12,34,567.00" as "1234567", as somebody would type it. What is no number stays as it is. */
export const plainNumber = <Value>(value: Value) =>
  typeof value === 'string' && /^\s*(\d+|\d{1,3}(,\d{2,3})*,\d{3})(\.\d*)?\s*$/.test(value)
    ? value.replace(/\.0*\s*$/, '').replace(/[,\s]/g, '')
    : value;

/** 1234567 as "12,34,567", also where a server writes the amount as a text. */
export const formatNumber = (value: number | string = 0) => grouped(Number(value));

/** A sum of money to be read; an empty text where there is none. */
export const rupees = (amount: unknown) => (Number(amount) ? `₹ ${grouped(Number(amount))}` : '');

/** 123456 as "1,23,000": three digits count. */
export const formatCompactNumber = (value: number | string) => rounded(Number.parseInt(String(value), 10));

/** Whether an answer is yes: servers write it as a truth value, a number or a text. */
export const isYes = (answer: unknown) => answer === true || answer === 'true' || Number(answer) === 1;

/** Whether a flag is set: servers write it as 1 or 0, a number or a text. */
export const isOn = (flag: unknown) => Number.parseInt(String(flag), 10) === 1;

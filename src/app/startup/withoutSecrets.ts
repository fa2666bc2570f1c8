import { cutAddress } from '../../core/reports/cutAddress';

const cutText = (text: string) =>
  text
    // By these labels reports name a touched element: they may name a customer.
    .replace(/\[(aria-label|title|alt|name)="[^"]*"\]/g, '')
    .replace(/(?<![\w.])(\w+:\/\/|\/)[^\s"'<>()]+/g, cutAddress);

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** A copy of a report whose addresses hold no token. */
export function withoutSecrets<Report>(report: Report): Report {
  const cut = (value: unknown): unknown => {
    if (typeof value === 'string') return cutText(value);
    if (Array.isArray(value)) return value.map(cut);
    if (isRecord(value)) return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, cut(inner)]));
    return value;
  };
  return cut(report) as Report;
}

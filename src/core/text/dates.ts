import { t } from './text';

const months = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

const ordinal = (day: number) => {
  if (day > 10 && day < 14) return 'th';
  return ['th', 'st', 'nd', 'rd'][day % 10] ?? 'th';
};

/** Some servers write "0000-00-00" where they have none. */
const isDay = (date: unknown) =>
  typeof date === 'string' && /^\d{4}-\d\d-\d\d$/.test(date) && !Number.isNaN(Date.parse(date));

const later = (time: Date, minutes: number) => new Date(time.getTime() + minutes * 60_000);

function partsOf(time: Date): Record<string, string | number | undefined> {
  const [yyyy, mm, dd, HH, MM, ss] = time.toISOString().match(/\d+/g) ?? [];
  const english = months[time.getUTCMonth()] as string;
  const month = t(english);
  const d = time.getUTCDate();
  const h = time.getUTCHours() % 12 || 12;
  const hh = String(h).padStart(2, '0');
  // Only English writes its days as "5th".
  const S = month === english ? ordinal(d) : '';
  const TT = time.getUTCHours() < 12 ? 'AM' : 'PM';
  return { yyyy, mm, mmm: t(english.slice(0, 3)), mmmm: month, dd, d, S, HH, hh, h, MM, ss, TT };
}

/**
 * A date as text, by a mask such as "dS mmmm yyyy h:MM TT" (5th March 2023 2:07 PM): m is the month, M the minute, and
 * 'text' stands for itself. Times are the device's, or those of UTC behind "UTC:"; a day without a time is that day
 * everywhere. What is no date gives nothing.
 */
export function formatDate(date: Date | string | number | null | undefined, mask: string) {
  const time = new Date(date ?? Number.NaN);
  if (Number.isNaN(time.getTime())) return undefined;
  const inUtc = mask.startsWith('UTC:') || isDay(date);
  const parts = partsOf(inUtc ? time : later(time, -time.getTimezoneOffset()));
  return mask
    .replace('UTC:', '')
    .replace(/'([^']*)'|yyyy|m{2,4}|dd?|S|HH|hh?|MM|ss|TT/g, (part, text) => text ?? String(parts[part]));
}

/** The day in India, as "yyyy-mm-dd": what counts as today and as a birthday, wherever the device believes it is. */
export const dayInIndia = (date: Date | string | number = new Date()) =>
  isDay(date) ? String(date) : formatDate(later(new Date(date), 330), 'UTC:yyyy-mm-dd');

/** Whole years since a date of birth; NaN without one. */
export function ageInYears(dateOfBirth: Date | string | number | null | undefined) {
  const [born, today] = [dayInIndia(dateOfBirth ?? Number.NaN), dayInIndia()];
  if (!born || !today) return Number.NaN;
  const years = Number(today.slice(0, 4)) - Number(born.slice(0, 4));
  return today.slice(5) < born.slice(5) ? years - 1 : years;
}

/** A picked day as those servers keep it that know only moments: its first one in India, as `dayInIndia` reads it. */
export const startOfDay = (day: unknown) => new Date(`${day}T00:00+05:30`).toISOString();

import { type Distance, DistanceUnit, type OpeningHours, type StoreAddress } from './StoreLocation';

/* Formats a store's address, distance, and opening hours. */

/** Converts a time of day to one number: 9:30 PM is 2130. */
const toNumber = (hour: number, minute: number): number => hour * 100 + minute;

/** Parses a time such as "9 AM", "9:30 PM", or "21:00". Without "AM", an hour below 12 is in the afternoon. */
function normalizedHourString(text: string): number {
  const digits = text.match(text.includes(':') ? /(\d+):(\d+)/ : /(\d+)/) ?? [];
  const [, hour = 0, minute = 0] = digits.map(Number);
  if (text.includes('AM')) return toNumber(hour % 12, minute);
  return toNumber(hour < 12 ? hour + 12 : hour, minute);
}

/** Returns whether a store is open at a time, including its closing minute. It may close after midnight. */
function checkIfOpen(date: Date, open: string, close: string): boolean {
  const now = toNumber(date.getHours(), date.getMinutes());
  const [from, to] = [normalizedHourString(open), normalizedHourString(close)];
  return to < from ? now >= from || now <= to : now >= from && now <= to;
}

export const formatAddress = ({ address1 }: StoreAddress): string => address1;

/** Returns "2.5 mi", or spelled out "2.5 miles". */
export function formatDistance({ unit, value }: Distance, distanceFormat?: string): string {
  const [short, full] = unit === DistanceUnit.Mile ? ['mi', 'mile'] : ['km', 'kilometer'];
  if (distanceFormat !== 'full') return `${value} ${short}`;
  return `${value} ${full}${value === 1 ? '' : 's'}`;
}

/** Formats the opening hours of the date's weekday. Returns "" if they are unknown. */
export function formatHours(
  hours: readonly OpeningHours[],
  date: Date = new Date(),
  hourFormat?: string,
): string {
  const today = hours.find(({ dayOfWeek }) => dayOfWeek === date.getDay());
  if (!today) return '';
  const { close, open } = today;
  if (hourFormat === '2') return `Open until ${close}`;
  if (hourFormat === '3') return `${checkIfOpen(date, open, close) ? 'Open' : 'Closed'} | Closes ${close}`;
  return `Open ${open} to ${close}`;
}

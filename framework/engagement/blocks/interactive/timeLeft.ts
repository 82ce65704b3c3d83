import { getNow } from '@framework/time/now';

const MINUTE_MS = 60_000;

const toDigits = (count: number) => String(count).padStart(2, '0');

/** Returns the time until `endDate` as "days:hours:minutes": zeros if it has passed or is invalid. */
export function getTimeLeft(endDate: string | number = '', now = getNow()): string {
  const end = new Date(endDate).getTime();
  const minutes = end > now ? Math.floor((end - now) / MINUTE_MS) : 0;
  return [minutes / 1440, (minutes / 60) % 24, minutes % 60].map(Math.floor).map(toDigits).join(':');
}

/** Returns the milliseconds until the result of `getTimeLeft` changes. */
export const getTimeToChange = (endDate: string | number = '', now = getNow()): number =>
  ((new Date(endDate).getTime() - now) % MINUTE_MS) + 1;

export const NO_TIME = '00:00:00';

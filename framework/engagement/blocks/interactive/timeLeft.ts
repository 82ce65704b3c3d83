import { getNow } from '@framework/time/now';

const MINUTE_MS = 60_000;

const toDigits = (count: number) => String(count).padStart(2, '0');

/** The time until a moment, as "days:hours:minutes". It is zero when the moment has passed or can't be read. */
export function getTimeLeft(endDate: string | number = '', now = getNow()): string {
  const end = new Date(endDate).getTime();
  const minutes = end > now ? Math.floor((end - now) / MINUTE_MS) : 0;
  return [minutes / 1440, (minutes / 60) % 24, minutes % 60].map(Math.floor).map(toDigits).join(':');
}

/** The milliseconds after which `getTimeLeft` gives another time, while there is any left. */
export const getTimeToChange = (endDate: string | number = '', now = getNow()): number =>
  ((new Date(endDate).getTime() - now) % MINUTE_MS) + 1;

export const NO_TIME = '00:00:00';

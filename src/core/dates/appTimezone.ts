import { getTimeZone } from '@platform/device/localization';
import { useSyncExternalStore } from 'react';
import { watchResume } from '@/core/query/resume';
import { type DateInput, formatInTimezone, getTimezoneAbbreviation, isValidDate, toDate } from './operations';

/** Returns the time zone of all displayed times: the phone's, also after a flight. */
export const useAppTimezone = (): string => useSyncExternalStore(watchResume, getTimeZone);

const DATE_AND_TIME = 'MMMM D, h:mm A';

/** Parses a date. Returns undefined if it is missing or invalid. */
function parseInstant(date: DateInput): Date | undefined {
  if (date === undefined || date === null || date === '') return undefined;
  // A date without a time means midnight UTC here, as for the `Date` constructor, but not for `toDate`.
  const instant = typeof date === 'string' ? new Date(date) : toDate(date);
  return isValidDate(instant) ? instant : undefined;
}

/** Formats a date as "March 5, 7:07 PM", or by another pattern. Returns undefined for a missing or invalid date. */
export function formatTime(date: DateInput, zone: string, pattern = DATE_AND_TIME): string | undefined {
  const instant = parseInstant(date);
  return instant && formatInTimezone(instant, zone, pattern);
}

/** Like `formatTime`, with the zone's short name on that day: "March 5, 7:07 PM EST". */
export function formatWithTimezone(date: DateInput, zone: string, pattern?: string): string | undefined {
  const time = formatTime(date, zone, pattern);
  return time && `${time} ${getTimezoneAbbreviation(zone, parseInstant(date))}`;
}

import { getTimeZone } from '@platform/device/localization';
import { useSyncExternalStore } from 'react';
import { watchResume } from '@/core/query/resume';
import type { DateInput } from './dateValue';
import { formatInTimezone, getTimezoneAbbreviation, isValidDate, toDate } from './operations';

/** The zone in which all times are shown: the phone's, also after a flight. */
export const useAppTimezone = (): string => useSyncExternalStore(watchResume, getTimeZone);

const DAY_AND_TIME = 'MMMM D, h:mm A';

/** Reads a date. Nothing for a missing or unreadable one. */
function readInstant(date: DateInput): Date | undefined {
  if (date === undefined || date === null || date === '') return undefined;
  // Dates without a time mean midnight UTC here. `Date` reads them so; `readDate` would take local time.
  const instant = typeof date === 'string' ? new Date(date) : toDate(date);
  return isValidDate(instant) ? instant : undefined;
}

/** Formats a date as "March 5, 7:07 PM", or by another pattern. Undefined for a missing or unreadable date. */
export function formatTime(date: DateInput, zone: string, pattern = DAY_AND_TIME): string | undefined {
  const instant = readInstant(date);
  return instant && formatInTimezone(instant, zone, pattern);
}

/** Like `formatTime`, with the zone's short name on that day: "March 5, 7:07 PM EST". */
export function formatWithTimezone(date: DateInput, zone: string, pattern?: string): string | undefined {
  const time = formatTime(date, zone, pattern);
  return time && `${time} ${getTimezoneAbbreviation(zone, readInstant(date))}`;
}

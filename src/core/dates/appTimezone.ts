import type { DateInput } from './dateValue';
import { formatInTimezone, getTimezoneAbbreviation, guessTimezone, isValidDate, toDate } from './operations';

/** The zone in which the app shows the times of drawings and offers: the device's, as it was at the start. */
export const appTimezone = guessTimezone();

/** The zone's short name at the start. A date of another season needs its own: see `formatWithTimezone`. */
export const formattedAppTimezone = getTimezoneAbbreviation(appTimezone);

const DAY_AND_TIME = 'MMMM D, h:mm A';

/** Reads a date. Nothing for a missing or unreadable one. */
function readInstant(date: DateInput): Date | undefined {
  if (date === undefined || date === null || date === '') return undefined;
  // Dates without a time mean midnight UTC here. `Date` reads them so; `readDate` would take local time.
  const instant = typeof date === 'string' ? new Date(date) : toDate(date);
  return isValidDate(instant) ? instant : undefined;
}

/** Formats a date as "March 5, 7:07 PM", or by another pattern. Undefined for a missing or unreadable date. */
export function formatInAppTimezone(date: DateInput, pattern = DAY_AND_TIME): string | undefined {
  const instant = readInstant(date);
  return instant && formatInTimezone(instant, appTimezone, pattern);
}

/** Like `formatInAppTimezone`, with the zone's short name on that day: "March 5, 7:07 PM EST". */
export function formatWithTimezone(date: DateInput, pattern?: string): string | undefined {
  const time = formatInAppTimezone(date, pattern);
  return time && `${time} ${getTimezoneAbbreviation(appTimezone, readInstant(date))}`;
}

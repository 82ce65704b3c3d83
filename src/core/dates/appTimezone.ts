import type { DateInput } from './dateValue';
import { formatInTimezone, getTimezoneAbbreviation, guessTimezone } from './operations';

/** The zone in which the app shows the times of drawings and offers: the device's, as it was at the start. */
export const appTimezone = guessTimezone();

export const formattedAppTimezone = getTimezoneAbbreviation(appTimezone);

/** Formats a date as "March 5, 7:07 PM"; gives nothing for a missing or empty date. */
export function formatInAppTimezone(date: DateInput): string | undefined {
  if (date === undefined || date === null || date === '') return undefined;
  // Dates without a time mean midnight UTC here. `Date` reads them so; `readDate` would take local time.
  const instant = typeof date === 'string' ? new Date(date) : date;
  return formatInTimezone(instant, appTimezone, 'MMMM D, h:mm A');
}

import type { DateInput } from './dateValue';
import { formatInTimezone, getTimezoneAbbreviation, guessTimezone } from './operations';

/** The zone in which the app shows the times of drawings and offers: the device's, as it was at the start. */
export const appTimezone = guessTimezone();

export const formattedAppTimezone = getTimezoneAbbreviation(appTimezone);

/** Such as "March 5, 7:07 PM"; nothing for a missing or empty date. */
export function formatInAppTimezone(date: DateInput): string | undefined {
  if (date === undefined || date === null || date === '') return undefined;
  // A bare day is midnight UTC here, so the platform reads the text, not this layer.
  const instant = typeof date === 'string' ? new Date(date) : date;
  return formatInTimezone(instant, appTimezone, 'MMMM D, h:mm A');
}

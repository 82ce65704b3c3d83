import { formatDate, toDate, toISOString, toUTCStartOfDayDate } from '@/core/dates/operations';

/** The date format in forms. */
export const DAY_FORMAT = 'MM/DD/YYYY';

/** The loyalty back-end stores only the day of a date, and ignores hour and zone. */
const DAY_LENGTH = 'YYYY-MM-DD'.length;

/** Returns the stored birthday in the form's format. It is the same day in every time zone. */
export const formatBirthday = (birthdate?: string | null): string =>
  birthdate ? formatDate(birthdate.slice(0, DAY_LENGTH), DAY_FORMAT) : '';

/**
 * Returns the selected day in the back-end's format. East of Greenwich, the local start of the day is still the
 * previous day in UTC.
 */
export function getBirthdate(birthday: string): string {
  const start = toISOString(toDate(birthday, DAY_FORMAT));
  return formatBirthday(start) === birthday ? start : toISOString(toUTCStartOfDayDate(birthday, DAY_FORMAT));
}

import { formatDate, toDate, toISOString, toUTCStartOfDayDate } from '@/core/dates';
import { DAY_FORMAT } from './FormDatePicker/FormDatePicker';

/** The back-end keeps the day of what it is sent, whatever hour and zone come with it. */
const DAY_LENGTH = 'YYYY-MM-DD'.length;

/** The stored birthday as a form holds it: the same day wherever the phone is. */
export const showBirthday = (birthdate?: string | null): string =>
  birthdate ? formatDate(birthdate.slice(0, DAY_LENGTH), DAY_FORMAT) : '';

/** The day that was chosen, as it is sent. East of Greenwich the day's local start still is the day before. */
export function getBirthdate(birthday: string): string {
  const start = toISOString(toDate(birthday, DAY_FORMAT));
  return showBirthday(start) === birthday ? start : toISOString(toUTCStartOfDayDate(birthday, DAY_FORMAT));
}

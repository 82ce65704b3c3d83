export { appTimezone, formatInAppTimezone, formattedAppTimezone, formatWithTimezone } from './appTimezone';
export type { DateInput, DateValue } from './dateValue';
export {
  add,
  type DateUnit,
  formatDate,
  formatInTimezone,
  getTimezoneAbbreviation,
  guessTimezone,
  isBefore,
  isValidDate,
  isValidStrict,
  SHORT_DAY,
  subtract,
  toDate,
  toISOString,
  toUTCStartOfDayDate,
} from './operations';

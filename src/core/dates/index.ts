export { appTimezone, formatInAppTimezone, formattedAppTimezone } from './appTimezone';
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
  subtract,
  toDate,
  toISOString,
  toUTCStartOfDayDate,
} from './operations';
